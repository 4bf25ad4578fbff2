/*
 * Describes the two ways to report a purchase: by the customer, who enters an outlet's number, and
 * by the owner, who enters a customer's ID. Each gives report the functions around the other side:
 * look finds it from the number, nameOf and ownerOf read it, preview shows it and send posts the
 * order. The owner's way is built per outlet, as its preview and request need that outlet.
 */
import {userIdOf} from '../core/member/referId';
import type {UserRecord} from '../core/member/session';
import {askMember} from '../core/member/user';
import {askOutlet, type Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {second} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {toast} from '../core/ui/toast';
import {report} from './report';
import {pingOrder} from './requests';

/** What a customer has bought. The owner confirms it; the cashback follows then. */
export const outletOrder = report<Outlet>({
  title: 'আউটলেট থেকে কেনাকাটার অর্ডার সাবমিট করুন',
  of: 'outletNumber',
  number: 'আউটলেট নাম্বার',
  name: 'আউটলেটের নাম',
  scan: 'আউটলেটের QR কোড স্ক্যান করুন',
  submit: 'সাবমিট করুন',
  // A shorter number is no outlet's, nor is what other shops' codes hold, such as a link.
  look: async number => (/^\w{4,}$/.test(number) ? askOutlet(number) : null),
  nameOf: ({shopName}) => shopName,
  // The outlet's owner, not the outlet's own id: this is what tells a member's own outlet from
  // others.
  ownerOf: ({uid}) => uid,
  missing: 'Outlet Shop number not found',
  wrong: 'Outlet Number is not valid!',
  own: 'Why try to your own outlet number? ',
  // The amount isn't known here, so just the percentage is handed on: 3 with an amount of 250
  // makes 7.50.
  preview: ({shopName, shopCat, discount}, number) => ({
    title: 'আউটলেট অর্ডার প্রিভিউ',
    rows: [
      ['আউটলেটের নাম', shopName, {large: true}],
      ['আউটলেটের ক্যাটাগরি', shopCat?.name],
      ['আউটলেটের নাম্বার', number],
    ],
    discount,
  }),
  // Two ids meet here: the outlet's is renamed, and the plain id is the customer's. The shop's
  // name travels as the message, because done has no other use of the outlet.
  async send({id: outlet, uid: vuid, shopName}, id, amount) {
    const {status} = await second.post('/api/outletRequestUser/save', {user: {id}, vuid, outlet: {id: outlet}, amount});
    return status === 200 ? {done: true, message: shopName} : {done: false, message: 'Outlet shop is not valid.'};
  },
  // For an order whose answer was lost: the list there shows whether it arrived.
  outcomeAt: () => openRoute('CustomerOrderTab'),
  done: (_, {message: shopName}) =>
    tell({
      title: 'অর্ডার সাবমিট হয়েছে',
      text: `আউটলেটের নাম: ${shopName ?? ''}\n\nআপনার অর্ডারটি আউটলেট কর্তৃপেক্ষের নিকট পর্যালোচনাধীন রয়েছে। অর্ডারটির সকল তথ্য সঠিক হিসেবে বিবেচিত হলে কিছুক্ষণের মধ্যে তা সফল করে দেওয়া হবে। দয়া করে অপেক্ষা করুন। অথবা আউটলেট কর্তৃপক্ষের সাথে যোগাযোগ করুন।`,
    }),
});

/** What the owner of an outlet enters at the counter, by the ID on the customer's phone. */
export const customerOrder = (outlet: Outlet) =>
  report<UserRecord>({
    title: 'আপনার কাস্টমারের জন্য অর্ডার সাবমিট করুন',
    of: 'customerId',
    number: 'কাস্টমার আইডি',
    name: 'কাস্টমারের নাম',
    scan: 'কাস্টমারের QR কোড স্ক্যান করুন',
    submit: 'অর্ডার সাবমিট করুন',
    // An ID that gives no positive user number ends in null without asking the server.
    look: async number => (userIdOf(number) > 0 ? askMember(userIdOf(number)) : null),
    nameOf: ({userName}) => userName,
    ownerOf: ({id}) => id,
    missing: 'Customer Id not found',
    wrong: 'Customer ID is not valid!',
    own: 'Why try to your Bussiness ID?',
    preview: ({userName}, number) => ({
      title: 'অর্ডার প্রিভিউ',
      rows: [
        ['কাস্টমারের নাম', userName, {large: true}],
        ['আউটলেট নাম্বার', outlet.shopNumber],
        ['কাস্টমার আইডি', number],
      ],
      discount: outlet.discount,
    }),
    // Here vuid is the member who reports, and the customer is the one looked up, the reverse of
    // the customer's way.
    async send(user, vuid, amount) {
      const {status} = await second.post('/api/outletRequestVendor/save', {user, vuid, outlet, amount});
      if (status === 200) return {done: true};
      // 208 is told as too little balance; whatever else isn't 200 is told as an invalid customer
      // ID.
      return {done: false, message: status === 208 ? 'অপর্যাপ্ত ব্যালান্স' : 'কাস্টমার আইডি ভ্যালিড নয়'};
    },
    outcomeAt: () => openRoute('VendorOutletOrderHistory'),
    done() {
      pingOrder('outletorder');
      toast.done('কাস্টমারের অর্ডার সফল হয়েছে', {title: 'Successful'});
    },
  });
