import type {BubbleCounts} from '../core/messages/bubbles';
import {IN_DIGITS, readAmount} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import type {Option} from '../core/ui/Choice';
import {isoDay} from '../core/ui/days';
import type {Detail} from '../core/ui/DetailRows';
import type {FormField} from '../core/ui/Form';
import type {State} from '../core/ui/State';
import {colors} from '../core/ui/tokens';

/** Who looks at a request: the member who sent it, or the agents. */
export type Side = 'member' | 'agent';

/** A kind of request, and all in which it differs from the others. */
export type Kind = {
  /** Asks for everybody's requests; with "User" behind it for a member's own. */
  query: 'getAirticketRequest' | 'getHajjRequest' | 'getOmrahRequest';
  badge: keyof BubbleCounts;
  /** Above its details. */
  title: Record<Side, string>;
  /** In the lists; the first one is the largest. */
  lines: (request: Row, side: Side) => string[];
  /** What the member has entered, and what the agent has. */
  asked: (request: Row, side: Side) => Detail[];
  answered: (request: Row, side: Side) => Detail[];
  /** The agent's form, whose values bear the names that they have in the request. */
  fields: readonly (FormField<any> & {value?: unknown})[];
  /** The keys under which they go out, in this order. */
  sentAs: Record<string, string>;
  /** What tells the server which step it is. */
  marks: Record<'accept' | 'cancel' | 'complete', object>;
  /** What is asked when it's completed. */
  scope: readonly (FormField<any> & {value?: unknown})[];
};

export const PENDING = 0,
  ACCEPTED = 1,
  CANCELLED = 2,
  COMPLETED = 3;
export const states: Partial<Record<number, State>> = {
  [PENDING]: ['পেন্ডিং', 'waiting'],
  [ACCEPTED]: ['গৃহীত', 'neutral'],
  [CANCELLED]: ['বাতিল', 'refused'],
  [COMPLETED]: ['সম্পন্ন', 'done'],
};
/** What the agent has done who acted last. */
const deeds: Partial<Record<number, string>> = {[ACCEPTED]: 'Accepted By', [CANCELLED]: 'Canceled By', [COMPLETED]: 'Completed By'};

export function detailsOf(kind: Kind, request: Row, side: Side): Detail[] {
  const status = Number(request.status);
  const asked = kind.asked(request, side);
  if (status === PENDING) return asked;
  const deed = side === 'agent' && deeds[status];
  return [
    ...kind.answered(request, side),
    ...asked,
    ['নোট', request.note, {color: colors.danger}],
    ...(deed ? [[deed, request.acceptedby] as const] : []),
  ];
}

export const NEEDED = 'সকল তথ্য প্রয়োজন';
const itself = (value: string): Option => ({value, label: value});

/** A day of travel. It may have been entered long before it goes out, so it's looked at again then. */
export const journeyDay = <Name extends string>(name: Name, label: string) =>
  ({
    name,
    label,
    kind: 'date',
    required: NEEDED,
    rule: (day: Date) => isoDay(day) >= isoDay(new Date()),
    hint: 'আজকের আগের তারিখ দেওয়া যাবে না',
    get from() {
      return new Date();
    },
  }) as const;
const amount = (name: string, label: string) => ({name, label, placeholder: label, kind: 'amount'}) as const;
const cashback = amount('cashback', 'ক্যাশব্যাক');
const note = {name: 'note', kind: 'long', placeholder: 'কোনো তথ্য থাকলে এখানে লিখে জানান'} as const;
const ticketClasses = ['ইকোনমি', 'প্রিমিয়াম', 'বিজনেস', 'ফার্স্ট ক্লাস'];

const at = (date: unknown, time: unknown) => [date, time].filter(Boolean).join(' ');
/** Of these the `date` is the day on which they were sent, like the `time`; an agent's answer makes it the day of the journey. */
const unanswered = (status: unknown) => [PENDING, CANCELLED].includes(Number(status));
/** Nothing where the server has no value. */
const line = (label: string, value: unknown) => (value ? label + value : '');

