import {supportServer, type SupportRoom, type SupportUser} from '../../core/messages/support';
import {loadOnce} from '../../core/servers/queries';
import {askAndSend} from '../../core/ui/askAndSend';
import {keptTime} from '../../core/ui/days';
import type {FormField} from '../../core/ui/Form';
import {StarField} from '../../core/ui/StarField';
import {toast} from '../../core/ui/toast';
import {askSupporters, CLOSING, PROCESSING, REJECTED, renewSupport, same} from './requests';
import {announce} from './socket';

type Values = {priority: string; supporter: number | string; reason: string; review: number; comments: string};
type Field = FormField<Values>;

const needed = (hint: string) => ({hint, rule: (value: unknown) => !!value});
const priority: Field = {
  name: 'priority',
  label: 'সেট প্রায়োরিটি',
  kind: 'choice',
  options: ['Low', 'Medium', 'High'].map(value => ({value, label: value})),
  ...needed('Please set priority first!'),
};
const supporter = (people: readonly SupportUser[]): Field => ({
  name: 'supporter',
  label: 'Supporters',
  kind: 'choice',
  options: people.map(({id, name, problemType}) => ({value: id, label: [name, problemType].filter(Boolean).join(' · ')})),
  required: 'সাপোর্টার নির্বাচন করুন',
});
const reason: Field = {
  name: 'reason',
  label: 'বাতিলের কারণ',
  kind: 'long',
  placeholder: 'বিস্তারিত এখানে লিখুন',
  quietLabel: true,
  ...needed('বিস্তারিত লিখুন...'),
};
const stars: Field = {
  name: 'review',
  label: 'সাপোর্ট টি পেয়ে আপনি কতটুকু সন্তুষ্ট? কত স্টার দিতে চান?',
  kind: 'own',
  draw: field => <StarField {...field} />,
  ...needed('কত স্টার দিতে চান তা নির্বাচন করুন'),
};
const comments: Field = {
  name: 'comments',
  label: 'মতামত',
  kind: 'long',
  placeholder: 'সাপোর্ট টি সম্পর্কে আপনার মতামত বিস্তারিত লিখুন  ',
  quietLabel: true,
  ...needed('দয়া করে আপনার মন্তব্য লিখুন'),
};

const greeting = ({id, name}: SupportUser) => ({
  reciver: id,
  message_at: keptTime(new Date()),
  text: `কিভো সাপোর্ট সেন্টার থেকে আমি ${name} যুক্ত আছি আপনার সাথে। দয়া করে কিছুক্ষন সময় দিয়ে সহযোগিতা করুন।`,
});

type Step = {
  path: string;
  /** The room's status then, for those who are connected to it. Without one nobody needs to be told. */
  next?: number;
  /** What the dialog is headed by, and what its button says. */
  title?: string;
  yes: string;
  fields: (people: readonly SupportUser[]) => readonly Field[];
  /** What it changes in the room; `who` is the chosen supporter, else who takes the step. */
  change: (values: Values, who: SupportUser) => object;
};

/** What is asked before a room goes on. */
const steps = {
  accept: {
    path: 'assignTo',
    next: PROCESSING,
    title: 'Task Accept',
    yes: 'Accept',
    fields: () => [priority],
    change: ({priority}, who) => ({...greeting(who), name: who.name, priority}),
  },
  forward: {
    path: 'assignTo',
    next: PROCESSING,
    title: 'Supporters',
    yes: 'ফরওয়ার্ড',
    fields: people => [priority, supporter(people)],
    change: ({priority}, who) => ({...greeting(who), name: who.name, priority}),
  },
  handOver: {
    path: 'assignToOthers',
    next: PROCESSING,
    title: 'Supporters',
    yes: 'Assign Task to Others',
    fields: people => [priority, supporter(people)],
    change: ({priority}, who) => ({...greeting(who), priority}),
  },
  reject: {
    path: 'reject',
    next: REJECTED,
    title: 'বাতিলের কারণ',
    yes: 'বাতিল করুন',
    fields: () => [reason],
    change({reason}, {id}) {
      const now = keptTime(new Date());
      return {reciver: id, message_at: now, reject_date: now, reject_comments: reason, text: reason};
    },
  },
  review: {
    path: 'closed',
    yes: 'সাবমিট করুন',
    fields: () => [stars, comments],
    change: ({review, comments}) => ({review, comments, review_date: keptTime(new Date())}),
  },
} satisfies Record<string, Step>;

/** Sends a copy of the room with what changes: the one that is shown follows the server. */
async function send({path, next}: Pick<Step, 'path' | 'next'>, room: SupportRoom, changes: object = {}) {
  const changed = {...room, ...changes};
  const word = await supportServer.post<string | null>(`/api/${path}`, changed);
  if (next !== undefined) announce('eventRoom', {...changed, status: next});
  return word ?? undefined;
}

/** Asks what a step needs, and takes it; tells whether it's done. Whatever the ending, somebody else may have been faster: all is loaded anew. */
export async function takeStep(name: keyof typeof steps, room: SupportRoom, me: SupportUser) {
  const step: Step = steps[name];
  const people = name === 'forward' || name === 'handOver' ? await loadOnce(['supporters'], askSupporters) : [];
  const fields = step.fields(people).map(field => ({...field, value: field.name === 'priority' ? (room.priority ?? '') : ''}));
  let word: string | undefined;
  const ending = await askAndSend<Values>({
    title: step.title,
    fields,
    yes: step.yes,
    no: '',
    formName: `support ${name} ${room.id}`,
    async send(values) {
      const who = people.find(({id}) => same(id, values.supporter)) ?? me;
      word = await send(step, room, step.change(values, who));
    },
  });
  void renewSupport();
  if (ending === 'done') toast.done(word);
  return ending === 'done';
}

const plainSteps = {close: {path: 'preClosed', next: CLOSING}, giveUp: {path: 'canceled'}};

/** Takes a step that asks nothing, or fails. For `useAction`, which tells how. */
export async function takePlainStep(name: keyof typeof plainSteps, room: SupportRoom) {
  try {
    toast.done(await send(plainSteps[name], room));
    return true;
  } finally {
    void renewSupport();
  }
}
