/*
 * Opens the main and member routes as a customer, who first gets an outlet and a dealer point.
 */
import {opensFor} from '../sweep';

opensFor('customer');
