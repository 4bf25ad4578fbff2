/*
 * Checks how the payment pages end, whether the gateway reports an outcome or the person leaves
 * before one is known. Addresses are fed straight into the web view where only the reading of them
 * matters, and the sandbox's gateway is used where money must move. The later groups follow an
 * unheard payment: it is asked about on leaving, kept for the member, and asked about again before
 * another payment page opens. Many checks count web views, as an open payment page has exactly
 * one.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {Modal} from 'react-native';
import {asked, go, hand, here, openApp, pay, payAt, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {keepUnheard} from '../core/money/unheardPayments';
import {goBack} from '../core/routes/openRoute';

/**
 * Acts as the gateway by reporting end addresses to the topmost web view, then waits until the app
 * has dealt with them.
 */
const reach = async (...queries: string[]) => {
  // The shop's front below may show a tutorial.
  const {onNavigationStateChange} = screen.UNSAFE_getAllByType('WebView' as never).at(-1)!.props;
  act(() => queries.forEach(query => onNavigationStateChange({url: `http://localhost:4100/pay/end?gateway=1&${query}`})));
  await settle();
};
const link = 'http://localhost:4100/pay/gateway?kind=shop&invoice=7';
const AGAIN = 'দয়া করে পুনরায় চেষ্টা করুন। ধন্যবাদ';
/**
 * Matches a reason line of whatever content, so its absence can be checked as well.
 */
const REASON = /^কারণ /;

/** What each route says of a paid and of a failed payment, and where its last button leads. */
// prettier-ignore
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
  // The cast lets one helper open every route in the table, as go is typed by route.
  const open = (page = link) => go(...([route, {link: page, invoice: 77}] as unknown as Parameters<typeof go>));
  await openApp('guest');
  await open();
  // A status code without a status word decides nothing, so the payment page has to stay.
  await reach('order_id=9&status_code=00');
  expect(shown(/^(অভিনন্দন !|দুঃখিত!)$/)).toBe(false);
  // Wherever the outcome stands in the address.
  await reach('order_id=9&status=Success&status_code=00');
  // Filtering for the texts that are missing makes a failure print just those.
  expect(['অভিনন্দন !', ...paid].filter(text => !shown(text))).toEqual([]);
  // Only the course route may leave this mark on the phone.
  expect(await plain.get('isCoursePurchased')).toBe(route === 'BkashGatewayCoursePurchase' ? 'true' : null);
  await press('হোম এ যান');
  expect(here()).toBe(home);
  // The added digit turns invoice=7 into invoice=70, which makes it a second payment on the same
  // route.
  await open(`${link}0`);
  // The first word decides.
  await reach('status=Cancelled&errmsg=Card%20expired&order_id=9&status=Success');
  // The success at the end of the address must not outweigh the earlier cancellation. A reason
  // line is expected just for the routes that read errmsg.
  expect([shown('দুঃখিত!'), shown(notPaid), shown(AGAIN), shown('কারণ Card%20expired'), shown(REASON)]).toEqual([
    true,
    true,
    true,
    reason,
    reason,
  ]);
});

test('another payment on the page of one that has ended begins anew', async () => {
  await openApp('customer', 'NagadGetway', {link});
  await reach('order_id=9&status=Success');
  // Both lie on the same stack, the second on top.
  await go('Notifications');
  await go('NagadGetway', {link});
  // The old congratulation must not show on the new page, and a single web view proves that the
  // payment has started afresh.
  expect([shown('অভিনন্দন !'), screen.UNSAFE_queryAllByType('WebView' as never).length]).toEqual([false, 1]);
  await reach('order_id=10&status=Failed');
  expect(shown('দুঃখিত!')).toBe(true);
});

describe('a registration', () => {
  const points = () => sandbox.state.members[0].points;
  const WELCOME = 'আপনি ৫১ টাকা বোনাস পেয়েছেন';

  test.each(['বিকাশ', 'নগদ'])('is paid at a gateway by %s, after which the member signs in again', async way => {
    await openApp('customer', 'RegistrationPaymentScreen');
    expect(shown('সাবস্ক্রিপশন ফি :৳50')).toBe(true);
    await press(way);
    await pay('Aborted');
    // An aborted payment gives no bonus: the balance is still 1000.
    expect([shown('আপনার পেমেন্ট টি সফল হয়নি'), points().preRegBalance]).toEqual([true, 1000]);
    await press('পুনরায় চেষ্টা করুন', way);
    await pay();
    // The welcome bonus of 51 makes 1000 into 1051.
    expect([shown(WELCOME), points().preRegBalance]).toEqual([true, 1051]);
    await press('লগ ইন করুন');
    // The button ends the session as well as changing the page, so no user is left.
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
    // 20 points are fewer than the 50 that a registration costs, so it must be refused and nothing
    // registered.
    points().balanceCoupon = 20;
    await press('সাবস্ক্রাইব করুন');
    expect([shown('পর্যাপ্ত ব্যালেন্স নেই'), sandbox.state.business.registered]).toEqual([true, {}]);
    points().balanceCoupon = 500;
    sandbox.trouble({late: 1000}, 'otherspost', 1);
    const button = screen.getByText('সাবস্ক্রাইব করুন');
    // Both presses happen before the first answer, to show that a payment under way can't be
    // started again.
    fireEvent.press(button);
    fireEvent.press(button);
    await settle(1200);
    // One deduction of 50 leaves 450 out of 500; a second would have left 400.
    expect([points().balanceCoupon, shown(WELCOME), shown('ইনভয়েস : R1001')]).toEqual([450, true, true]);
  });

  test('says that it doesn’t know when the answer is lost, and shows what’s left', async () => {
    await openApp('customer', 'RegistrationSubscriptionScreen');
    sandbox.trouble('lost answer', 'otherspost', 1);
    await press('সাবস্ক্রাইব করুন');
    // The balance has been loaded again and shows the 50 gone, yet no success is claimed, since
    // the answer itself never came.
    expect([shown('ফলাফল জানা যায়নি'), shown('৳ 450'), shown(WELCOME)]).toEqual([true, true, false]);
  });
});

