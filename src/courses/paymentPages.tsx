/*
 * Makes the pages that end a course payment: two gateway screens with shared handling of the
 * outcome, and a closing page for an order paid from voucher points.
 */
import {canceled, gatewayScreen, paid, refused} from '../core/money/gatewayScreen';
import {OrderTaken} from '../core/shop/OrderTaken';
import {notePaid, toCourse} from './owners';

/**
 * `notePaid` also keeps the payment itself, so `isOnSale` refuses a second one while the servers
 * haven't booked the first.
 */
const course = {outcomeAt: toCourse, onPaid: notePaid};

export const CourseNagadGatewayScreen = gatewayScreen({
  ...course,
  paid: () => ['আপনার পেয়েন্টটি টি সফল হয়েছে ', 'আপনার পেমেন্টটি ব্যালেন্স পেজ থেকে দেখে নিন। '],
  notPaid: canceled('আপনার পেয়েন্টটি বাতিল হয়েছে'),
});

export const BkashGatewayCoursePurchase = gatewayScreen({
  ...course,
  keys: ['errmsg'],
  paid: () => [paid, 'কিভো থেকে আপনার প্রফেশনাল আর্নিং কোর্স টি সফলভাবে অর্ডার সম্পন্ন হয়েছে। '],
  notPaid: refused(),
});

const next = {caption: 'কোর্স ড্যাশবোর্ড এ প্রবেশ করুন', onPress: toCourse};

/** The course, paid from voucher points. */
export const CourseSuccess = ({invoice}: {invoice?: number | string}) => (
  <OrderTaken id={invoice} lines={['আপনার কোর্স টি সফলভাবে অর্ডার সম্পন্ন হয়েছে ', 'কোর্সটি কোর্স ড্যাশবোর্ড এ দেখে নিন']} next={next} />
);
