/*
 * Fills the shared text page with the about text and picture.
 */
import {about} from './content/about';
import {TextPage} from './TextPage';

export const AboutScreen = () => <TextPage title="ABOUT US" picture={require('../../assets/about.png')} text={about} lineHeight={20} />;
