/*
 * Drives the crowd screens through the app against a sandbox server, and compares what is shown
 * with the requests that went out and with the sandbox's own state. Most tests sign in as an
 * associate, and those about withdrawals begin with openForm, which leaves a single matured fund
 * and opens its form. The rule of maturity is tested by itself, with a fixed clock.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {goBack} from '../core/routes/openRoute';
import {isMature} from './maturity';

/**
 * The id under which the sandbox knows the associate; the helpers below pick that member's entries
 * by it.
 */
const UID = 1002;
/**
 * The filter gives back the sandbox's own objects, so to change one changes what the server
 * answers.
 */
const funds = () => sandbox.state.crowdDeposits.filter(({uid, kind}) => uid === UID && kind === 'regular');
const withdrawals = () => sandbox.state.crowdWithdrawals.filter(({uid}) => uid === UID);
const posts = () => asked('POST crowdfund').map(({body}) => body);
/**
 * Counts how often a code was asked for, which shows whether a second try uses the first code.
 */
const codes = () => asked('cf_withdraw_request').filter(({query}) => query.request_type === 'otp').length;
const WITHDRAWN = 'আপনার উইড্র রিকোয়েস্ট সফল হয়েছে';
const RENEWED = 'আপনার রিনিউ রিকোয়েস্ট সফল হয়েছে';

/** Leaves one fund, which has matured, and no withdrawals. */
function oneFund(amount: number) {
  // The spread makes a copy, so the fund that was found keeps its own amount.
  const fund = {...funds().find(({left, duration}) => left > 0 && duration < 36)!, amount, left: amount};
  // The object that goes into the state is the one returned, so a test can read from fund.left
  // what a withdrawal has taken.
  sandbox.state.crowdDeposits = [fund];
  sandbox.state.crowdWithdrawals = [];
  return fund;
}
/**
 * The fraction shows that a partial withdrawal leaves the rest: 1000.75 less 1000 is 0.75.
 */
async function openForm(amount = 1000.75) {
  await openApp('associate');
  const fund = oneFund(amount);
  await go('RegulerFundWithdraw');
  await press('Withdraw');
  return fund;
}
/**
 * Chooses the way of payment, then opens the list of types and takes the partial one, which is
 * what makes an amount necessary.
 */
const choose = (way: string) => press(way, 'Select Withdraw Type', 'Partial Withdraw');

test('an associate sees what the funds hold, and pages through deposits and profits', async () => {
  await openApp('associate', 'CrowdBusinessHome');
  const fund = funds().at(-1)!;
  // Set before the dashboard asks, so that the total includes it and the history has an amount
  // that is easy to find.
  fund.left = fund.amount = 99_000;
  const total = funds().reduce((sum, {left}) => sum + left, 0);
  await press('Crowd Business Dashboard');
  expect([shown(String(total)), shown('5000')]).toEqual([true, true]);

  await go('RegulerCrowdFundHistory');
  expect([shown(' Duration: 36 Month'), shown('৳99000')]).toEqual([true, true]);
  for (let page = 0; page < 4; page++) {
    fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
    await settle();
  }
  // The first request names no fund, and the next three name the 10th, 20th and 26th from the end.
  // The list's end is reached four times, but only three further requests go out.
  expect(asked('reguler_cf_history').map(({query}) => query.lastid)).toEqual([
    undefined,
    ...[10, 20, 26].map(place => String(funds().at(-place)!.id)),
  ]);

  await go('CrowdBusinessMerchant');
  await press('BUSINESS MERCHANT PROFIT HISTORY ');
  expect([here(), asked('merchant_request').at(-1)!.query.type, shown(/^Profit: ৳/)]).toEqual(['Merchant', 'profit', true]);
  // Whatever else an address says, it's the funds.
  await go('Merchant', {type: 'constructor' as 'merchant'});
  // Merchant compares the type with 'profit' alone, so 'constructor' gives the list of funds, and
  // the word from the address never gets into the query.
  expect([asked('merchant_request').at(-1)!.query.type, shown(/^Date:/)]).toEqual(['merchant', true]);
});

