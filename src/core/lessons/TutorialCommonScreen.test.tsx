/*
 * Draws the tutorial tab by itself, with the sandbox as its server, and checks when the popup
 * opens, when the tab shows and what a failed load leaves usable. The component remembers the last
 * tutorial in the phone's storage, so the order of the drawings within a test decides what opens.
 */
import {QueryClientProvider} from '@tanstack/react-query';
import {fireEvent, render} from '@testing-library/react-native';
import {sandbox, screen, settle} from '../../../test/app';
import {queryClient} from '../servers/queries';
import {ToastHost} from '../ui/toast';
import {TutorialCommonScreen, type TutorialKey} from './TutorialCommonScreen';

/**
 * Read anew at each call of the hook, so a test can cover or uncover the screen by setting it
 * before drawing.
 */
let mockInView = true;
jest.mock('@react-navigation/native', () => ({...jest.requireActual('@react-navigation/native'), useIsFocused: () => mockInView}));

const draw = async (name: TutorialKey) => {
  render(
    <QueryClientProvider client={queryClient}>
      <TutorialCommonScreen data={name} />
      <ToastHost />
    </QueryClientProvider>,
  );
  await settle();
};
/**
 * The tab's button is found by its spoken label. The popup counts as open while its close button
 * is there.
 */
const tab = () => screen.queryByLabelText('টিউটোরিয়াল');
const popup = () => screen.queryByLabelText('বন্ধ');

test('opens by itself unless it was the last to do so, and keeps away where there is none', async () => {
  // Each row builds on those before it. The second stays shut because the first has just opened
  // the same tutorial. The third has none to show, and the last opens again because the business
  // one came between.
  const shown: [TutorialKey, opens: boolean, tab: boolean][] = [
    ['voucherTutorials', true, true],
    ['voucherTutorials', false, true],
    ['outletVendorTutorials', false, false],
    ['businessTutorials', true, true],
    ['voucherTutorials', true, true],
  ];
  for (const [name, opens, there] of shown) {
    await draw(name);
    expect([name, !!popup(), !!tab()]).toEqual([name, opens, there]);
    screen.unmount();
  }
});

// The covered drawing must not mark the tutorial as opened either, or the second one would stay
// shut.
test('keeps still while another screen covers its own', async () => {
  mockInView = false;
  await draw('voucherTutorials');
  expect([!!popup(), !!tab()]).toEqual([false, true]);
  screen.unmount();
  mockInView = true;
  await draw('voucherTutorials');
  expect(popup()).toBeTruthy();
});

test('stays usable when the server fails: a press asks again', async () => {
  // The trouble lasts through the first load and the first press; the second press gets its
  // answer.
  sandbox.trouble('no answer', 'tutorialapi', 2);
  await draw('voucherTutorials');
  expect(popup()).toBeNull();
  const press = async () => {
    fireEvent.press(screen.getByText('টিউটোরিয়াল'));
    await settle();
  };
  await press();
  expect(popup()).toBeNull();
  expect(screen.getByText(/ইন্টারনেট সংযোগ/)).toBeTruthy();
  // The failed press has left the tab narrow, without its text button, so it's widened before the
  // next try.
  fireEvent.press(tab()!);
  await press();
  expect(screen.getByText('ভাউচার পয়েন্টস ব্যবহারের নিয়ম')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('বন্ধ'));
  expect(popup()).toBeNull();
});
