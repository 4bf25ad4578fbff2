/*
 * Sets up the pages on which a gateway payment ends, one for recharges and one for packs, each
 * with its messages and the list that shows the outcome.
 */
import {canceled, gatewayScreen, inDashboard} from '../core/money/gatewayScreen';
import {openRoute} from '../core/routes/openRoute';
import {recharges} from './afterwards';

export const NagadRechargeGetway = gatewayScreen({
  // The line with the transaction number is left out when there is no invoice.
  paid: (_, {invoice}) => ['আপনার রিচার্জ টি সফল হয়েছে ', ...(invoice ? [`ট্রান্সেকশন নম্বর ${invoice}`] : [])],
  notPaid: canceled('আপনার পেমেন্ট টি বাতিল হয়েছে'),
  outcomeAt: () => openRoute(...recharges),
});

/** For the operators' packs. */
export const RechargeNagadGateway = gatewayScreen({
  paid: () => ['আপনার পেমেন্টটি টি সফল হয়েছে ', inDashboard],
  notPaid: canceled(),
  outcomeAt: () => openRoute('RechargeSpecialPackTabScreen', {tab: 'pending'}),
});
