/*
 * Sets up the shared payment gateway screen for doctor bookings and leads on to
 * ApoinmentHistoryScreen.
 */
import {gatewayScreen, paid, refused} from '../core/money/gatewayScreen';
import {openRoute} from '../core/routes/openRoute';

export const BkashGateWayDoctor = gatewayScreen({
  keys: ['errmsg'],
  paid: () => [paid],
  notPaid: refused(),
  outcomeAt: () => openRoute('ApoinmentHistoryScreen'),
});
