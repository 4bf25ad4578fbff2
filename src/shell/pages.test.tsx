/*
 * Runs the start of the app, the contact page and the privacy policy against the sandbox, with a
 * spy in place of Linking's openURL. The start test renders App itself and steps fake timers
 * through the splash screen, while the others let openApp bring up a route. The spy is reset
 * before each test, so its calls belong to that test alone.
 */
import {render} from '@testing-library/react-native';
import {Linking} from 'react-native';
import {version} from '../../package.json';
import {accounts} from '../../sandbox/demoMembers';
import {go, here, openApp, press, sandbox, screen, settle, type} from '../../test/app';
import {mayLocate} from '../core/device/location';
import {setLocalStorageData} from '../core/device/store';
import {App} from './App';

const opened = jest.spyOn(Linking, 'openURL');
beforeEach(() => opened.mockReset().mockResolvedValue(true));

// The first test of the file: only then has nobody read yet who is signed in.
test('a start shows the splash screen, below which the home screen gets ready without a word', async () => {
  // A busy machine takes longer to draw the home than the splash screen stands.
  jest.useFakeTimers();
  // A member's records go into storage before the first render, so the app starts as it does for
  // somebody who signed in earlier.
  const {user, token} = sandbox.state.members.find(({user: {id}}) => id === accounts.customer.id)!;
  for (const [key, value] of Object.entries({users: JSON.stringify(user), token, pmn: user.number})) await setLocalStorageData(key, value);
  // For a permission, and whether to join the group: a tile has that caption too.
  const questions = () => [
    jest.mocked(mayLocate).mock.calls.length,
    screen.queryAllByText('গ্রুপে যুক্ত হোন', {includeHiddenElements: true}).length - 1,
  ];

  render(<App />);
  screen.getByText(`Version: ${version}`);
  expect(screen.queryByText('লাইভ চ্যাট', {includeHiddenElements: true})).toBeNull();
  await settle(1000);
  screen.getByText(`Version: ${version}`);
  screen.getByText('লাইভ চ্যাট', {includeHiddenElements: true});
  // The home is drawn by now but hidden: a query that skips hidden elements must miss what the
  // line above has found.
  expect(screen.queryByText('লাইভ চ্যাট')).toBeNull();
  expect(questions()).toEqual([0, 0]);

  await settle(1000);
  expect(screen.queryByText(/^Version/)).toBeNull();
  screen.getByText('লাইভ চ্যাট');
  // With the splash screen gone, both questions have come once: one call of mayLocate, and a
  // second element with the group's caption besides the tile.
  expect(questions()).toEqual([1, 1]);
});

describe('the contact page', () => {
  const message = {
    Name: 'Rahim',
    Mobile: '01711111111',
    Email: 'rahim@mail.example',
    Subject: 'Order 7 & 8',
    Message: 'Where is it?\nThank you',
  };

  test('says which fields are wrong, and writes the mail once none is', async () => {
    await openApp('guest', 'Contact');
    // A blank name, four digits and an address without @ are wrong, and subject and message stay
    // empty, so all five fields are named.
    await type({Name: ' ', Mobile: '0171', Email: 'rahim'});
    await press('Send message');
    for (const field of ['name', 'mobile', 'Email', 'subject', 'message']) screen.getByText(`Please enter ${field}`);
    expect(opened).not.toHaveBeenCalled();

    await type(message);
    expect(screen.queryByText(/^Please enter/)).toBeNull();
    await press('Send message');
    const mail = new URL(opened.mock.lastCall![0]);
    expect(mail.pathname).toBe('support@kivo.example');
    // The & in the subject and the line break in the message come back whole only if they were
    // encoded; a bare & would end the subject after "Order 7 ".
    expect(mail.searchParams.get('subject')).toBe(message.Subject);
    expect(mail.searchParams.get('body')).toBe(`${message.Message}\n\nRahim\n01711111111\nrahim@mail.example`);
  });

  test('keeps the message when the phone has no mail program, and says so', async () => {
    await openApp('guest', 'Contact');
    await type(message);
    opened.mockRejectedValue(new Error('No Activity found'));
    await press('Send message');
    screen.getByText(/মেইল অ্যাপ খোলা যায়নি/);
    for (const [label, text] of Object.entries(message)) expect(screen.getByLabelText(label).props.value).toBe(text);
  });

  test('dials the digits of the number that it shows in groups', async () => {
    await openApp('guest', 'Contact');
    await press('09600 000 000');
    expect(opened).toHaveBeenCalledWith('tel:09600000000');
    await press('support@kivo.example');
    // A press on the mail address opens nothing, so the count stays at the one call for the
    // number.
    expect(opened).toHaveBeenCalledTimes(1);
  });
});

test('the privacy policy leads back to the screen that it was opened from', async () => {
  await openApp('customer', 'KivoShopMainScreen');
  await go('PrivacyScreen');
  screen.getByText('1. INFORMATION COLLECTION');
  await press('Back');
  expect(here()).toBe('KivoShopMainScreen');
});
