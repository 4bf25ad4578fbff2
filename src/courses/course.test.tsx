/*
 * Runs the course through the whole app against a sandbox of its servers: buying it, working
 * through sessions, watching lessons and applying as a leader. The tests press what a member would
 * press, then check the screen, the requests that were sent and the sandbox's state. Many of them
 * make a request fail or its answer get lost, to pin down that money is taken once and that
 * progress isn't lost. Order matters within a test, since each step builds on the state that the
 * last one left.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {allowScreenCaptureAsync, preventScreenCaptureAsync} from 'expo-screen-capture';
import {FlatList} from 'react-native';
import {asked, go, hand, here, openApp, pay, payAt, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {plain} from '../core/device/store';
import {keepUnheard} from '../core/money/unheardPayments';
import {goBack} from '../core/routes/openRoute';

const RULES = /^কোর্সটির মডিউল এবং.*সাথে আমি সম্পূর্ণ একমত।$/;
const REFUND = 'আমি রিটার্ন এন্ড রিফান্ড পলিসির সাথে একমত।';
const ORDER = 'অর্ডার কনফার্ম করুন';
const OFFER = 'টার্ম কন্ডিশন';
const SCORE = /^আপনার নলেজ স্কোর/;
/**
 * The balance of the first member, the customer. It starts at 3000 and the course costs 2000, so
 * 1000 means paid once from points and 3000 means not paid from them.
 */
const points = () => sandbox.state.members[0].points.balancePayout;
/**
 * Going back changes the navigation's state, hence act; settle then lets the page below finish its
 * loading.
 */
const back = async () => {
  await act(async () => goBack());
  await settle();
};

