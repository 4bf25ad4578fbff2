import {Unbuilt} from './Unbuilt';

export const PrivacyScreen = Unbuilt;
