/*
 * Describes the form by which a member applies to open a local outlet, built from shared groups of
 * fields with the discount and the description between them. The photos are uploaded apart from
 * the record, which is saved under the member's uid.
 */
import {uploadAll} from '../core/device/photos';
import {readAmount} from '../core/money/amounts';
import {moneyScreen} from '../core/money/MoneyForm';
import {transfer} from '../core/money/transfer';
import {applicant, business, photosOf, recordOf, whereabouts} from '../core/places/application';
import {goBack, openRoute} from '../core/routes/openRoute';
import {toast} from '../core/ui/toast';
import {banner} from './heads';
import {save} from './requests';

const application = transfer({
  title: 'আউটলেট এপ্লিকেশন ফর্ম',
  movesNothing: true,
  intro: 'কোম্পানি কমিশন ১% (ফিক্সড)',
  fields: [
    ...applicant,
    {
      name: 'price',
      label: 'আপনার কাস্টমারদের জন্য ডিস্কাউন্ট (%)',
      kind: 'amount',
      required: 'ডিস্কাউন্ট লিখুন',
      // Text that can't be read as an amount counts as 101 and so fails: 100 passes, 100.5
      // doesn't.
      rule: (percent: string) => (readAmount(percent) ?? 101) <= 100,
      hint: 'ডিস্কাউন্ট ০ এর বেশি ও সর্বোচ্চ ১০০ হতে পারে',
    },
    ...business,
    {name: 'description', label: 'আপনার প্রতিষ্ঠানে কি কি পণ্য বা সেবা পাওয়া যায়?', kind: 'long', required: 'পণ্য বা সেবার কথা লিখুন'},
    ...whereabouts,
  ],
  close: null,
  submit: 'আউটলেট এর জন্য আবেদন করুন',
  // Nothing is checked across fields, since each rule here belongs to one field.
  checks: () => [],
  // Takes just the photos out of what was typed, and puts them in the same folder name for all.
  prepare: typed => uploadAll(Object.values(photosOf(typed)), 'outlet_application'),
  send: (typed, {id: uid}) => save('/api/outletApplication/save', {uid, ...recordOf(typed)}),
  // The outlet's tile tells there how far the application is.
  outcomeAt: () => openRoute('MoreButtonScreen'),
  done: () => toast.done('Application Successfully Submit!', {title: 'Successful', hideAfter: 4000}),
  next: goBack,
});

/** Applies for a local outlet, which grants its customers a discount. */
export const OutletApplicationForm = moneyScreen(application, {keeps: true, above: banner});