describe('the course', () => {
  test('is bought with points, for which both consents are needed, and stands in its tab from then on', async () => {
    await openApp('customer', 'Course');
    expect([shown(OFFER), shown('2000 টাকা')]).toEqual([true, true]);
    // The points themselves may have been bought at a gateway that told nothing.
    await keepUnheard({link: 'https://pay.example/1', by: 1001, mark: 'নগদ ভাউচার'});
    await press(' অর্ডার করুন');
    // Each press of the order button names the next thing that is lacking, and no order may go out
    // until all three are chosen. The text is compared along with the result so that a failure
    // tells which step it was.
    for (const [text, then] of [
      ['কিভো এর নীতিমালা গ্রহন করুন।', RULES],
      ['রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন', REFUND],
      ['পেমেন্ট মেথড নির্বাচন করুন', 'ভাউচার'],
    ] as const) {
      await press(ORDER);
      expect([text, shown(text), asked('POST courseapipost')]).toEqual([text, true, []]);
      await press(then);
    }
    // The button is looked up once and pressed twice without a pause, as by an impatient finger.
    // The balance of 1000 below shows that only one order was charged.
    const button = screen.getByText(ORDER);
    fireEvent.press(button);
    fireEvent.press(button);
    await settle();
    expect([here(), shown('অর্ডার আইডি  71001'), points(), await plain.get('isCoursePurchased')]).toEqual([
      'CourseSuccess',
      true,
      1000,
      'true',
    ]);
    expect(asked('setFirstNotice').map(({query}) => [query.type, query.uid])).toEqual([['3', '1001']]);
    await press('কোর্স ড্যাশবোর্ড এ প্রবেশ করুন');
    expect([here(), shown(SCORE), shown(OFFER)]).toEqual(['CourseDashboard', true, false]);
  });

  test.each([' নগদ', 'অন্যান্য'])('is bought at the gateway %s, and never twice', async way => {
    await openApp('customer', 'Course');
    await go('CoursePreview');
    await press(way, RULES, REFUND, ORDER);
    // A failed payment must leave the owners as they were, with 1003 alone, and the same page must
    // allow a second try.
    await pay('Failed');
    expect([shown('দুঃখিত!'), sandbox.state.courseOwners]).toEqual([true, [1003]]);
    await back();
    await press(ORDER);
    await pay();
    expect([shown('অভিনন্দন !'), await plain.get('isCoursePurchased')]).toEqual([true, 'true']);
    // Whoever comes back to the tab finds the course there, and nothing of its payment.
    await press('হোম এ যান', 'কোর্স');
    expect([here(), shown(SCORE)]).toEqual(['CourseDashboard', true]);
    // The servers may take a while to book it.
    const {courseOwners} = sandbox.state;
    // The server now denies the purchase though the payment went through. The app has to remember
    // it by itself: a new order, even by voucher, ends in the message of success and the points
    // stay at 3000.
    sandbox.state.courseOwners = [];
    await go('CoursePreview');
    await press('ভাউচার', RULES, REFUND, ORDER);
    expect([here(), shown('আপনার পেমেন্ট সফল হয়েছে'), points()]).toEqual(['CoursePreview', true, 3000]);
    await press('OK');
    // Nobody else has paid. The payer is still known after a new sign-in, and for a day.
    const now = jest.spyOn(Date, 'now');
    // The payment is remembered for the payer only and for less than 25 hours. The round with 23
    // hours comes last, so it also shows that the look after 25 hours hasn't dropped the record.
    for (const [member, hours, told] of [
      ['associate', 0, false],
      ['customer', 25, false],
      ['customer', 23, true],
    ] as const) {
      await hand(member, 'CoursePreview');
      // new Date() doesn't go through the mocked Date.now, so each round counts its hours from the
      // real time and not from the round before.
      now.mockReturnValue(new Date().getTime() + hours * 3_600_000);
      await press(ORDER);
      expect([member, hours, shown('আপনার পেমেন্ট সফল হয়েছে')]).toEqual([member, hours, told]);
    }
    now.mockRestore();
    // Once the server knows the owner again, the same order leads to the dashboard and still takes
    // no points.
    sandbox.state.courseOwners = courseOwners;
    await press('OK', ORDER);
    expect([here(), shown(SCORE), points()]).toEqual(['CourseDashboard', true, 3000]);
  });

  test('that is paid while its buyer looks at something else leads them nowhere', async () => {
    await openApp('customer', 'CoursePreview');
    await press('ভাউচার', RULES, REFUND);
    // The answer comes after 500 ms, by which time the buyer is on another page. Settling for 600
    // ms outlasts it: the success is told there, but the page stays.
    sandbox.trouble({late: 500}, 'courseapipost', 1);
    await press(ORDER);
    await go('Notifications');
    await settle(600);
    expect([here(), shown('আপনার অর্ডার টি সফল হয়েছে'), points()]).toEqual(['Notifications', true, 1000]);
  });

  test('is there though nobody has heard of its payment', async () => {
    await openApp('customer', 'CoursePreview');
    await press('ভাউচার', RULES, REFUND);
    // The order is carried out and only its answer is missing. So the app may claim neither
    // success nor failure, though the points have already gone down to 1000.
    sandbox.trouble('lost answer', 'courseapipost', 1);
    await press(ORDER);
    expect([shown('ফলাফল জানা যায়নি'), points()]).toEqual([true, 1000]);
    await press('হিস্ট্রি দেখুন');
    expect([here(), shown(SCORE)]).toEqual(['CourseDashboard', true]);
  });

  test('shows whether a gateway has booked a payment of which its page told nothing', async () => {
    await openApp('customer', 'CoursePreview');
    await press(' নগদ', RULES, REFUND, ORDER);
    // Paying at the address itself, outside the app's web page, books the money without the app
    // hearing of it.
    await payAt(screen.UNSAFE_getByType('WebView' as never).props.source.uri);
    await back();
    await press('পেমেন্ট দেখুন');
    expect([here(), shown(SCORE)]).toEqual(['CourseDashboard', true]);
  });

  test('isn’t paid from points before the person says that no gateway has taken the money for it', async () => {
    await openApp('customer', 'CoursePreview');
    await press(' নগদ', RULES, REFUND, ORDER);
    // Nobody hears how it ended.
    await hand('customer', 'CoursePreview');
    // The gateway payment begun above is still open, so paying by voucher could charge twice. The
    // points stay at 3000 until the person says that nothing was paid.
    await press('ভাউচার', RULES, REFUND, ORDER);
    expect([shown('আগের পেমেন্টের ফলাফল জানা যায়নি'), points()]).toEqual([true, 3000]);
    await press('পেমেন্ট করিনি');
    expect(points()).toBe(1000);
  });

  test('can be ordered though its details can’t be had', async () => {
    await openApp('customer');
    // The details hold the price, so a dash stands in its place beside the retry, and the way to
    // the order stays open.
    sandbox.trouble('no JSON', 'getIntro=1&uid', 1);
    await go('CoursePurchase');
    expect([shown('– টাকা'), shown('আবার চেষ্টা করুন')]).toEqual([true, true]);
    await press(' অর্ডার করুন');
    expect(here()).toBe('CoursePreview');
  });

  test('isn’t offered to whoever may have it: while nobody knows there’s another try', async () => {
    await openApp('staff');
    sandbox.trouble('no answer', 'courseCheck', 1);
    await go('CourseDashboard');
    // Neither the offer nor the dashboard may appear while it is unknown whether the member has
    // the course.
    expect([shown(OFFER), shown(SCORE)]).toEqual([false, false]);
    await press('আবার চেষ্টা করুন');
    expect(shown(SCORE)).toBe(true);
  });
});

