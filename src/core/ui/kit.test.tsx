/*
 * Tests the shared parts of the interface, and some screens of members and payments built from
 * them, by pressing, typing and reading what is shown. `draw` puts an element beside the hosts of
 * dialogs and toasts and waits until it has settled. Answers come from the sandbox's server, which
 * can be told to fail or be late, or from mocks with a queue of answers, whose calls then show
 * what was asked and in which order. Since one query client serves repeated drawings, lists can
 * also be tested for what they do when they open again.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {QueryClientProvider} from '@tanstack/react-query';
import {act, fireEvent, render, within} from '@testing-library/react-native';
import {useState, type ReactElement} from 'react';
import {ActivityIndicator, FlatList, Modal, ScrollView, Text} from 'react-native';
import {beMember, press, sandbox, screen, settle, shown, type Role} from '../../../test/app';
import {followNetwork} from '../device/network';
import {plain} from '../device/store';
import {confirmByOtp} from '../member/confirmByOtp';
import {Granted} from '../member/Granted';
import {signOut} from '../member/session';
import {GatewayResult, type Gateway} from '../money/GatewayResult';
import {RefundConsent} from '../money/RefundConsent';
import {navigation} from '../routes/openRoute';
import type {Row} from '../servers/lists';
import {queryClient, useLoad} from '../servers/queries';
import {Failure, main, Refusal} from '../servers/servers';
import {tell} from './ask';
import {askAndSend} from './askAndSend';
import {Button} from './Button';
import {DateField as DateFieldInBrowser} from './DateField.web';
import {DigitBoxes} from './DigitBoxes';
import {AGAIN} from './drafts';
import {Field} from './Field';
import {Image} from './Image';
import {useReturn} from './inView';
import {PagedList, usePagedList} from './List';
import {DialogHost, present} from './present';
import {Sheet} from './Sheet';
import {showPictures} from './showPictures';
import {Tabs} from './Tabs';
import {toast, ToastHost} from './toast';
import {accepted, useAction} from './useAction';
import {useSearch} from './useSearch';

/**
 * The hosts stand beside the element because questions and toasts are drawn by them and not by the
 * caller. An empty element is thus enough to test a dialog.
 */
const draw = async (element: ReactElement) => {
  render(
    <QueryClientProvider client={queryClient}>
      {element}
      <DialogHost />
      <ToastHost />
    </QueryClientProvider>,
  );
  await settle();
};

test('a button that sends takes one tap at a time and tells how it went wrong', async () => {
  const Check = ({otp}: {otp: string}) => {
    const [send, busy] = useAction(async () => accepted(await main('other/otpvalidate', {otp})));
    return <Button caption="Check" busy={busy} onPress={send} />;
  };
  await draw(<Check otp="000000" />);
  const button = screen.getByText('Check');
  // Both taps come before the screen has followed.
  fireEvent.press(button);
  // The button still has the props of its first drawing, so `busy` can't hold this tap back. The
  // action itself has to refuse a second run while the first is on.
  fireEvent.press(button);
  await settle();
  expect(sandbox.seen).toHaveLength(1);
  expect(screen.getByText('OTP is not matched')).toBeTruthy();
  // The trouble is meant for one request, so the press after the next one goes through again and
  // shows that a failure leaves the button usable.
  sandbox.trouble('no answer', 'otpvalidate', 1);
  await press('Check');
  expect(screen.getByText(/ইন্টারনেট সংযোগ/)).toBeTruthy();
  await press('Check');
  expect(sandbox.seen).toHaveLength(2);
});

test('words of a server that are none take nothing down', async () => {
  // An object where a text is promised, as a server's JSON may hold it. React throws when it is
  // asked to draw one.
  const strange = {text: 'no'} as unknown as string;
  const Refused = () => <Button caption="Check" onPress={useAction(async () => accepted({success: 0, message: strange}))[0]} />;
  await draw(<Refused />);
  await press('Check');
  // A refusal whose words can't be used still has to be told, so a general sentence takes their
  // place.
  expect(screen.getByText('রিকুয়েস্টটি সফল হয়নি।')).toBeTruthy();
  act(() => toast.fail(strange));
  // The title is sound and must show although the text beside it can't be drawn.
  act(() => void tell({title: 'Notice', text: strange}));
  expect(screen.getByText('Notice')).toBeTruthy();
  await press('OK');

  // Where something can't be drawn after all, its question goes unanswered, and the rest stays.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Starts as a text so that undefined below proves that the question was settled, and not merely
  // left waiting.
  let answer: unknown = 'none yet';
  await act(async () => void present(() => <Text>{strange}</Text>).then(given => (answer = given)));
  expect([answer, screen.queryByText('Check') !== null]).toEqual([undefined, true]);
});

test('a toast shows above the sheet that is open, also once an older one below it has gone', async () => {
  // Toasts go by time, so the clock is moved by hand to let the older one go.
  jest.useFakeTimers();
  const Below = ({open}: {open: boolean}) => (
    <>
      <ToastHost />
      <Sheet open={open} onClose={() => {}}>
        <Text>Form</Text>
      </Sheet>
    </>
  );
  render(<Below open={false} />);
  act(() => toast.fail('Older'));
  screen.rerender(<Below open />);
  // Long enough for "Older" to disappear. It was raised while the host below was the only one, and
  // its going must not leave that host in charge of the next toast.
  await settle(5000);
  act(() => toast.warn('Newer'));
  // Looks inside the Modal, since a modal lies above the rest of the app and would cover a toast
  // that is drawn below it.
  expect(within(screen.UNSAFE_getByType(Modal)).queryByText('Newer')).toBeTruthy();
});

