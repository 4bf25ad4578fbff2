/*
 * A file of its own lets Jest run this long sweep beside the others.
 */
import {standsWith} from '../sweep';

standsWith('no JSON');
