/*
 * Plays whole stories at the counter through the app and the sandbox: one member acts, the phone
 * is handed to the other side, and screens are compared with the sandbox's books. Balances and
 * sums are read before a step and compared as differences after it, so the starting figures don't
 * matter. The camera is replaced by one that reads a fixed outlet number.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {locate} from '../core/device/location';
import {openHistory} from '../core/money/points';
import {GoNotification, type PushData} from '../core/messages/openTapped';

/**
 * Jest lifts jest.mock above the other code and lets its factory use outer variables only if their
 * names begin with "mock", so this prefix must stay.
 */
const mockScan = {data: '50001'};
jest.mock('expo-camera', () => ({
  useCameraPermissions: () => [{granted: true}, async () => ({granted: true})],
  CameraView: ({onBarcodeScanned}: {onBarcodeScanned: (read: {data: string}) => void}) => {
    const {useEffect} = jest.requireActual<typeof import('react')>('react');
    // The scan is reported as soon as the camera is drawn, with no press needed.
    useEffect(() => onBarcodeScanned(mockScan));
    return null;
  },
}));

const [CUSTOMER, OWNER] = [1001, 1003];
const AMOUNT = 'অর্ডারের পরিমাণ',
  SUBMIT = 'সাবমিট করুন';
const points = (uid: number) => sandbox.state.members.find(({user}) => user.id === uid)!.points;
/**
 * The sandbox keeps amounts as text, hence the quotes. 5000 marks the order of this test.
 */
const orders = () => sandbox.state.outletOrders.filter(({amount}) => amount === '5000');
/**
 * The order button answers a long press, not a tap.
 */
const hold = async () => {
  fireEvent(screen.getByText('অর্ডার করতে চেপে ধরুন'), 'longPress');
  await settle();
};

test('a purchase that a customer has scanned and sent goes through the owner’s hands into both sides’ books', async () => {
  await openApp('customer', 'LocalOutletShop');
  await press('আউটলেটের QR কোড স্ক্যান করুন');
  await settle(50);
  // Scanning fills in the outlet and shows its name, but must not create an order yet.
  expect([shown('ডেমো স্টোর'), orders()]).toEqual([true, []]);
  await type({[AMOUNT]: '5000'});
  await press(SUBMIT);
  // The order arrives and just its answer is lost, so the app may claim neither success nor
  // failure. The list then shows that exactly one order was made.
  sandbox.trouble('lost answer', 'outletRequestUser', 1);
  await hold();
  expect([shown('ফলাফল জানা যায়নি'), shown('অর্ডার সাবমিট হয়েছে')]).toEqual([true, false]);
  await press('তালিকা দেখুন');
  expect([here(), shown('৳ 5,000'), orders().length]).toEqual(['CustomerOrderTab', true, 1]);

  // Read before the owner accepts. With 2 % of 5,000 the customer's balance must then rise by 100
  // and the owner's payout balance fall by 100.
  const [held, paid] = [points(CUSTOMER).balance, points(OWNER).balancePayout];
  await hand('staff', 'OutletOrderSummary');
  // Counts the owner's accepted orders alone, so the waiting one adds its 5,000 only after YES.
  // Number is needed because the amounts are text.
  const sold = () =>
    sandbox.state.outletOrders
      .filter(({vuid, status}) => vuid === OWNER && status === 1)
      .reduce((sum, {amount}) => sum + Number(amount), 0);
  const before = sold();
  expect(shown(`${before} টাকা`)).toBe(true);
  await go('VendorOutletOrderHistory');
  // Takes the first waiting order; the question that follows must name 5,000, which proves that
  // it's the right one.
  fireEvent.press(screen.getAllByText('গ্রহণ করুন')[0]);
  await settle();
  expect(shown(/৳ 5,000/)).toBe(true);
  await press('YES');
  // 2 %.
  expect([points(CUSTOMER).balance - held, paid - points(OWNER).balancePayout, sold() - before]).toEqual([100, 100, 5000]);
  await go('OutletOrderSummary');
  expect(shown(`${before + 5000} টাকা`)).toBe(true);
  await hand('customer', 'CustomerOrderTab');
  await press('সম্পন্ন');
  expect(shown('৳ 5,000')).toBe(true);
});

test('a customer whose phone doesn’t find itself sees the outlets around a place on the map', async () => {
  // Holds until the mock is given a place further down, so the try after that is the first to
  // succeed.
  jest.mocked(locate).mockRejectedValue(new Error('Location unavailable'));
  await openApp('customer', 'LocalOutletShop');
  await press('ম্যাপে দেখান');
  await type({'Search Location': 'Agrabad'});
  fireEvent(screen.getByLabelText('Search Location'), 'submitEditing');
  await settle();
  await settle();
  await press('এই জায়গাটি নির্বাচন করুন');
  const there = sandbox.state.outlets.filter(({address}) => address.startsWith('Agrabad'));
  // The filter keeps the outlets that aren't shown, so a failure names them. The length check
  // stops an empty list from passing unnoticed.
  expect([there.length > 0, there.filter(({shopName}) => !shown(shopName))]).toEqual([true, []]);
  // The products are those around the phone alone, so it's asked to find itself once more.
  await press('নিকটস্থ পণ্য');
  expect(shown('ম্যাপে দেখান')).toBe(false);
  jest.mocked(locate).mockResolvedValue({latitude: 23.78, longitude: 90.41});
  await press('আবার চেষ্টা করুন');
  expect(screen.getAllByLabelText('★ 3/5').length).toBeGreaterThan(1);
});

test('an owner’s notice opens on the phones nearby, and a cash point’s points stand in the customer’s history', async () => {
  await openApp('staff', 'LocalOutletPushNotification');
  await type({'Type Title here': 'নতুন চাল', 'Type Message here....': 'আজ এসেছে'});
  await press('Send', 'YES');
  await go('OutletCashPoint');
  await press('গ্রাহককে ভাউচার পয়েন্টস সেন্ড করুন');
  await type({'গ্রাহকের একাউন্ট নাম্বার': '01711111111', 'টাকার পরিমাণ': '50'});
  await press(SUBMIT);

  await hand('customer', 'Home');
  // The sandbox keeps the pushes it has sent. The customer's one is found by its receiver and
  // opened as if it had been tapped.
  const push = sandbox.state.pushes.find(({to}) => to === 'relay-1001') as unknown as {data: PushData};
  await act(() => GoNotification(push.data));
  await settle();
  expect([here(), shown('নতুন চাল'), shown('আজ এসেছে')]).toEqual(['UserNotification', true, true]);
  await act(async () => openHistory('balancePayout'));
  await settle();
  // The 50 sent by the owner must stand as an income on the customer's side.
  expect([shown('ভাউচার পয়েন্টস সেন্ড'), shown('+৳ 50')]).toEqual([true, true]);
});
