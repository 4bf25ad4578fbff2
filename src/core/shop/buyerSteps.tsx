/*
 * Describes two things that a buyer can do with an order, as data for the order's page. The review
 * brings its own `send`, built around the `submit` that the caller gives; the receipt has none and
 * names just its `actionType`. Their `at` lists share no number.
 */
import {Refusal} from '../servers/servers';
import type {OwnField} from '../ui/Form';
import {StarField} from '../ui/StarField';
import {colors} from '../ui/tokens';
import type {Order} from './order';
import type {OrderStep} from './OrderPage';

type Review = {rated: number; reviewcomment: string};

/** What a buyer says of an order that has come; once for each. */
export const reviewStep = (submit: (order: Order, review: Review) => Promise<unknown>): OrderStep => ({
  at: [4, 5, 6, 7, 10],
  // Takes 0 and "0" alike; without the field `Number` gives NaN, and the step stays away.
  when: ({alreadyrated}) => Number(alreadyrated) === 0,
  first: true,
  button: 'প্রোডাক্টটির রিভিউ দিন  ',
  fields: [
    {
      name: 'rated',
      label: 'প্রোডাক্ট কে আপনি কত ষ্টার দিতে চান',
      kind: 'own',
      value: 0,
      draw: (field: OwnField<number>) => <StarField {...field} to="প্রোডাক্ট টি কে " />,
    },
    {name: 'reviewcomment', label: 'প্রোডাক্ট টি সম্পর্কে আপনার মতামত বিস্তারিত লিখুন  ', kind: 'long', quietLabel: true},
  ],
  yes: 'সাবমিট করুন',
  actionType: 'review',
  async send(order, {rated, reviewcomment}) {
    // Spaces alone don't count as a review, though what is sent keeps the text untrimmed.
    if (!reviewcomment.trim()) throw new Refusal('রিভিউ দিন');
    await submit(order, {rated, reviewcomment});
    return 'রিভিউ সফলভাবে সাবমিট হয়েছে';
  },
});

/** The buyer has the goods, and takes them as they are. */
export const arrivalStep: OrderStep = {
  at: [8],
  button: 'প্রোডাক্ট পেয়েছি',
  color: colors.good,
  text: ' আপনার অর্ডারকৃত পণ্যটি সঠিকভাবে পেয়েছেন তা নিশ্চিত করুন। প্রাপ্তি স্বীকারের পর আর কোন অভিযোগ গ্রহণযোগ্য হবে না। ',
  yes: 'প্রোডাক্ট সঠিকভাবে পেয়েছি',
  actionType: 'receive_customer',
};
