/*
 * Shows the stored privacy text through `TextPage`, with its title and picture.
 */
import {privacy} from './content/privacy';
import {TextPage} from './TextPage';

export const PrivacyScreen = () => (
  <TextPage title="Privacy Policy" picture={require('../../assets/privacy_policy.jpg')} text={privacy} lineHeight={30} />
);
