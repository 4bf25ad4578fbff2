import {COMPANY, offersOf, qelmStock} from './qelmGoods';
import {
  approveQelm,
  keepQelmSlip,
  payQelm,
  placeQelm,
  qelmDetails,
  qelmRows,
  replyQelm,
  reviewQelm,
  stepQelm,
  type QelmOrder,
} from './qelmOrders';
import {LATE, SHORT} from './records';
import {seed, type State} from './state';

const [CUSTOMER, DEALER] = [1001, 1003];
let state: State;
beforeEach(() => void (state = seed()));

const points = (pocket: 'qelm' | 'balancePayout') => state.members[0].points[pocket];
/** Black Seed Honey, 99.5 taka and 5 points, three times: 298.5 taka, 15 points. */
// prettier-ignore
const wish = (seller: number, more: object = {}) => ({
  uid: CUSTOMER, vendorid: seller, data: offersOf(state, seller), cart: [1], cartitem: [{pid: 1, qnty: 3}], delivery_charge: 100, orderamount: 398.5, paytype: 'voucher',
  address: 'Demo Receiver House 12 01744444444 01755555555', contact: '01744444444', district: 'Gazipur', ...more,
});
const placed = (body: object) => placeQelm(state, body) as QelmOrder;

test('an order counts once it’s paid, at the server’s own sums', () => {
  const refusals: [object, string][] = [
    [{orderamount: 298.5}, 'পণ্যের মূল্য মিলছে না। আবার চেষ্টা করুন'],
    [{delivery_charge: 0}, 'পণ্যের মূল্য মিলছে না। আবার চেষ্টা করুন'],
    [{cartitem: []}, 'পণ্য নির্বাচন করুন'],
    [{cart: [2]}, 'পণ্য নির্বাচন করুন'],
    [{cartitem: [{pid: 1, qnty: -3}]}, 'পণ্য নির্বাচন করুন'],
    [{paytype: 'qelmbalance'}, SHORT],
  ];
  for (const [more, reason] of refusals) expect(placeQelm(state, wish(COMPANY, more))).toBe(reason);
  expect([points('balancePayout'), points('qelm')]).toEqual([3000, 200]);

  expect(placed(wish(COMPANY))).toMatchObject({status: 0, vendorid: DEALER});
  expect([points('balancePayout'), qelmStock(state, COMPANY, 1)]).toEqual([2601.5, 398]);
  const later = placed(wish(COMPANY, {paytype: 'nagad'}));
  expect([later.status, payQelm(state, later.Invoice), later.status, payQelm(state, later.Invoice)]).toEqual([-1, later, 0, LATE]);
  expect(points('balancePayout')).toBe(2601.5);
});

test('both sides see one order, which each moves on in its turn', () => {
  const {id, Invoice} = placed(wish(COMPANY));
  const tabs = () =>
    [
      ['UProcessingOrder', 'UCompleteOrder'],
      ['PendingOrder', 'ProcessingOrder', 'CompleteOrder'],
    ].map((names, side) => names.find(tab => qelmRows(state, [CUSTOMER, DEALER][side], tab).some(row => row.id === id)));
  const step = (uid: number, actionType: string, more: object = {}) => stepQelm(state, uid, {orderID: id, actionType, ...more});
  expect(tabs()).toEqual(['UProcessingOrder', 'PendingOrder']);
  expect([step(DEALER, 'receive_from_vendor'), approveQelm(state, id), step(CUSTOMER, 'receive_from_vendor')]).toEqual([
    LATE,
    expect.anything(),
    LATE,
  ]);
  expect(tabs()).toEqual(['UProcessingOrder', 'ProcessingOrder']);
  const parcel = {couriername: 'Demo Courier', deliverydate: '12-07'};
  expect(step(DEALER, 'send_courier', parcel)).toBe('কুরিয়ারের নাম, তারিখ এবং ডেলিভারি স্লিপ যুক্ত করুন');
  keepQelmSlip(state, DEALER, id, 'slip.jpg');
  expect(step(DEALER, 'send_courier', parcel)).toMatchObject({status: 8});
  expect(step(CUSTOMER, 'receive_customer')).toMatchObject({status: 4});
  expect(tabs()).toEqual(['UCompleteOrder', 'CompleteOrder']);
  const review = {id: Invoice, rated: 4, reviewcomment: 'ভালো'};
  expect([reviewQelm(state, CUSTOMER, review), reviewQelm(state, CUSTOMER, review)]).toEqual([expect.anything(), LATE]);
  expect([replyQelm(state, CUSTOMER, 900_000 + id, 'ধন্যবাদ'), replyQelm(state, DEALER, 900_000 + id, 'ধন্যবাদ')]).toEqual([
    LATE,
    expect.anything(),
  ]);
  expect(qelmDetails(state, state.qelmOrders.at(-1)!)).toMatchObject({
    address2: 'Demo Receiver House 12',
    numbers: '01744444444 01755555555',
    purchaseAmount: 398.5,
    alreadyrated: 1,
  });
});