test('a fund has matured when more months of the calendar have passed than it was for, and it isn’t empty', () => {
  // In Dhaka it's July by then, whatever a phone's own clock says.
  jest.useFakeTimers({now: new Date('2024-06-30T19:00:00Z')});
  // Each case has a date, a term, an amount and the answer. The clock stands at 01:00 on 1 July in
  // Dhaka: from January that makes 6 months, which isn't more than 6, and from December 7, which
  // is. '03/01/2024' has the day first: January gives 6 months, more than its term of 5, where
  // March would give only 4.
  const cases: [string | null | undefined, number | string | undefined, number | string, boolean][] = [
    ['2024-01-01', 6, 500, false],
    ['2023-12-31 23:50:00', '6', '500.00', true],
    ['2024-01-01 00:10:00', 6, 500, false],
    ['31 Dec 2023', 6, 500, true],
    ['Dec 15, 2023', 6, 500, true],
    ['Mon, Jan 1, 2024', 6, 500, false],
    ['31-12-2023', 6, 500, true],
    ['12-01-2024', 6, 500, false],
    ['31.12.2023', 6, 500, true],
    ['03/01/2024', 5, 500, true],
    ['0000-00-00', 6, 500, false],
    [null, 6, 500, false],
    ['2022-01-01', 6, 0, false],
    ['soon', 6, 500, false],
    [undefined, 6, 500, false],
    ['2022-01-01', undefined, 500, false],
    ['2022-01-01', '', 500, false],
  ];
  // Only the cases with a wrong answer pass the filter, so a failure prints just those.
  expect(cases.filter(([date, duration, amount, mature]) => isMature({date, duration, amount}) !== mature)).toEqual([]);
  jest.useRealTimers();
});

test('only a matured fund can be taken out or renewed, and a renewed one no more', async () => {
  await openApp('associate', 'RegulerFundWithdraw');
  const off = screen
    .getAllByRole('button', {name: 'Renew'})
    .slice(0, 3)
    .map(button => button.props.accessibilityState?.disabled);
  // Of the first three funds only the second can be renewed.
  expect(off).toEqual([true, false, true]);
  const fund = oneFund(500);
  await go('Renew', {id: fund.id});
  await press('Send Request');
  expect([posts().length, screen.getAllByText('Select Month').length]).toEqual([0, 2]);
  await press('Select Month', '9 Months', 'Send Request');
  // The month is posted as the bare number in a string, '9', not as the caption that was pressed.
  expect([posts(), here(), shown(RENEWED)]).toEqual([[{uid: UID, rid: fund.id, duration: '9'}], 'RegulerFundWithdraw', true]);
  expect(shown('Duration: 9 Month')).toBe(true);
  // Only one fund is left, so there is exactly one such button to find.
  expect(screen.getByRole('button', {name: 'Renew'})).toBeDisabled();

  // The list was open before.
  await go('Renew', {id: fund.id});
  // The form was opened by the fund's id, past the disabled button of the list, so the refusal
  // can't depend on that button.
  await press('Select Month', '1 Month', 'Send Request');
  expect([here(), shown(/এটি এখন আর করা যাবে না/)]).toEqual(['RegulerFundWithdraw', true]);
});