test('a number comes as the servers read it, however it was typed or pasted', async () => {
  const typed = jest.fn();
  // Kind, text as typed, and what the field hands on. Bengali digits become Latin ones, and
  // blanks, hyphens and the country's prefix go from a phone number. Twelve digits stay twelve,
  // since cutting the last would make a different number that looks right. A plain text is left as
  // it is, with its Bengali digits and the blank at its end.
  const cases = [
    ['phone', '+880 1711-111111', '01711111111'],
    ['phone', '০১৭১১১১১১১১', '01711111111'],
    ['phone', '008801711111111', '01711111111'],
    ['phone', '017111111112', '017111111112'],
    ['amount', ' ১২.৫০', '12.50'],
    ['text', '০১ ', '০১ '],
  ] as const;
  for (const [kind, text] of cases) {
    await draw(<Field label="Number" value="" onChange={typed} kind={kind} />);
    fireEvent.changeText(screen.getByLabelText('Number'), text);
    screen.unmount();
  }
  // The value given to the field stays the same, so each drawing hands on one text, in the order
  // of the cases.
  expect(typed.mock.calls.flat()).toEqual(cases.map(([, , number]) => number));
});

describe('a paged list', () => {
  // Twenty rows with ids that go on from `from`: `rows(1)` holds 1 to 20 and `rows(21)` holds 21
  // to 40.
  const rows = (from: number) => Array.from({length: 20}, (_, index) => ({id: from + index}));
  // Gets the last row held, behind which the next page begins, or undefined for the first page.
  const page = jest.fn<Promise<Row[]>, [Row?]>();
  // Nothing has a height in these tests, so the list is told to draw up to 100 rows at once.
  // Otherwise later rows would be missing from the screen though the list holds them.
  const Rows = ({drawn = 100}) => (
    <PagedList
      list={usePagedList({key: ['rows'], page})}
      row={({id}) => <Text>{`row ${id}`}</Text>}
      empty="None"
      initialNumToRender={drawn}
    />
  );
  const reachEnd = async () => {
    // There is no real scrolling here, so the event is sent by hand.
    fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
    await settle();
  };
  const pull = async () => {
    act(() => void screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());
    await settle();
  };
  // Clears the calls as well as the answers still queued, so that counts begin anew in each test.
  beforeEach(() => page.mockReset());

  test('goes on behind its last row, keeps its rows when a page fails, and leaves the next try to the person', async () => {
    page
      .mockResolvedValueOnce(rows(1))
      .mockRejectedValueOnce(new Failure('no answer', ''))
      .mockResolvedValueOnce(rows(21))
      .mockResolvedValueOnce([]);
    await draw(<Rows />);
    await reachEnd();
    expect(screen.getByText('row 20')).toBeTruthy();
    await reachEnd();
    // The end was reached a second time, but the failed page wasn't asked for again: without this
    // rule a broken connection would be tried over and over while the person stays at the end.
    expect(page).toHaveBeenCalledTimes(2);
    await press('আরও দেখুন');
    expect(screen.getByText('row 40')).toBeTruthy();
    await reachEnd();
    await reachEnd();
    // The first page, the one behind row 20 that failed, the same one after the press, and the one
    // behind row 40. That one was empty and ended the list, so the last `reachEnd` asks for
    // nothing.
    expect(page.mock.calls).toEqual([[undefined], [{id: 20}], [{id: 20}], [{id: 40}]]);
  });

  // A list that doesn't fill its view can't be scrolled, so its end has to be noticed from its
  // measures.
  test('goes on by itself where all of it is in view, but not while its last rows are still to be drawn', async () => {
    page.mockResolvedValueOnce(rows(1)).mockResolvedValueOnce([]);
    await draw(<Rows drawn={8} />);
    // Layout doesn't happen in tests. The heights of the view and of its content are therefore
    // told through the scroll view's own handlers.
    const {onLayout, onContentSizeChange} = screen.UNSAFE_getAllByType(ScrollView)[0].props;
    const measure = async (height: number) => {
      act(() => onContentSizeChange(360, height));
      await settle(50);
      return page.mock.calls.length;
    };
    act(() => onLayout({nativeEvent: {layout: {width: 360, height: 700}}}));
    // Both heights fit into the view's 700. At 240 only eight of the twenty rows are drawn, so the
    // space below is still to be filled; at 600 they are all there, and the next page is asked
    // for.
    expect([await measure(240), await measure(600)]).toEqual([1, 2]);
  });

  test('goes on behind a first page so short that all of it is drawn at once', async () => {
    // Six rows are above the five of `rowsToGoOn`, so this page doesn't count as the last.
    page.mockResolvedValueOnce(rows(1).slice(0, 6)).mockResolvedValueOnce([]);
    const Short = () => (
      <PagedList list={usePagedList({key: ['rows'], page, rowsToGoOn: 5})} row={({id}) => <Text>{`row ${id}`}</Text>} empty="None" />
    );
    await draw(<Short />);
    const {onLayout, onContentSizeChange} = screen.UNSAFE_getAllByType(ScrollView)[0].props;
    act(() => onLayout({nativeEvent: {layout: {width: 360, height: 700}}}));
    // The content is measured a single time here, because no further rows are drawn later that
    // would change its height. That one measure must be enough to go on.
    act(() => onContentSizeChange(360, 600));
    await settle(50);
    expect(page).toHaveBeenCalledTimes(2);
  });

  test('ends where a server only repeats itself', async () => {
    // Answers with rows 1 to 20 whatever it is asked.
    page.mockResolvedValue(rows(1));
    await draw(<Rows />);
    await reachEnd();
    await reachEnd();
    // The second page brings no new row. It is neither shown twice nor followed by a third
    // request, though the end is reached again.
    expect([page.mock.calls.length, screen.getAllByText(/^row/).length]).toEqual([2, 20]);
  });

  test('asks for the first page alone when it is opened again', async () => {
    page.mockResolvedValueOnce(rows(1)).mockResolvedValueOnce(rows(21)).mockResolvedValue(rows(1));
    await draw(<Rows />);
    await reachEnd();
    screen.unmount();
    await draw(<Rows />);
    // The list held two pages when it was left. Asking anew for both would make a fourth call, and
    // a long list would load all its pages on opening.
    expect(page.mock.calls).toEqual([[undefined], [{id: 20}], [undefined]]);
  });

  test('asks for the first page alone when it is pulled, and can try again when that fails', async () => {
    page.mockResolvedValueOnce(rows(1)).mockResolvedValueOnce([{id: 21}]);
    await draw(<Rows />);
    await reachEnd();
    // The reset also forgets the two calls so far, so the expectation below counts those of the
    // two pulls alone.
    page
      .mockReset()
      .mockRejectedValueOnce(new Failure('no answer', ''))
      .mockResolvedValueOnce([{id: 99}]);
    await pull();
    // The failed pull leaves the old rows in place.
    expect(screen.getByText('row 1')).toBeTruthy();
    await pull();
    expect(page.mock.calls).toEqual([[undefined], [undefined]]);
    // Row 99 doesn't join on to the old rows, so they give way to it, the second page included.
    expect(screen.queryByText('row 1')).toBeNull();
    expect(screen.getByText('row 99')).toBeTruthy();
  });

  test('takes a newer first page that comes by itself, without a gap before older ones, and past an older answer', async () => {
    page.mockResolvedValueOnce(rows(101)).mockResolvedValueOnce(rows(121));
    // `Hold` passes the list out at each drawing, which lets the test call its methods directly.
    // What it reads is as new as the last drawing, hence the waiting after each change.
    let list!: ReturnType<typeof usePagedList<Row>>;
    const Hold = () => {
      list = usePagedList({key: ['live'], page});
      return null;
    };
    const ids = () => list.rows!.map(({id}) => id);
    await draw(<Hold />);
    act(() => list.more());
    await settle();
    const take = async (first: Row[]) => {
      act(() => list.take(first));
      await settle();
    };
    await take([{id: 100}, ...rows(101).slice(0, 19)]);
    // Before this the list held 101 to 140. The new page is 100 to 119 and overlaps with it, so
    // row 100 goes on top and 120 to 140 stay behind it, which makes 41.
    expect([ids().length, ids()[0], ids().at(-1)]).toEqual([41, 100, 140]);
    // After a long silence nothing of the old is next to the new.
    await take(rows(51));
    // None of the rows 51 to 70 was held before, so nobody could tell how many are missing in
    // between. The old ones go rather than leave a gap that can't be seen.
    expect(ids()).toEqual(rows(51).map(({id}) => id));

    // Holds back the answer to `renew` until a newer first page has been taken. The second answer
    // in the queue is there in case the list asks once more.
    let answer!: (late: Row[]) => void;
    page
      .mockReset()
      .mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
      .mockResolvedValueOnce([{id: 2}, {id: 1}]);
    act(() => void list.renew());
    await take([{id: 2}, {id: 1}]);
    answer([{id: 1}]);
    await settle();
    // The late answer lacks row 2. Had it won, a row that was already shown would have
    // disappeared.
    expect(ids()).toEqual([2, 1]);
  });

  test('renews its first page below what is shown, and takes changes of its rows', async () => {
    page.mockResolvedValueOnce(rows(1)).mockResolvedValueOnce(rows(21));
    let list!: ReturnType<typeof usePagedList<Row>>;
    const Hold = () => {
      list = usePagedList({key: ['held'], page});
      return <PagedList list={list} row={({id, name}) => <Text>{`${name ?? 'row'} ${id}`}</Text>} empty="None" initialNumToRender={100} />;
    };
    await draw(<Hold />);
    await reachEnd();
    // Two new ones on top, and one that has gone.
    page.mockResolvedValueOnce([{id: 91}, {id: 92}, ...rows(1).slice(1, 19)]);
    act(() => void list.renew());
    await settle();
    // The new page reaches from 91 to row 19. Row 1 should have been within it and has gone, while
    // row 20 lies behind its end and stays, as do 21 to 40 of the second page.
    expect(list.rows!.map(({id}) => id)).toEqual([
      91,
      92,
      ...rows(1)
        .slice(1)
        .map(({id}) => id),
      ...rows(21).map(({id}) => id),
    ]);
    // Changes and drops work on the rows held, without asking the server.
    list.change(92, {name: 'new'});
    list.drop(91);
    await settle();
    expect(['row 91', 'new 92', 'row 40'].map(text => screen.queryByText(text) !== null)).toEqual([false, true, true]);
    page.mockResolvedValueOnce([]);
    await reachEnd();
    // The next page still begins behind the last row of the whole list, and not behind the end of
    // the renewed page.
    expect(page).toHaveBeenLastCalledWith({id: 40});
  });

  test('asks anew once all that it held has been dealt with', async () => {
    page.mockResolvedValueOnce(rows(1)).mockResolvedValueOnce([{id: 50}]);
    let list!: ReturnType<typeof usePagedList<Row>>;
    const Hold = () => {
      list = usePagedList({key: ['spent'], page});
      return <Text>{list.rows?.map(({id}) => id).join()}</Text>;
    };
    await draw(<Hold />);
    // Empties the list row by row, though the server may have more. Nothing is left behind which a
    // next page could be asked for, so the first one is asked for anew.
    rows(1).forEach(({id}) => list.drop(id));
    await settle();
    expect(screen.getByText('50')).toBeTruthy();
  });

  test('leaves a row as it stands when others come and go above it', async () => {
    const drawn = jest.fn();
    const Count = ({id}: Row) => {
      // Keeps how many drawings there had been when this row first appeared. A row that is thrown
      // away and made again gets another number, so the number shows whether it is still the same
      // one.
      const [first] = useState(() => drawn.mock.calls.length);
      drawn(id);
      return <Text>{`row ${id} of ${first}`}</Text>;
    };
    let list!: ReturnType<typeof usePagedList<Row>>;
    // Stands outside `Hold` so that it is the same function at each drawing. A new one each time
    // would be a reason to draw the rows again.
    const row = (item: Row) => <Count {...item} />;
    const Hold = () => {
      list = usePagedList({key: ['steady'], page, rowsToGoOn: 3});
      return <PagedList list={list} row={row} empty="None" initialNumToRender={100} />;
    };
    page.mockResolvedValueOnce([{id: 3}, {id: 2}, {id: 1}]);
    await draw(<Hold />);
    // Rows 3, 2 and 1 have appeared with the numbers 0, 1 and 2. From here on only further
    // drawings count.
    drawn.mockClear();
    page.mockResolvedValueOnce([{id: 4}, {id: 3}, {id: 2}, {id: 1}]);
    await act(async () => void list.renew());
    await settle();
    act(() => void list.drop(3));
    await settle();
    // Row 4 alone was drawn: neither its coming nor the going of row 3 touched the others.
    expect([drawn.mock.calls, list.rows]).toEqual([[[4]], [{id: 4}, {id: 2}, {id: 1}]]);
    // The 2 is from the first drawing, so row 1 has kept its state while its place in the list
    // changed.
    expect(screen.getByText('row 1 of 2')).toBeTruthy();
    // What has moved up from further down comes once.
    page.mockResolvedValueOnce([{id: 1}, {id: 4}, {id: 2}]);
    await act(async () => void list.renew());
    await settle();
    // The order is the server's new one, and row 1 isn't repeated at its old place.
    expect(list.rows).toEqual([{id: 1}, {id: 4}, {id: 2}]);
  });

  // The request leaves before the row is dropped and its answer comes after. Taking it would bring
  // row 2 back.
  test('takes no older answer for a row that has changed meanwhile', async () => {
    let list!: ReturnType<typeof usePagedList<Row>>;
    const Hold = () => {
      list = usePagedList({key: ['late'], page});
      return <Text>{list.rows?.map(({id}) => id).join()}</Text>;
    };
    page.mockResolvedValueOnce([{id: 2}, {id: 1}]);
    await draw(<Hold />);
    let late!: (rows: Row[]) => void;
    page.mockReturnValueOnce(new Promise(resolve => (late = resolve))).mockResolvedValueOnce([{id: 1}]);
    act(() => void list.renew());
    list.drop(2);
    late([{id: 2}, {id: 1}]);
    await settle();
    // Three calls: the first page, the renewal whose answer was too old, and another one in its
    // place, which no longer has row 2.
    expect([screen.queryByText('1') !== null, page.mock.calls.length]).toEqual([true, 3]);
  });

  test('goes on though the next page of the list before it is still to come', async () => {
    const Pick = ({of}: {of: string}) => (
      <PagedList
        list={usePagedList({key: ['pick', of], page})}
        row={({id}) => <Text>{`row ${id}`}</Text>}
        empty="None"
        initialNumToRender={100}
      />
    );
    // The second page of the first list stays on its way for good.
    page.mockResolvedValueOnce(rows(1)).mockReturnValueOnce(new Promise(() => {}));
    await draw(<Pick of="one" />);
    await reachEnd();
    page.mockResolvedValueOnce(rows(101)).mockResolvedValueOnce(rows(121));
    // Draws the same component with another key instead of opening a new one, so what it remembers
    // of the page under way is carried over. That must not hold back the pages of the other list.
    screen.rerender(
      <QueryClientProvider client={queryClient}>
        <Pick of="other" />
      </QueryClientProvider>,
    );
    await settle();
    await reachEnd();
    expect(screen.getByText('row 140')).toBeTruthy();
  });

  test('stands though a member has made a row of it that no page can draw', async () => {
    // The name of row 1 is an object, which throws when it is drawn; row 2 is in order.
    page.mockResolvedValueOnce([
      {id: 1, name: {first: 'Demo'}},
      {id: 2, name: 'whole'},
    ]);
    // React logs what a boundary catches, which would only clutter the output of the test.
    const logged = jest.spyOn(console, 'error').mockImplementation();
    const Names = () => <PagedList list={usePagedList({key: ['strange'], page})} row={({name}) => <Text>{name}</Text>} empty="None" />;
    await draw(<Names />);
    logged.mockRestore();
    // The apology stands in the place of the one row, and the other is drawn as usual.
    expect(['whole', 'দুঃখিত, এটি দেখানো যাচ্ছে না।'].map(text => screen.queryAllByText(text).length)).toEqual([1, 1]);
  });

  test('tells an empty list from an answer that is none', async () => {
    // Null is no list, so it must show as a failure with a way to try again. "None" would claim
    // that the server has nothing.
    page.mockResolvedValueOnce(null as unknown as Row[]).mockResolvedValueOnce([]);
    await draw(<Rows />);
    await press('আবার চেষ্টা করুন');
    expect(screen.getByText('None')).toBeTruthy();
  });
});

