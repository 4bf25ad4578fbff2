/*
 * Both result pages are built by gatewayScreen from a set of options. They share the balance hint
 * and the toVouchers handler, while refreshUser is handed over as onPaid by the first page alone.
 */
import {refreshUser} from '../core/member/user';
import {canceled, gatewayScreen, paid, refused} from '../core/money/gatewayScreen';
import {openPocket} from '../core/money/points';

const inBalance = 'আপনার পেমেন্টটি ব্যালেন্স পেজ থেকে দেখে নিন। ';
const toVouchers = () => openPocket('balancePayout');

export const NagadGetway = gatewayScreen({
  paid: () => ['আপনার পেয়েন্টটি টি সফল হয়েছে ', inBalance],
  notPaid: canceled('আপনার পেয়েন্টটি বাতিল হয়েছে'),
  outcomeAt: toVouchers,
  onPaid: refreshUser,
});

export const BkashGatewayVoucher = gatewayScreen({
  keys: ['errmsg'],
  paid: () => [paid, inBalance],
  notPaid: refused(),
  outcomeAt: toVouchers,
});
