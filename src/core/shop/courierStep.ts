/*
 * Builds the step in which a seller tells of the parcel. The form and its checks are the same for
 * whoever uses it, while the two functions handed in do the sending. The message of the second one
 * is what the step gives back.
 */
import type {Photo} from '../device/photos';
import {Refusal} from '../servers/servers';
import {colors} from '../ui/tokens';
import type {Order} from './order';
import type {OrderStep} from './OrderPage';

/** As it was typed; null what wasn't. */
export type Courier = Record<'couriername' | 'deliverydate' | 'courierlink', string | null>;

/** Hands an order to a courier: the slip's picture goes first, then what else is told of the parcel. */
export const courierStep = (
  sendSlip: (order: Order, slip: Photo) => Promise<unknown>,
  sendCourier: (order: Order, courier: Courier, actionType: string) => Promise<{message?: string}>,
): OrderStep => ({
  at: [1],
  button: 'প্রোডাক্ট কুরিয়ার করে তার তথ্য দিন',
  color: colors.good,
  text: 'প্রথমে প্রোডাক্ট টি কুরিয়ারে দিন | তারপর নিম্নোক্ত তথ্য গুলো দিয়ে সাবমিট করুন ',
  fields: [
    {name: 'couriername', label: 'কুরিয়ারের নাম লিখুন', value: null},
    {name: 'deliverydate', label: 'কুরিয়ারে দেওয়ার তারিখ লিখুন', kind: 'numeric', value: null},
    {name: 'courierlink', label: 'কুরিয়ারের ট্রেকিং লিংক দিন (ঐচ্ছিক)', value: null},
    {name: 'slip', label: 'ডেলিভারি স্লিপ/স্ক্রিনশট আপলোড করুন', kind: 'photo', from: 'gallery', value: null},
  ],
  yes: 'সাবমিট',
  actionType: 'send_courier',
  // Taking `slip` out leaves exactly the three typed fields in `courier`.
  async send(order, {slip, ...courier}, actionType) {
    // Null and an empty text are both refused; `courierlink` may stay null.
    if (!courier.couriername || !courier.deliverydate || !slip) throw new Refusal('কুরিয়ারের নাম, তারিখ এবং ডেলিভারি স্লিপ যুক্ত করুন ');
    // A slip that fails stops the record. If the record fails, another `send` begins with the slip
    // again.
    await sendSlip(order, slip);
    return (await sendCourier(order, courier as Courier, actionType)).message;
  },
});