test('a one-time password counts once the server finds it right', async () => {
  await draw(<></>);
  // Not awaited yet: the promise settles only when the dialog closes, and the steps below have to
  // happen first.
  const right = confirmByOtp('01711111111', 'cash_out');
  await settle();
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('OTP'), text);
    await settle();
  };
  // Nothing is pressed here. The sixth digit sends the code by itself, and a wrong one clears the
  // boxes for the next try.
  await type('000000');
  expect(screen.getByLabelText('OTP').props.value).toBe('');
  // A check that takes its time leaves the keyboard where it is, and the code as it was sent.
  sandbox.trouble({late: 1500}, 'otpvalidate', 1);
  await type('111111');
  // Typed while the check is under way, so it must change nothing: the answer to come is about the
  // code that was sent.
  await type('1111112');
  // A field that is disabled loses its focus and with it the keyboard, which would have to be
  // opened again after a wrong code.
  expect(screen.getByLabelText('OTP')).toBeEnabled();
  expect(screen.getByLabelText('OTP').props.value).toBe('111111');
  // Outlasts the delay of 1500, so the late check is over before the next code is typed.
  await settle(1700);
  sandbox.trouble('no answer', 'otpvalidate', 1);
  // Pasted from a message, with letters and signs around the digits. 123456 is left, and it goes
  // out at once.
  await type('OTP: 123-456.');
  // No answer isn't a wrong code: the digits stay, and the button sends the same ones again.
  expect(screen.getByLabelText('OTP').props.value).toBe('123456');
  await press('যাচাই করুন');
  expect(await right).toBe(true);
  // The next one comes by a message of its own.
  void confirmByOtp('01711111111', 'cash_out');
  await settle();
  expect(sandbox.state.sms).toHaveLength(2);
});