describe('a payment page that is left in silence', () => {
  const UNKNOWN = 'পেমেন্টের ফলাফল জানা যায়নি';
  const LOOK = 'পেমেন্ট দেখুন';
  const NOT_PAID = 'পেমেন্ট করিনি';
  const AGREE = 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।';
  const back = async () => {
    await act(async () => goBack());
    await settle();
  };
  /** The gateway has the money, but its last page never reaches the phone. */
  const payUnheard = async () => {
    // Pays at the address of the topmost web view without telling that view of the end, then
    // leaves the page, which must raise the question.
    await payAt(screen.UNSAFE_getAllByType('WebView' as never).at(-1)!.props.source.uri);
    await back();
    expect(shown(UNKNOWN)).toBe(true);
  };

  // Both forms are opened for recharge points, to see that looking leads to the history where
  // those points appear.
  test.each([
    ['VoucherBkashGetwayRequestFrom', () => type({'টাকার পরিমাণ*': '500'}), ['বিকাশ গেটওয়ের মাধ্যমে সাবমিট করুন']],
    ['VoucherGetwayRequestFrom', () => press('৳ 500', AGREE), ['৳ 500', 'Pay Now']],
  ] as const)('leads from %s to the points that were bought, and back', async (form, fill, buy) => {
    await openApp('customer', form, {userparm: 2});
    await fill();
    await press(...buy);
    await payUnheard();
    await press(LOOK);
    // The history lists the purchase of 500, so the person can see for themselves that it went
    // through.
    expect([here(), shown('পয়েন্টস ক্রয়'), shown('+৳ 500')]).toEqual(['EarningHistoryScreen', true, true]);
    await back();
    expect(here()).toBe(form);
    // Who hasn't paid can go on.
    await press(...buy);
    // This time nothing was paid. The form has kept its amount or consent, and saying so closes
    // the question without leaving the form.
    await back();
    await press(NOT_PAID);
    expect([here(), shown(UNKNOWN)]).toEqual([form, false]);
  });

  // The history is opened before the recharge exists, so finding the number there afterwards
  // proves that it was loaded again.
  test('shows a recharge in the history that was open before', async () => {
    await openApp('customer', 'MobileRecharge', {tab: 'history'});
    await go('RechargeCustomerScreen');
    await type({'মোবাইল নাম্বার': '01711111111'});
    await press('100', 'অপারেটর', 'রবি', 'প্রিপেইড');
    fireEvent.press(screen.getByRole('checkbox', {name: AGREE}));
    await press('পরের ধাপে যান', 'সাবমিট করুন');
    expect(here()).toBe('NagadRechargeGetway');
    await payUnheard();
    await press(LOOK);
    expect([here(), shown('01711111111')]).toEqual(['MobileRecharge', true]);
  });

  // After looking, the page knows of the subscription. The second press must therefore order
  // nothing, and the count of orders stays at 1.
  test('tells whether there’s a subscription now, and a second press pays for none', async () => {
    await openApp('customer', 'Activation');
    await press('নগদ', AGREE, /^আমি কিভো এর সকল .*করিলাম।$/, 'সাবস্ক্রাইব করুন');
    await payUnheard();
    await press(LOOK);
    expect(shown('আপনি ইতিমধ্যে একজন বিজনেস একাউন্ট সাবস্ক্রাইবার')).toBe(true);
    await press('সাবস্ক্রাইব করুন');
    expect(asked('activation_nagad').length).toBe(1);
  });

  test('shows the bonus of a registration', async () => {
    await openApp('customer', 'RegistrationPaymentScreen');
    await press('বিকাশ');
    await payUnheard();
    await press(LOOK);
    // 1000 points and the bonus of 51, as the page writes them.
    expect(shown('৳ 1,051')).toBe(true);
  });

  // A guest has no history to look into, so the number 77 is what they can pass on, and the button
  // leads to a new support ticket.
  test('has a guest tell the support center the transaction’s number', async () => {
    await openApp('guest', 'NagadRechargeGetway', {link, invoice: 77});
    await back();
    expect(shown(/ট্রান্সেকশন নম্বর 77$/)).toBe(true);
    await press('সাপোর্ট সেন্টার', 'OK');
    expect(here()).toBe('CreateToken');
  });

  describe('is asked about before another payment page opens,', () => {
    const EARLIER = 'আগের পেমেন্টের ফলাফল জানা যায়নি';
    // Pages that are still mounted under others count, too.
    const pages = () => screen.UNSAFE_queryAllByType('WebView' as never).length;
    // Opens another payment and expects the question in place of its page. The parameter says how
    // many earlier payment pages are still mounted.
    const asksFirst = async (before = 0) => {
      await go('NagadGetway', {link: `${link}1`});
      expect([shown(EARLIER), pages()]).toEqual([true, before]);
    };

    // Each row names a way to leave the first payment without answering, with the number of web
    // views that remain: 1 if the page lives on behind another tab, 0 if it was closed.
    test.each([
      [
        'when a second press of the back key has closed the question',
        0,
        async () => {
          await back();
          // Calls what the back key triggers on the uppermost modal, which closes the question
          // without an answer.
          act(() => screen.UNSAFE_getAllByType(Modal).at(-1)!.props.onRequestClose());
        },
      ],
      ['behind another tab', 1, () => go('EarningWithKivoScreen')],
      [
        'also after a new sign-in, though nobody else is',
        0,
        async () => {
          // Another member on the same phone gets their page at once and hears nothing of the
          // customer's payment. The customer then returns and must be asked.
          await hand('associate', 'NagadGetway', {link: `${link}2`});
          expect([shown(EARLIER), pages()]).toEqual([false, 1]);
          await hand('customer', 'Home');
        },
      ],
    ] as const)('%s', async (_, before, leave) => {
      await openApp('customer', 'NagadRechargeGetway', {link});
      await leave();
      expect(shown(UNKNOWN)).toBe(false);
      await asksFirst(before);
      await press('পেমেন্ট পেজে যান');
      // Going on opens the new page, which adds one web view to those already there.
      expect(pages()).toBe(before + 1);
    });

    test('also by who starts the app anew, and is led to where it shows', async () => {
      await openApp('customer');
      // Writes the record directly, as if an earlier run of the app had left it. 1001 is the
      // customer's id, and shownAt names the screen where the payment can be seen.
      await keepUnheard({link, by: 1001, shownAt: ['ApoinmentHistoryScreen']});
      await asksFirst();
      await press(LOOK);
      expect([here(), pages()]).toEqual(['ApoinmentHistoryScreen', 0]);
      await back();
      // Looking isn't an answer: on return the question still stands and no payment page has
      // opened.
      expect([here(), shown(EARLIER), pages()]).toEqual(['NagadGetway', true, 0]);
    });

    // The payment began without a member, so the transaction number has to be shown to whoever
    // signs in afterwards.
    test('also by a guest who has signed in since, whose history lacks it', async () => {
      await openApp('guest', 'NagadRechargeGetway', {link, invoice: 77});
      await hand('customer', 'Home');
      await asksFirst();
      expect(shown(/ট্রান্সেকশন নম্বর 77$/)).toBe(true);
      // Once that is answered, the phone has forgotten it.
      await press('পেমেন্ট পেজে যান');
      // The new payment ends with an outcome of its own, so it leaves nothing to ask about either.
      await reach('order_id=9&status=Success');
      await go('NagadGetway', {link: `${link}2`});
      expect(shown(EARLIER)).toBe(false);
    });
  });

  test('is told to who comes back from another app, behind which the phone has ended the page', async () => {
    await openApp('customer', 'NagadRechargeGetway', {link});
    // Calls the web view's handler for a page process that the system has ended.
    const end = () => act(() => screen.UNSAFE_getByType('WebView' as never).props.onRenderProcessGone());
    end();
    // The dead view is removed and the question takes its place.
    expect([shown(UNKNOWN), screen.UNSAFE_queryAllByType('WebView' as never)]).toEqual([true, []]);
    await press('পেমেন্ট পেজে যান');
    // The page dies a second time, and the person leaves right after the question has shown.
    end();
    await back();
    // They have just read it; the next payment page asks.
    expect(shown(UNKNOWN)).toBe(false);
    await go('NagadGetway', {link: `${link}1`});
    // Leaving quietly hasn't settled the payment, so the question returns before the next one.
    expect(shown('আগের পেমেন্টের ফলাফল জানা যায়নি')).toBe(true);
  });

  // Switching tabs doesn't leave the page, and a failure is an outcome like a success. Neither may
  // raise the question.
  test('isn’t one behind another tab, nor after its outcome', async () => {
    await openApp('customer', 'NagadGetway', {link});
    await go('EarningWithKivoScreen');
    expect(shown(UNKNOWN)).toBe(false);
    await go('NagadGetway', {link});
    await reach('order_id=9&status=Failed');
    await back();
    expect(shown(UNKNOWN)).toBe(false);
  });
});