const flight: Kind = {
  query: 'getAirticketRequest',
  badge: 'airticketcount',
  title: {member: 'টিকেটের বিবরণ', agent: 'টিকেটের বিবরণ'},
  lines({status, username, number, fromcity, tocity, dates, date, time, journeytime}, side) {
    const route = [line('From: ', fromcity), line('To : ', tocity)];
    if (side === 'agent') return [username ?? '', ...route, at(dates, time)];
    return [username ?? '', number, ...route, at(date, unanswered(status) ? time : journeytime)];
  },
  asked: ({fromcity, tocity, triptype, classtype, traveller}) => [
    ['কোন এয়ারপোর্ট থেকে', fromcity],
    ['কোন এয়ারপোর্টে', tocity],
    ['ভ্রমণের ধরণ', triptype],
    ['টিকেটের ক্লাস', classtype],
    ['ভ্রমণকারীর সংখ্যা', traveller && `${traveller} জন`],
  ],
  answered: ({status, passengername, airlinesname, ticketprice, cashback: back, date, journeytime}) => [
    ['যাত্রীর নাম', passengername],
    ['এয়ার এর নাম', airlinesname],
    ['টিকেটের মূল্য', ticketprice],
    ['ক্যাশব্যাক', back],
    ['টিকেটের তারিখ', unanswered(status) ? null : date],
    ['এয়ার ছাড়ার সময়', journeytime],
  ],
  fields: [
    {name: 'passengername', label: 'ভ্রমণকারীর নাম', placeholder: 'ভ্রমণকারীর নাম', required: NEEDED},
    {name: 'airlinesname', label: 'এয়ারলাইন্স', placeholder: 'এয়ারলাইন্স', required: NEEDED},
    {
      ...amount('ticketprice', 'টিকেটের মূল্য'),
      required: NEEDED,
      rule: (text: string) => readAmount(text) !== null,
      hint: IN_DIGITS,
    },
    journeyDay('date', 'তারিখ'),
    {name: 'journeytime', label: 'সময়', placeholder: 'Departure Time', required: NEEDED},
    {name: 'classtype', label: 'টিকেটের ক্লাস', kind: 'choice', options: ticketClasses.map(itself), value: ticketClasses[0]},
    {...cashback, rule: (text: string) => Number(text) === 0 || readAmount(text) !== null, hint: IN_DIGITS},
    {...note, label: 'Note', required: NEEDED},
  ],
  sentAs: {
    passengername: 'passengername',
    classtype: 'classtype',
    ticketprice: 'ticketprice',
    airlinesname: 'airlinesname',
    date: 'date',
    cashback: 'cashback',
    time: 'journeytime',
    note: 'note',
  },
  marks: {accept: {}, cancel: {cancelrequest: 1}, complete: {completerequest: 1}},
  scope: [
    {
      name: 'ttype',
      label: 'টিকেট',
      kind: 'buttons',
      options: [
        {value: 'international', label: 'ইন্টারন্যাশনাল'},
        {value: 'domestic', label: 'ডোমেস্টিক'},
      ],
      value: 'international',
    },
  ],
};

// Agents may accept pilgrims before any of this is known.
const packageName = {name: 'passengername', label: 'যাত্রীর নাম', placeholder: 'যাত্রীর নাম'};
const packagePrice = amount('ticketprice', 'প্যাকেজের মূল্য');
const packageDate = {
  name: 'date',
  label: 'যাত্রার সম্ভাব্য তারিখ',
  kind: 'date',
  /** Tells the server that none has been chosen. */
  value: 'Select',
  get from() {
    return new Date();
  },
} as const;
const packageNote = {...note, label: 'নোট'};
/** The first one goes out by its English name. */
const packageType = (label: string, names: readonly string[]) =>
  ({
    name: 'classtype',
    label,
    kind: 'choice',
    options: [{value: 'Economy', label: 'ইকোনমি'}, ...names.map(itself)],
    value: 'Economy',
  }) as const;

// prettier-ignore
const pilgrims = {
  title: {member: 'প্যাকেজের বিবরণ', agent: 'বিবরণ'},
  lines: ({status, username, number, name, address, date, time}, side) =>
    side === 'agent'
      ? [username ?? '', line('যাত্রীর নাম : ', name), line('যাত্রীর ঠিকানা : ', address), at(date, unanswered(status) && time)]
      : [line('Requester : ', username), line('Mobile: ', number), line('Name: ', name), line('Address : ', address)],
  // Agents read it in the list. Of what was cancelled before anybody had accepted it, there's nothing else.
  asked: ({status, name, address}, side) => (side === 'member' && unanswered(status) ? [['যাত্রীর নাম', name], ['যাত্রীর ঠিকানা', address]] : []),
  answered: ({status, passengername, ticketprice, cashback: back, date, journeydate, classtype}, side) => [
    ['যাত্রীর নাম', passengername],
    ['প্যাকেজের মূল্য', ticketprice],
    ['ক্যাশব্যাক', side === 'member' ? back : null],
    ['যাত্রার সম্ভাব্য তারিখ', side === 'member' ? journeydate : unanswered(status) ? null : date],
    ['প্যাকেজের ধরণ', classtype],
  ],
  sentAs: {hpassengername: 'passengername', hclasstype: 'classtype', hticketprice: 'ticketprice', hdate: 'date', cashback: 'cashback', hnote: 'note'},
  marks: {accept: {omrahreceive: 1}, cancel: {omrahcacel: 1}, complete: {omrahcomplete: 1}},
  scope: [],
} satisfies Partial<Kind>;

export const kinds = {
  flight,
  hajj: {
    ...pilgrims,
    query: 'getHajjRequest',
    badge: 'hajjcount',
    fields: [packageName, packageType('প্যাকেজের নাম', ['বিজনেস', 'ভি আই পি']), packagePrice, cashback, packageDate, packageNote],
  },
  omrah: {
    ...pilgrims,
    query: 'getOmrahRequest',
    badge: 'omrahcount',
    fields: [packageName, packagePrice, cashback, packageDate, packageType('টিকেটের ধরণ', ticketClasses.slice(1)), packageNote],
  },
} satisfies Record<string, Kind>;
export type KindName = keyof typeof kinds;
