/*
 * Describes two transfers out of `balanceCoupon` whose amounts are fixed here, so that the member
 * types nothing but the receiver's number. For the subscription fee the server is asked about that
 * number, once on leaving the field and again before sending, and a fee that may have arrived is
 * then counted by a separate call. The power card has its number checked in the app only, and its
 * request carries no amount.
 */
import {moveByToken, openPocket} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {goBack} from '../core/routes/openRoute';
import {main, otherwise, Refusal, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {isMobile} from '../core/ui/mobileNumber';
import {toast} from '../core/ui/toast';
import {tellProblem} from '../core/ui/useAction';

/** What a customer's subscription costs an associate, in points. */
const FEE = '50';
/**
 * The question of `powerCard` spells out 1350 by itself, as the notes of `subscriptionFee` do with
 * 50, so a new price has to be written there too.
 */
const POWER_CARD = 1350;

/**
 * Both fields may come as a number or as text, hence the `Number()` around them below.
 */
type Registration = MainApiAnswer & {check_exist?: number | string; numberstatus?: number | string};

/** Makes sure that the number is a customer's who can still get the fee; fails with the reason why not. */
async function findCustomer(number: string) {
  if (!isMobile(number)) throw new Refusal('Mobile number is Invalid!', 'Invalid!');
  const answer = await main<Registration>('other?getUserRegistrationStatus=1', {number});
  // An answer without the field says nothing about the account, so it counts as unusable and not
  // as a number that doesn't exist.
  if (answer.check_exist === undefined) throw unusable('No registration');
  if (Number(answer.check_exist) !== 1) throw new Refusal('এই নাম্বারে একাউন্ট খুজে পাওয়া যায় নি!', 'Not Exist!');
  if (!succeeded(answer)) throw new Refusal(answer.message, 'Limit Exist!');
  // `Number(null)` is 0, which would pass as an accepted status. With NaN in its place a missing
  // status is refused, as NaN is neither 0 nor 3.
  if (![0, 3].includes(Number(answer.numberstatus ?? NaN)))
    throw new Refusal('সাবসক্রিপশন পয়েন্টস শুধুমাত্র কাস্টমার একাউন্টের জন্য প্রযোজ্য!', 'Warning!');
}

export const subscriptionFee = transfer({
  title: 'সাবসক্রিপশন ফি সেন্ড করুন',
  intro: 'সাবসক্রিপশন এর জন্য প্রয়োজনীয় তথ্য দিন:',
  from: 'balanceCoupon',
  fields: [
    {
      name: 'mobile',
      label: 'কাস্টমার মোবাইল নাম্বার লিখুন*',
      kind: 'phone',
      clears: ['amount'],
      // An empty field is left alone. The amount appears only after the number has passed, and a
      // failure is told to the member at once.
      onLeave: (number, set) => number && findCustomer(number).then(() => set({amount: FEE}), tellProblem),
    },
    {name: 'amount', label: 'পরিমাণ', disabled: true},
  ],
  close: 'CLOSE',
  submit: 'SUBMIT',
  notes: ['নোট:', '* কাস্টমার একাউন্ট এর জন্য : 50 টাকা।', '* সর্বোচ্চ ২ বার পাঠাতে পারবেন।'],
  // Taken from the constant and not from the disabled field, so the checks reckon with 50 even
  // while that field is still empty.
  amount: () => Number(FEE),
  // On a phone the button can be pressed without leaving the field.
  find({mobile}) {
    if (!mobile) throw new Refusal('Amount Field is Empty!!');
    return findCustomer(mobile);
  },
  checks: (_, {amount, balance}) => [[balance >= amount, 'Insufficient Balance!!']],
  otp: 'subscription_fee_send',
  question: {title: 'সাবসক্রিপশন ফি সেন্ড', text: 'আপনি কি সাবসক্রিপশন ফি সেন্ড করতে চান?'},
  send({mobile}, user) {
    // The promise is kept so that counting can hang on it as a side branch while the form gets the
    // same promise and outcome. A status of 406 isn't counted; other failures are, since they
    // leave open whether the fee arrived.
    const sent = moveByToken('/api/fundTransfer/couponToCouponUser', user, {
      couponToCouponUserValue: FEE,
      couponToCouponUserMobile: mobile,
    });
    // Nobody waits for this call, so the result of the transfer doesn't depend on it.
    const count = () => void otherwise(null, main('other?postSubscriptonSendHistory=1', {ReceiverNumber: mobile, amount: FEE}));
    // Unless it's refused the fee may have arrived, and counts against the customer's limit.
    void sent.then(
      ({done}) => done && count(),
      ({status}) => status !== 406 && count(),
    );
    return sent;
  },
  refusal: message => `Wrong, ${message}`,
  done: () => toast.done('আপনার সাবসক্রিপশন ফি সফল ভাবে সেন্ড হয়েছে!..', {title: 'Successful'}),
  next: goBack,
});

export const powerCard = transfer({
  title: 'Send Power Card',
  from: 'balanceCoupon',
  fields: [
    {name: 'mobile', label: 'Customer Account Mobile Number*', kind: 'phone'},
    {name: 'card', label: 'Power Card', value: `${POWER_CARD} Taka`, disabled: true},
  ],
  close: null,
  submit: 'SEND REQUEST',
  amount: () => POWER_CARD,
  // The balance may be used up exactly: 1350 of 1350 passes.
  checks: ({mobile}, {amount, balance, user}) => [
    [balance >= amount, 'Wrong Input, Not Valid!. Your Power Card Balance insufficient! 👎'],
    [isMobile(mobile), 'Wrong Input, Not Valid!. Customer Mobile Number is not valid! 👎'],
    [mobile !== user.number, 'Wrong Input, Not Valid!. Why you try self mobile number! 👎'],
  ],
  otp: 'send_power_card',
  question: {
    title: 'Send Power Card Balance 👆',
    text: 'Are you sure want to send power card balance 1350 money for this account number? 👉',
  },
  // Just the number is sent. `POWER_CARD` governs the check and the text on the screen, not what
  // the server takes.
  send: ({mobile}, user) => moveByToken('/api/sendPowerCard', user, {mobileNumber: mobile}),
  refusal: message => `${message}👎`,
  done: () => toast.done('Send money Successfully!.. Refresh your balance page.. 😉'),
  next: () => openPocket('balance'),
});
