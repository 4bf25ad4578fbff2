import type {Order} from '../core/shop/order';
import type {Detail} from '../core/ui/DetailRows';
import {colors} from '../core/ui/tokens';

const whole = (amount: unknown) => Math.round(Number(amount ?? 0));
/** To the paisa: 3 times 33.30 isn't quite 99.90 for a computer, and a payment of nothing would be asked for. */
const taka = (amount: number) => Math.round(amount * 100) / 100;
const exact = (amount: number) => taka(amount).toFixed(2);

/** Whether an order tells what its goods cost. Without that nobody knows what is to be paid before its acceptance. */
export function isPriced({productinfo}: Order) {
  const {discountedprice, qnty} = productinfo?.at(-1) ?? {};
  return discountedprice !== undefined && qnty !== undefined;
}

/** What the acceptance of a new order brings the vendor, and whether something is to be paid before. */
export function acceptanceCost({
  userstatus,
  status,
  productinfo = [],
  deliveryCharge,
  company_comm,
  cashOnDelivery,
  extraIncom,
  customerIncome,
}: Order) {
  const resold = Number(userstatus) === 1;
  const {discountedprice = 0, resell_price = discountedprice, qnty = 0} = productinfo.at(-1) ?? {};
  const price = taka(Number(discountedprice) * Number(qnty));
  const margin = taka((Number(resell_price) - Number(discountedprice)) * Number(qnty));
  const [delivery, commission, cash] = [whole(deliveryCharge), whole(company_comm), Number(cashOnDelivery ?? 0)];
  const due = taka(price + delivery - (margin + commission));

  // The two sides word their sums differently: what a reseller earns is none of the vendor's price.
  const own = resold ? price : taka(price + margin);
  const total = taka(own + delivery - commission);
  const income = whole(resold ? extraIncom : customerIncome);
  const [compared, result] = resold ? [total, total] : [due, taka(price + Number(deliveryCharge ?? 0) - Number(company_comm ?? 0))];
  const outcome = {
    above: 'সুতরাং আপনার ব্যালেন্সে এখন যুক্ত হবে :',
    below: resold ? 'আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে:' : 'সুতরাং আপনার ব্যালান্স  থেকে এখন কর্তন করা হবে :',
    same: ':',
  }[compared > cash ? 'above' : compared < cash ? 'below' : 'same'];

  const boxes: Detail[][] = [
    [
      ['এই প্রোডাক্ট এর ভেন্ডর মূল্য :', own],
      ['ডেলিভারি চার্জ :', delivery],
      ['সেলস কমিশন :', `-${commission}`],
      ['সুতরাং ভেন্ডরের মোট প্রাপ্য   :', total, {color: colors.good}],
    ],
    [
      ['এই প্রোডাক্ট এর ভেন্ডর মূল্য :', own],
      ['রিসেলার ইনকাম :', income],
      ['ক্যাশ অন ডেলিভারিতে পরিশোধ হবে :', taka(own + income), {color: colors.good}],
    ],
    [
      ['ভেন্ডরের মোট প্রাপ্য :', total, {color: colors.good}],
      ['ক্যাশ অন ডেলিভারিতে পরিশোধ হবে :', `-${taka(own + income)}`, {color: colors.good}],
      [outcome, result === cash ? '' : exact(Math.abs(result - cash)), {color: colors.danger}],
    ],
  ];
  const isNew = Number(status) === 0;
  return {boxes, takebacktype: resold && isNew, needsPayment: resold && isNew && due < cash, takebackamount: exact(cash - due)};
}
