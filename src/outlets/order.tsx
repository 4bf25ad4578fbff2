/*
 * Defines the form by which a customer reports a purchase at an outlet. While the number is typed,
 * OutletName looks the outlet up; on submit, find gets it through the same query, refuses what
 * can't be used and hands it to the preview and to send. The shared query key lets both steps use
 * one answer.
 */
import {Text} from 'react-native';
import {showAmount, showCashback} from '../core/money/amounts';
import {showPreview} from '../core/money/Preview';
import {transfer} from '../core/money/transfer';
import {askOutlet, type Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {queryClient, useLoad} from '../core/servers/queries';
import {Refusal, second} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import type {OwnField} from '../core/ui/Form';
import {type} from '../core/ui/tokens';

const INVALID = 'Outlet Number is not valid!';
/** A shorter number is no outlet's. */
const LEAST = 4;

/**
 * The number is part of the key, so each number has its own cached answer.
 */
const outletQuery = (number: string) => ({queryKey: ['outletNumber', number], queryFn: () => askOutlet(number)});

/** Whose number it is, as soon as it's typed. */
function OutletName({values: {shopNumber}}: OwnField<null, {shopNumber: string}>) {
  // Spaces around the number count neither for the key nor for the length.
  const {queryKey, queryFn} = outletQuery(shopNumber.trim());
  // Three characters ask nothing; the fourth starts the first request.
  const {data: outlet} = useLoad(queryKey, queryFn, {enabled: shopNumber.trim().length >= LEAST});
  return <Text numberOfLines={1} style={outlet ? type.title : type.quiet}>{outlet?.shopName.toUpperCase() ?? 'আউটলেটের নাম'}</Text>;
}

/** Reports a purchase at an outlet, whose owner confirms it; the cashback follows then. */
export const outletOrder = transfer({
  title: 'আউটলেট থেকে কেনাকাটার অর্ডার সাবমিট করুন',
  slip: true,
  fields: [
    {
      name: 'shopNumber', label: 'আউটলেট নাম্বার', kind: 'digits',
      end: {
        icon: 'qr-code', label: 'আউটলেটের QR কোড স্ক্যান করুন',
        async press(set) {
          // The scanner is loaded on the first press, not with the form. A scan that gives nothing
          // leaves the typed number as it is.
          const shopNumber = await (await import('./scanCode')).scanCode();
          if (shopNumber) set({shopNumber});
        },
      },
    },
    {name: 'outletName', label: 'আউটলেটের নাম', kind: 'own', draw: OutletName},
    {name: 'amount', label: 'অর্ডারের পরিমাণ'},
  ],
  close: null,
  submit: 'সাবমিট করুন',
  async find({shopNumber}, {id}): Promise<Outlet> {
    // An answer younger than a minute is used again, so a number just looked up for its name needs
    // no second request.
    const outlet = shopNumber.length < LEAST ? null : await queryClient.fetchQuery({...outletQuery(shopNumber), staleTime: 60_000});
    if (!outlet) throw new Refusal(INVALID);
    // The uid is made a number first, since a text would never strictly equal the member's id.
    if (Number(outlet.uid) === id) throw new Refusal('Why try to your own outlet number? ');
    return outlet;
  },
  // Zero, negative amounts and NaN all fail this comparison.
  checks: (_, {amount}) => [[amount > 0, 'Amount is not valid!']],
  // The discount is a percentage: an amount of 250 at 3 gives 250 * 3 / 100 = 7.5 as cashback.
  question: ({shopNumber}, {amount}, {shopName, shopCat, discount}) =>
    showPreview({
      title: 'আউটলেট অর্ডার প্রিভিউ',
      rows: [
        ['আউটলেটের নাম', shopName, {large: true}],
        ['আউটলেটের ক্যাটাগরি', shopCat?.name],
        ['আউটলেটের নাম্বার', shopNumber],
        ['অর্ডারের পরিমাণ', showAmount(amount), {large: true}],
        ['ক্যাশব্যাক', showCashback((amount * discount) / 100)],
      ],
      submit: 'অর্ডার করতে চেপে ধরুন',
      held: true,
    }),
  async send({amount}, {id}, {id: outlet, uid: vuid, shopName}) {
    // The member's id goes as the user, the outlet's owner as vuid, and the outlet by its id
    // alone.
    const {status} = await second.post('/api/outletRequestUser/save', {user: {id}, vuid, outlet: {id: outlet}, amount});
    // An outlet found before may still be refused here. On success the shop's name goes along as
    // the message, which done puts into its text.
    return status === 200 ? {done: true, message: shopName} : {done: false, message: 'Outlet shop is not valid.'};
  },
  renews: ['outletOrders'],
  outcomeAt: () => openRoute('CustomerOrderTab'),
  done: (_, {message: shopName}) =>
    tell({
      title: 'অর্ডার সাবমিট হয়েছে',
      text: `আউটলেটের নাম: ${shopName}\n\nআপনার অর্ডারটি আউটলেট কর্তৃপেক্ষের নিকট পর্যালোচনাধীন রয়েছে। অর্ডারটির সকল তথ্য সঠিক হিসেবে বিবেচিত হলে কিছুক্ষণের মধ্যে তা সফল করে দেওয়া হবে। দয়া করে অপেক্ষা করুন। অথবা আউটলেট কর্তৃপক্ষের সাথে যোগাযোগ করুন।`,
    }),
});
