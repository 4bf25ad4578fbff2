/*
 * Describes the flight form as data: its beginning, its airports and its fields. `airportsOf`
 * gives the map of airports from which `fieldsOf` builds the choices, and `FlightForm` uses the
 * same map to name the chosen ones. The fields depend on the day of departure, so they have to be
 * built anew when it changes.
 */
import type {FormField} from '../core/ui/Form';
import {journeyDay, NEEDED} from './kinds';

/** The last choice of an airport. */
export const OTHER = 'other';
const classes = ['ইকোনোমি', 'বিজনেস', 'প্রিমিয়াম', 'ফার্স্ট ক্লাস'];
const trips = [
  {value: 'One Way', label: 'ওয়ান ওয়ে'},
  {value: 'Round Trip', label: 'রাউন্ড ট্রিপ'},
  {value: 'Multi City', label: 'মাল্টি সিটি'},
];

/**
 * An empty string stands for a day or a number that hasn't been chosen; the casts let the type
 * hold both.
 */
export const empty = {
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
export type Values = typeof empty;
/** Where the form begins. */
const known = [
  {name: 'Dhaka', airport: empty.from},
  {name: 'Chittagong', airport: empty.to},
];

export const isRound = ({triptype}: Values) => triptype === 'Round Trip';

/** What the person reads for each airport. One that was chosen stays so while the list can't be had. */
export function airportsOf(cities: typeof known, {from, to}: Values) {
  // The airport is the key, so one that is both known and among the cities appears once, with the
  // label from the cities but in its first place.
  const airports = new Map([...known, ...cities].map(({name, airport}) => [airport, `${name}, ${airport}`]));
  // `OTHER` is left out because `fieldsOf` puts it at the end itself.
  for (const airport of [from, to]) if (airport !== OTHER && !airports.has(airport)) airports.set(airport, airport);
  return airports;
}

export function fieldsOf(airports: Map<string, string>, leaves: Values['date']): FormField<Values>[] {
  // Gives two fields for each end of the flight: the choice, and a box for the name that is there
  // only while `OTHER` is chosen.
  const airport = (name: 'from' | 'to', typed: 'typedFrom' | 'typedTo', label: string, other: string): FormField<Values>[] => [
    {
      name,
      label,
      icon: 'airplane',
      kind: 'choice',
      options: [...[...airports].map(([value, text]) => ({value, label: text})), {value: OTHER, label: other}],
    },
    {name: typed, label: 'এয়ারপোর্টের নাম', placeholder: 'এয়ারপোর্টের নাম', when: values => values[name] === OTHER, required: NEEDED},
  ];
  // The picker's `from` isn't enough, as the departure can be moved after the return was chosen:
  // with a return on 9 May and a departure moved to 10 May, this fails. Without a departure it
  // passes, since that field is required by itself.
  const notBefore = (back: Date, {date}: Values) => !date || back >= date;
  return [
    {name: 'triptype', label: 'ভ্রমণ এর ধরণ', quietLabel: true, kind: 'buttons', options: trips},
    ...airport('from', 'typedFrom', 'কোন এয়ারপোর্ট থেকে', 'অন্য এয়ারপোর্ট'),
    ...airport('to', 'typedTo', 'কোন এয়ারপোর্টে', 'Other Airport'),
    journeyDay('date', 'ভ্রমণ এর তারিখ'),
    {
      name: 'back',
      label: 'ফেরত আসার তারিখ',
      kind: 'date',
      from: leaves || new Date(),
      when: isRound,
      required: NEEDED,
      rule: notBefore,
      hint: 'ফেরত আসার তারিখ ভ্রমণের তারিখের আগে হতে পারে না',
    },
    {name: 'tripclass', label: 'টিকেটের ধরণ', kind: 'choice', options: classes.map(value => ({value, label: value}))},
    {
      name: 'travellercount',
      label: 'ভ্রমণকারীর সংখ্যা',
      placeholder: 'ভ্রমণকারীর সংখ্যা কতজন',
      kind: 'choice',
      options: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(value => ({value, label: `${value} জন`})),
      required: NEEDED,
    },
  ];
}
