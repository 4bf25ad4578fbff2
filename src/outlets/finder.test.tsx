/*
 * Tests how a customer finds outlets and products nearby and reports a purchase, by looking at the
 * screen, at the requests the app made and at the sandbox's state. Paging and refreshing are set
 * off through the list's own props. The camera reads whatever mockScan holds at that moment, so a
 * test sets it before opening the scanner. The last test looks at when a form field offers the
 * scanner.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList, Platform} from 'react-native';
import {asked, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {parse, plain} from '../core/device/store';
import {goBack} from '../core/routes/openRoute';
import {customerOrder} from './order';

const mockScan = {data: ''};
jest.mock('expo-camera', () => ({
  useCameraPermissions: () => [{granted: true}, async () => ({granted: true})],
  // As in a browser, it reads only the kinds that it's told.
  CameraView: ({
    onBarcodeScanned,
    barcodeScannerSettings,
  }: {
    onBarcodeScanned: (read: {data: string}) => void;
    barcodeScannerSettings?: {barcodeTypes: string[]};
  }) => {
    const {useEffect} = jest.requireActual<typeof import('react')>('react');
    // Without a dependency list the effect runs after each render, and it reports nothing unless
    // 'qr' is among the kinds asked for. The void keeps it from returning a value, which React
    // would take for a cleanup.
    useEffect(() => void (barcodeScannerSettings?.barcodeTypes.includes('qr') && onBarcodeScanned(mockScan)));
    return null;
  },
}));

const NEAR = 'getOutletNearby';
const NUMBER = 'আউটলেট নাম্বার',
  AMOUNT = 'অর্ডারের পরিমাণ';
/**
 * Several lists may be mounted; the last one with two columns is taken as the one in view. It's
 * looked up anew on each call because its props change with the data.
 */
const list = () => screen.UNSAFE_getAllByType(FlatList).findLast(({props}) => props.numColumns === 2)!.props;
const last = () => asked(NEAR).at(-1)!;
const choose = async (kind: string) => {
  await press('ক্যাটাগরি');
  fireEvent.press(screen.getByRole('option', {name: kind}));
  await settle();
};

test('outlets and products around the phone come page by page, of one kind or of all', async () => {
  await openApp('customer', 'LocalOutletShop');
  const {latitude, latitude1, longitude, longitude1, ...rest} = last().body;
  expect(rest).toEqual({fetchId: 0, fetchFor: '', category: '0'});
  // The request names a box, not a point: the phone's place at 23.78 and 90.41 must lie strictly
  // inside it.
  expect([latitude < 23.78, latitude1 > 23.78, longitude < 90.41, longitude1 > 90.41]).toEqual([true, true, true, true]);
  expect(list().data).toHaveLength(20);
  await act(async () => list().onEndReached());
  await settle();
  // The next page is asked for by the id of the last row, index 19 of the first 20. Seven more
  // rows make 27.
  expect(last().body).toMatchObject({fetchId: list().data[19].id, fetchFor: 'after'});
  expect(list().data).toHaveLength(27);

  await choose('Telecom');
  expect(new Set(list().data.map(({shopCat}: {shopCat: {name: string}}) => shopCat.name))).toEqual(new Set(['Telecom']));
  await act(async () => list().refreshControl.props.onRefresh());
  await settle();
  // Refreshing also drops the chosen kind: the category is '0' again and the list is back to its
  // first 20.
  expect([last().body.category, list().data.length]).toEqual(['0', 20]);
  const [{shopName, id}] = list().data;
  await press(shopName);
  // The outlet's page reads the store, so the tapped outlet must be kept there under this name.
  expect([here(), parse<{id: number}>(await plain.get('userOutlet'))?.id]).toEqual(['ShopDetails', id]);
});

test('products nearby lead to their pages', async () => {
  await openApp('customer', 'LocalOutletShop');
  await press('নিকটস্থ পণ্য');
  await choose('Electronics');
  expect([last().action, last().body.category]).toEqual([expect.stringContaining('getOutletNearbyProducts'), '37']);
  const [{name, shop}] = list().data;
  expect(shop.status).toBe(1);
  expect(screen.getAllByLabelText('★ 3/5').length).toBeGreaterThan(1);
  // The page shows product names in capitals, so the text to press must be in capitals too.
  await press(name.toUpperCase());
  expect(here()).toBe('ProductDetails');
});

