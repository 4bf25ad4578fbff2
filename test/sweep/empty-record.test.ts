/*
 * Sweeps the routes as an associate under this fault; a leftover spinner or claimed success fails.
 */
import {standsWith} from '../sweep';

standsWith('empty record');
