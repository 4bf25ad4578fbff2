/*
 * Drives the point-buying screens and the missed-payment report through the whole app against a
 * sandbox server. The tests press and type by visible text, pay on the sandbox's gateway page, and
 * then compare both what the screen says and what the sandbox has stored. Point balances start
 * from the sandbox's customer, who has 3000 voucher points. Failures are staged by naming a
 * request and the kind of trouble it shall meet.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {asked, go, here, openApp, pay, payAt, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {keepUnheard} from '../core/money/unheardPayments';
import {goBack} from '../core/routes/openRoute';
import {settings} from '../settings';

// The gallery hands back one fixed picture at once, so that pressing the photo field is enough to
// fill it.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///screenshot.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// Puts a small blob in place of the file, as the address above points to no real picture.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/**
 * Read anew at each call, so that it shows the balance after the latest payment.
 */
const points = () => sandbox.state.members[0].points;
const CONSENT = 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।';
const BKASH = 'বিকাশ গেটওয়ের মাধ্যমে সাবমিট করুন';
const back = async () => {
  await act(async () => goBack());
  await settle();
};

// Each entry pairs a route with the steps that bring its order as far as the gateway.
describe('voucher points are bought once, at each gateway', () => {
  const gateways = [
    ['VoucherGetwayRequestFrom', () => press('৳ 500', CONSENT, 'Pay Now')],
    ['VoucherNagadGetwayRequestFrom', () => press('৳ 500', CONSENT, 'PAY WITH GATEWAY')],
    ['VoucherBkashGetwayRequestFrom', () => type({'টাকার পরিমাণ*': '500'}).then(() => press(BKASH))],
  ] as const;

  // A failed payment comes first and must leave the 3000 points as they were.
  test.each(gateways)('%s', async (route, order) => {
    await openApp('customer', route, {userparm: 1});
    await order();
    await pay('Failed');
    expect([shown('দুঃখিত!'), points().balancePayout]).toEqual([true, 3000]);
    // What was chosen is still there.
    await back();
    // The bKash form still holds its 500. The other two need the card opened again, but not the
    // consent ticked again, and the pattern fits either one's button.
    if (route === 'VoucherBkashGetwayRequestFrom') await press(BKASH);
    else await press('৳ 500', /^P(ay Now|AY WITH GATEWAY)$/);
    const {source, onNavigationStateChange} = screen.UNSAFE_getByType('WebView' as never).props;
    const end = await payAt(source.uri);
    // The gateway's last address is reported twice, yet the balance may rise by 500 only once,
    // from 3000 to 3500.
    act(() => [end, end].forEach(url => onNavigationStateChange({url})));
    await settle();
    expect([shown('অভিনন্দন !'), points().balancePayout]).toEqual([true, 3500]);
  });

  test('as recharge points where the page was opened for them', async () => {
    for (const [route, order] of gateways) {
      // The page for voucher points may stand there already.
      await (route === gateways[0][0] ? openApp('customer', route) : go(route));
      // Opening the same route with another userparm has to switch the kind of points, not keep
      // the voucher default.
      await go(route, {userparm: 2});
      expect(shown('রিচার্জ পয়েন্টস')).toBe(true);
      await order();
      await pay();
    }
    // Three purchases of 500 raise the recharge points from 1000 to 2500, while the voucher points
    // stay at 3000.
    expect([points().balancePayout, points().preRegBalance]).toEqual([3000, 2500]);
  });

  test('nothing is ordered without the consent or a plain amount, and a gateway that gives no page says so', async () => {
    await openApp('customer', 'VoucherNagadGetwayRequestFrom');
    await press('৳ 500', 'PAY WITH GATEWAY');
    // The missing consent is named on the screen, and no order has reached the server.
    expect([shown('রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন'), asked('nagad_app').length]).toEqual([true, 0]);
    sandbox.trouble('empty record', 'nagad_app');
    await press(CONSENT, 'PAY WITH GATEWAY');
    // The person stays on the amounts page and reads that no money was taken.
    expect([shown(/কোনো টাকা কাটা হয়নি/), here()]).toEqual([true, 'VoucherNagadGetwayRequestFrom']);
    await go('VoucherBkashGetwayRequestFrom');
    // 1e3 would pass as 1000 if it were simply converted, so it gets a message of its own; the
    // others fail for not being above zero.
    for (const [amount, says] of [
      ['', 'অপর্যাপ্ত ব্যালেন্স।👎'],
      ['0', 'অপর্যাপ্ত ব্যালেন্স।👎'],
      ['1e3', 'সঠিক পরিমাণ লিখুন।'],
      ['-5', 'অপর্যাপ্ত ব্যালেন্স।👎'],
    ]) {
      await type({'টাকার পরিমাণ*': amount});
      await press(BKASH);
      expect([amount, shown(says), here()]).toEqual([amount, true, 'VoucherBkashGetwayRequestFrom']);
    }
  });

  test('an amount stays in its form until it’s paid, also when the same was paid before', async () => {
    await openApp('customer', 'VoucherBkashGetwayRequestFrom', {userparm: 1});
    const amount = () => screen.getByLabelText('টাকার পরিমাণ*').props.value;
    await type({'টাকার পরিমাণ*': '500'});
    await press(BKASH);
    await pay();
    await back();
    // Once paid, the amount is gone from the form.
    expect(amount()).toBe('');
    // The next payment page asks about this one first.
    await keepUnheard({link: `${settings.web}/another`, by: 1001});
    await type({'টাকার পরিমাণ*': '500'});
    await press(BKASH);
    // The question about the earlier payment comes before this one is paid, so going back must
    // find the 500 still there.
    expect(shown('আগের পেমেন্টের ফলাফল জানা যায়নি')).toBe(true);
    await back();
    expect(amount()).toBe('500');
  });

  // The amount list gets no answer, so the card for 100 comes from the usual amounts, and buying
  // it makes 3000 into 3100.
  test('100 taka can be paid though the server doesn’t tell the amounts', async () => {
    await openApp('customer');
    sandbox.trouble('no answer', 'getVoucherAmount');
    await go('VoucherGetwayRequestFrom', {userparm: 1});
    await press('৳ 100', CONSENT, 'Pay Now');
    await pay();
    expect(points().balancePayout).toBe(3100);
  });
});

