import type {PhoneEntry} from './contacts';

/** A browser has no phone book; this one stands for it. */
export const readContacts = async (): Promise<PhoneEntry[]> => [
  {id: '1', name: 'Demo Customer', number: '+880 1711-111111'},
  {id: '2', name: 'Demo Associate', number: '01722222222'},
  {id: '3', number: '01733 333333'},
  {id: '4', name: 'Demo Shop'},
  {id: '5', name: 'Office', number: '09600000000'},
  ...Array.from({length: 40}, (_, row) => ({id: String(row + 6), name: `Customer ${row + 1}`, number: `018100000${row + 10}`})),
];
