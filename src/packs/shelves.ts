import {showAmount} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {main, second, unusable} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {accepted, judged} from '../core/ui/useAction';

type Move = readonly [caption: string, question: string];

export type Shelf = {
  title: string;
  type: 'active' | 'inactive';
  /** What the server calls its rows, and their date. */
  rows: 'activeData' | 'InactiveData';
  date: 'date' | 'dateF';
  /** Where the phone keeps which of its packs are selected. */
  kept: string;
  /** What leads to the other shelf: for one pack, the selected ones, or all. */
  one: Move;
  selected: Move;
  all: Move;
  heading: string;
  /** What a pack is then. */
  word: 'Blocked' | 'UnBlocked';
  flag: 0 | 1;
  request: (ids: string) => Record<string, string | number>;
};

/** An agent's packs lie on two shelves: those that can be ordered, and those that are blocked. */
export const shelves: Record<'active' | 'inactive', Shelf> = {
  active: {
    title: 'একটিভ অফার',
    type: 'active',
    rows: 'activeData',
    date: 'date',
    kept: 'specialpackidsActived',
    one: ['ব্লক করুন', 'আপনি কি প্যাক টি ব্লক করতে চান ?'],
    selected: ['সিলেকটেড গুলো ইন-একটিভ করুন', 'আপনি কি সিলেকটেড প্যাকেজ ব্লক করতে চান ?'],
    all: ['সব ব্লক করুন', 'আপনি কি সবগুলো প্যাকেজ ব্লক করতে চান ?'],
    heading: 'ব্লক প্যাকেজ',
    word: 'Blocked',
    flag: 1,
    request: ids => ({rechargePackegeInActiveted: 1, activeid: ids}),
  },
  inactive: {
    title: 'ইন-একটিভ অফার',
    type: 'inactive',
    rows: 'InactiveData',
    date: 'dateF',
    kept: 'specialpackids',
    one: ['আনব্লক করুন', 'আপনি কি প্যাক টি আনব্লক করতে চান ?'],
    selected: ['সিলেকটেড গুলো একটিভ করুন', 'আপনি কি সিলেকটেড প্যাকেজ আনব্লক করতে চান ?'],
    all: ['সব আনব্লক করুন', 'আপনি কি সবগুলো প্যাকেজ আনব্লক করতে চান ?'],
    heading: 'আনব্লক প্যাকেজ',
    word: 'UnBlocked',
    flag: 0,
    request: ids => ({rechargePackegeActiveted: 1, inactiveid: ids}),
  },
};

const sure = {yes: 'হ্যা', no: 'না'};
/** Which pack it is: in a long list a tap may land on another one. */
const about = (text: string, {details, amount}: Row) => [text, `${details ?? ''}\n${showAmount(amount)}`].join('\n\n');

export const moveOne = ({one: [, text], word}: Shelf, pack: Row) =>
  askAndSend({
    ...sure,
    text: about(text, pack),
    async send() {
      await judged(second.post('/api/BlockSpecialPack', pack));
      toast.done(`Packages Successfully ${word}`, {title: `${word}!`});
    },
  });

export const moveSelected = ({selected: [, text], heading, request}: Shelf, ids: Selected) =>
  askAndSend({
    ...sure,
    title: heading,
    text,
    async send() {
      const {message} = accepted(await main('recharge', request(JSON.stringify(ids))));
      toast.done(message, {title: 'Successfull!'});
    },
  });

export const moveAll = ({all: [, text], heading, word, flag}: Shelf, uid: number) =>
  askAndSend({
    ...sure,
    title: heading,
    text,
    async send() {
      await judged(second.get(`/api/BlockAllSpecialPack/${uid}/${flag}`));
      toast.done(`All Packages Successfully ${word}`, {title: `All ${word}!`});
    },
  });

export const removePack = (pack: Row) =>
  askAndSend({
    ...sure,
    title: 'ডিলিট প্যাকেজ',
    text: about('আপনি কি প্যাক টি ডিলিট করতে চান ?', pack),
    async send() {
      const {status} = await judged(second.post('/api/deleteSpacialPack/delete', pack));
      if (status !== 200) throw unusable('No verdict');
      toast.fail('Package Successfully Deleted!', {title: 'Deleted!', hideAfter: Infinity});
    },
  });

/** The selected packs, as the phone keeps them and the server wants them. */
export type Selected = {pid: number}[];