describe('a payment that the gateway has missed', () => {
  const texts = {'Sender bKash/Rocket Number*': '01711111111', 'bKash/Rocket TrxId*': 'AB12CD34EF', 'Amount*': '100'};
  const PHOTO = 'Attach Payment Screenshot';
  const report = async () => {
    await openApp('customer', 'VoucherGetwayRequestFrom');
    await press('এখানে ক্লিক করুন');
  };
  // Counts the answered posts as a pair, the facts first and the picture second.
  const sent = () => ['Verify', 'Upload'].map(step => asked(`UddaktaBkashVoucher${step}`).length);

  test('is reported with its screenshot, once all is filled in as the server wants it', async () => {
    await report();
    // What was typed stays from step to step, so each step adds or corrects just what the last
    // message asked for. In the fourth, both the id and the amount are wrong, and the amount is
    // named first.
    const steps: [what: object | null, says: RegExp | string][] = [
      [{}, 'সকল তথ্য দিন।'],
      [{'Sender bKash/Rocket Number*': '0171111111'}, 'প্রেরকের নাম্বারটি সঠিক নয়।'],
      [{'Sender bKash/Rocket Number*': '01711111111'}, 'ট্রানজেকশন আইডি লিখুন।'],
      [{'bKash/Rocket TrxId*': 'AB12CD34E', 'Amount*': '99'}, '৯৯ টাকার বেশি পরিমাণ লিখুন।'],
      [{'Amount*': '100'}, 'ট্রানজেকশন আইডি ১০ অক্ষরের হতে হবে।'],
      [{'bKash/Rocket TrxId*': 'AB12CD34EF'}, 'পেমেন্টের স্ক্রিনশট দিন।'],
    ];
    for (const [what, says] of steps) {
      await type(what as Record<string, string>);
      await press('SUBMIT');
      expect([says, shown(says)]).toEqual([says, true]);
    }
    // Six refused tries have sent nothing at all.
    expect(sent()).toEqual([0, 0]);
    await press(PHOTO, 'SUBMIT');
    expect([sent(), shown(/আপনার তথ্য পাঠানো হয়েছে/)]).toEqual([[1, 1], true]);
    expect(sandbox.state.business.reports).toMatchObject([
      {uid: 1001, bKashNumber: '01711111111', trxId: 'AB12CD34EF', bKashAmount: '100', shown: true},
    ]);
  });

  test('sends only the screenshot again when nothing else failed, and a changed report anew', async () => {
    await report();
    await type(texts);
    await press(PHOTO);
    // The picture fails twice: once for the first report and once for the changed one.
    sandbox.trouble('no answer', 'Upload', 2);
    await press('SUBMIT');
    expect([sent(), shown(/শুধু ছবিটি পাঠানো হবে/)]).toEqual([[1, 0], true]);
    await type({'bKash/Rocket TrxId*': 'AB12CD34EG'});
    await press('SUBMIT');
    await type({'bKash/Rocket TrxId*': 'AB12CD34EF'});
    await press('SUBMIT');
    // Three submits make two posts of facts, as the third finds its facts already taken, and one
    // picture that arrives.
    expect(sent()).toEqual([2, 1]);
    // Only the report that was submitted again has its picture; the changed one still lacks it.
    expect(sandbox.state.business.reports.map(({trxId, shown}) => [trxId, shown])).toEqual([
      ['AB12CD34EF', true],
      ['AB12CD34EG', false],
    ]);
  });

  test('can be sent again when the answer to the report was lost', async () => {
    await report();
    await type(texts);
    await press(PHOTO);
    sandbox.trouble('lost answer', 'Verify', 1);
    await press('SUBMIT');
    expect(shown('ফলাফল জানা যায়নি')).toBe(true);
    fireEvent.press(screen.getByText('ঠিক আছে'));
    await settle();
    await press('SUBMIT', 'YES');
    // The facts were posted twice under one image name, and the sandbox holds a single report.
    expect(sandbox.state.business.reports.map(({shown}) => shown)).toEqual([true]);
  });
});