test('the dialog of a one-time password closes by its buttons alone, and sends another message once a minute', async () => {
  jest.useFakeTimers();
  await draw(<></>);
  const answer = jest.fn();
  void confirmByOtp('01711111111', 'cash_out').then(answer);
  await settle();
  // Nor does a screen reader find a way that leads nowhere.
  expect(screen.queryByLabelText(/^বন্ধ/)).toBeNull();
  // An element marked as accessible is read as one, which would hide the code field inside it from
  // a screen reader. So none of those around the field may be marked.
  for (let around = screen.getByLabelText('OTP').parent; around; around = around.parent) expect(around.props.accessible).not.toBe(true);
  // Four digits are too few to be sent, and the dialog stays open for the waiting below.
  fireEvent.changeText(screen.getByLabelText('OTP'), '1234');
  // 18 seconds into the minute 42 are left and there is no button yet; another 42 bring it.
  // Pressing it sends a message, empties the field and begins the next minute, so the second round
  // runs like the first.
  for (const again of [1, 2]) {
    await settle(18_000);
    expect([screen.queryByText('আবার পাঠান'), !!screen.getByText(/অপেক্ষা করুন 0:42/)]).toEqual([null, true]);
    await settle(42_000);
    await press('আবার পাঠান');
    expect([sandbox.state.sms.length, screen.getByLabelText('OTP').props.value]).toEqual([again + 1, '']);
  }
  expect(answer).not.toHaveBeenCalled();
  await press('বাতিল করুন');
  // Closing without a right code answers false, so whoever waits for the answer isn't left
  // hanging.
  expect(answer).toHaveBeenCalledWith(false);
  // Whoever changes their mind and comes back has the message already.
  for (const sent of [3, 4]) {
    void confirmByOtp('01711111111', 'cash_out');
    await settle();
    expect([sandbox.state.sms.length, !!screen.queryByLabelText('OTP')]).toEqual([sent, true]);
    await press('বাতিল করুন');
    await settle(60_000);
  }
  jest.useRealTimers();
});