test('a purchase at an outlet is reported after a look at what it brings', async () => {
  // Makes the customer the owner of the fourth outlet, so that 50004 below is refused as their
  // own.
  sandbox.state.outlets[3].uid = 1001;
  await openApp('customer', 'LocalOutletShop');
  const order = async (texts: Record<string, string>) => {
    await type(texts);
    await press('সাবমিট করুন');
  };
  const hold = async () => {
    fireEvent(screen.getByText('অর্ডার করতে চেপে ধরুন'), 'longPress');
    await settle();
  };
  await type({[AMOUNT]: '250'});
  // Too short, unknown and one's own.
  for (const [number, says] of [
    ['123', 'Outlet Number is not valid!'],
    ['49999', 'Outlet Number is not valid!'],
    ['50004', 'Why try to your own outlet number? '],
  ]) {
    await type({[NUMBER]: number});
    // A refused number is emptied while the amount stays, so just the number has to be entered
    // again.
    expect([number, shown(says), ...[NUMBER, AMOUNT].map(label => screen.getByLabelText(label).props.value)]).toEqual([
      number,
      true,
      '',
      '250',
    ]);
    await press('CLOSE');
  }
  // With no number at all the message differs from that for a wrong one.
  await order({});
  expect(shown('Outlet Shop number not found')).toBe(true);
  await order({[NUMBER]: '50001', [AMOUNT]: ''});
  expect([shown('Amount is not valid!'), shown('ডেমো স্টোর')]).toEqual([true, true]);
  mockScan.data = '50002';
  await press('আউটলেটের QR কোড স্ক্যান করুন');
  await order({[AMOUNT]: '250'});
  // The preview shows a cashback of 7.50 on 250, which is 3 %, and nothing has been sent before
  // the button is held.
  expect([shown('50002'), shown('৳ 7.50'), asked('outletRequestUser')]).toEqual([true, true, []]);
  // It closes meanwhile. Whoever tries again hears of it at once.
  sandbox.state.outlets[1].status = 0;
  await hold();
  // The outlet passed the look but not the sending, and its name must be gone from the form.
  expect([shown('Outlet shop is not valid.'), shown('মডার্ন টেলিকম')]).toEqual([true, false]);
  await order({});
  expect(shown('Outlet Number is not valid!')).toBe(true);
  mockScan.data = '50005';
  await press('আউটলেটের QR কোড স্ক্যান করুন');
  await order({});
  await hold();
  // The order waits with status 0 for the owner, and success empties the amount as well.
  expect(sandbox.state.outletOrders.at(-1)).toMatchObject({uid: 1001, vuid: 3005, amount: '250', status: 0});
  expect([shown('অর্ডার সাবমিট হয়েছে'), screen.getByLabelText(AMOUNT).props.value]).toEqual([true, '']);
  await press('OK');
  await type({[NUMBER]: '50001', [AMOUNT]: '70'});
  await press('অর্ডার হিস্ট্রি');
  await act(async () => goBack());
  await settle();
  // Coming back from another page empties the number but leaves the amount.
  expect([NUMBER, AMOUNT].map(label => screen.getByLabelText(label).props.value)).toEqual(['', '70']);
});

test('a browser offers the scanner only with a code reader of its own', () => {
  // The second field of the form is the one with the scanner, and its when tells whether it's
  // offered.
  const scanner = () => customerOrder(sandbox.state.outlets[0] as never).fields[1].when();
  const platform = jest.replaceProperty(Platform, 'OS', 'web' as never);
  const without = scanner();
  Object.assign(globalThis, {BarcodeDetector: class {}});
  const having = scanner();
  Reflect.deleteProperty(globalThis, 'BarcodeDetector');
  platform.restore();
  // The last call comes after the reader is removed and the platform restored: outside a browser
  // the scanner is offered without that reader.
  expect([without, having, scanner()]).toEqual([false, true, true]);
});
