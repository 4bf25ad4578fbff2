/*
 * Builds an application form on the same frame as the money forms, though it moves no money.
 * Control runs from the checks to the upload of three pictures, and then to the application
 * itself, which only names the uploaded files. The application must come second, since it refers
 * to pictures that the server should already have. What was typed survives leaving the screen.
 */
import {photoForm, photoName} from '../core/device/photos';
import {moneyScreen} from '../core/money/MoneyForm';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {goBack} from '../core/routes/openRoute';
import {mainPost, withToken} from '../core/servers/servers';
import {IconBanner} from '../core/ui/IconBanner';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';

const phone = {kind: 'phone'} as const;

/** Applies for selling packs from operators' agent SIMs of one's own. */
export const SpecialPackSellerForm = moneyScreen(
  transfer({
    title: 'Recharge Pack Seller Application',
    movesNothing: true,
    intro: () => <IconBanner icon="phone-portrait-outline" title="ড্রাইভ প্যাক এজেন্ট" />,
    fields: [
      {name: 'name', label: 'Your Name'},
      {name: 'business_name', label: 'Your Business Name'},
      {name: 'number', label: 'Mobile Number', ...phone},
      {name: 'address', label: 'Your Location / Address'},
      {name: 'robi', label: 'Robi Recharge Agent Number', ...phone},
      {name: 'gp', label: 'GP Recharge Agent Number', ...phone},
      {name: 'bl', label: 'BL Recharge Agent Number', ...phone},
      {name: 'airtel', label: 'Airtel Recharge Agent Number', ...phone},
      {name: 'photo', label: 'Attach Your Photo', kind: 'photo'},
      {name: 'nid_photo', label: 'Attach Your NID', kind: 'photo'},
      {name: 'license_photo', label: 'Attach Trade License', kind: 'photo'},
    ],
    close: null,
    submit: 'SUBMIT APPLICATION',
    // One message covers the whole form. Texts need three characters or more and numbers eleven or
    // more, so 01733333333 passes with its 11. One agent number out of the four is enough, but all
    // three pictures must be there.
    checks: ({name, business_name, address, number, robi, gp, bl, airtel, photo, nid_photo, license_photo}) => [
      [
        [name, business_name, address].every(text => text.length > 2) &&
          number.length > 10 &&
          [robi, gp, bl, airtel].some(agent => agent.length > 10) &&
          !!(photo && nid_photo && license_photo),
        'Please provide all field value and any agent number.',
      ],
    ],
    async prepare({photo, nid_photo, license_photo}, {id: uid}) {
      // The checks refuse a form that lacks a picture, which is why a missing one isn't handled
      // here.
      const named = (word: string, picture: typeof photo) => ({...picture!, name: photoName(word)});
      // Each name is made once and kept, because the upload and the application must agree on it.
      const photos = {photo: named('photo', photo), nid_photo: named('nid', nid_photo), license_photo: named('license', license_photo)};
      const form = await photoForm(photos);
      accepted(await withToken(token => mainPost('rechargepostapi?uploadApplicationimage=1', form, {uid, token})));
      // The application tells the files' names.
      return Object.fromEntries(Object.entries(photos).map(([field, {name}]) => [field, name]));
    },
    async send(typed, {id: uid}) {
      // Fields left empty are dropped, so an agent with only a GP number sends no robi, bl or
      // airtel at all.
      const application = Object.fromEntries(Object.entries(typed).filter(([, value]) => value));
      return outcomeIn(await withToken(token => mainPost('rechargepostapi?ApplicationInformation=add', application, {uid, token})));
    },
    done: () => toast.done('Application Successfully Submitted!', {title: 'Successful', hideAfter: 4000}),
    next: goBack,
  }),
  {keeps: true},
);