// The browser's field is imported by its own path, since the tests would otherwise take the
// phone's.
test('in a browser neither a year that is half typed counts nor a birth date that is still to come', async () => {
  const chosen = jest.fn();
  await draw(<DateFieldInBrowser label="Birth Date" value="1985-03-09T06:00:00.000Z" until={new Date('2027-01-01')} onChange={chosen} />);
  const input = () => screen.UNSAFE_getByType('input' as never).props;
  // The first year lies behind `until`. The others are what a browser reports while a year is
  // typed digit by digit, each a full date although the person hasn't finished.
  for (const year of ['2055', '0001', '0019', '0199']) act(() => input().onChange({target: {value: `${year}-05-01`}}));
  // The browser would drop the day if another one took its place.
  expect([chosen.mock.calls, input().value]).toEqual([[], '0199-05-01']);
  act(() => input().onBlur());
  // Leaving the field ends the typing, and a day that didn't count gives way to the last one that
  // did.
  expect(input().value).toBe('1985-03-09');
  act(() => input().onChange({target: {value: '1990-05-01'}}));
  // The day is handed on as six o'clock UTC, like the value given above. Midnight UTC would
  // already be the day before in zones west of it.
  expect(chosen.mock.calls).toEqual([[new Date('1990-05-01T06:00:00.000Z')]]);
});