describe('a session', () => {
  test('fills its ring lesson by lesson, and once it’s done the next one can be', async () => {
    await openApp('staff', 'Course');
    expect(shown('সম্পন্ন (25.0%)')).toBe(false);
    await press(/^সেশন 4/);
    // This member has finished two sessions, so the third is due and the fourth has no button yet.
    expect(shown('সেশন টি সম্পন্ন করুন')).toBe(false);
    await back();
    // Its texts stay on the phone.
    await press(/^সেশন 3/);
    expect(asked('getWatchedStatus').at(-1)!.query.getWatchedStatus).not.toContain('course_text');
    expect(screen.getAllByRole('button', {name: /, দেখা হয়েছে$/})).toHaveLength(1);
    await press(/নিয়মাবলী$/);
    expect([here(), asked('countvideo').map(({query}) => query.countvideo)]).toEqual(['CourseText', ['22']]);
    const scroll = () => fireEvent(screen.getByText(/^1\. /), 'momentumScrollEnd');
    // Six scrolls are one short of what counts as read; the seventh, after the check, sends the
    // report.
    for (let time = 0; time < 6; time++) scroll();
    expect(asked('updateReadStatus')).toEqual([]);
    scroll();
    await settle();
    expect(asked('updateReadStatus').map(({query}) => [query.updateReadStatus, query.vid, query.uid])).toEqual([['3', '22', '1003']]);
    // Nobody can scroll what the screen shows whole.
    const paper = screen.getByText(/^1\. /);
    // With a room of 0, neither 601 nor 0 counts: the first is too tall and an empty height is
    // passed over. With a room of 600, a text of 601 still has to be scrolled, but 600 fits and is
    // reported. That makes one report more, two in all.
    for (const room of [0, 600]) {
      fireEvent(paper, 'layout', {nativeEvent: {layout: {height: room}}});
      for (const height of [601, room]) fireEvent(paper, 'contentSizeChange', 360, height);
    }
    await settle();
    expect(asked('updateReadStatus')).toHaveLength(2);
    await back();
    await back();
    expect(shown('সম্পন্ন (33.3%)')).toBe(true);

    await press(/^সেশন 3/, 'সেশন টি সম্পন্ন করুন', 'না');
    expect(asked('CompleteStep')).toEqual([]);
    // The server completes the session but its answer is lost. The app goes to the dashboard all
    // the same, where the new step 3 shows what happened.
    sandbox.trouble('lost answer', 'CompleteStep', 1);
    await press('সেশন টি সম্পন্ন করুন', 'হ্যা');
    expect([here(), sandbox.state.study.step[1003]]).toEqual(['CourseDashboard', 3]);
    await press(/^সেশন 3/);
    expect(shown('সেশন টি সম্পন্ন করুন')).toBe(false);
    await back();
    await press(/^সেশন 4/);
    expect(shown('সেশন টি সম্পন্ন করুন')).toBe(true);
  });

  test('is the last one for whoever reviews the course, and withdrawals are open', async () => {
    // Step 12 makes the last session the one due. The gate at 2 must turn to 1 when it is
    // completed, which stands for open withdrawals here.
    sandbox.state.study.step[1003] = 12;
    sandbox.state.wallet.gate[1003] = 2;
    await openApp('staff', 'Course');
    // Takes the last entry of the last list on the screen, so the test needn't know the session's
    // content.
    await go('CourseView', {course: screen.UNSAFE_getAllByType(FlatList).at(-1)!.props.data.at(-1), step: 12});
    await press('সেশন টি সম্পন্ন করুন', 'হ্যা');
    expect([shown('অভিনন্দন! আপনি কোর্স টি সফল ভাবে সম্পন্ন করেছেন ।'), sandbox.state.wallet.gate[1003]]).toEqual([true, 1]);
    await press('কোর্স সম্পর্কে আপনার মূল্যবান মতামত দিন');
    await type({'আপনার পদবি / পেশা': 'Trader', 'আপনার মতামত লিখুন': 'It paid off'});
    // The server wants stars, and what was typed stays.
    await press('সাবমিট করুন');
    expect(shown('কত ষ্টার দিতে চান তা নির্বাচন করুন')).toBe(true);
    await press('4 ★', 'সাবমিট করুন');
    expect(shown('কোর্স সম্পর্কে আপনার মূল্যবান মতামত দিন')).toBe(false);
    // Another member, who hasn't bought the course, must find the review among those of the offer.
    await hand('customer', 'CoursePurchase');
    await press('রিভিউ');
    expect([shown('It paid off'), shown('Trader')]).toEqual([true, true]);
  });
});

