import type {IconName} from '../core/ui/Field';
import type {Standing} from './requests';

type Field = keyof Pick<Standing, 'tasks' | 'conditions' | 'acv' | 'tasks2' | 'conditions2' | 'acv2' | 'tasks3' | 'conditions3' | 'acv3'>;

/** Targets of one kind: a card for each entry of `each`, with what stands at its place in the other fields. */
export type Group = {
  title?: string;
  each: Field;
  name?: Field;
  target: Field;
  achieved: Field;
  unit?: string;
  /** By a card's place; those behind have the last one. */
  icons: readonly IconName[];
  /** How many of its cards lead to the members behind the count. */
  leading?: number;
};

const direct: Group = {
  title: 'সরাসরি',
  each: 'conditions',
  name: 'tasks',
  target: 'conditions',
  achieved: 'acv',
  unit: 'জন',
  icons: ['person-outline'],
  leading: Infinity,
};
const team: Group = {
  title: 'টীম সহ মোট',
  each: 'conditions2',
  name: 'tasks2',
  target: 'conditions2',
  achieved: 'acv2',
  unit: 'জন',
  icons: ['people-outline'],
};
const points: Group = {
  title: 'আপনার টিমে প্রদানকৃত রিওয়ার্ড পয়েন্ট',
  each: 'conditions3',
  target: 'tasks3',
  achieved: 'acv3',
  unit: 'পয়েন্ট',
  icons: ['gift-outline'],
};
const sales: Group = {
  ...direct,
  title: undefined,
  unit: undefined,
  icons: ['pricetag-outline', 'phone-portrait-outline', 'cube-outline', 'cart-outline'],
  leading: 1,
};

export type Level = {
  number: 1 | 2 | 3 | 4;
  /** Its name on the dashboard, and what stands there before the member's standing. */
  award: string;
  standing: string;
  /** Whether it tells when the member has reached which level. */
  history?: true;
  /** Whether the award page takes the targets' place. */
  due: (reached: boolean, view: boolean) => boolean;
  groups: readonly Group[];
  /** The kind of list that names the members behind its counts. */
  members: number;
  /** Where its award page leads. */
  next?: 'CourseLeadershipTwo' | 'CourseLeadershipThree' | 'CourseLeadershipFour';
  /** What starts it over. */
  again?: string;
  /** What opens the member's present rank from the targets, and when it's there. */
  current?: {caption: string; when: (reached: boolean, recent?: string | null) => boolean};
  /** What the field says that finds whom to reward; without it no rewards are given. */
  rewarded?: string;
};

const shown = {caption: 'আপনার বর্তমান অর্জন দেখুন', when: (reached: boolean) => reached};

// prettier-ignore
export const levels: readonly Level[] = [
  {
    number: 1, award: 'এসোসিয়েট লিডারশীপ এওয়ার্ড', standing: 'এসোসিয়েট লিডারশীপ ', history: true, due: (reached, view) => reached && view, groups: [sales], members: 1,
    next: 'CourseLeadershipTwo', again: 'একাধিকবার এসোসিয়েট লিডারশিপ অর্জন করতে এখানে ক্লিক করুন', current: {caption: 'আপনার বর্তমান লিডারশীপ দেখুন', when: (_, recent) => recent !== null},
  },
  {
    number: 2, award: 'প্রগ্রেসিভ লিডারশীপ এওয়ার্ড', standing: 'প্রগ্রেসিভ লিডারশীপ ', history: true, due: (_, view) => view, groups: [direct, team, points], members: 2,
    next: 'CourseLeadershipThree', again: 'একাধিকবার প্রগ্রেসিভ লিডারশিপ অর্জন করতে এখানে ক্লিক করুন', current: shown, rewarded: 'ইউজার মোবাইল নম্বর',
  },
  {
    number: 3, award: 'ডাইনামিক লিডারশীপ এওয়ার্ড', standing: 'ডাইনামিক লিডারশীপ ', history: true, due: (_, view) => view, groups: [direct, team, points], members: 4,
    next: 'CourseLeadershipFour', again: 'একাধিকবার ডাইনামিক লিডারশিপ অর্জন করতে এখানে ক্লিক করুন', current: shown, rewarded: 'ইউসার মোবাইল নম্বর',
  },
  {number: 4, award: 'পারমানেন্ট লিডারশীপ এওয়ার্ড', standing: 'পারমানেন্ট লিডারশীপ ', due: reached => reached, groups: [direct, team], members: 6},
];
