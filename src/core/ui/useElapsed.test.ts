/*
 * Checks `useElapsed` on fake timers, so that the clock and the pending timer can be moved apart.
 */
import {act, renderHook} from '@testing-library/react-native';
import {useElapsed} from './useElapsed';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('counts the marks that are reached, also those that pass while the phone sleeps', () => {
  const {result} = renderHook(() => useElapsed([2.4, 4.8, 7.2, 9.6, 12]));
  const after = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return result.current;
  };
  expect([after(2399), after(1), after(2400)]).toEqual([0, 1, 2]);
  // Moves the clock from 4800 to 9800 without firing the timer that waits for 7200. It fires 2400
  // later, at 12200, past all five marks.
  jest.setSystemTime(Date.now() + 5000);
  expect(after(2400)).toBe(5);
  expect(jest.getTimerCount()).toBe(0);
});

test('a length that nobody knows is never reached', () => {
  const {result} = renderHook(() => useElapsed([Number.NaN]));
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toBe(0);
});
