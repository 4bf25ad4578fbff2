/*
 * Takes an application from someone who wants to see patients. It goes out in two requests:
 * `prepare` uploads the photo under a new name, and `send` posts the fields with that name in
 * place of the file. The checks come before both, as `prepare` counts on a photo being there.
 */
import {photoForm, photoName} from '../core/device/photos';
import {postSigned} from '../core/member/asMember';
import {moneyScreen} from '../core/money/MoneyForm';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {goBack} from '../core/routes/openRoute';
import {Banner} from '../core/ui/Banner';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import type {OwnField} from '../core/ui/Form';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';
import {askRows} from './requests';

/**
 * `field` has to equal the name of the form's own field, 'catid', since the chain reads and sets
 * the form's values directly.
 */
const category = {
  field: 'catid',
  label: 'বিশেষজ্ঞের ধরন',
  placeholder: 'সিলেক্ট করুন...',
  options: async () => (await askRows({getDoctorCategory: 1}, 'categoryList')).map(({id, name}) => ({value: id, label: name})),
};

/** Applies for seeing patients online. */
export const DoctorRegistrationForm = moneyScreen(
  transfer({
    title: 'Doctor Registration Form',
    movesNothing: true,
    intro: () => <Banner label="অনলাইন ডক্টর" height={170} picture={require('../../assets/home/doctor.webp')} />,
    fields: [
      {
        name: 'catid',
        label: category.label,
        kind: 'own',
        value: '',
        draw: ({values, set, disabled}: OwnField<string | number>) => (
          <ChoiceChain name="doctors" levels={[category]} values={values} set={set} disabled={disabled} />
        ),
      },
      {name: 'name', label: 'Your Name'},
      {name: 'designation', label: 'Designation'},
      {name: 'bmdc_no', label: 'BMDC No'},
      {name: 'photo', label: 'Attach Your Photo', kind: 'photo'},
    ],
    close: null,
    submit: 'SUBMIT APPLICATION',
    // More than 2 means three characters at least: 'Ali' passes and 'Al' doesn't. Category and
    // designation aren't demanded.
    checks: ({name, bmdc_no, photo}) => [
      [name.length > 2 && bmdc_no.length > 2, 'Please provide all field value'],
      [photo !== null, 'আপনার ছবি দিন'],
    ],
    async prepare({photo}) {
      // The `!` rests on the check above that the photo isn't null. The new name is fixed before
      // the upload, so that the file and the application carry the same one.
      const named = {...photo!, name: photoName('photo')};
      accepted(await postSigned('doctor', {uploadApplicationimage: 1}, await photoForm({photo: named})));
      // The application tells the file's name.
      return {photo: named.name};
    },
    async send(typed) {
      // Drops what was left empty, so a category of '' isn't sent at all. A 0 would be dropped as
      // well.
      const application = Object.fromEntries(Object.entries(typed).filter(([, value]) => value));
      return outcomeIn(await postSigned('doctor', {DoctorRegistrationRequest: 'add'}, application));
    },
    done: () => toast.done('Application Successfully Submitted!', {title: 'Successful', hideAfter: 4000}),
    next: goBack,
  }),
  {keeps: true},
);
