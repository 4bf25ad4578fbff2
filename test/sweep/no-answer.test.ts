/*
 * Requests fail here, yet each screen must stop its spinner before the check.
 */
import {standsWith} from '../sweep';

standsWith('no answer');
