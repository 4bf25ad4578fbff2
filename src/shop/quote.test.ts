/*
 * Checks the sums of an order and its delivery charge against one sample product, whose amounts
 * mix numbers and texts as the server's do. Cases override single fields by spreading over that
 * product, so it stays unchanged between tests.
 */
import {chargeFor, quote, type ProductDetails} from './quote';

// prettier-ignore
const product = {
  ID: 7, Name: 'Watch', vendorid: 1003, vendorLocation: 'Dhaka ', deliveryCharge: {inside: 60, outside: '120'},
  regularPrice: '1200', discountAmount: 100, discountedPrice: 1050, resellPrice: '1299.6', cashback: 11,
} as ProductDetails;

// One costs 1200 - 100 = 1100. The proposed price is 1299.6 cut to 1299, and earns 1299 - 1050 =
// 249; a typed 1250 earns only 1250 - 1100 = 150. Two at the proposed price come to 2200 + 498 =
// 2698, not twice 1299.
test.each([
  // A customer pays the same for the goods as whoever receives them.
  [false, 1, undefined, {total: 1100, income: 0, order: 1100, cashback: 11, fair: true}],
  [false, 3, undefined, {total: 3300, income: 0, order: 3300, cashback: 33, fair: true}],
  // The proposed price never lies above its own limit, and brings what lies above the reseller's own cost.
  [true, 1, undefined, {price: 1299, each: 249, total: 1100, income: 249, order: 1299, fair: true}],
  [true, 2, undefined, {price: 1299, each: 249, total: 2200, income: 498, order: 2698, fair: true}],
  [true, 2, '1100', {each: 0, income: 0, order: 2200, fair: true}],
  [true, 2, '1299.6', {income: 399.2, order: 2599.2, fair: true}],
  [true, 1, '1250', {each: 150, income: 150, order: 1250, fair: true}],
  [true, 1, '1099', {each: 0, income: 0, fair: false}],
  [true, 1, '1300', {each: 0, income: 0, fair: false}],
  [true, 1, '', {income: 0, fair: false}],
  [true, 1, '1.2.5', {income: 0, fair: false}],
])('reseller %s, %s of them, asking %s', (reseller, quantity, typed, sums) => {
  const found = quote(product, reseller, quantity, typed);
  // Products such as `each * quantity` can carry binary fractions, so numbers are compared to two
  // decimals.
  const rounded = Object.fromEntries(
    Object.entries(found).map(([name, value]) => [name, typeof value === 'number' ? Math.round(value * 100) / 100 : value]),
  );
  expect(rounded).toMatchObject(sums);
});

test('amounts with paisa stay what they are, and only a plain amount is a price', () => {
  const odd = {...product, regularPrice: 449.1, discountAmount: '44.91', resellPrice: 1299.6};
  // Compared unrounded: 449.1 - 44.91 must give exactly 404.19.
  expect(quote(odd, true, 1, '1100.3')).toMatchObject({unit: 404.19, each: 696.11, fair: true});
  // Three cost three times the price that stands there.
  expect(Math.round(quote({...odd, discountedPrice: 404.19}, true, 3).order * 100)).toBe(3 * 1299_00);
  // The lowest fair price is the unit price itself. Read as numbers, '1e3' and '0x400' would be
  // 1000 and 1024, both within the limits.
  expect(['404.19', '1e3', '0x400', '-1'].map(typed => quote(odd, true, 1, typed).fair)).toEqual([true, false, false, false]);
});

test.each<[district: string, charge: number | string | null, more?: object]>([
  ['dhaka', 60],
  ['Dhaka', 60],
  ['Gazipur', '120'],
  // It mustn't pass for a free one.
  ['Gazipur', null, {deliveryCharge: {inside: 60, outside: null}}],
])('the delivery to %s costs %s', (district, charge, more = {}) => expect(chargeFor({...product, ...more}, district)).toBe(charge));
