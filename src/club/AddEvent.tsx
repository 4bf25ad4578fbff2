import type {Photo} from '../core/device/photos';
import {dropRoutes, openRoute} from '../core/routes/openRoute';
import {isoDay} from '../core/ui/days';
import {RecordForm, type RecordField} from './RecordForm';
import {addEvent, askEvents, updateEvent, type ClubEvent} from './requests';

type Values = Record<'title' | 'description', string> & Record<'start_time' | 'end_time', Date | string> & {image: Photo | null};

const fields: RecordField<Values>[] = [
  {
    name: 'image', kind: 'photo', label: 'Add Event Image', required: 'Event Image is required*', from: 'gallery', prefix: 'event',
    picture: {added: 'image', replaced: 'image2', keep: 'no_change_image', old: 'oldImage'},
  },
  {name: 'title', label: 'Title', required: 'Title is required*'},
  {name: 'description', kind: 'long', label: 'Description', required: 'Description  is required*'},
  {name: 'start_time', kind: 'date', label: 'Event Start Date', required: 'Event start date  is required*'},
  {
    name: 'end_time', kind: 'date', label: 'Event End Date', required: 'Event end date  is required*',
    rule: (end, {start_time}) => isoDay(end) >= isoDay(start_time), hint: 'ইভেন্ট শুরুর আগে শেষ হতে পারে না',
  },
];

const modes = {
  add: {title: 'Add Event', send: addEvent, parts: ['no_change_image', 'image', 'title', 'start_time', 'end_time', 'description']},
  update: {title: 'Update Event', send: updateEvent, parts: ['oldImage', 'no_change_image', 'image2', 'title', 'start_time', 'end_time', 'description', 'eid']},
};

/** Whether an event is what was entered. A new picture gets a name of the server's. */
const holds = (event: ClubEvent, {image, title, description, start_time, end_time}: Values, before?: ClubEvent) =>
  event.title === title &&
  event.description === description &&
  isoDay(event.start_time) === isoDay(start_time) &&
  isoDay(event.end_time) === isoDay(end_time) &&
  (!before || (event.id === before.id && (!image || event.image !== before.image)));

/** An event of the club, entered anew or changed. */
export function AddEvent({data, from}: {data?: ClubEvent; from?: string}) {
  const stored = from === 'update' ? data : undefined;
  return (
    <RecordForm
      {...modes[stored ? 'update' : 'add']}
      fields={fields}
      stored={stored}
      more={stored && {eid: stored.id}}
      isThere={async (values: Values) => (await askEvents()).some(event => holds(event, values, stored))}
      onDone={() => {
        openRoute('AdminAllEvent');
        dropRoutes('AddEvent');
      }}
    />
  );
}
