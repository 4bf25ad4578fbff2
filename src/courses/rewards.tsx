/*
 * Lets a leader find a member by phone number and record a reward with its photo, and draws one
 * such reward as a row. The search puts the member among the form's values, which is what brings
 * up the amount and the photo. Sending uploads the photo first, then posts the record under the
 * file name that came back.
 */
import {Text} from 'react-native';
import type {Photo} from '../core/device/photos';
import {currentUser} from '../core/member/session';
import {IN_DIGITS, readAmount, showAmount} from '../core/money/amounts';
import {EndpointTable} from '../core/servers/endpoints';
import {mainPost} from '../core/servers/servers';
import {postPhotos} from '../core/shop/postPhotos';
import {askAndSend} from '../core/ui/askAndSend';
import type {FormField} from '../core/ui/Form';
import {ItemRow} from '../core/ui/ItemRow';
import type {Tone} from '../core/ui/State';
import {type} from '../core/ui/tokens';
import {accepted, undone} from '../core/ui/useAction';
import type {Level} from './levels';
import {searchUser, type Found, type GivenReward} from './requests';

type Values = {number: string; member: Found | null; amount: string; photo: Photo | null};

/**
 * A number of another length is left alone, so a half-typed one sends no request.
 */
async function search(set: (changes: Partial<Values>) => void, number: string) {
  if (number.length !== 11) return;
  // The earlier member goes before the request starts. While it runs, or if it fails, the amount
  // and the photo stay hidden and nobody is named who doesn't belong to the new number.
  set({member: null});
  set({member: await searchUser(currentUser()!.id, number)});
}

const isFound = ({member}: Values) => !!member;
const drawMember = ({value}: {value: Values['member']}) =>
  value && (
    <Text style={type.body}>
      {value.username} <Text style={type.title}>({value.number})</Text>
    </Text>
  );

// prettier-ignore
const fields = ({rewarded = ''}: Level): (FormField<Values> & {value?: null})[] => [
  {
    name: 'number', label: rewarded, kind: 'phone', clears: ['member'], rule: number => number.length === 11, hint: '১১ ডিজিটের মোবাইল নাম্বার দিন',
    end: {icon: 'search', label: 'মেম্বার খুঁজুন', press: search},
  },
  {name: 'member', value: null, label: '', kind: 'own', draw: drawMember, required: 'প্রথমে মোবাইল নাম্বার দিয়ে মেম্বার খুঁজুন'},
  {name: 'amount', label: 'রিওয়ার্ড এর সম্ভব্য মূল্য', kind: 'amount', when: isFound, rule: amount => amount === '' || readAmount(amount) !== null, hint: IN_DIGITS},
  {name: 'photo', value: null, label: 'রিওয়ার্ডের ছবি দিন', kind: 'photo', when: isFound, required: 'রিওয়ার্ডের ছবি দিন'},
];

/** Has a leader record what a member of the team was given: the photo goes up first, and the record names it. */
export const giveReward = (level: Level) =>
  askAndSend<Values>({
    title: 'নতুন রিওয়ার্ড প্রদান করুন',
    fields: fields(level),
    yes: 'সাবমিট করুন',
    no: '',
    formName: `reward ${currentUser()?.id} ${level.number}`,
    async send({number, amount, photo}) {
      // The upload decides what the file is called, so the record can't be posted before it. One
      // photo is sent, and its name comes back as image1.
      const {names} = await postPhotos('courseapi/uploadrewardimage?uploadrewardimage=1', [photo]).catch(undone);
      // The amount may be left empty, and then 0 is posted in its place.
      accepted(
        await mainPost('courseapi/requestreward', {
          affid: number,
          amount: amount || 0,
          filename: names.image1,
          uid: currentUser()?.id,
          type: level.number,
        }),
      );
    },
  });

/** Given, come or not, and at last worth points. */
const tones: Record<string, Tone> = {pending: 'waiting', success: 'done', canceled: 'refused', authorized: 'settled'};

export function GivenRewardRow({ausername, anumber, statustext, filename, amount, point}: GivenReward) {
  // The picture viewer is loaded at the first press, not with the list. The file name is encoded
  // because it stands in an address: "a b.jpg" becomes "a%20b.jpg".
  const view = async () =>
    (await import('../core/ui/showPictures')).showPictures([`${EndpointTable.imageurl}course/${encodeURIComponent(filename)}`]);
  // A reward without points shows 0, and a status that has no tone in the table is drawn as
  // neutral.
  return (
    <ItemRow
      name={ausername}
      lines={[anumber, `${showAmount(amount)}, ${point ?? 0} পয়েন্ট`]}
      state={[statustext, tones[statustext] ?? 'neutral']}
      actions={[{caption: 'View image', onPress: view}]}
    />
  );
}
