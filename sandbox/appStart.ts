/*
 * Answers the calls that surround signing in, as handlers looked up by action that read and change
 * the shared state. A fresh device code is stored before it is told, because `withDeviceCode`
 * accepts stored codes later on. Sending an SMS has to come before checking its password, since
 * the check reads the newest entry of `state.sms`. The badge counts are gathered from the answers
 * of all areas, so an area joins in by its key alone.
 */
import type {BubbleCounts} from '../src/core/messages/bubbles';
import {done, keyed, memberOf, refused, rolling, status, type Answers, type Ask} from './answers';
import {relayToken} from './platform';
import {PACKAGE_POINT} from './qelmOrders';

/** The one-time password of every message. */
export const OTP = '123456';

/** Members, their balances, one-time passwords, and what the app asks of the servers when it starts. */
export const account: Answers = {
  'POST /api/iam': keyed(rolling((_, {user}) => ({user}))),
  'POST /api/getUserStatus': ask => memberOf(ask)?.user.status ?? status(204),
  'GET /api/getUser/:id': ({state, params}) => state.members.find(({user}) => user.id === Number(params.id))?.user ?? status(204),
  'POST /api/myBalance': keyed(rolling((_, {points}) => points)),
  'GET qelmapi/getQelmBalance': ask => done({balance: memberOf(ask)?.points.qelm, packagepoint: PACKAGE_POINT, intruducer: 1001}),
  'GET drivewithdraw?DriveOfferbalanceLoad': ask => ({balance: memberOf(ask)?.points.drive}),

  'POST otherpost'(ask) {
    // Its body alone tells what it's about.
    if (ask.body.firstRegister) return ask.answers['registered by points'](ask);
    // Looked up in `ask.answers` when the call comes, so this area needs no import of the one that
    // answers. A body that also has `firstRegister` has already gone there.
    if (ask.body.outletsubscribe) return ask.answers['outlets by points'](ask);
    const {state} = ask;
    // `slice(2)` cuts the "0." of the random number. The prefix keeps a code from ever being
    // "null", the word that `byPhone` takes from a browser.
    const code = `device-${Math.random().toString(36).slice(2)}`;
    // Added to the list, not put in place of the last one, so codes given to other phones go on
    // counting.
    state.deviceCodes.push(code);
    return {string: code};
  },
  'POST /api/expopushtoken/save': done,
  'POST /api/unregisterdexpotoken/save': done,
  'GET /api/expopushtoken/get/:id': ({params}) => ({expotoken: relayToken({id: Number(params.id)})}),
  'GET /api/getExpoTokenByNumber/:number': ({state, params}) => {
    // Compared as text, so the leading zero has to be there.
    const member = state.members.find(({user}) => user.number === params.number);
    return member ? relayToken(member.user) : status(204);
  },

  'GET smsapiupdate': ({state, query}) => {
    // Takes 01 and nine more digits: 01712345678 passes, +8801712345678 doesn't. A missing number
    // is tested as the text "undefined" and refused, too.
    if (!/^01\d{9}$/.test(query.mobile)) return refused('Mobile number is not valid');
    // Only the newest entry is checked later. If phone A asks and then phone B, A's password is
    // refused until it asks again.
    state.sms.push({mobile: query.mobile, purpose: query.msg, device: query.uniqueCode});
    console.log(`SMS to ${query.mobile} (${query.msg}): ${OTP}`);
    return done();
  },
  // It only counts on the phone that asked for it.
  'GET other/otpvalidate': ({state, query}) =>
    query.otp === OTP && state.sms.at(-1)?.device === query.tokenid ? done() : refused('OTP is not matched'),

  'GET bubble?getKivoVideoStatus': ask => ({iswatch: memberOf(ask)?.watched ? 1 : 0, policy: policies}),
  'GET bubble?getRefundPolicies': () => ({policy: policies}),
  'GET bubble?getBubbleBusinessMain': ask => badges(ask),
  'GET courseapi/menuleadershipstatus': () => refused(''),
  'GET other/private_number': ask => {
    const member = memberOf(ask);
    // The same address reads and writes: without `type=post` nothing changes, and any status but
    // "1" shows the number again.
    if (ask.query.type === 'post' && member) member.hidden = ask.query.status === '1';
    return done({status: member?.hidden ? 1 : 0});
  },
  'POST /api/setMyCurrentLocation/save': done,
  'GET profileverify/getProfileVerifyStatus': ({query}) =>
    Number(query.persent) >= 97 ? done() : {success: 0, message: 'আপনার প্রোফাইল ১০০% কমপ্লিট করুন', flag: 1},
};

/** Each area tells under 'badges …' how much waits there; the tab shows what waits on the professional dashboard. */
function badges(ask: Ask) {
  // The answers are called without waiting, so each has to return a plain record; a promise has no
  // entries and would count as nothing.
  const told = Object.entries(ask.answers).filter(([key]) => key.startsWith('badges '));
  const counts: BubbleCounts & Record<string, number> = {};
  // Some are counted together, such as the orders of a vendor who has a dealer point, too.
  for (const [name, count] of told.flatMap(([, answer]) => Object.entries(answer(ask) as Record<string, number>)))
    counts[name] = (counts[name] ?? 0) + count;
  // A name that no area told is undefined and would turn the sum into NaN, hence the zeros.
  const {outletorder = 0, vendorordertotal = 0, sptotal = 0, airticketagenttotal = 0} = counts;
  // With 2 in `outletorder`, 3 in `vendorordertotal` and 4 under another name, the total is 5: the
  // other count is passed on but not added. `total` stands last so that no area's count of that
  // name replaces it.
  return {...counts, total: outletorder + vendorordertotal + sptotal + airticketagenttotal};
}

// prettier-ignore
const policies = Object.fromEntries(
  [
    'business_subscription', 'nagad_voucher', 'uddakta_voucher', 'bank_voucher', 'bank_recharge_point', 'bank_recharge_merchant',
    'nagad_coupon', 'bank_coupon', 'shoppolicy', 'rechargepolicy', 'driverpackpolicy', 'coursepolicy', 'vendorpaypolicy',
  ].map(type => [type, 'পেমেন্ট সম্পন্ন হওয়ার ৭ দিনের মধ্যে রিফান্ডের আবেদন করা যাবে।']),
);
