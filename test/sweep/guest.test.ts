/*
 * Sweeps guestRoutes in place of memberRoutes, besides the main ones.
 */
import {opensFor} from '../sweep';

opensFor('guest');
