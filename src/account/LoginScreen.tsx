/*
 * Shows a fixed title and welcome text, without any inputs.
 */
import {Message} from '../core/ui/Message';

export const LoginScreen = () => <Message title="Signin Screen" text="Welcome to the Signin screen" />;
