import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {isoDay} from '../core/ui/days';
import {DetailRows} from '../core/ui/DetailRows';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {colors} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {NEEDED} from './kinds';
import {submit, useEntered, useTravelDesk} from './requests';

/** The last choice of an airport. */
const OTHER = 'other';
const classes = ['ইকোনোমি', 'বিজনেস', 'প্রিমিয়াম', 'ফার্স্ট ক্লাস'];
const trips = [{value: 'One Way', label: 'ওয়ান ওয়ে'}, {value: 'Round Trip', label: 'রাউন্ড ট্রিপ'}, {value: 'Multi City', label: 'মাল্টি সিটি'}];

const empty = {
  triptype: 'One Way',
  from: 'DAC (Hazrat Shahjalal International Airport)',
  typedFrom: '',
  to: 'CGP (Shah Amanat International Airport)',
  typedTo: '',
  date: '' as Date | '',
  back: '' as Date | '',
  tripclass: classes[0],
  travellercount: '' as number | '',
};
type Values = typeof empty;
/** Where the form begins. */
const known = [{name: 'Dhaka', airport: empty.from}, {name: 'Chittagong', airport: empty.to}];

const isRound = ({triptype}: Values) => triptype === 'Round Trip';

/** What the person reads for each airport. */
const airportsOf = (cities: typeof known) => new Map([...known, ...cities].map(({name, airport}) => [airport, `${name}, ${airport}`]));

function fieldsOf(airports: Map<string, string>, leaves: Values['date']): FormField<Values>[] {
  const airport = (name: 'from' | 'to', typed: 'typedFrom' | 'typedTo', label: string, other: string): FormField<Values>[] => [
    {name, label, icon: 'airplane', kind: 'choice', options: [...[...airports].map(([value, text]) => ({value, label: text})), {value: OTHER, label: other}]},
    {name: typed, label: 'এয়ারপোর্টের নাম', placeholder: 'এয়ারপোর্টের নাম', when: values => values[name] === OTHER, required: NEEDED},
  ];
  const today = new Date();
  const notBefore = (back: Date, {date}: Values) => !date || back >= date;
  return [
    {name: 'triptype', label: 'ভ্রমণ এর ধরণ', quietLabel: true, kind: 'buttons', options: trips},
    ...airport('from', 'typedFrom', 'কোন এয়ারপোর্ট থেকে', 'অন্য এয়ারপোর্ট'),
    ...airport('to', 'typedTo', 'কোন এয়ারপোর্টে', 'Other Airport'),
    {name: 'date', label: 'ভ্রমণ এর তারিখ', kind: 'date', from: today, required: NEEDED},
    {name: 'back', label: 'ফেরত আসার তারিখ', kind: 'date', from: leaves || today, when: isRound, required: NEEDED, rule: notBefore, hint: 'ফেরত আসার তারিখ ভ্রমণের তারিখের আগে হতে পারে না'},
    {name: 'tripclass', label: 'টিকেটের ধরণ', kind: 'choice', options: classes.map(value => ({value, label: value}))},
    {name: 'travellercount', label: 'ভ্রমণকারীর সংখ্যা', kind: 'choice', options: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(value => ({value, label: `${value} জন`})), required: NEEDED},
  ];
}

/** Asks the agents for the price of a ticket. */
export function FlightForm() {
  const {data} = useTravelDesk({once: true});
  const [entered, keep] = useEntered('flight', empty);
  const {values, set, clear, tries, complete} = useForm(empty, entered);
  const airports = airportsOf(data?.cities ?? []);
  const fields = fieldsOf(airports, values.date);
  const enter = (changes: Partial<Values>) => {
    set(changes);
    keep({...values, ...changes});
  };
  const [ask, busy] = useAction(async () => {
    if (!complete(fields)) return;
    const {triptype, typedFrom, typedTo, date, back, tripclass, travellercount} = values;
    const [from, to] = [values.from === OTHER ? typedFrom : values.from, values.to === OTHER ? typedTo : values.to];
    const rows = [
      ['কোন এয়ারপোর্ট থেকে', airports.get(from) ?? from],
      ['কোন এয়ারপোর্টে', airports.get(to) ?? to],
      ['ভ্রমণ এর তারিখ', isoDay(date)],
      ['ভ্রমণ এর ধরণ', triptype],
      ['টিকেটের ধরণ', tripclass],
      ['ভ্রমণকারীর সংখ্যা', travellercount],
    ] as const;
    // The server knows this record by its keys, so the way back is in it for each kind of trip.
    const record = {from, to, travellercount, triptype, tripclass, date, return: isRound(values) ? back : 'Select'};
    const ending = await submit({text: () => <DetailRows rows={rows} />, yes: 'আবেদন করুন', no: ''}, () => record);
    if (ending !== 'done') return;
    const next = {...values, triptype: empty.triptype, date: empty.date, tripclass: empty.tripclass, travellercount: empty.travellercount};
    clear();
    set(next);
    keep(next);
  });
  return (
    <Card>
      <Form fields={fields} values={values} set={enter} tries={tries} />
      <Button caption="সাবমিট করুন" color={colors.primary} busy={busy} onPress={ask} />
      <Button caption="আপনার রিকোয়েস্ট সমূহ দেখুন" onPress={() => openRoute('AirHistory')} />
    </Card>
  );
}