describe('a lesson counts as watched', () => {
  const lesson = {
    id: 5,
    sid: 2,
    title: 'Lesson',
    videotype: 2,
    linktype: 'shopapp',
    link: 'lesson',
    link2: 'http://localhost:4100/shopapp/lesson.mp4',
  };
  const marks = () => asked('updateReadStatus').map(({query}) => query.vid);
  // The waits run to minutes, so the clock is faked; the real one comes back after each test for
  // those that follow.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    ['CourseVideoPlayer', {info: {...lesson, time: 45}}, 45],
    ['CourseVideoPlayer', {info: {...lesson, time: 0}}, Infinity],
    ['KivoVideoPlayer', {info: lesson}, 120],
    ['CourseVideo', {courseinfo: {...lesson, videotype: 1}}, 120],
    // The offer's video is no lesson.
    ['KivoVideoPlayer', {info: {title: 'Intro', link: 'intro'}}, Infinity],
  ] as const)('in %s with %j after %d seconds', async (...[route, params, after]) => {
    await openApp('staff', ...([route, params] as unknown as Parameters<typeof go>));
    // Stops one second short: for 45 that is 44 seconds, and 2 more pass the mark. Infinity is cut
    // to 300, as no clock can be moved that far. The 200 seconds at the end show that the report
    // isn't repeated.
    await settle(Math.min(after, 300) * 1000 - 1000);
    expect(marks()).toEqual([]);
    await settle(2000);
    await settle(200_000);
    expect(marks()).toEqual(after === Infinity ? [] : ['5']);
  });

  test('only while it’s in view, and the next one begins anew', async () => {
    await openApp('staff', 'KivoVideoPlayer', {info: lesson});
    await settle(100_000);
    await press('বন্ধ করুন');
    // Together 160 seconds have passed, more than the 120 needed, but only 100 of them in view.
    await settle(60_000);
    await go('KivoVideoPlayer', {info: {...lesson, id: 6}});
    await settle(100_000);
    expect(marks()).toEqual([]);
    // Makes 121 seconds for lesson 6 alone. If the time of lesson 5 were carried over, the mark
    // would have come earlier.
    await settle(21_000);
    expect(marks()).toEqual(['6']);
  });

  test('though the network is away by then: the next look at the course reports it', async () => {
    sandbox.trouble('no answer', 'updateReadStatus', 1);
    await openApp('staff', 'KivoVideoPlayer', {info: {...lesson, id: 22, sid: 3}});
    await settle(121_000);
    // Shows that the report really failed, so the mark found after visiting the dashboard must
    // come from a later one.
    expect(sandbox.state.study.watched[1003]).not.toContain(22);
    await go('CourseDashboard');
    await settle(1000);
    expect([sandbox.state.study.watched[1003].includes(22), shown('সম্পন্ন (33.3%)')]).toEqual([true, true]);
    await go('FaqScreen');
    await go('CourseDashboard');
    // The second visit to the dashboard adds nothing: a report that got through isn't sent again.
    expect(marks()).toEqual(['22']);
  });
});

test('a video lesson can’t be recorded while it’s in view, and offers another try when it doesn’t play', async () => {
  const player = () => screen.UNSAFE_queryByType('VideoView' as never)?.props.player;
  // Counts calls that block and allow capture. The mocks may have been called before, so the test
  // compares with the counts at its start.
  const guard = () => [preventScreenCaptureAsync, allowScreenCaptureAsync].map(step => jest.mocked(step).mock.calls.length);
  const [begun, ended] = guard();
  await openApp('staff', 'CourseVideoPlayer', {info: {id: 5, linktype: 'oldlink', link: 'http://localhost:4100/shopapp/lesson.mp4'}});
  expect([player().play.mock.calls.length, guard()]).toEqual([1, [begun + 1, ended]]);
  // Calls the listener that the player was given, as a real error would. The film goes and the
  // message takes its place.
  act(() => player().addListener.mock.calls[0][1]({status: 'error'}));
  expect(player()).toBeUndefined();
  await press('আবার চেষ্টা করুন');
  expect(player().play).toHaveBeenCalled();
  await go('FaqScreen');
  // Blocking was asked for just once, through the error and the retry, because the guard sits
  // outside the part that is replaced. Leaving the screen lifts it.
  expect([player(), guard()]).toEqual([undefined, [begun + 1, ended + 1]]);
});

test('a member applies as a leader, and hears why not a second time', async () => {
  await openApp('customer', 'LeadershipApplicationForm');
  await press('লিডারশীপ আবেদন করুন');
  expect(shown('আপনার আবেদনটি গ্রহণ করা হয়েছে')).toBe(true);
  // The same request is refused this time, and the member reads the server's reason instead of a
  // general error.
  await press('OK', 'লিডারশীপ আবেদন করুন');
  expect(shown('আপনি আগেই আবেদন করেছেন')).toBe(true);
});
