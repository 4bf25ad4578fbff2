/*
 * Defines the screens that follow a payment at a gateway, each by handing `gatewayScreen` its
 * texts, its effects and the ways on. The paid texts and the sign-in button are exported because
 * paying with points ends on the same ones.
 */
import {keepOutletPaid} from '../core/member/outletPaid';
import {currentUser, signInAgain} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {gatewayScreen, paid, refused} from '../core/money/gatewayScreen';
import {openPocket} from '../core/money/points';
import {openRoute} from '../core/routes/openRoute';
import {tellSubscribed} from './subscription';

/**
 * The gateway's word isn't enough here: `tellSubscribed` fetches the member's record and reports
 * what that says.
 */
export const BkashGatewayActivation = gatewayScreen({
  keys: ['errmsg'],
  paid: () => [paid, 'আপনার বিজনেস সাবস্ক্রিপশন সফল হয়েছে। '],
  notPaid: refused(),
  outcomeAt: tellSubscribed,
  onPaid: refreshUser,
});

/** What follows a paid registration, whichever way. */
export const registered = ['আপনার সাবস্ক্রিপশন সফল হয়েছে', 'আপনি ৫১ টাকা বোনাস পেয়েছেন'];
export const toSignIn = {caption: 'লগ ইন করুন', onPress: signInAgain};

export const RegistrationPaymentGateway = gatewayScreen({
  keys: ['errmsg'],
  words: ['Authorized'],
  paid: () => registered,
  notPaid: refused('আপনার পেমেন্ট টি সফল হয়নি'),
  // That's where its bonus goes.
  outcomeAt: () => openPocket('preRegBalance'),
  onward: {paid: toSignIn, 'not paid': {caption: 'পুনরায় চেষ্টা করুন', onPress: () => openRoute('RegistrationPaymentScreen')}},
});

export const outletSubscribed = ['আপনার আউটলেট সাবস্ক্রিপশন সফল হয়েছে'];

/**
 * The member is read when the payment succeeds, not when the module loads, and somebody must be
 * signed in by then.
 */
export const OutletPaymentGateway = gatewayScreen({
  words: ['Authorized'],
  paid: () => outletSubscribed,
  notPaid: refused('আপনার পেমেন্ট টি সফল হয়নি'),
  // The web server books it, and the phone lets its customer pass.
  onPaid: () => keepOutletPaid(currentUser()!.id),
  onward: {'not paid': {caption: 'পুনরায় চেষ্টা করুন', onPress: () => openRoute('OutletPaymentScreen')}},
});
