/*
 * Shows a fixed title and greeting, without state or input.
 */
import {Message} from '../core/ui/Message';

export const SigninPlaceholder = () => <Message title="Signin Screen" text="Welcome to the Signin screen" />;