describe('a withdrawal', () => {
  test('goes to a bank with the code that was sent, and its history tells what the platform decides', async () => {
    const fund = await openForm();
    await press('SEND REQUEST');
    // These have to match the form's texts letter for letter, with their spelling and double
    // spaces.
    for (const text of [
      'Select Withdraw Type*',
      'Bank Name is required*',
      'Branch Name is required*',
      'Account Name is required*',
      'Accout Number  is required*',
      'Withdraw Amount  is required*',
    ]) {
      expect(screen.getByText(text)).toBeTruthy();
    }
    await choose('Bank Payment');
    // The account number is typed in Bengali digits, and so is the code later; both have to be
    // posted as 110123 and 123456.
    await type({
      'Bank Name': 'City Bank',
      'Brance Name': 'Uttara',
      'Account Name': 'Demo',
      'Account Number': '১১০১২৩',
      'Withdraw Amount': '1000.5',
    });
    // Of 1000.75 the form refuses 1000.5 but takes 1000.
    expect(shown('Insufficient Balance*')).toBe(true);
    await type({'Withdraw Amount': '1000'});
    await press('SEND REQUEST');
    await type({'Insert Otp Here ...': '000000'});
    await press('Submit');
    // A wrong code takes nothing from the fund.
    expect([shown('OTP is not matched'), fund.left]).toEqual([true, 1000.75]);
    await press('বাতিল করুন');
    expect(shown('Withdraw Amount')).toBe(true);
    await press('SEND REQUEST');
    await type({'Insert Otp Here ...': '১২৩৪৫৬'});
    await press('Submit');
    // The form was sent a second time after the code had been cancelled, yet only one code was
    // asked for: the first is still good.
    expect([here(), shown(WITHDRAWN), shown(' ৳0.75'), codes()]).toEqual(['RegulerFundWithdraw', true, true, 1]);
    // Comparing the strings makes the order of the keys count, too, which toEqual would overlook.
    expect(JSON.stringify(posts().at(-1))).toBe(
      JSON.stringify({
        bank_name: 'City Bank',
        branch_name: 'Uttara',
        account_number: '110123',
        account_name: 'Demo',
        uid: UID,
        req_id: fund.id,
        w_type: 'Partial',
        p_type: 'bp',
        amount: '1000',
        rec_number: '',
        ref: '',
        otp: '123456',
      }),
    );
    await go('RegulerFundWithdrawHistory');
    expect([shown('পেন্ডিং'), shown('110123')]).toEqual([true, true]);
    await go('Contact');
    // The platform decides while another page is open, so the history can show it only by asking
    // again on the return.
    await sandbox.play('settle', {withdrawal: withdrawals()[0].id, status: 1});
    await act(async () => goBack());
    await settle();
    expect([here(), shown('পেন্ডিং'), shown('সফল হয়েছে')]).toEqual(['RegulerFundWithdrawHistory', false, true]);
  });

  test('reaches only a number that somebody can have, and asks for a code only when one was sent', async () => {
    await openForm();
    await choose('Bkash Payment');
    await type({'Reicever Bkash Number': '02711111111', 'Withdraw Amount': '500'});
    await press('SEND REQUEST');
    expect([shown('Invalid mobile number *'), posts()]).toEqual([true, []]);
    await press('Nagad Payment');
    // The number stays when the way changes from one wallet to the other, under the new label.
    expect(screen.getByLabelText('Reicever Nagad Number').props.value).toBe('02711111111');
    await type({'Reicever Nagad Number': '01744444444'});
    sandbox.trouble('no answer', 'request_type=otp', 1);
    await press('SEND REQUEST');
    // A failed request for a code has moved no money, so it's told as a network error and not as
    // an unknown result.
    expect([shown('Submit'), shown(/যোগাযোগ করা যাচ্ছে না/), shown('ফলাফল জানা যায়নি')]).toEqual([false, true, false]);
    await press('SEND REQUEST');
    await type({'Insert Otp Here ...': '123456'});
    await press('Submit');
    expect(withdrawals()).toMatchObject([{way: 'np', receiver: '01744444444', amount: 500}]);
  });

  test('of which nobody has heard leads to its history instead of going out again', async () => {
    const fund = await openForm();
    await choose('Bkash Payment');
    await type({'Reicever Bkash Number': '01744444444', 'Withdraw Amount': '500'});
    await press('SEND REQUEST');
    await type({'Insert Otp Here ...': '123456'});
    // The server carries the request out and only its answer is lost, which is why the fund holds
    // 500.75 at the end.
    sandbox.trouble('lost answer', 'request_type=send_data', 1);
    await press('Submit');
    expect([shown('ফলাফল জানা যায়নি'), shown(WITHDRAWN)]).toEqual([true, false]);
    await press('তালিকা দেখুন');
    expect([here(), shown('01744444444'), shown('পেন্ডিং'), fund.left]).toEqual(['RegulerFundWithdrawHistory', true, true, 500.75]);
  });

  test('in cash needs no code, and is made once however often the button is pressed', async () => {
    const fund = await openForm();
    await choose('Cash Payment');
    expect(shown(/Processing Time/)).toBe(false);
    await type({Reference: 'Desk 3', 'Withdraw Amount': '500'});
    // This press isn't awaited, so the next one comes while the first request is still under way.
    fireEvent.press(screen.getByText('SEND REQUEST'));
    await press('SEND REQUEST');
    expect([posts(), fund.left]).toEqual([
      [{uid: UID, req_id: fund.id, w_type: 'Partial', p_type: 'cp', ref: 'Desk 3', amount: '500'}],
      500.75,
    ]);
  });

  test('whose answer is still to come keeps its fund from being renewed', async () => {
    const fund = await openForm();
    await choose('Cash Payment');
    await type({Reference: 'Desk 3', 'Withdraw Amount': '500'});
    let comes = () => {};
    const send = sandbox.fetch;
    // The server handles the withdrawal at once, but its answer is held back until comes is
    // called.
    sandbox.fetch = async request => {
      const answer = await send(request);
      if (request.url.includes('cf_withdraw_request')) await new Promise<void>(resolve => (comes = resolve));
      return answer;
    };
    await press('SEND REQUEST');
    await go('Renew', {id: fund.id});
    await press('Select Month');
    // As long as the answer is out, the list of months doesn't open and no renewal is sent.
    expect([shown('1 Month'), asked('cf_Renew_request')]).toEqual([false, []]);
    comes();
    await settle(50);
    await press('Select Month', '1 Month', 'Send Request');
    expect(asked('cf_Renew_request').length).toBe(1);
  });

  test('whose form was left while the code was on its way asks nobody for it elsewhere', async () => {
    await openForm();
    await choose('Bkash Payment');
    await type({'Reicever Bkash Number': '01744444444', 'Withdraw Amount': '500'});
    sandbox.trouble({late: 300}, 'request_type=otp', 1);
    await press('SEND REQUEST');
    await go('Contact');
    // Waits longer than the 300 ms by which the code's answer is late, so that it arrives while
    // Contact is open.
    await settle(500);
    expect([shown('Submit'), withdrawals()]).toEqual([false, []]);
  });
});
