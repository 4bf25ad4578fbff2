import {Unbuilt} from './Unbuilt';

export const AboutScreen = Unbuilt;
