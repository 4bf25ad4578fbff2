/*
 * Describes, as data for the order page, what a buyer sees and may do with an order. The shared
 * shopOrders are spread first, so the fields after them win. The steps offer a review, cancelling
 * with a reason, confirming arrival and a return; send hands the chosen step to stepOrder.
 */
import {arrivalStep, reviewStep} from '../core/shop/buyerSteps';
import type {OrderSide} from '../core/shop/OrderPage';
import {shopOrders} from '../core/shop/shopOrders';
import {colors} from '../core/ui/tokens';
import {reviewOrder, stepOrder} from './requests';

/** The buyer's side of an order. */
export const buyer: OrderSide = {
  ...shopOrders,
  title: 'অর্ডার এর বিস্তারিত ',
  date: 'অর্ডার তারিখ',
  sentOn: 'ডেলিভারির তারিখ : ',
  party: 'ভেন্ডর : ',
  // For a buyer the other party is the vendor.
  partyOf: ({vendorname, vendorid}) => ({name: vendorname, id: vendorid}),
  orders: 'KivoShopMyOrders',
  done: '',
  steps: [
    reviewStep(reviewOrder),
    {
      at: [0],
      button: 'প্রয়োজনে অর্ডারটি বাতিল করুন',
      color: colors.danger,
      fields: [{name: 'reason', label: 'অর্ডার বাতিলের কারণ লিখুন', kind: 'long'}],
      yes: 'বাতিল',
      actionType: 'cancel_customer',
    },
    arrivalStep,
    {
      at: [8],
      button: 'প্রোডাক্ট রিটার্ন',
      color: colors.danger,
      text: 'আপনার পণ্য উপযুক্ত না হলে প্রমাণ হিসেবে একটি ভিডিও ক্লিপ রাখুন। তারপর পণ্যটি ভেন্ডরের ঠিকানায় ফেরত দিন।',
      yes: 'রিটার্ন করুন',
      actionType: 'return_customer',
    },
  ],
  send: stepOrder,
};
