/*
 * Drives the affiliate pages through the whole app against a sandbox server, by pressing what a
 * person would press and reading what is shown. Each test opens the app as an associate or a
 * customer. Failures are arranged with sandbox.trouble just before the step that should meet them,
 * mostly for a set number of requests, so that a retry then succeeds. Other tests change
 * sandbox.state directly, to stand for something that happened on the server meanwhile. Steps
 * within a test build on each other and can't be reordered.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {RefreshControl, Share} from 'react-native';
import {asked, go, here, openApp, pay, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {plain} from '../core/device/store';
import {goBack} from '../core/routes/openRoute';

const BACK = 'ফিরে যান',
  BELOW = 'চ্যানেল দেখুন';
/**
 * Several headings can be there at once; the last is taken as that of the page in front.
 */
const title = () => screen.getAllByRole('heading').at(-1)!.props.children;

test('an associate goes down five levels, and comes back up step by step', async () => {
  await openApp('associate');
  await press('ফ্রিল্যান্সার');
  expect(here()).toBe('EarningWithKivoScreen');
  await press('গ্রাহক চ্যানেল', 'আমার আউটলেট কাস্টমার চ্যানেল');
  // The first member of each list is followed, so each name adds '.1' to the one before.
  const path = ['1', '1.1', '1.1.1', '1.1.1.1', '1.1.1.1.1'].map(place => `Demo Member ${place} এর কাস্টমার চ্যানেল`);
  const down = async () => {
    fireEvent.press(screen.getAllByText(BELOW)[0]);
    await settle();
    await settle();
  };
  // What can't be had changes nothing.
  sandbox.trouble('no answer', 'OutletCustomerChannel', 1);
  // The one failed request leaves the person on the own list, and the same button works once the
  // message is closed.
  await down();
  expect(title()).toBe('আমার আউটলেট কাস্টমার চ্যানেল');
  await press('CLOSE');
  for (const heading of path) {
    await down();
    expect(title()).toBe(heading);
  }
  // A sixth step is refused: the message comes up and the fifth level stays.
  await down();
  expect([shown('চ্যানেল ৫ পর্যন্ত দেখতে পারবেন।'), title()]).toEqual([true, path[4]]);
  // From the fifth level four steps back show levels 4, 3, 2 and 1; the next ones lead to the own
  // list and then out of the page.
  for (const heading of path.slice(0, 4).reverse()) {
    await press(BACK);
    expect(title()).toBe(heading);
  }
  await press(BACK);
  expect(title()).toBe('আমার আউটলেট কাস্টমার চ্যানেল');
  await press(BACK);
  expect(here()).toBe('MyChannelRootScreen');
  await press(BACK);
  expect(here()).toBe('EarningWithKivoScreen');
});

describe('on the way through a channel', () => {
  const own = 'আমার রেফারকৃত বিজনেস চ্যানেল',
    first = 'Demo Member 1 এর বিজনেস চ্যানেল';
  const down = async (place = 0) => {
    fireEvent.press(screen.getAllByText(BELOW)[place]);
    await settle();
    await settle();
  };
  // The pause of 500 comes before the result is expected, as the search needn't start with the
  // typing.
  const search = async (text: string) => {
    await type({Search: text});
    await settle(500);
    await settle();
  };

  test("a search looks among one's own members, wherever it begins, and the way on begins there", async () => {
    await openApp('associate', 'MyChannel', {type: 4});
    await down();
    expect(title()).toBe(first);
    await search('Member 12');
    // Although the search began at member 1, the heading is that of the own list, because the
    // server searches the member's own channel.
    expect([title(), shown('Demo Member 12'), shown('Demo Member 1.1')]).toEqual([own, true, false]);
    // An emptied search returns to the level where it began, not to the own list.
    await search('');
    expect([title(), shown('Demo Member 1.1')]).toEqual([first, true]);
    // Back ends the search first.
    await search('Member 12');
    await press(BACK);
    expect([title(), shown('Demo Member 1.1')]).toEqual([first, true]);
    await search('Member 12');
    await down();
    // The way down now starts from the member found, so one step back gives the own list, without
    // member 1's level between and without the old search.
    expect(title()).toBe('Demo Member 12 এর বিজনেস চ্যানেল');
    await press(BACK);
    expect([title(), shown('Demo Member 12')]).toEqual([own, false]);
    expect(shown('Demo Member 1')).toBe(true);
  });

  test('a late answer takes nobody along who has gone another way', async () => {
    await openApp('associate', 'MyChannel', {type: 4});
    await down();
    sandbox.trouble({late: 300}, 'ResellerWithCourseChannel', 1);
    // Only this second request is late by 300. Going back happens before its answer, and the wait
    // of 600 outlasts it; an answer still followed then would change the heading.
    await down();
    await press(BACK);
    await settle(600);
    expect(title()).toBe(own);
  });
});