test('a picture that doesn’t arrive says so, and is asked for again', async () => {
  await draw(<></>);
  void showPictures(['https://example.com/slip.jpg']);
  await settle();
  // The first round fails and asks again, the second starts with the spinner back and ends with
  // the picture there. The address is the same both times.
  for (const tried of ['onError', 'onLoad']) {
    const picture = screen.UNSAFE_getByType(Image);
    expect([picture.props.source.uri, screen.UNSAFE_queryAllByType(ActivityIndicator).length]).toEqual(['https://example.com/slip.jpg', 1]);
    act(() => picture.props[tried]());
    expect(screen.UNSAFE_queryAllByType(ActivityIndicator)).toEqual([]);
    if (tried === 'onError') await press('আবার চেষ্টা করুন');
  }
});

test('a digit too many leaves a code as it is, but begins another one after a wrong one', async () => {
  const typed = jest.fn();
  for (const refused of [undefined, '1234']) {
    await draw(<DigitBoxes label="Code" length={4} value="1234" onChange={typed} refused={refused} />);
    fireEvent.changeText(screen.getByLabelText('Code'), '12345');
    screen.unmount();
  }
  // Without a refusal the fifth digit is dropped and 1234 stays. Once 1234 has been refused, the
  // same 5 is taken as the first digit of a new code, so nobody has to delete the old one.
  expect(typed.mock.calls.flat()).toEqual(['1234', '5']);
});

describe('a question that sends', () => {
  const send = jest.fn<Promise<unknown>, [{reason: string}]>();
  const ask = async () => {
    const ending = askAndSend({
      text: 'Sure?',
      fields: [{name: 'reason', label: 'Reason'}],
      yes: 'Send',
      no: 'No',
      formName: 'order 7',
      send,
    });
    await settle();
    // Wrapped in an object because an async function waits for a promise that it returns. `await
    // ask()` would otherwise last until the question is closed, and nothing could be typed into
    // it.
    return {ending};
  };
  beforeEach(() => send.mockReset());

  test('stays with a refusal and keeps what was typed until the server has said yes', async () => {
    await draw(<></>);
    send.mockRejectedValueOnce(new Refusal('Too late')).mockResolvedValueOnce({});
    const first = await ask();
    fireEvent.changeText(screen.getByLabelText('Reason'), 'No stock');
    await press('Send');
    expect(screen.getByText('Too late')).toBeTruthy();
    await press('No');
    // Closing with a no isn't sending, but what was typed stays kept under the form's name for the
    // next question.
    expect(await first.ending).toBe('no');
    const second = await ask();
    expect(screen.getByLabelText('Reason').props.value).toBe('No stock');
    const button = screen.getByText('Send');
    // Both taps come before the screen has followed.
    act(() => {
      // Within one `act` both presses meet the same drawing, so the button can't have been
      // disabled in between.
      fireEvent.press(button);
      fireEvent.press(button);
    });
    await settle();
    // One call was refused before and one comes from this pair of taps.
    expect([await second.ending, send.mock.calls.length]).toEqual(['done', 2]);
    const third = await ask();
    // The press that opened it came twice.
    expect(await (await ask()).ending).toBe('back');
    // The yes of the server has ended the draft, so the third question begins without the earlier
    // reason. The doubled one went back at once and left this one open.
    expect(screen.getByLabelText('Reason').props.value).toBe('');
    await press('বন্ধ');
    expect(await third.ending).toBe('back');
  });

  test('shows what was typed to nobody but its member', async () => {
    await draw(<></>);
    const found = async (as: Role) => {
      // Nobody is signed in at the start or after `signOut`, so the guest needs no step.
      if (as !== 'guest') await act(() => beMember(as));
      await ask();
      return screen.getByLabelText('Reason').props.value;
    };
    await found('guest');
    fireEvent.changeText(screen.getByLabelText('Reason'), 'No stock');
    // Whoever signs in was that guest.
    for (const [next, text] of [
      ['customer', 'No stock'],
      ['associate', ''],
      ['guest', ''],
      ['customer', 'No stock'],
    ] as const) {
      // Closes the question before the member changes, so that the next one is asked and filled by
      // whoever comes next.
      await press('No');
      act(signOut);
      // The customer takes over the guest's text, and it leaves the guest with that, so neither
      // the associate nor the next guest finds it. The customer's own copy is still there at the
      // end. The name stands beside the text to tell which round failed.
      expect([next, await found(next)]).toEqual([next, text]);
    }
  });

  test('closes without an answer, since only the list can tell', async () => {
    await draw(<></>);
    send.mockRejectedValueOnce(new Failure('no answer', '')).mockRejectedValueOnce(new Refusal('Too late'));
    const {ending} = await ask();
    await press('Send');
    // The request may have arrived, so the question can say neither yes nor no and doesn't stay
    // open for a second try.
    expect(await ending).toBe('unknown');
    // What may have arrived is said as long as nobody knows.
    const warned = () => shown(AGAIN);
    await ask();
    const before = warned();
    fireEvent.changeText(screen.getByLabelText('Reason'), 'No stock');
    await press('Send');
    // The refusal is about the second request. Whether the first one arrived is as unknown as
    // before, so the warning stays beside it.
    expect([before, warned(), shown('Too late')]).toEqual([true, true, true]);
  });
});

