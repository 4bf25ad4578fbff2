/*
 * Plays the purchase of points through the whole app: bank slips, cash reports, gateways, the
 * switches of the ways to pay, and requests to a member who sells. Each test opens the app as a
 * customer (1001) or an associate (1002), presses and types by visible texts, and then compares
 * the screen with the sandbox's records or with the requests that `asked` returns.
 * `sandbox.trouble` spoils chosen requests, which separates a purchase that failed from one whose
 * result nobody knows. The photo picker and the file upload are mocked, so a picture is at hand
 * without a device.
 */
import {act, fireEvent} from '@testing-library/react-native';
import type {Fault} from '../../../sandbox/sandbox';
import {acceptRequest} from '../../../sandbox/sellerRecords';
import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type} from '../../../test/app';
import type {Photo} from '../../core/device/photos';
import {goBack} from '../../core/routes/openRoute';

// Jest hoists these mocks above the imports, so the app's code gets them too. The picker hands
// over one picture at once and has no result pending from an earlier run.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///slip.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// React Native describes a file in a form by an object with its uri, which Node's FormData would
// turn into plain text. A small Blob under the photo's own name takes its place.
jest.mock('../../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const SEND = 'SEND REQUEST';
const UNKNOWN = 'ফলাফল জানা যায়নি';
const AGAIN = 'আবার চেষ্টা করুন';
const CONSENT = 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।';
/**
 * Looks the member up at each call, so a number taken before a payment can be compared with one
 * taken after it. An id that the sandbox doesn't know throws.
 */
const points = (id: number) => sandbox.state.members.find(({user}) => user.id === id)!.points;
/**
 * Several mounted pages may hold a field with the same label; the last match is the one that
 * counts.
 */
const typed = (label: string) => screen.getAllByLabelText(label).at(-1)!.props.value;
/**
 * What the app sent, against `purchases` below, which is what the server kept. A lost answer or a
 * repeated slip makes the two differ.
 */
const slips = () => asked('uploadFile').map(({body}) => body);
const purchases = () => sandbox.state.sales.purchases.filter(({slip}) => slip);
/**
 * `goBack` is called from outside a press, so `act` has to flush the updates it causes before
 * `settle` waits for the rest.
 */
const back = async () => {
  await act(async () => goBack());
  await settle();
};

/**
 * The account number is typed in Bengali digits, while the slip is expected to carry 12345678.
 */
const deposit = {'Your Branch Name*': 'Gulshan', 'Your Bank Account Name*': 'Nadia', 'Your Bank Account Number*': '১২৩৪৫৬৭৮'};
/**
 * Leaves the bank alone: the form starts at the first one with an account, which is why the slips
 * name Dutch-Bangla. The amount or offer has to be chosen by the caller.
 */
async function fillSlip() {
  await type(deposit);
  await press('Attach Deposit slip', 'গ্যালারি', CONSENT);
}

// In `kinds`, `offer` is the card to press, or null where the amount is typed. Totals are amount
// plus bonus: 750 and 37.5 give 787.5, but for Qelm 250 and 3.75 are sent as 253, without the
// fraction. The subscription card reads ৳ 900 because it shows the total of 750 and 150.
describe('a deposit slip', () => {
  // prettier-ignore
  const kinds: [name: string, open: Parameters<typeof go>, offer: string | null, sent: Record<string, string>, after: string][] = [
    ['voucher points', ['BankVoucher'], '৳ 750', {voucherid: '2', amount: '750', bonus: '37.5', total: '787.5', purchaseType: '3'}, 'BusinessBalanceVoucher'],
    ['Qelm points', ['BankVoucherRequestFormScreen', {userparm: 8}], null, {voucherid: '67', amount: '250', bonus: '3.75', total: '253', purchaseType: '8'}, 'BusinessBalanceQelmVoucher'],
    ['recharge points', ['RechargePointVoucherBank'], '৳ 750', {voucherid: '62', amount: '750', bonus: '75', total: '825', purchaseType: '5'}, 'CustomerBalanceRecharge'],
    ['merchant points', ['RechargeMerchantBankVoucher'], '৳ 750', {voucherid: '72', amount: '750', bonus: '30', total: '780', purchaseType: '7'}, 'BalanceRechargeMerchant'],
    ['subscription points', ['CouponVoucherBank'], '৳ 900', {voucherid: '102', amount: '750', bonus: '150', total: '900', purchaseType: '6'}, 'CouponVoucherBank'],
  ];
  test.each(kinds)('for %s arrives once, whole, and leads on', async (_, open, offer, sent, after) => {
    await openApp('associate', ...open);
    if (offer) await press(offer);
    else await type({'Paid Amount*': '250'});
    await fillSlip();
    const button = screen.getAllByText(SEND).at(-1)!;
    // Nothing is awaited between the two presses, so the second comes while the first is still
    // under way. Just one slip may result.
    fireEvent.press(button);
    fireEvent.press(button);
    await settle();
    // Compares the whole list and whole bodies, so a second slip or an additional field fails as
    // well. The values are strings because they travel as form data, and `type` '2' is the bank's
    // `code` in `banks`.
    expect(slips()).toEqual([
      {
        ...sent,
        uid: '1002',
        paidAmount: sent.amount,
        status: '0',
        accept: '',
        type: '2',
        bankName: 'Dutch-Bangla Bank Ltd.',
        branchName: 'Gulshan',
        accountName: 'Nadia',
        accountNumber: '12345678',
        payslip: expect.stringMatching(/^\d+\.jpg$/),
        uploadType: 'voucher',
      },
    ]);
    expect([here(), purchases().map(({uid, status}) => [uid, status])]).toEqual([after, [[1002, 0]]]);
    // Going back must not bring up the form that was sent, or the same slip could easily go out
    // again.
    await back();
    expect(shown(SEND)).toBe(false);
  });

  test('waits in the purchase history, also when nobody heard of its arrival', async () => {
    await openApp('customer', 'BalanceQelmVoucherScreen');
    await press('QELM ভাউচার পয়েন্টস ক্রয় করুন');
    await type({'Paid Amount*': '777'});
    await fillSlip();
    // The slip reaches the server and only the answer is lost, so the app can't tell whether it
    // was stored. It has to say so and keep what was typed.
    sandbox.trouble('lost answer', 'uploadFile', 1);
    await press(SEND);
    expect([shown(UNKNOWN), typed('Paid Amount*')]).toEqual([true, '777']);
    // The same slip a second time.
    fireEvent.press(screen.getByText('ঠিক আছে'));
    await settle();
    // After an unknown result the form asks before it sends again, hence the YES. The server then
    // recognises the slip, and one purchase remains.
    await press(SEND, 'YES');
    expect([shown('এই স্লিপটি আগেই জমা দেওয়া হয়েছে'), purchases().length]).toEqual([true, 1]);
    await go('VoucherBuyHistoryScreen', {userpm: 'Bank'});
    expect([shown('৳ 777'), shown('Pandding...')]).toEqual([true, true]);
  });

  // None of these answers proves that the slip was stored or that it wasn't, so neither success
  // nor plain failure may be shown.
  test.each<Fault>(['no answer', 'error status', 'no JSON', 'empty record'])(
    '%s: it isn’t called submitted, and the form stays',
    async fault => {
      await openApp('customer', 'RechargePointVoucherBank');
      await press('৳ 300');
      await fillSlip();
      sandbox.trouble(fault, 'uploadFile', 1);
      await press(SEND);
      expect([shown(UNKNOWN), shown('অভিনন্দন!'), typed('Your Branch Name*')]).toEqual([true, false, 'Gulshan']);
    },
  );

  // Each step mends what the one before was refused for, so the next message in the order comes
  // up. The steps build on each other and can't be rearranged. They also mark the limits: an
  // account number of 7 digits and an amount of 99 are refused, 8 digits and 100 pass.
  test('says what is missing in the server’s order, and pays into the bank that was picked', async () => {
    await openApp('customer', 'BankVoucherRequestFormScreen', {userparm: 8});
    const steps: [fill: () => Promise<unknown>, says: string][] = [
      [async () => {}, 'ব্রাঞ্চ নাম লিখুন।'],
      [() => type({...deposit, 'Your Bank Account Number*': '1234567'}), 'আপনার ব্যাংক একাউন্ট নাম্বারটি সঠিক নয়।'],
      [() => type({...deposit, 'Paid Amount*': '99'}), 'সর্বনিম্ন 100 টাকার পয়েন্টস কিনতে পারবেন।'],
      [() => type({'Paid Amount*': '100'}), 'ব্যাংক স্লিপের ছবি দিন।'],
      [() => press('Attach Deposit slip', 'গ্যালারি'), 'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন।'],
      [() => press(CONSENT, 'Brac Bank Ltd'), 'Comming Soon...'],
    ];
    for (const [fill, says] of steps) {
      await fill();
      // This message comes from picking a bank without an account, not from sending.
      if (says !== 'Comming Soon...') await press(SEND);
      // The expected text stands on both sides so that a failure names its step.
      expect([says, shown(says)]).toEqual([says, true]);
    }
    // No refused attempt sent anything, and picking Brac left the former bank's account in place,
    // since `PayeeBank` passes on just banks that have one.
    expect([slips(), shown('1101200000001')]).toEqual([[], true]);
    await press('Islami Bank Bangladesh Ltd.');
    expect([shown('1101200000001'), shown('20501200000002')]).toEqual([false, true]);
    await press(SEND);
    expect(slips()).toMatchObject([{type: '5', bankName: 'Islami Bank Bangladesh Ltd.'}]);
  });

  test('belongs to its offer, and holds up no other form while it travels', async () => {
    await openApp('associate', 'CouponVoucherBank');
    await press('৳ 360');
    await type(deposit);
    // Closes the first offer's form and opens another's, which must start empty and not take over
    // the branch typed before.
    await press('বন্ধ', '৳ 900');
    expect(typed('Your Branch Name*')).toBe('');
    await fillSlip();
    // The slip is under way for 2500 ms. The transfer made meanwhile on another page must be
    // complete before `settle(2700)` lets the slip arrive.
    sandbox.trouble({late: 2500}, 'uploadFile', 1);
    await press(SEND);
    await go('BalanceEarningToMoveVoucherScreen');
    await type({পরিমাণ: '500'});
    await press('সাবমিট করুন');
    expect(sandbox.state.movements).toHaveLength(1);
    await settle(2700);
    expect(purchases()).toMatchObject([{amount: 750, total: 900}]);
  });

  // CLOSE skips the list of offers between the form and the page where the ways to pay are chosen.
  // The Qelm form has no such list and returns to the balance page, which for an associate is
  // `BusinessBalanceQelmVoucher`.
  test('closing it leads back past the offers, but from the Qelm points to their own page', async () => {
    await openApp('associate', 'VoucherListScreen');
    await press('BANK VOUCHER', '৳ 300', 'CLOSE');
    expect(here()).toBe('VoucherListScreen');
    await go('BalanceQelmVoucherScreen');
    await press('QELM ভাউচার পয়েন্টস ক্রয় করুন', 'CLOSE');
    expect(here()).toBe('BusinessBalanceQelmVoucher');
  });
});

// The first round reports without a photo, the second with one. An account number of two
// characters is refused in both, three are enough.
test('cash is reported with or without a photo', async () => {
  await openApp('customer', 'CashVoucher');
  for (const photo of [false, true]) {
    await press('৳ 300');
    await type({'Account Number*': '12'});
    await press(SEND);
    expect(shown(/Your Account number is not valid/)).toBe(true);
    await type({'Account Number*': '123', 'Reference ID*': 'R1', 'Paid Amount*': '300'});
    if (photo) await press('Attach Screenshot (If available)', 'গ্যালারি');
    await press(SEND);
    expect(shown('Voucher Purchase submited.')).toBe(true);
  }
  const sent = {
    voucherid: 31,
    type: 4,
    bankName: 'cash',
    branchName: 'cash',
    accountName: 'R1',
    accountNumber: '123',
    paidAmount: '300',
    purchaseType: 0,
  };
  // One entry in each list shows that a report takes a single path: without a photo it goes to
  // `voucherRequest/save` with numbers as numbers, with one it goes through the upload as text.
  expect(asked('voucherRequest/save').map(({body}) => body)).toEqual([expect.objectContaining({...sent, payslip: null})]);
  expect(slips()).toEqual([expect.objectContaining({type: '4', payslip: expect.stringMatching(/jpg$/)})]);
});

// In `gateways`, `gets` is what the pocket gains, bonus included: 750 paid brings 825 recharge
// points or 900 subscription points. `consent` marks the form on which the policy has to be agreed
// to before paying.
describe('points of an offer at a gateway', () => {
  const PAY = 'PAY WITH GATEWAY';
  const gateways: [
    route: Parameters<typeof go>[0],
    card: string,
    pocket: 'preRegBalance' | 'balanceCoupon',
    gets: number,
    consent: boolean,
  ][] = [
    ['RechargePointUddaktaGateway', '৳ 750', 'preRegBalance', 825, false],
    ['RechargePointNagadGateway', '৳ 750', 'preRegBalance', 825, false],
    ['RechargePointBkashGateway', '৳ 750', 'preRegBalance', 825, false],
    ['CouponVoucherUddaktaGateway', '৳ 900', 'balanceCoupon', 900, false],
    ['CouponVoucherNagadGateway', '৳ 900', 'balanceCoupon', 900, true],
    ['CouponVoucherBkashGateway', '৳ 900', 'balanceCoupon', 900, false],
  ];
  test.each(gateways)('%s', async (route, card, pocket, gets, consent) => {
    // The cast serves the types alone, as `openApp` expects arguments that fit one particular
    // route; the route opened is the row's own.
    await openApp('associate', route as 'RechargePointUddaktaGateway');
    const before = points(1002)[pocket];
    await press(card, ...(consent ? [CONSENT] : []), PAY);
    await pay('Failed');
    expect([shown('দুঃখিত!'), points(1002)[pocket]]).toEqual([true, before]);
    await back();
    expect(here()).toBe(route);
    // The second attempt doesn't press the consent again, even in the row that needed it. The
    // exact gain checked afterwards also shows that the failed payment added nothing.
    await press(card, PAY);
    await pay();
    expect([shown('অভিনন্দন !'), points(1002)[pocket]]).toEqual([true, before + gets]);
  });

  test('customers get subscription points for what they pay alone', async () => {
    await openApp('customer', 'CouponVoucherBkashGateway');
    await press('৳ 900');
    expect([shown('৳ 0'), shown('N/A')]).toEqual([true, true]);
    await press(PAY);
    await pay();
    // This is the whole balance and not a gain, so it depends on the points that the sandbox gives
    // this customer at the start.
    expect(points(1001).balanceCoupon).toBe(1250);
  });
});

describe('the ways to pay', () => {
  test('one that is switched off is gone at the next opening, and gateways show their wallets', async () => {
    await openApp('customer', 'RechargePointListScreen');
    expect(['BKASH VOUCHER', 'UDDOKTAPAY', 'BKASH', 'NAGAD', 'ROCKET'].map(shown)).toEqual([true, true, true, true, false]);
    await press('BANK VOUCHER');
    expect(here()).toBe('RechargePointVoucherBank');
    // `PurchaseWays` takes 1 alone as open, so 2 closes the way. Opening the page again must ask
    // for the switch anew and not trust the answer it got before.
    sandbox.state.sales.settings.rp_bkash_gateway = 2;
    await go('BalanceRecharge');
    await press('রিচার্জ পয়েন্টস ক্রয় করুন');
    expect(['BKASH VOUCHER', 'NAGAD VOUCHER'].map(shown)).toEqual([false, true]);
  });

  test('each is there as soon as its own switch is known', async () => {
    await openApp('associate');
    // Delays one switch and the list of wallets. The other ways, and the gateway without its
    // wallets, must be there before these answers come.
    sandbox.trouble({late: 1000}, 'rp_bank_voucher', 1);
    sandbox.trouble({late: 1000}, 'uddoktaPayStatus', 1);
    await go('RechargePointListScreen');
    expect(['BKASH VOUCHER', 'UDDOKTAPAY', 'ROCKET', 'BANK VOUCHER'].map(shown)).toEqual([true, true, false, false]);
    await settle(1200);
    expect(shown('BANK VOUCHER')).toBe(true);
  });

  test('what can’t be read is said, can be asked again and closes no other way', async () => {
    await openApp('associate');
    // Four failures cover the switch of each way on this page, so the message speaks of the ways
    // as a whole and not of some of them. The wallets get no count and stay unanswered, which is
    // why NAGAD is still missing after the gateway has appeared.
    sandbox.trouble('no answer', 'getDynamicCommision', 4);
    sandbox.trouble('no answer', 'uddoktaPayStatus');
    await go('RechargePointListScreen');
    expect(['BKASH VOUCHER', 'পয়েন্টস ক্রয়ের পদ্ধতিগুলো দেখানো যাচ্ছে না।'].map(shown)).toEqual([false, true]);
    // Of the switches asked again, just the bank's fails once more. The next press then has that
    // one left to ask for, and the message goes away.
    sandbox.trouble('no answer', 'rp_bank_voucher', 1);
    await press(AGAIN);
    expect(['BKASH VOUCHER', 'UDDOKTAPAY', 'NAGAD', 'BANK VOUCHER'].map(shown)).toEqual([true, true, false, false]);
    await press(AGAIN);
    expect(['BANK VOUCHER', AGAIN].map(shown)).toEqual([true, false]);
  });
});

describe('a member who sells points', () => {
  const proof = {'Your bKash Number*': '01711111111', 'bKash Transection ID*': 'AB12CD34'};
  // Walks from the customer's voucher page through the list of sellers to the bKash form for ৳
  // 300, and leaves it open and empty.
  const buy = async () => {
    await openApp('customer', 'BalanceVoucher');
    await press('ভাউচার পয়েন্টস ক্রয় করুন', 'Voucher Point List');
    // The first one is the staff member.
    fireEvent.press(screen.getAllByText('Purchase Voucher')[0]);
    await settle();
    await press('BKASH VOUCHER', '৳ 300');
  };

  test('gets the request with its proof, and both balances follow', async () => {
    await buy();
    expect([shown('01733333333'), shown('0%')]).toEqual([true, true]);
    // Follows the order of `checks` in `fromSeller`: mobile numbers of 10 and 12 digits, then a
    // transaction ID of 7 characters where more than 7 are needed, then the missing screenshot.
    // The last step leaves valid texts in the form.
    const steps: [Record<string, string>, RegExp][] = [
      [{'Your bKash Number*': '0171111111'}, /Your bKash number is not valid/],
      [{'Your bKash Number*': '017111111111'}, /Your bKash number is not valid/],
      [{...proof, 'bKash Transection ID*': 'AB12CD3'}, /Input bKash Transection ID/],
      [proof, /Attach screenshot/],
    ];
    for (const [texts, says] of steps) {
      await type(texts);
      await press(SEND);
      expect([says, shown(says)]).toEqual([says, true]);
    }
    await press('Attach Screenshot', 'গ্যালারি', SEND);
    expect(shown('Voucher Purchase submitted.')).toBe(true);
    const request = sandbox.state.sellers.requests.at(-1)!;
    expect(request).toMatchObject({
      userId: 1001,
      agentId: 1003,
      amount: 300,
      account: '01711111111',
      trnxNumber: 'AB12CD34',
      type: 'bkash',
      status: 0,
    });
    // The stored file bears the name given in the request; through it the seller can find the
    // proof.
    expect(Object.keys(sandbox.state.files)).toEqual([`voucher/${request.image}`]);
    // Plays the seller's part. Until the request is accepted its status is 0, and afterwards the
    // buyer's page has to count the 300 in.
    acceptRequest(sandbox.state, request.id);
    await go('BalanceVoucher');
    expect(shown('৳ 3,300')).toBe(true);
  });

  test('a photo that didn’t arrive is a plain failure, a request without an answer isn’t', async () => {
    await buy();
    await type(proof);
    await press('Attach Screenshot', 'গ্যালারি');
    // The photo goes up in `prepare`, before the seller is asked for anything. If that fails no
    // request has left, so the outcome is known and a plain failure is right.
    sandbox.trouble('no answer', 'uploadFile', 1);
    await press(SEND);
    expect([shown(UNKNOWN), asked('voucherPointRequest').length]).toEqual([false, 0]);
    // Now the request itself arrives and its answer is lost, so the result is unknown. Sending it
    // again must not leave the seller with two requests for one payment.
    sandbox.trouble('lost answer', 'voucherPointRequest', 1);
    await press(SEND);
    expect(shown(UNKNOWN)).toBe(true);
    await press('ঠিক আছে', SEND, 'YES');
    expect([
      shown('This transaction was sent before'),
      sandbox.state.sellers.requests.filter(({trnxNumber}) => trnxNumber === 'AB12CD34').length,
    ]).toEqual([true, 1]);
  });

  test('is paid at the number that the server knows, whatever opened the page', async () => {
    // The number handed over with the route differs from the server's, and the server's must win,
    // or buyers could pay to an outdated one. As an associate the buyer also bears the charge: 300
    // and 1% make 303.
    await openApp('associate', 'BkashVoucher', {userparm: {user: {id: 1003}, bKashNumber: '01999999999'}});
    await press('৳ 300');
    expect([shown('01733333333'), shown('01999999999'), shown('1%'), shown('৳ 303')]).toEqual([true, false, true, true]);
    await go('BankVoucherPoint', {userparm: {user: {id: 1003}}});
    await press('৳ 300');
    expect(['Demo Bank', 'Demo Staff', '1234567890'].map(shown)).toEqual([true, true, true]);
    // Without a number the page has to say so instead of showing an empty line. The ৳ 7,500 offer
    // is for any amount: its field starts at 7,575, charge included, and the sum shown follows
    // what is typed.
    sandbox.state.sellers.desks[0].nagadNumber = '';
    await go('NagadVoucher', {userparm: {user: {id: 1003}}});
    await press('৳ 7,500');
    expect([/কোনো Nagad নাম্বার দেননি/, '৳ 7,575'].map(shown)).toEqual([true, true]);
    await type({'Amount*': '4000'});
    expect(['৳ 7,575', '৳ 4,000'].map(shown)).toEqual([false, true]);
    await go('BalanceVoucherScreen');
    // Changed while another page is open, so the message has to come from what the next opening
    // reads about the seller.
    sandbox.state.sellers.desks[0].status = 0;
    await go('NagadVoucher', {userparm: {user: {id: 1003}}});
    expect(shown('এই বিক্রেতা এখন ভাউচার পয়েন্টস বিক্রি করছেন না।')).toBe(true);
  });
});
