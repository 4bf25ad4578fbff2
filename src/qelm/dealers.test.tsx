/*
 * Checks which dealer points a member or guest gets to see: those around the phone, around a place
 * picked on the map, or the one with a given id. The helpers read the names off the screen, pull
 * the list down and pick a place. The tests mix failing, late and refused answers into this, since
 * the list must not show dealers of another place or of an earlier search.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {RefreshControl} from 'react-native';
import {asked, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {locate, mayLocate} from '../core/device/location';

const NEAREST = 'getQelmNearestOutlet';
const ID = 'ডিলার পয়েন্ট আইডি দিয়ে সার্চ করুন';
/**
 * The names in the order they're drawn; with none on the screen it's an empty list, not an error.
 */
const dealers = () => screen.queryAllByText(/DEALER POINT \d/).map(({props}) => props.children);
/**
 * Calls the handler of the last refresh control directly, in place of a gesture, and waits for
 * what it sets off.
 */
const pull = async () => {
  await act(async () => screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
  await settle();
};
const pick = async (name: string) => {
  fireEvent.changeText(screen.getByLabelText('Search Location'), name);
  fireEvent(screen.getByLabelText('Search Location'), 'submitEditing');
  await settle();
  await settle();
  await press('এই জায়গাটি নির্বাচন করুন');
};

test('dealer points show around the phone or a place on the map, never those of another place', async () => {
  await openApp('customer', 'QelmShopList');
  expect(dealers()).toEqual(['MOHAKHALI DEALER POINT 1', 'MOHAKHALI DEALER POINT 3']);
  await sandbox.play('approve', {dealer: 1002});
  await pull();
  expect(dealers()).toHaveLength(3);

  // The first answer for the new place is useless. The heading has to name Agrabad already, with
  // no dealers from Mohakhali left under it.
  sandbox.trouble('empty record', NEAREST, 1);
  await press(/^Mohakhali, Dhaka/);
  await pick('agrabad');
  expect([dealers(), shown(/^Agrabad, Chattogram/)]).toEqual([[], true]);
  await press('আবার চেষ্টা করুন');
  expect(dealers()[0]).toBe('AGRABAD DEALER POINT 1');
  // Closed without a choice, the map leads back to where the phone is.
  await press(/^Agrabad, Chattogram/, 'বন্ধ');
  // This name can be pressed only if the list is back at the phone's place.
  await press('MOHAKHALI DEALER POINT 2');
  expect(here()).toBe('QelmVendorsProduct');
});

test('a dealer point is found by its id, and the way back leads to those nearby', async () => {
  await openApp('customer', 'QelmShopList');
  await type({[ID]: '9999'});
  await press('সার্চ করুন');
  expect([dealers(), shown('এই আইডির কোনো ডিলার পয়েন্ট নেই')]).toEqual([[], true]);
  // The answer for 9998 comes 600 ms late, after the search for 7022 has started. Waiting 700 ms
  // lets it arrive, and it must not replace the newer result. The id typed with a space and
  // Bengali digits has to work as well.
  sandbox.trouble({late: 600}, 'getQelmNearestOutletID', 1);
  await type({[ID]: '9998'});
  await press('সার্চ করুন');
  await type({[ID]: ' ৭০২২'});
  await press('সার্চ করুন');
  await settle(700);
  expect([dealers(), shown('আপনার নিকটস্থ ডিলার পয়েন্ট সমূহ'), shown('এই আইডির কোনো ডিলার পয়েন্ট নেই')]).toEqual([
    ['AGRABAD DEALER POINT 1'],
    false,
    false,
  ]);
  // Pulling drops the search and shows the nearby dealers again.
  await pull();
  expect(dealers()[0]).toBe('MOHAKHALI DEALER POINT 1');
  sandbox.state.dealers = [];
  await pull();
  expect(shown('দুঃখিত! আপনার নিকটস্থ কোনো ডিলার পয়েন্ট পাওয়া যায়নি')).toBe(true);
});

test('guests are only located once they open the map', async () => {
  // Clears the calls made by earlier tests, which would otherwise count here.
  jest.mocked(mayLocate).mockClear();
  await openApp('guest', 'QelmShopList');
  await pull();
  expect([jest.mocked(mayLocate).mock.calls, asked(NEAREST)]).toEqual([[], []]);
  await press('ম্যাপে দেখান');
  await pick('uttara');
  expect(dealers()[0]).toBe('UTTARA DEALER POINT 1');
});

test("a phone that finds itself nowhere leaves the map, and one that mayn't be located closes the page", async () => {
  // The phone may be located but fails to find its place, so the page stays open and the map still
  // works.
  jest.mocked(locate).mockRejectedValueOnce(Object.assign(new Error(), {code: 'ERR_LOCATION'}));
  await openApp('customer', 'QelmShopList');
  await press('ম্যাপে দেখান');
  await pick('uttara');
  expect([here(), dealers()[0]]).toEqual(['QelmShopList', 'UTTARA DEALER POINT 1']);
  // Here the permission itself is refused, which leads home with a message.
  jest.mocked(mayLocate).mockResolvedValueOnce(false);
  await pull();
  expect([here(), shown(/^Permission to access location/)]).toEqual(['Home', true]);
});
