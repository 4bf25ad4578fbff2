import type {Answers} from './answers';

/** By division or city: some of its districts. */
// prettier-ignore
const country: [geotypeId: number, name: string, bnName: string, districts: [name: string, bnName: string][]][] = [
  [1, 'Dhaka', 'ঢাকা', [['Dhaka', 'ঢাকা'], ['Gazipur', 'গাজীপুর'], ['Narayanganj', 'নারায়ণগঞ্জ'], ['Tangail', 'টাঙ্গাইল']]],
  [1, 'Chattogram', 'চট্টগ্রাম', [['Chattogram', 'চট্টগ্রাম'], ['Cumilla', 'কুমিল্লা'], ["Cox's Bazar", 'কক্সবাজার']]],
  [1, 'Rajshahi', 'রাজশাহী', [['Rajshahi', 'রাজশাহী'], ['Bogura', 'বগুড়া'], ['Pabna', 'পাবনা']]],
  [1, 'Khulna', 'খুলনা', [['Khulna', 'খুলনা'], ['Jashore', 'যশোর'], ['Kushtia', 'কুষ্টিয়া']]],
  [1, 'Barishal', 'বরিশাল', [['Barishal', 'বরিশাল'], ['Bhola', 'ভোলা']]],
  [1, 'Sylhet', 'সিলেট', [['Sylhet', 'সিলেট'], ['Habiganj', 'হবিগঞ্জ']]],
  [1, 'Rangpur', 'রংপুর', [['Rangpur', 'রংপুর'], ['Dinajpur', 'দিনাজপুর']]],
  [1, 'Mymensingh', 'ময়মনসিংহ', [['Mymensingh', 'ময়মনসিংহ'], ['Jamalpur', 'জামালপুর']]],
  [2, 'Dhaka North City', 'ঢাকা উত্তর সিটি', [['Dhaka', 'ঢাকা']]],
  [2, 'Dhaka South City', 'ঢাকা দক্ষিণ সিটি', [['Dhaka', 'ঢাকা']]],
];

type Place = {id: number; name: string; bnName: string};
const numbered = <T extends Omit<Place, 'id'>>(places: T[]) => places.map((place, index) => ({id: index + 1, ...place}));

const divisions = numbered(country.map(([geotypeId, name, bnName]) => ({name, bnName, geotypeId})));
const districts = numbered(country.flatMap(([, , , list], index) => list.map(([name, bnName]) => ({name, bnName, divisionId: index + 1}))));
const upazials = numbered(
  districts.flatMap(({id, name, bnName}) => [
    {name: `${name} Sadar`, bnName: `${bnName} সদর`, districtId: id},
    {name: `${name} East`, bnName: `${bnName} পূর্ব`, districtId: id},
  ]),
);
const unions = numbered(
  upazials.flatMap(({id}) => ['১', '২', '৩'].map((digit, index) => ({name: `Ward ${index + 1}`, bnName: `ওয়ার্ড ${digit}`, upazilaId: id}))),
);

export const addressLists = {divisions, districts, upazials, unions};

/** As the main server lists them: each once, though the big cities stand beside their divisions. */
export const districtRows = districts
  .filter(({name}, place) => districts.findIndex(other => other.name === name) === place)
  .map(({id, name}) => ({id, name}));

export const places: Answers = {'GET /api/addressing': () => addressLists};
