/*
 * Describes, feed by feed, the form in which members write a post: the record as it is sent when
 * empty, the fields to draw, the test that lets it go out and the question asked before. Fields
 * that several feeds need are defined once and shared. Category and place are chosen step by step,
 * each step depending on the one above, so one field draws the whole chain and writes several
 * values. The keys it writes have to match those in the blank record and in the test for
 * readiness.
 */
import type {Photo} from '../core/device/photos';
import {readAmount} from '../core/money/amounts';
import {categories} from '../core/places/categories';
import {PlaceChain, type PlaceIds} from '../core/places/PlaceChain';
import type {Feed} from '../core/posts/posts';
import {ChoiceChain, type Level} from '../core/ui/ChoiceChain';
import type {FormField} from '../core/ui/Form';

export type Values = Record<string, any> & {description: string; photo: Photo | null};
type PostForm = {
  /** What is sent, in the servers' order, as it is before anything is filled in. */
  blank: Record<string, string | number | null>;
  /**
   * Drawn in this order. A field of kind "own" draws itself and may set more values than the one
   * it is named after.
   */
  fields: FormField<Values>[];
  ready: (values: Values) => boolean;
  question: string;
};

/**
 * Each level asks for its options with the choice made above it, so the order of the three
 * matters.
 */
const goods: Level[] = [
  {field: 'mCat', label: 'Product Cetagory: ', placeholder: 'Choose Cetagory...', options: () => categories(0)},
  {field: 'sCat', label: 'Sub-category: ', placeholder: 'Choose Sub-category...', options: above => categories(1, above)},
  {field: 'cCat', label: 'Co-category: ', placeholder: 'Choose Co-category...', options: above => categories(2, above)},
];

const places = [
  ['Geo Type:', 'Choose Geo Type...'],
  ['Division:', 'Choose Division...'],
  ['District:', 'Choose District...'],
  ['Upazial/Thana:', 'Choose Upazila/Thana...'],
  ['Union/Word:', 'Choose Union/Word...'],
] as const;

const condition: FormField<Values> = {
  name: 'conditions',
  label: 'Condition:',
  kind: 'choice',
  placeholder: 'Choose Condition...',
  options: ['New', 'Used', 'Recondition'].map(value => ({value, label: value})),
};
const place: FormField<Values> = {
  name: 'geoid',
  label: '',
  kind: 'own',
  // The geo type is set apart because it alone becomes a text, 2 turning into "2". If a change
  // brings none, the key is left out: String would otherwise turn the gap into the word
  // "undefined".
  draw: ({values, set, disabled}) => (
    // The servers take the geo type as a text.
    <PlaceChain
      values={values as Partial<PlaceIds>}
      set={({geoid, ...ids}) => set(geoid ? {...ids, geoid: String(geoid)} : ids)}
      words={places}
      disabled={disabled}
    />
  ),
};
const details: FormField<Values> = {name: 'description', label: 'Details', kind: 'long'};
const photo = (of: Feed): FormField<Values> => ({name: 'photo', label: 'Upload Photo', kind: 'photo', of});

/**
 * Zero stands for not chosen yet, which is why readiness asks for ids above zero.
 */
const nowhere = {geoid: 0, divisionid: 0, districtid: 0, upazilaid: 0, unionid: 0};
/**
 * Status 0 keeps a new post waiting. Approval sends the same record with status 1.
 */
const untold = {title: 'post', head: '', description: '', uploadFile: null, comments: 0, reacts: 0, status: 0};
/** All but the union has to be chosen. */
const told = ({geoid, divisionid, districtid, upazilaid, head, conditions, description}: Values) =>
  [geoid, divisionid, districtid, upazilaid].every(id => Number(id) > 0) && [head, conditions, description].every(text => text.trim());

/** What members fill in to write a post for each feed. */
export const forms: Record<Feed, PostForm> = {
  newsFeed: {
    blank: {title: 'Post', description: '', uploadFile: null, comments: 0, reacts: 0, status: 0, loves: 0, likes: 0, smiles: 0, crys: 0},
    fields: [{name: 'description', label: 'আপনার পোস্ট লিখুন...', kind: 'long', quietLabel: true, autoFocus: true}, photo('newsFeed')],
    // Either is enough, a photo or a text, but a text of nothing but spaces doesn't count.
    ready: values => !!(values.description.trim() || values.photo),
    question: 'Are you sure want to share this news feed? If yes then it will be publish after admin approve within few hours...',
  },
  buySale: {
    blank: {...untold, price: '', conditions: '', ...nowhere, mCat: 0, sCat: 0, cCat: 0},
    fields: [
      {
        name: 'mCat',
        label: '',
        kind: 'own',
        draw: ({values, set, disabled}) => <ChoiceChain name="categories" levels={goods} values={values} set={set} disabled={disabled} />,
      },
      {name: 'head', label: 'Product Title:'},
      details,
      {name: 'price', label: 'Price:', kind: 'amount'},
      condition,
      place,
      photo('buySale'),
    ],
    // Besides what a wish needs, a sale needs a price that can be read as an amount, all three
    // categories and a photo. Number serves as the test itself: a category left at 0 gives 0,
    // which is falsy and holds the post back.
    ready: values =>
      told(values) && readAmount(values.price) !== null && [values.mCat, values.sCat, values.cCat].every(Number) && !!values.photo,
    question: 'Are you sure want to post this sale product? If yes then it will be publish after admin approve within few hours...',
  },
  onDemand: {
    blank: {...untold, price: 0, conditions: '', ...nowhere},
    fields: [{name: 'head', label: 'What you need:'}, details, condition, place, photo('onDemand')],
    ready: told,
    question: 'Are you sure want to post on demand market? If yes then it will be publish after admin approve within few hours...',
  },
};
