/*
 * Sweeps the member routes with the sandbox's outlets and dealers left as they are.
 */
import {opensFor} from '../sweep';

opensFor('staff');