test('paged members open with their days, and all are counted at a glance', async () => {
  await openApp('associate', 'MyChannelRootScreen');
  await press('আমার রেফারকৃত গ্রাহক চ্যানেল', 'বিজনেস');
  // The activation line appears for business members only, and the pattern demands both a day and
  // a time.
  expect([here(), shown(/^এক্টিভেশন তারিখ ও সময় : \d\d-\d\d-\d{4} \d\d:\d\d$/)]).toEqual(['MyChannelProfile', true]);
  sandbox.trouble('no answer', 'mychannel');
  await go('MyChannel', {type: 0});
  // The counts are there although the server no longer answers: the menu opened earlier has
  // already loaded them.
  expect(shown('39')).toBe(true);
  await go('Home');
  // Opened anew, the menu asks again, and now the failure is told.
  await go('MyChannelRootScreen');
  expect(shown(/^সার্ভারের সাথে যোগাযোগ করা যাচ্ছে না/)).toBe(true);
});

describe('figures add up, and none is shown as 0 that nobody knows', () => {
  test('an income report leaves out the sum that the server has sent', async () => {
    await openApp('associate', 'IncomeReportRootScreen');
    sandbox.trouble('no answer', 'incomelevel', 1);
    await press('লোকাল আউটলেট ইনকাম রিপোর্ট');
    expect([shown('তালিকাটি দেখানো যাচ্ছে না।'), shown('0.00')]).toEqual([true, false]);
    await press('CLOSE', 'আবার চেষ্টা করুন');
    // The levels add up to 120.00. Counting in the server's own sum as well would give 240.00.
    expect([shown('120.00'), shown('240.00')]).toEqual([true, false]);
    // Older figures stay, and don't pass for new ones.
    sandbox.trouble('no answer', 'incomelevel', 1);
    await act(async () => screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
    await settle();
    expect([shown('120.00'), shown(/^সার্ভারের সাথে যোগাযোগ করা যাচ্ছে না/)]).toEqual([true, true]);
  });

  test.each([
    ['IncomeReport', {type: 0, parameter: 'lifetime'}, 'incomelevel', '৳ 48012.00'],
    ['IncomePlan', {type: 1, title: 'লোকাল আউটলেট'}, 'incomeplan', '91.7%'],
    ['TourPlan', {tourLocation: 'coxbazar'}, 'CoxbazarTourPlanData', '4 টি'],
    ['TargetBonus', undefined, 'mytargetbonus', '2000 TK'],
  ] as const)('%s', async (route, params, request, figure) => {
    // The failure has to be set before the app opens, because the page asks as soon as it appears.
    sandbox.trouble('no answer', request, 1);
    await openApp('associate', ...([route, params] as Parameters<typeof go>));
    // The pattern finds a bare 0 and a 0 with a unit, such as '0 টি', either of which would pass
    // off an unknown figure as nothing reached.
    expect([shown(figure), shown(/^0( .*)?$/)]).toEqual([false, false]);
    await press('আবার চেষ্টা করুন');
    expect(shown(figure)).toBe(true);
  });

  test('a plan that nobody knows has no figures', async () => {
    await openApp('associate', 'IncomePlan', {type: 10, title: 'Another'});
    expect([shown('তালিকাটি দেখানো যাচ্ছে না।'), shown(/%$/)]).toEqual([true, false]);
  });

  test('the course plan is there for those who have the course, without a sum', async () => {
    await openApp('associate', 'IncomePlanRootScreen');
    expect(shown('কোর্স সেলস')).toBe(false);
    sandbox.state.courseOwners.push(1002);
    // Leaving and coming back lets the menu notice the course that was just added.
    await go('Home');
    await go('IncomePlanRootScreen');
    await press('কোর্স সেলস');
    expect([shown('150 টাকা'), shown('সর্বমোট')]).toEqual([true, false]);
  });
});

test('a bonus is claimed once, and only when all four targets are reached', async () => {
  await openApp('associate', 'TargetBonus');
  const points = () => sandbox.state.members[1].points.balance;
  // Presses the same button twice in a row, so each claim also checks that a second press while
  // busy does nothing.
  const claim = async (place: number) => {
    const button = screen.getAllByText('আপনার বোনাস')[place];
    fireEvent.press(button);
    fireEvent.press(button);
    await settle();
  };
  // The third level lacks a target, so claim refuses by itself and no request goes out.
  await claim(2);
  expect([shown('ডাইরেক্ট রেফার টার্গেট অবশ্যই 100% হতে হবে।'), asked('setBonusClaim')]).toEqual([true, []]);
  await press('CLOSE');
  // Neither the claim nor the levels can be had: nobody knows.
  sandbox.trouble('no answer', 'onus', 2);
  // 'onus' matches both setBonusClaim and mytargetbonus, so the claim fails and so does the look
  // at the levels after it.
  await claim(0);
  expect([shown(/ক্লেইম হয়েছে কি না জানা যায়নি/), points()]).toEqual([true, 5000]);
  await press('CLOSE');
  // The answer gets lost: the level tells that it's claimed.
  sandbox.trouble('lost answer', 'setBonusClaim', 1);
  await claim(0);
  // The server did book the claim: 5000 + 2000 = 7000.
  expect([shown('আপনার বোনাস লেবেল 200 সফল ভাবে সাবমিট হয়েছে।'), points()]).toEqual([true, 7000]);
  await press('OK');
  // More than asked for counts as reached.
  await claim(0);
  // A claimed level loses its button, so place 0 was the next level this time: 7000 + 3000 =
  // 10000. Of three buttons one is left.
  expect([points(), asked('setBonusClaim').length, screen.getAllByText('আপনার বোনাস').length]).toEqual([10_000, 2, 1]);
});

test('a bonus that was claimed from another phone is no news', async () => {
  await openApp('associate', 'TargetBonus');
  // The page still holds the level as open. The refused claim fetches the levels again, so the
  // amount disappears, but no success is announced.
  sandbox.state.bonusLevels.find(({uid, bonusLevel}) => uid === 1002 && bonusLevel === '200')!.bonusDate = '2026-01-01';
  fireEvent.press(screen.getAllByText('আপনার বোনাস')[0]);
  await settle();
  expect([shown(/সফল ভাবে সাবমিট হয়েছে/), shown('2000 TK')]).toEqual([false, false]);
});

test('lessons are for those who have the course, other videos for everybody', async () => {
  await openApp('associate', 'EarningWithKivoScreen');
  // The store keeps the flag as a text, hence 'false' in quotes.
  expect(await plain.get('isCoursePurchased')).toBe('false');
  await press('লিডারশীপ থেকে আয় করুন', 'লিডারশীপ ট্রেনিং (ভিডিও)');
  expect(shown(/শুধুমাত্র যারা কোর্স ক্রয় করেছেন/)).toBe(true);
  await press('CLOSE');
  sandbox.state.courseOwners.push(1002);
  // Whoever has gone on before it comes stays there.
  for (const late of ['courseCheck', 'FreelencerCourseTutorial']) {
    sandbox.trouble({late: 200}, late, 1);
    await press('লিডারশীপ ট্রেনিং (ভিডিও)');
    await go('TargetBonus');
    await settle(300);
    // Two requests lie between the press and the lessons. Each is held up once for 200, and
    // neither answer may pull the person off the page opened meanwhile.
    expect(here()).toBe('TargetBonus');
    await act(async () => goBack());
    await settle();
  }
  await press('লিডারশীপ ট্রেনিং (ভিডিও)');
  expect(here()).toBe('CourseText');
  await go('EarningWithKivoDetails', {paramiter: 'airticket'});
  await press('হজ্জ ও ওমরাহ্ ট্রেনিং (ভিডিও)');
  expect(shown('দুঃখিত! এই ভিডিওটি এখনো আপডেট করা হয়নি।')).toBe(true);
  await press('CLOSE', /^হজ্জ এবং ওমরাহ প্যাকেজে/);
  expect([here(), asked('incomeplan').length, shown('এয়ার টিকেট, হজ্জ, ওমরাহ্')]).toEqual(['IncomePlan', 1, true]);
});

test('a customer reads the welcome, watches a video, and comes back from the subscription', async () => {
  await openApp('customer');
  await press('ফ্রিল্যান্সার');
  expect(here()).toBe('CustomerWelcomeScreen');
  await press('কিভো সম্পর্কে আরও জানুন');
  // No player exists until a video is chosen, and then just one.
  expect(screen.UNSAFE_queryAllByType('WebView' as never)).toHaveLength(0);
  const videos = screen.getAllByLabelText(/দেখা হয়েছে/);
  fireEvent.press(videos[0]);
  await settle();
  expect(screen.UNSAFE_queryAllByType('WebView' as never)).toHaveLength(1);
  await press('বন্ধ', 'সাবস্ক্রিপশন সম্পর্কে আরও জানুন');
  expect(here()).toBe('Activation');
  await act(async () => goBack());
  expect(here()).toBe('CustomerWelcomeScreen');
});

test('whoever subscribes from the freelancer tab finds the earning hub there afterwards', async () => {
  await openApp('customer');
  await press('ফ্রিল্যান্সার', 'সাবস্ক্রিপশন সম্পর্কে আরও জানুন', 'নগদ', /রিফান্ড পলিসি/, /^আমি কিভো এর/, 'সাবস্ক্রাইব করুন');
  await pay();
  // What tells of the payment stays until the person leaves it.
  expect([here(), shown('অভিনন্দন !')]).toEqual(['NagadGetway', true]);
  // The same tab that led to the subscription now opens the earning hub, without a restart of the
  // app.
  await press('হোম এ যান', 'ফ্রিল্যান্সার');
  expect(here()).toBe('EarningWithKivoScreen');
});

test('the invitation carries the refer code, and goes out as it was changed', async () => {
  // Replaces the system's share dialog, which a test can't answer, and records what it was given.
  const share = jest.spyOn(Share, 'share').mockResolvedValue({action: 'sharedAction'});
  await openApp('customer', 'RefrralProgram');
  const text = 'Hi Friend! This is My Refer Code 113234 Download: http://localhost:4100/outside?page=store';
  expect(screen.getByLabelText('Some Text Hare').props.value).toBe(text);
  await type({'Some Text Hare': `${text} :)`});
  await press('Invite & Earn');
  expect(share).toHaveBeenCalledWith({message: `${text} :)`});
});
