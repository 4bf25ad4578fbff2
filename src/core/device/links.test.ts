/*
 * Follows addresses through `openFromPage` with a faked `Linking`, counting what was opened,
 * handed on or warned about.
 */
import {Linking} from 'react-native';
import {toast} from '../ui/toast';
import {openFromPage} from './links';

test('a page’s link into another app opens that, else the page that the link names instead, else says why nothing happens', async () => {
  const installed = ['wallet://pay?a=1'];
  // Only an installed address resolves; the rejection for others is what starts the fallback.
  const open = jest
    .spyOn(Linking, 'openURL')
    .mockImplementation(async address => installed.includes(address) || Promise.reject(new Error('No app')));
  const [warn, goOn] = [jest.spyOn(toast, 'warn').mockReturnValue(), jest.fn()];
  const instead = encodeURIComponent('https://pay.example/web?a=1&b=ক');
  const follow = async (address: string) => {
    for (const {mock} of [open, warn, goOn]) mock.calls.length = 0;
    expect(openFromPage(address, goOn)).toBe(false);
    // The fallback runs in a promise's `catch`, after `openFromPage` has returned, so the counts
    // must wait a turn.
    await new Promise(setImmediate);
    return [open.mock.calls.length, goOn.mock.calls.flat(), warn.mock.calls.length];
  };
  expect(await follow(`intent://pay?a=1#Intent;scheme=wallet;S.browser_fallback_url=${instead};end`)).toEqual([1, [], 0]);
  expect(await follow(`intent://pay#Intent;scheme=other;package=x;S.browser_fallback_url=${instead};end`)).toEqual([
    1,
    ['https://pay.example/web?a=1&b=ক'],
    0,
  ]);
  // "%E0" is an incomplete UTF-8 sequence: decoding throws, no page is found, and the warning
  // appears.
  expect(await follow('intent://pay#Intent;scheme=other;S.browser_fallback_url=%E0;end')).toEqual([1, [], 1]);
  expect(await follow('other://pay')).toEqual([1, [], 1]);
  // A file address is refused before `openURL`, so even the warning stays away.
  expect(await follow('file:///data/user/0')).toEqual([0, [], 0]);
});
