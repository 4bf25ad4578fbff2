import {Unbuilt} from './Unbuilt';

export const ContactScreen = Unbuilt;
