/*
 * Holds the fixed choices for writing a message and for finding it again. A record carries the
 * numbers of its audience and board as `type` and `flag`; `aboutOf` turns them back into words for
 * a question, and `historyOf` finds the list by `flag` and `messageType`. The number of a kind
 * serves the form alone, since the record gets its `messageType` instead. The tables are built
 * once, when the module loads, and the boards must come before the histories that are made from
 * them.
 */
import type {InboxMessage} from '../core/messages/notices';
import type {Option} from '../core/ui/Choice';

/**
 * A label's number is its place plus `first`: 'Vendor Users' is 4 among the segments, which begin
 * at 0, and 'Vendor Notice Board' is 3 among the boards, which begin at 1. A label put in between
 * would shift all numbers after it, and with them the meaning of messages already saved. New ones
 * belong at the end.
 */
const numbered = (labels: readonly string[], first: number): Option<number>[] =>
  labels.map((label, place) => ({value: place + first, label}));

/** What staff write: to the inboxes, or on a notice board. */
export const kinds = [
  {value: 1, label: 'Notification', heading: 'Notifications', messageType: 'notification'},
  {value: 2, label: 'Notice Board', heading: 'Notice Board', messageType: 'notice'},
  {value: 3, label: 'Kivo Live', heading: 'Kivo Live', messageType: 'live'},
  {value: 4, label: 'BirthDay', heading: 'BirthDay', messageType: 'birthday'},
  {value: 5, label: 'Special Day', heading: 'Special Day', messageType: 'specialday'},
] as const;

/** For whom a message is. The first five are the numbers of `noticeAudience`. */
// prettier-ignore
export const segments = numbered([
  'All Users', 'Free Users', 'Business Users', 'Outlets Users', 'Vendor Users', 'Vendor Regular Seller', 'Vendor Not Regular Seller',
  'Outlet Regular Seller', 'Outlet Not Regular Seller', 'Course Purchase', 'Course Incomplete', 'Course Permanent', 'Course Dynamic',
  'Course Prograssive', 'Course Associate', 'Course Performance Not Associate', 'Course Purchased not Performance', 'Bussiness Course Not Purchased',
  'Bussiness Inactive Drive Seller', 'Bussiness Inactive Reseller', 'Bussiness Drive Seller', 'Bussiness Not Drive Seller', 'Bussiness ReSeller',
  'Bussiness Not ReSeller', 'After Register 15 days', 'After Register 3 days', 'Free Shop Purchase', 'Free Shop Not Purchase',
  'Free Outlet Purchase', 'Free Outlet Not Purchase', 'Free Recharged', 'Free Not Recharged', 'UnRegistered User',
], 0);

/** The notice boards, by their `flag`. */
export const boards = numbered(
  ['Notice Board', 'Reseller Notice Board', 'Vendor Notice Board', 'Breaking News', 'Airticket Notice', 'Freelancer Page Notice'],
  1,
);

/**
 * Numbers may come as text, so '4' finds the same label as 4. What has no label gives undefined,
 * which `aboutOf` leaves out: a notification has flag 0, so its question names no board.
 */
const labelOf = (options: readonly Option<number>[], wanted: unknown) => options.find(({value}) => value === Number(wanted))?.label;
/** What a question about a message says of it: many have the same title. */
export const aboutOf = ({title, type, flag}: Pick<InboxMessage, 'title' | 'type' | 'flag'>) =>
  [title, labelOf(segments, type), labelOf(boards, flag)].filter(Boolean).join('\n');

/** When a notification is to go out: every half hour of a day. */
export const slots = Array.from({length: 48}, (_, place): Option => {
  // Two places make an hour: place 37 is hour 18 with '30'.
  const [hour, minutes] = [Math.floor(place / 2), place % 2 ? '30' : '00'];
  const part = hour < 6 ? 'Midnight' : hour < 12 ? 'Morning' : hour < 18 ? 'Noon' : hour < 21 ? 'Evening' : 'Night';
  const two = (number: number) => String(number).padStart(2, '0');
  // The value keeps 24 hours, the label 12, so only the part of the day tells 06:30 from 18:30.
  // Place 37 gives '18:30' and 'Evening 06:30'; place 0 gives '00:00' and 'Midnight 12:00', as `||
  // 12` stands in for hour 0.
  return {value: `${two(hour)}:${minutes}`, label: `${part} ${two(hour % 12 || 12)}:${minutes}`};
});

/**
 * These two fields together decide the list, so a new message without an id can be looked up too.
 */
type Filed = Pick<InboxMessage, 'flag' | 'messageType'>;
export type History = {flag: number; messageType: string; title: string};

/** Where sent messages are listed, and what leads there from the composer. */
export const histories: readonly (History & {caption?: string})[] = [
  {caption: 'Notification History', flag: 0, messageType: 'notification', title: 'Notification History'},
  {caption: 'All Notice Board History', flag: 1, messageType: 'notice', title: 'Notice Board History'},
  {caption: 'Special Day History', flag: 0, messageType: 'specialday', title: 'Special Day History'},
  {caption: 'Birthday History', flag: 0, messageType: 'birthday', title: 'Birthday History'},
  {caption: 'Reseller Notice Board History', flag: 2, messageType: 'notice', title: 'Reseller Notice History'},
  {caption: 'Airticket Notice History', flag: 5, messageType: 'notice', title: 'Airticket Notice History'},
  {caption: 'Vendor Notice Board History', flag: 3, messageType: 'notice', title: 'Vendor Notice History'},
  {caption: 'Breaking Notice History', flag: 4, messageType: 'notice', title: 'Breaking Notice History'},
  {flag: 6, messageType: 'notice', title: 'Freelancer Notice History'},
  ...boards.map(({value}) => ({flag: value, messageType: 'live', title: 'Kivo Live History'})),
];

/** The history in which a message stands. */
export const historyOf = (message: Filed): History => {
  // Each pair that `newMessage` makes from the offered choices has its entry: flag 0 for the
  // inboxes, 1 to 6 for notices and live messages. Another pair would throw here. The caption is
  // dropped, since it only serves the composer's menu.
  const {flag, messageType, title} = histories.find(one => one.flag === Number(message.flag) && one.messageType === message.messageType)!;
  return {flag, messageType, title};
};
