/*
 * Checks what accepting an order costs or brings the vendor, against sums worked out by hand. The
 * table varies one reseller's order a few values at a time, and the final check reads the returned
 * payment fields together with the last row of the last box.
 */
import type {Order} from '../core/shop/order';
import {acceptanceCost} from './acceptanceCost';

/**
 * Overrides in `line` go into the single product, those in `more` replace whole fields of the
 * order. The cast lets a row put texts where numbers belong.
 */
const order = (more: object, line: object = {}) =>
  ({
    status: 0,
    userstatus: 1,
    deliveryCharge: 60,
    company_comm: 49.6,
    cashOnDelivery: 600,
    extraIncom: 100,
    customerIncome: 0,
    productinfo: [{discountedprice: 500, resell_price: 600, qnty: 1, ...line}],
    ...more,
  }) as unknown as Order;

const result = (one: Order) => acceptanceCost(one).boxes[2][2].slice(0, 2);

test.each([
  ['a reseller’s', order({}), true, '190.00', 'আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে:', '90.00'],
  [
    'texts for numbers',
    order({userstatus: '1', status: '0', cashOnDelivery: '600'}, {discountedprice: '500', resell_price: '600', qnty: '1'}),
    true,
    '190.00',
    'আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে:',
    '90.00',
  ],
  ['one that is just even', order({cashOnDelivery: 410}), false, '0.00', 'সুতরাং আপনার ব্যালেন্সে এখন যুক্ত হবে :', '100.00'],
  ['an amount of fractions', order({cashOnDelivery: 533.456}), true, '123.46', 'আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে:', '23.46'],
  [
    'one whose price isn’t even for a computer',
    order({cashOnDelivery: 99.9, deliveryCharge: 0, company_comm: 0}, {discountedprice: 33.3, resell_price: 33.3, qnty: 3}),
    false,
    '0.00',
    ':',
    '',
  ],
  ['one that brings nothing now', order({cashOnDelivery: 510}), true, '100.00', ':', ''],
  [
    'a customer’s',
    order({userstatus: 0, cashOnDelivery: 500}, {resell_price: 500}),
    false,
    '-10.00',
    'সুতরাং আপনার ব্যালেন্সে এখন যুক্ত হবে :',
    '10.40',
  ],
  [
    'a customer’s with a loss',
    order({userstatus: 0, company_comm: 80, cashOnDelivery: 500}, {resell_price: 500}),
    false,
    '20.00',
    'সুতরাং আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে :',
    '20.00',
  ],
  ['one that is under way', order({status: 1}), false, '190.00', 'আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে:', '90.00'],
])('settles %s order', (_, one, needsPayment, takebackamount, label, amount) => {
  expect([acceptanceCost(one), result(one)]).toEqual([expect.objectContaining({needsPayment, takebackamount}), [label, amount]]);
});
