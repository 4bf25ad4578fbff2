/*
 * Collects a parcel receiver's name, address, district and two phone numbers, and hands them to
 * `onDone` once they pass the checks. What is typed lives in the form kept under `formName`, and
 * the districts to choose from are loaded separately. The button runs the checks on the current
 * values and either warns of the first failure or goes on.
 */
import {useDistricts} from '../places/districts';
import {Button} from '../ui/Button';
import {Card} from '../ui/Card';
import {Form, type Checks, type FormField} from '../ui/Form';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {toast} from '../ui/toast';
import {useKeptForm} from '../ui/useKeptForm';

/** Who gets the parcel. */
export type Receiver = Record<'formname' | 'formaddress' | 'district' | 'formcontact' | 'formcontact2', string>;

const blank: Receiver = {formname: '', formaddress: '', district: '', formcontact: '', formcontact2: ''};

/**
 * Order matters, as only the first failure is shown: two empty numbers are equal, too, but are
 * reported as missing. Numbers of 11 and 10 characters get as far as the last check and fail
 * there.
 */
const rules = ({formcontact, formcontact2, ...others}: Receiver): Checks => [
  [[...Object.values(others), formcontact, formcontact2].every(Boolean), 'সকল তথ্য প্রয়োজন', 'Error!'],
  [formcontact !== formcontact2, 'গ্রাহকের কন্টাক্ট নম্বর এবং বিকল্প নম্বর ভিন্ন হতে হবে '],
  [formcontact.length === 11 && formcontact2.length === 11, 'কন্টাক্ট নম্বর ১১ সংখ্যার হতে হবে '],
];

type Props = {
  onDone: (receiver: Receiver) => unknown;
  /** By which it's kept what was typed: it's there again for whoever has gone back to a step before. */
  formName: string;
};

/** Asks who receives a parcel, and where. */
export function ReceiverPage({onDone, formName}: Props) {
  // Until the districts arrive the choice has no options, and without a district the first check
  // fails.
  const {data: districts = [], failed, reload} = useDistricts();
  const {values, set} = useKeptForm(formName, blank);
  const fields: FormField<Receiver>[] = [
    {name: 'formname', label: 'গ্রাহকের নাম'},
    {name: 'formaddress', label: 'গ্রাহকের সম্পূর্ণ ঠিকানা', kind: 'long'},
    {
      name: 'district',
      label: 'গ্রাহকের জেলা নির্বাচন করুন ',
      kind: 'choice',
      options: districts.map(({name}) => ({value: name, label: name})),
    },
    {name: 'formcontact', label: 'গ্রাহকের ফোন নম্বর ', kind: 'phone'},
    {name: 'formcontact2', label: 'বিকল্প ফোন নম্বর ', kind: 'phone'},
  ];
  const goOn = () => {
    const wrong = rules(values).find(([passes]) => !passes);
    // Only the first check brings a title; for the others `wrong[2]` is undefined.
    if (wrong) return toast.warn(wrong[1], {title: wrong[2]});
    onDone(values);
  };
  return (
    <Page title="গ্রাহকের ডেলিভারি এড্রেস দিন ">
      <Card>
        <Form fields={fields} values={values} set={set} />
        {failed && !districts.length ? <Message text="জেলার তালিকাটি দেখানো যাচ্ছে না।" retry={reload} /> : null}
      </Card>
      <Button arrow caption="পরবর্তী ধাপে যান " onPress={goOn} />
    </Page>
  );
}
