/*
 * Sets up one form for entering and for changing a club event. The way in decides: "update" has
 * Found supply the stored event, anything else starts empty. The fields are the same both times,
 * while the request and the names of its parts differ.
 */
import {isoDay} from '../core/ui/days';
import {Found} from './records';
import {RecordForm} from './RecordForm';
import type {RecordField} from './recordParts';
import {addEvent, lists, updateEvent, type About, type ClubEvent} from './requests';

// prettier-ignore
const fields: RecordField<any>[] = [
  {
    name: 'image', kind: 'photo', label: 'Add Event Image', required: 'Event Image is required*', from: 'gallery', prefix: 'event',
    picture: {added: 'image', replaced: 'image2', keep: 'no_change_image', old: 'oldImage'},
  },
  {name: 'title', label: 'Title', required: 'Title is required*'},
  {name: 'description', kind: 'long', label: 'Description', required: 'Description  is required*'},
  {name: 'start_time', kind: 'date', label: 'Event Start Date', required: 'Event start date  is required*'},
  {
    name: 'end_time', kind: 'date', label: 'Event End Date', required: 'Event end date  is required*',
    // Compares days as text, so the time of day plays no part and a one-day event is fine: a start
    // and end on 2024-05-10 pass, an end on 2024-05-09 doesn't.
    rule: (end, {start_time}) => isoDay(end) >= isoDay(start_time), hint: 'ইভেন্ট শুরুর আগে শেষ হতে পারে না',
  },
];

/**
 * An update sends the event's id as "eid", which the form gets through its extra values and not
 * from a field.
 */
const modes = {
  add: {title: 'Add Event', send: addEvent, parts: ['no_change_image', 'image', 'title', 'start_time', 'end_time', 'description']},
  update: {
    title: 'Update Event',
    send: updateEvent,
    parts: ['oldImage', 'no_change_image', 'image2', 'title', 'start_time', 'end_time', 'description', 'eid'],
  },
};

/**
 * Without a stored event the id is undefined, and the parts for adding don't list it.
 */
const form = (stored?: ClubEvent) => (
  <RecordForm
    {...modes[stored ? 'update' : 'add']}
    fields={fields}
    stored={stored}
    more={{eid: stored?.id}}
    look={lists.events.page}
    leadsTo="AdminAllEvent"
  />
);

/** An event of the club, entered anew or changed. */
export const AddEvent = ({data, from}: {data?: About; from?: string}) =>
  from === 'update' ? (
    <Found list="events" about={data}>
      {form}
    </Found>
  ) : (
    form()
  );
