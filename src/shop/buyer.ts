import type {OrderSide} from '../core/shop/OrderPage';
import {colors} from '../core/ui/tokens';
import {reviewOrder, stepOrder} from './requests';
import {StarField} from './StarField';

/** The buyer's side of an order. */
export const buyer: OrderSide = {
  title: 'অর্ডার এর বিস্তারিত ',
  date: 'অর্ডার তারিখ',
  sentOn: 'ডেলিভারির তারিখ : ',
  party: 'ভেন্ডর : ',
  partyOf: ({vendorname, vendorid}) => ({name: vendorname, id: vendorid}),
  orders: 'KivoShopMyOrders',
  done: '',
  steps: [
    {
      at: [4, 5, 6, 7, 10],
      when: ({alreadyrated}) => Number(alreadyrated) === 0,
      first: true,
      button: 'প্রোডাক্টটির রিভিউ দিন  ',
      fields: [
        {name: 'rated', label: 'প্রোডাক্ট কে আপনি কত ষ্টার দিতে চান', kind: 'own', value: 0, draw: StarField},
        {name: 'reviewcomment', label: 'প্রোডাক্ট টি সম্পর্কে আপনার মতামত বিস্তারিত লিখুন  ', kind: 'long', quietLabel: true},
      ],
      yes: 'সাবমিট করুন',
      actionType: 'review',
      send: reviewOrder,
    },
    {
      at: [0],
      button: 'প্রয়োজনে অর্ডারটি বাতিল করুন',
      color: colors.danger,
      fields: [{name: 'reason', label: 'অর্ডার বাতিলের কারণ লিখুন', kind: 'long'}],
      yes: 'বাতিল',
      actionType: 'cancel_customer',
    },
    {
      at: [8],
      button: 'প্রোডাক্ট পেয়েছি',
      color: colors.good,
      text: ' আপনার অর্ডারকৃত পণ্যটি সঠিকভাবে পেয়েছেন তা নিশ্চিত করুন। প্রাপ্তি স্বীকারের পর আর কোন অভিযোগ গ্রহণযোগ্য হবে না। ',
      yes: 'প্রোডাক্ট সঠিকভাবে পেয়েছি',
      actionType: 'receive_customer',
    },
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