test('tabs stay as they were left, and hear when they come back into view', async () => {
  const back = jest.fn();
  // Holds its text in its own state, which would be lost if the tab were taken down when another
  // one opens.
  const Typed = () => {
    const [text, setText] = useState('');
    useReturn(back);
    return <Field label="Text" value={text} onChange={setText} />;
  };
  const tabs = [
    {title: 'One', draw: () => <Typed />},
    {title: 'Two', badge: 3, draw: () => <Text>Second</Text>},
  ];
  const Screen = () => <Tabs tabs={tabs} />;
  const Stack = createNativeStackNavigator();
  await draw(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Tabs" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // A tab is drawn only once it has been opened.
  expect(screen.queryByText('Second')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Text'), 'Half typed');
  await press('Two');
  // The first tab is out of sight but not gone. Nothing has come back into view yet, and opening
  // alone doesn't count as a return.
  expect([screen.queryByLabelText('Text'), screen.queryByText('Second') !== null, back.mock.calls.length]).toEqual([null, true, 0]);
  await press('One');
  expect([screen.getByLabelText('Text').props.value, back.mock.calls.length]).toEqual(['Half typed', 1]);
});

describe('a desk for those whom the server lets in', () => {
  const ask = jest.fn<Promise<string>, []>();
  const lead = jest.fn();
  // The kinds of verdict: true opens the desk, a text is shown in its place, a function leads
  // elsewhere, and false stands for answers that aren't in the table.
  const judge = (answer: string) => ({yes: true, 'not yet': 'Not yet', apply: lead})[answer] ?? false;
  const Desk = () => (
    <Granted of="desk" ask={ask} judge={judge}>
      {answer => <Text>{`Desk: ${answer}`}</Text>}
    </Granted>
  );
  const Stack = createNativeStackNavigator();
  const open = async (name: string) => {
    act(() => navigation.navigate(name as never));
    await settle();
  };
  const back = async () => {
    act(() => navigation.goBack());
    await settle();
  };
  const has = (text: string) => screen.queryByText(text) !== null;
  // Each test begins on Before, the first screen of the stack. The container takes the shared
  // `navigation` as its ref, without which `open` and `back` would have nothing to move.
  beforeEach(async () => {
    ask.mockReset();
    lead.mockReset();
    await beMember('customer');
    await draw(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          {Object.entries({Before: () => <Text>Before</Text>, Desk, After: () => <Text>After</Text>}).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>,
    );
  });

  test('opens once there is an answer, stays while nobody says no, and shuts then', async () => {
    ask
      .mockRejectedValueOnce(new Failure('no answer', ''))
      .mockResolvedValueOnce('yes')
      .mockRejectedValueOnce(new Failure('no answer', ''))
      .mockResolvedValueOnce('not yet');
    await open('Desk');
    // Without an answer the desk stays shut and offers another try.
    expect(has('Desk: yes')).toBe(false);
    await press('আবার চেষ্টা করুন');
    expect(has('Desk: yes')).toBe(true);
    await open('After');
    await back();
    // Coming back asks a third time and gets no answer. That isn't a no, so the earlier yes still
    // holds.
    expect([ask.mock.calls.length, has('Desk: yes')]).toEqual([3, true]);
    await open('After');
    await back();
    // The fourth answer is a verdict against it, so it replaces the yes and shuts the desk.
    expect([has('Desk: yes'), has('Not yet')]).toEqual([false, true]);
  });

  test('leads on from the page before it, but nobody who has gone on', async () => {
    // Holds back the first answer until the person has gone on to After.
    let late!: (answer: string) => void;
    ask.mockReturnValueOnce(new Promise(resolve => (late = resolve))).mockResolvedValue('apply');
    await open('Desk');
    await open('After');
    late('apply');
    await settle();
    // The answer has come, but the desk is out of view. Leading on now would pull the person away
    // from the page they are on.
    expect([navigation.getCurrentRoute()?.name, lead.mock.calls.length]).toEqual(['After', 0]);
    await back();
    // Back in view the desk asks again and may lead on. It takes itself off the stack first, so
    // that going back from the next page doesn't end at a desk which leads on again.
    expect([navigation.getCurrentRoute()?.name, lead.mock.calls.length]).toEqual(['Before', 1]);
  });
});

test('a search asks once typing rests, and an emptied box brings the list back', async () => {
  const asked = jest.fn();
  const Box = () => {
    const search = useSearch();
    // Runs at each drawing, so it notes every value that `asked` takes, also one that would last
    // for a moment only.
    asked(search.asked);
    return <Field label="Search" {...search.box} />;
  };
  await draw(<Box />);
  for (const text of ['sh', 'shi', 'shir', 'shirt']) fireEvent.changeText(screen.getByLabelText('Search'), text);
  await settle(600);
  fireEvent.changeText(screen.getByLabelText('Search'), '');
  // Far shorter than the rest after typing: an emptied box doesn't wait.
  await settle(50);
  // The set drops what mere redrawing repeats. "sh", "shi" and "shir" aren't in it, since each was
  // followed by another letter before the typing rested.
  expect([...new Set(asked.mock.calls.flat())]).toEqual(['', 'shirt']);
  expect(asked).toHaveBeenLastCalledWith('');
});

test('a payment page tells its outcome once, and only on a known host', async () => {
  const onPaid = jest.fn();
  const gateway: Gateway<{link: string}> = {
    paid: ({order_id}) => [`Paid ${order_id}`],
    notPaid: () => ['Not paid'],
    onPaid,
  };
  const page = {link: 'http://localhost:4100/pay/gateway'};
  const Stack = createNativeStackNavigator<{Page: typeof page}>();
  // The word in the address, what the page then says, and how often `onPaid` is called.
  const cases = [
    ['Success', 'Paid 7', 1],
    ['Failed', 'Not paid', 0],
    ['Pending', /ফলাফল জানা যায়নি/, 0],
  ] as const;
  for (const [word, text, paid] of cases) {
    onPaid.mockClear();
    await draw(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page" initialParams={page}>
            {({route}) => <GatewayResult params={route.params} gateway={gateway} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    );
    // No page is loaded in the tests, so the addresses are passed to the handler as the web view
    // would.
    const {onNavigationStateChange} = screen.UNSAFE_getByType('WebView' as never).props;
    const end = `pay/end?x=1&order_id=7&status=${word}`;
    // A phone tells an address when it begins to load and when it's there.
    // An order's number alone is no outcome: the person is still paying.
    const addresses = [
      'https://evil.example/?x=1&status=Success&order_id=7',
      'http://localhost:4100/pay/gateway?x=1&order_id=7',
      `http://localhost:4100/${end}`,
      `http://localhost:4100/${end}`,
    ];
    // The success on the unknown host comes first: if it counted, the rounds for Failed and
    // Pending would show a paid order. The address of the end comes twice, and still `onPaid` may
    // run only once.
    act(() => addresses.forEach(url => onNavigationStateChange({url})));
    await settle();
    // A status that is neither success nor failure is told as unknown, because calling it unpaid
    // might lead someone to pay twice.
    expect(screen.getByText(text)).toBeTruthy();
    expect(onPaid).toHaveBeenCalledTimes(paid);
    screen.unmount();
  }
});

test('what failed is asked again once the network is back', async () => {
  // Only the first call fails; later ones fall back to the function that answers "There".
  const ask = jest.fn(async () => 'There').mockRejectedValueOnce(new Failure('no answer', ''));
  const Answer = () => <Text>{useLoad(['answer'], ask).data ?? 'Nothing'}</Text>;
  await draw(<Answer />);
  expect(screen.getByText('Nothing')).toBeTruthy();
  // The network is mocked, so the test takes the listener that was registered last and plays the
  // phone's part itself.
  const tell = jest.mocked(followNetwork).mock.calls.at(-1)![0];
  // Goes off and then on again, since it is the return of the network that sets off the new
  // request.
  act(() => [false, true].forEach(tell));
  await settle();
  expect(screen.getByText('There')).toBeTruthy();
});

test('the refund consent is given by its tick alone', async () => {
  // The policy's text is read from the phone's store by its type, so it has to be there before the
  // link is pressed.
  await plain.set('policy', JSON.stringify({shoppolicy: 'Within 7 days'}));
  const agree = jest.fn();
  await draw(<RefundConsent policytype="shoppolicy" policycheck={false} setPolicycheck={agree} />);
  fireEvent.press(screen.getByRole('link'));
  expect(screen.getByText('Within 7 days')).toBeTruthy();
  await press('OK');
  expect(screen.queryByText('Within 7 days')).toBeNull();
  // Reading the policy and closing it with OK must not count as agreeing to it.
  expect(agree).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox'));
  // The component reports the new value and leaves it to its parent to keep it, as `policycheck`
  // comes from there.
  expect(agree).toHaveBeenCalledWith(true);
});
