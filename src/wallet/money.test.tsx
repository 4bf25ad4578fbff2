/*
 * Tests what happens to a transfer of points when taps, answers, tokens or the person do not
 * behave as expected. Most cases fill the voucher form, make trouble in the sandbox for a named
 * request, submit, and then hold the screen against the sandbox's ledger of movements. Timing
 * carries many of them: a late answer opens a window in which the test leaves, returns, signs out
 * or presses again. The last cases check which spellings of an amount are accepted.
 */
import {act, fireEvent} from '@testing-library/react-native';
import type {Fault} from '../../sandbox/sandbox';
import {asked, beMember, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {currentUser, signOut} from '../core/member/session';
import {goBack} from '../core/routes/openRoute';

/**
 * Presses and returns at once, unlike the awaited press, so a test can act while a request is
 * still on its way. It takes the last match, because the same caption can stand on the screen and
 * again in the sheet above it.
 */
const tap = (caption: string | RegExp) => fireEvent.press(screen.getAllByText(caption).at(-1)!);
const typed = (label: string | RegExp) => screen.getByLabelText(label).props.value;
/**
 * Looked up at each call, so it is the member in the sandbox's present state and not one held from
 * earlier.
 */
const customer = () => sandbox.state.members[0];
const ledger = () => sandbox.state.movements.map(({kind, amount}) => `${kind} ${amount}`);

const SUBMIT = 'সাবমিট করুন';
const TO_VOUCHER = 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান';
const UNKNOWN = 'ফলাফল জানা যায়নি';
const SIGN_IN = 'আবার লগইন করুন';
const DONE = 'Fund Transfer Successfully!..';

/** A customer about to move points to the voucher, with the amount typed. */
async function fill(amount = '500') {
  await openApp('customer', 'Balance');
  await press(TO_VOUCHER);
  await type({পরিমাণ: amount});
}

describe('points move at most once, and the screen says what the ledger says', () => {
  test('two taps on everything', async () => {
    await fill();
    tap(SUBMIT);
    await press(SUBMIT);
    // Held in a variable so that the second press needs no new search, which would throw if the
    // question had closed after the first.
    const yes = screen.getByText('YES');
    fireEvent.press(yes);
    fireEvent.press(yes);
    await settle();
    expect(ledger()).toEqual(['earningToPayout 500']);
    expect([shown(DONE), shown('৳ 4,500'), shown(SUBMIT)]).toEqual([true, true, false]);
  });

  // Only with 'lost answer' has the server booked the 500, hence one movement and 4,500. The app
  // can't tell these cases apart from the failure itself, so each must say the outcome is unknown
  // and show the balance before and now for the person to judge by.
  test.each([
    ['lost answer', 1, '৳ 4,500'],
    ['no answer', 0, '৳ 5,000'],
    ['error status', 0, '৳ 5,000'],
    ['no JSON', 0, '৳ 5,000'],
    ['empty record', 0, '৳ 5,000'],
  ] satisfies [Fault, number, string][])('%s: the outcome is unknown', async (fault, movements, now) => {
    await fill();
    sandbox.trouble(fault, 'fundTransfer', 1);
    await press(SUBMIT, 'YES');
    expect(ledger()).toHaveLength(movements);
    expect([shown(UNKNOWN), shown(DONE), shown(new RegExp(`আগের ব্যালেন্স: ৳ 5,000 বর্তমান ব্যালেন্স: ${now}`))]).toEqual([true, false, true]);
    // One more press would send it once more.
    expect(typed('পরিমাণ')).toBe('');
    await press('হিস্ট্রি দেখুন');
    expect([shown('উপার্জিত পয়েন্টস থেকে ভাউচার পয়েন্টস'), shown(SUBMIT)]).toEqual([movements === 1, false]);
  });

  test('a late answer: leaving and coming back pays no second time', async () => {
    await fill();
    sandbox.trouble({late: 1500}, 'fundTransfer', 1);
    await press(SUBMIT);
    tap('YES');
    // Long enough for the transfer to leave, too short for its answer, which takes 1500 ms. The
    // form is closed and opened again in between, and the 700 must neither raise a question nor be
    // booked.
    await settle();
    tap('বন্ধ করুন');
    await press(TO_VOUCHER);
    await type({পরিমাণ: '700'});
    await press(SUBMIT);
    expect(shown('YES')).toBe(false);
    await settle(1700);
    expect(ledger()).toEqual(['earningToPayout 500']);
    expect(shown(DONE)).toBe(true);
  });

  test.each(['leaves the form', 'leaves the screen', 'says no'])('nothing is sent when the person %s in the middle', async way => {
    await fill();
    // Submitting asks for the balance before it puts the question, so a delay of 1000 ms leaves
    // time to go away in between. The wait of 1200 ms below outlasts it, which shows that the late
    // balance no longer brings up the YES.
    if (way !== 'says no') sandbox.trouble({late: 1000}, 'myBalance');
    tap(SUBMIT);
    await settle();
    if (way === 'leaves the form') tap('বন্ধ করুন');
    if (way === 'leaves the screen') await go('Contact');
    if (way === 'says no') await press('NO');
    await settle(way === 'says no' ? 0 : 1200);
    expect([shown('YES'), asked('fundTransfer').length]).toEqual([false, 0]);
    if (way === 'says no') expect(typed('পরিমাণ')).toBe('500');
  });

  describe('the form of an associate, which asks no question', () => {
    const fillOwn = async () => {
      await openApp('associate', 'BalanceEarningToMoveVoucherScreen');
      await type({পরিমাণ: '500'});
    };

    test('sends nothing while the balance after a lost answer is awaited', async () => {
      await fillOwn();
      sandbox.trouble('lost answer', 'fundTransfer', 1);
      // Each balance request takes 1000 ms, the one before sending and the one after the lost
      // answer. At 1300 ms the points have moved and the second balance is due at about 2000, so
      // the next press falls right into that wait.
      sandbox.trouble({late: 1000}, 'myBalance');
      tap(SUBMIT);
      await settle(1300);
      expect(ledger()).toEqual(['earningToPayout 500']);
      await press(SUBMIT);
      await settle(2500);
      expect([ledger().length, shown(UNKNOWN)]).toEqual([1, true]);
    });

    test('is empty after the points have moved, though the person was elsewhere', async () => {
      await fillOwn();
      sandbox.trouble({late: 1500}, 'fundTransfer', 1);
      tap(SUBMIT);
      await settle();
      await go('EarningWithdraw');
      await settle(1700);
      expect(ledger()).toEqual(['earningToPayout 500']);
      // The answer came while another screen was in front. The field must be empty all the same,
      // or one press on return would send the 500 again.
      await act(async () => goBack());
      await settle();
      expect(typed('পরিমাণ')).toBe('');
    });
  });

  test('the new balance stands at once, and an old history is gone', async () => {
    await openApp('customer', 'Balance');
    await press('আপনার উপার্জনের হিস্ট্রি দেখুন');
    await go('Balance');
    await press(TO_VOUCHER);
    await type({পরিমাণ: '500'});
    await press(SUBMIT);
    // Set after SUBMIT, which itself needs the balance. From here on no balance request is
    // answered, so the 4,500 has to be there without one: 5,000 less the 500 moved.
    sandbox.trouble('no answer', 'myBalance');
    sandbox.trouble('no answer', 'getTransectionHistoryData');
    await press('YES');
    expect([shown(DONE), shown('৳ 4,500')]).toEqual([true, true]);
    await press('আপনার উপার্জনের হিস্ট্রি দেখুন');
    // The list loaded before the transfer lacks the new movement, so showing an error is right and
    // showing the old rows is not.
    expect([shown('রেফার কমিশন'), shown('তালিকাটি দেখানো যাচ্ছে না।')]).toEqual([false, true]);
  });

  test('what was typed is there again after a tap beside the sheet, but not after the closing button', async () => {
    await fill();
    await press('বন্ধ', TO_VOUCHER);
    expect(typed('পরিমাণ')).toBe('500');
    // On its way it can only be read.
    sandbox.trouble({late: 1500}, 'fundTransfer', 1);
    await press(SUBMIT);
    tap('YES');
    await settle();
    expect(screen.queryByLabelText('বন্ধ')).toBeNull();
    tap('বন্ধ করুন');
    await press(TO_VOUCHER);
    expect(typed('পরিমাণ')).toBe('500');
    expect(screen.getByLabelText('পরিমাণ')).toBeDisabled();
    await settle(1700);
    expect([ledger(), typed('পরিমাণ')]).toEqual([['earningToPayout 500'], '']);
    await type({পরিমাণ: '300'});
    // The button's text; what lies beside the sheet has it as a label.
    tap('বন্ধ করুন');
    await press(TO_VOUCHER);
    expect(typed('পরিমাণ')).toBe('');
  });

  test('what a former member has sent holds up nobody else', async () => {
    await fill();
    sandbox.trouble({late: 2500}, 'fundTransfer', 1);
    await press(SUBMIT);
    tap('YES');
    await settle();
    // The member changes while the first one's transfer is still unanswered. The booking stands,
    // but the associate must find the form free and see no message about it when the answer
    // arrives.
    act(signOut);
    await act(() => beMember('associate'));
    await settle();
    await go('BalanceEarningToMoveVoucherScreen');
    expect(screen.getByLabelText('পরিমাণ')).toBeEnabled();
    await settle(2700);
    expect([ledger(), shown(DONE), shown(UNKNOWN)]).toEqual([['earningToPayout 500'], false, false]);
  });

  test('what was typed for one bank is kept for that one alone', async () => {
    await openApp('customer', 'WithdrawBankScreen');
    const label = /Account Number/i;
    await press('Brac Bank Ltd');
    fireEvent.changeText(screen.getByLabelText(label), '12345678');
    // Closing by a tap beside the sheet keeps the text, so the empty field under the other bank
    // shows that drafts are held per bank, and not that closing cleared them.
    await press('বন্ধ', 'City Bank');
    expect(typed(label)).toBe('');
    await press('বন্ধ', 'Brac Bank Ltd');
    expect(typed(label)).toBe('12345678');
  });

  test('what the server refuses stays typed, with its reason', async () => {
    await fill();
    await press(SUBMIT);
    // Lowered between the check on submitting, which saw 5,000, and the YES, so the refusal of 500
    // can only come from the server. Since that outcome is known, the amount may stay for
    // correction.
    customer().points.balance = 100;
    await press('YES');
    expect([ledger(), shown('পর্যাপ্ত ব্যালেন্স নেই'), typed('পরিমাণ')]).toEqual([[], true, '500']);
    await type({পরিমাণ: '50'});
    await press(SUBMIT, 'YES');
    expect(ledger()).toEqual(['earningToPayout 50']);
  });

  test('a token that is spent leads to signing in again, before and after sending', async () => {
    await fill();
    // This server takes the newest token alone.
    Object.defineProperty(customer(), 'formerToken', {get: () => '', set: () => {}});
    // The lost answer leaves the app with a token the server no longer takes, so asking for the
    // balance afterwards leads to the sign-in prompt. The next SUBMIT meets the same prompt before
    // anything is sent, and the ledger stays at one entry.
    sandbox.trouble('lost answer', 'fundTransfer', 1);
    await press(SUBMIT, 'YES');
    expect([shown(SIGN_IN), shown(DONE), ledger()]).toEqual([true, false, ['earningToPayout 500']]);
    await press('পরে', SUBMIT);
    expect([shown(SIGN_IN), ledger().length]).toEqual([true, 1]);
    await press('লগইন করুন');
    await settle();
    expect([currentUser(), here()]).toEqual([null, 'SignInScreen']);
  });

  test('a request that the network repeats by itself', async () => {
    await fill();
    const once = globalThis.fetch;
    // Sends the same transfer twice and hands the app only the second answer. The server must book
    // it once, and as that second answer is no success, the screen must not claim one.
    globalThis.fetch = async (address, init) => {
      if (String(address).includes('fundTransfer')) await once(address, init);
      return once(address, init);
    };
    await press(SUBMIT, 'YES');
    expect([ledger(), shown(DONE)]).toEqual([['earningToPayout 500'], false]);
  });

  test('an amount that is badly written is called that, and not too low or too high', async () => {
    await fill('5,000');
    await press(SUBMIT);
    expect(shown('সঠিক পরিমাণ লিখুন।')).toBe(true);
  });

  // Null means that no question appears and nothing is booked. 5000 is well written but is the
  // whole balance, which is refused; 1.999 has too many decimals while 12.50 passes as 12.5. A
  // leading space and Bengali digits are accepted, so ৫০০ moves 500.
  test.each([
    ['1e3', null],
    ['-5', null],
    ['0', null],
    ['', null],
    ['0x10', null],
    ['12,5', null],
    ['1.999', null],
    ['5000', null],
    ['Infinity', null],
    [' 100', 100],
    ['৫০০', 500],
    ['12.50', 12.5],
  ])('typing "%s" moves %s', async (text, amount) => {
    await fill(text);
    await press(SUBMIT);
    if (amount) await press('YES');
    expect(shown('YES')).toBe(false);
    expect(sandbox.state.movements.map(movement => movement.amount)).toEqual(amount ? [amount] : []);
  });
});
