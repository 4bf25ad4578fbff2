import {act, fireEvent} from '@testing-library/react-native';
import {go, here, openApp, pay, press, sandbox, screen, settle, shown} from '../../test/app';
import {plain} from '../core/device/store';
import {currentUser} from '../core/member/session';

const reach = async (...queries: string[]) => {
  // The shop's front below may show a tutorial.
  const {onNavigationStateChange} = screen.UNSAFE_getAllByType('WebView' as never).at(-1)!.props;
  act(() => queries.forEach(query => onNavigationStateChange({url: `http://localhost:4100/pay/end?gateway=1&${query}`})));
  await settle();
};
const link = 'http://localhost:4100/pay/gateway?kind=shop&invoice=7';
const AGAIN = 'দয়া করে পুনরায় চেষ্টা করুন। ধন্যবাদ';
const REASON = /^কারণ /;

/** What each route says of a paid and of a failed payment, and where its last button leads. */
const routes: [route: string, paid: string[], notPaid: string, reason: boolean, home?: string][] = [
  ['NagadGetway', ['আপনার পেয়েন্টটি টি সফল হয়েছে ', 'আপনার পেমেন্টটি ব্যালেন্স পেজ থেকে দেখে নিন। '], 'আপনার পেয়েন্টটি বাতিল হয়েছে', false],
  ['NagadRechargeGetway', ['আপনার রিচার্জ টি সফল হয়েছে ', 'ট্রান্সেকশন নম্বর 77'], 'আপনার পেমেন্ট টি বাতিল হয়েছে', false],
  ['NagadGetwayShop', ['আপনার অর্ডার টি সফল হয়েছে ', 'অর্ডার আইডি  9', 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন'], 'আপনার পেমেন্টটি বাতিল হয়েছে', false],
  ['RechargeNagadGateway', ['আপনার পেমেন্টটি টি সফল হয়েছে ', 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন'], 'আপনার পেমেন্টটি বাতিল হয়েছে', false],
  ['BkashGatewayShop', ['আপনার অর্ডার টি সফল হয়েছে ', 'অর্ডার আইডি  9'], 'আপনার পেমেন্টটি বাতিল হয়েছে', true, 'KivoShopMainScreen'],
  ['BkashGatewayVoucher', ['আপনার পেমেন্টটি সফল হয়েছে ', 'আপনার পেমেন্টটি ব্যালেন্স পেজ থেকে দেখে নিন। '], 'আপনার পেমেন্টটি বাতিল হয়েছে', true],
  ['BkashGatewayCoursePurchase', ['আপনার পেমেন্টটি সফল হয়েছে ', 'কিভো থেকে আপনার প্রফেশনাল আর্নিং কোর্স টি সফলভাবে অর্ডার সম্পন্ন হয়েছে। '], 'আপনার পেমেন্টটি বাতিল হয়েছে', true],
  ['BkashGatewayActivation', ['আপনার পেমেন্টটি সফল হয়েছে ', 'আপনার বিজনেস সাবস্ক্রিপশন সফল হয়েছে। '], 'আপনার পেমেন্টটি বাতিল হয়েছে', true],
  ['BkashGateWayDoctor', ['আপনার পেমেন্টটি সফল হয়েছে '], 'আপনার পেমেন্টটি বাতিল হয়েছে', true],
];

test.each(routes)('%s stays while the person pays, and then says how it ended', async (route, paid, notPaid, reason, home = 'Home') => {
  const open = (page = link) => go(...([route, {link: page, invoice: 77}] as unknown as Parameters<typeof go>));
  await openApp('guest');
  await open();
  await reach('order_id=9&status_code=00');
  expect(shown(/^(অভিনন্দন !|দুঃখিত!)$/)).toBe(false);
  // Wherever the outcome stands in the address.
  await reach('order_id=9&status=Success&status_code=00');
  expect(['অভিনন্দন !', ...paid].filter(text => !shown(text))).toEqual([]);
  expect(await plain.get('isCoursePurchased')).toBe(route === 'BkashGatewayCoursePurchase' ? 'true' : null);
  await press('হোম এ যান');
  expect(here()).toBe(home);
  await open(`${link}0`);
  await reach('status=Failed&errmsg=Card%20expired&order_id=9');
  expect([shown('দুঃখিত!'), shown(notPaid), shown(AGAIN), shown('কারণ Card%20expired'), shown(REASON)]).toEqual([true, true, true, reason, reason]);
});

describe('a registration', () => {
  const points = () => sandbox.state.members[0].points;
  const WELCOME = 'আপনি ৫১ টাকা বোনাস পেয়েছেন';

  test.each(['বিকাশ', 'নগদ'])('is paid at a gateway by %s, after which the member signs in again', async way => {
    await openApp('customer', 'RegistrationPaymentScreen');
    expect(shown('সাবস্ক্রিপশন ফি :৳50')).toBe(true);
    await press(way);
    await pay('Aborted');
    expect([shown('আপনার পেমেন্ট টি সফল হয়নি'), points().preRegBalance]).toEqual([true, 1000]);
    await press('পুনরায় চেষ্টা করুন', way);
    await pay();
    expect([shown(WELCOME), points().preRegBalance]).toEqual([true, 1051]);
    await press('লগ ইন করুন');
    expect([currentUser(), here()]).toEqual([null, 'SignInScreen']);
  });

  test('counts as paid by the word "Authorized", too', async () => {
    await openApp('customer', 'RegistrationPaymentGateway', {link});
    await reach('order_id=9&status=Authorized');
    expect(shown(WELCOME)).toBe(true);
  });

  test('is paid from subscription points, once', async () => {
    await openApp('customer', 'RegistrationPaymentScreen');
    await press('সাবস্ক্রিপশন পয়েন্টস');
    expect(shown('৳ 500')).toBe(true);
    points().balanceCoupon = 20;
    await press('সাবস্ক্রাইব করুন');
    expect([shown('পর্যাপ্ত ব্যালেন্স নেই'), sandbox.state.business.registered]).toEqual([true, {}]);
    points().balanceCoupon = 500;
    sandbox.trouble({late: 1000}, 'otherspost', 1);
    const button = screen.getByText('সাবস্ক্রাইব করুন');
    fireEvent.press(button);
    fireEvent.press(button);
    await settle(1200);
    expect([points().balanceCoupon, shown(WELCOME), shown('ইনভয়েস : R1001')]).toEqual([450, true, true]);
  });

  test('says that it doesn’t know when the answer is lost, and shows what’s left', async () => {
    await openApp('customer', 'RegistrationSubscriptionScreen');
    sandbox.trouble('lost answer', 'otherspost', 1);
    await press('সাবস্ক্রাইব করুন');
    expect([shown('ফলাফল জানা যায়নি'), shown('৳ 450'), shown(WELCOME)]).toEqual([true, true, false]);
  });
});
