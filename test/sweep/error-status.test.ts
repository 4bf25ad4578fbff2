/*
 * The fault starts only after the app has opened and settled, so sign-in is spared.
 */
import {standsWith} from '../sweep';

standsWith('error status');
