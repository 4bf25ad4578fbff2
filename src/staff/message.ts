import type {Photo} from '../core/device/photos';
import {links, type InboxMessage} from '../core/messages/notices';
import {fileAddress} from '../core/servers/servers';
import type {FormField} from '../core/ui/Form';
import {boards, kinds, segments, slots} from './messageChoices';

/** What is entered of a message. */
export type Entered = {
  kind: number;
  type: number;
  title: string;
  description: string;
  /** The notice board. */
  flag: number;
  /** A live video's id. */
  video: string;
  othersCallMessage: string;
  photo: Photo | null;
  /** What the button says, which tells where it leads. */
  others: string;
  time: string;
  /** The special day. */
  day: Date | string;
  /** The picture that the servers have. */
  uploadFile: string;
};

// prettier-ignore
export const blank: Entered = {
  kind: 1, type: 2, title: '', description: '', flag: 1, video: '', othersCallMessage: '', photo: null, others: '', time: '', day: '', uploadFile: '',
};

const of =
  (...wanted: number[]) =>
  ({kind}: Entered) =>
    wanted.includes(kind);

export const fields: readonly FormField<Entered>[] = [
  {name: 'kind', kind: 'choice', label: 'Message', options: kinds},
  {name: 'day', kind: 'date', label: 'Special Day', when: of(5)},
  {name: 'type', kind: 'choice', label: 'Send to', options: segments},
  {name: 'flag', kind: 'choice', label: 'Notice Board', options: boards, when: of(2)},
  {name: 'title', label: 'Type Title here', required: 'Write Title..', when: of(1, 2, 4, 5)},
  {name: 'title', label: 'Live Title here', required: 'Write Title..', when: of(3)},
  {
    name: 'description',
    kind: 'long',
    label: 'Type Message here....',
    hint: 'Details or Photo select.',
    rule: (text, {photo, uploadFile}) => !!text.trim() || !!photo || !!uploadFile,
  },
  {name: 'video', label: 'Live Embeded Link Hare', when: of(3)},
  {name: 'othersCallMessage', label: 'Call to Action Message', when: of(2)},
  // A live message takes none, but one that's there stays, and goes along.
  {name: 'photo', kind: 'photo', label: 'Photo', when: ({kind, photo}) => kind !== 3 || !!photo},
  {
    name: 'others',
    kind: 'choice',
    label: 'Button Link',
    placeholder: 'Select Button Link...',
    when: of(1, 2),
    options: [{value: '', label: 'Select Button Link...'}, ...links.map(({caption, label}) => ({value: caption, label}))],
  },
  {
    name: 'time',
    kind: 'choice',
    label: 'Schedule Time : ',
    placeholder: 'Select Scheduling...',
    when: of(1),
    options: [{value: '', label: 'Select Scheduling...'}, ...slots],
  },
];

const routeOf = (caption: string) => links.find(link => link.caption === caption)?.route ?? '';

/** The record of a new message. What isn't in view was filled in for another kind and stays behind, but for the board of a live message. */
export function newMessage(entered: Entered, senderid: number): Omit<InboxMessage, 'id'> {
  const {messageType} = kinds.find(({value}) => value === entered.kind)!;
  const inView = fields.filter(({when}) => !when || when(entered)).map(({name}) => [name, entered[name]]);
  const {type, title, description, day, video, others, othersCallMessage, time}: Entered = {...blank, ...Object.fromEntries(inView)};
  return {
    type,
    title,
    description,
    uploadFile: null,
    status: 1,
    date: new Date(day || Date.now()).toUTCString(),
    senderid,
    link: video || routeOf(others),
    others,
    flag: of(2, 3)(entered) ? entered.flag : 0,
    messageType,
    othersCallMessage,
    time,
  };
}

/** What can be changed of a message that was sent. */
export const changeable = ({messageType, uploadFile}: InboxMessage) =>
  fields
    .filter(({name}) => name !== 'kind' && (name !== 'type' || messageType === 'notification'))
    .map(field => (field.name === 'photo' && uploadFile ? {...field, stored: fileAddress('inbox', uploadFile)} : field)) as typeof fields;

export const enteredOf = ({messageType, type, title, description, others, time, date, uploadFile}: InboxMessage): Entered => ({
  ...blank,
  kind: kinds.find(kind => kind.messageType === messageType)!.value,
  type: Number(type),
  title: title ?? '',
  description: description ?? '',
  others: others ?? '',
  time: time ?? '',
  day: date ?? '',
  uploadFile: uploadFile ?? '',
});

/** The same record with what has been changed. */
export function changedMessage(message: InboxMessage, {type, title, description, others, time, day}: Entered): InboxMessage {
  const record = {...message, title, description};
  if (day instanceof Date) record.date = day.toISOString();
  if (message.messageType !== 'notification') return record;
  // A button that stays leads where it did.
  return {...record, type, time, ...(others !== (message.others ?? '') && {others, link: routeOf(others)})};
}
