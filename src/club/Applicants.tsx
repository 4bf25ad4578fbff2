/*
 * Draws the people who wait for the staff's decision, and a row for one person that other lists
 * use too. One factory, `waiting`, builds the cards for both kinds of applicant, so these differ
 * only in their list name, their lines and the request that decides. Both buttons go through
 * `askAndDrop` with the list's name and the row's id; the decision itself is sent from the `send`
 * callback. Both lists are renewed when the reader returns to them.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement, ReactNode} from 'react';
import {Pressable} from 'react-native';
import {Portrait} from '../core/member/Portrait';
import {openRoute} from '../core/routes/openRoute';
import {Buttons} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, type usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, space} from '../core/ui/tokens';
import {askAndDrop, useClubList} from './records';
import {
  clubPicture,
  decideApplication,
  decideMember,
  type ClubEventApplication,
  type ClubMember,
  type Decision,
  type Opener,
} from './requests';

/**
 * Takes both kinds of row. The details button adds `eid` only where the row has such a key: a
 * member goes out as {id}, an event applicant as {id, eid}. The name gets a capital after the
 * start and after each space, so "rahim uddin" reads "Rahim Uddin"; a missing name becomes an
 * empty text.
 */
type PersonProps = {person: ClubMember | ClubEventApplication; lines: readonly string[]; from: Opener; children?: ReactNode};

/** Who has applied, with the way to all that is known of them. */
export const Person = ({person: {id, image, name, ...rest}, lines, from, children}: PersonProps) => (
  <ItemRow
    sign={<Portrait uri={clubPicture(image)} size={60} />}
    name={String(name ?? '').replace(/(^|\s)\S/g, letter => letter.toUpperCase())}
    lines={lines}
    end={
      <Pressable
        role="button"
        aria-label={`${name ?? ''}: Details`}
        hitSlop={space.m}
        onPress={() => openRoute('ViewDetails', {data: {id, ...('eid' in rest && {eid: rest.eid})}, from})}>
        <Ionicons name="eye-outline" size={24} color={colors.accent} />
      </Pressable>
    }>
    {children}
  </ItemRow>
);

/**
 * The first line has a second use: `waiting` puts it into its questions, so a new order here
 * changes what staff read before they decide.
 */
export const applicationLines = ({event_name, eid, mid}: ClubEventApplication) => [
  `Event name :${event_name ?? ''}`,
  `Event id :${eid ?? ''}`,
  `Membership id :${mid ?? ''}`,
];

/** A card that waits for the staff's decision. Questions name the person: on a long list a tap may land on another card. */
function waiting<Row extends ClubMember | ClubEventApplication>(
  from: 'pendingMember' | 'eventApplication',
  linesOf: (row: Row) => string[],
  decide: (row: Row, decision: Decision) => Promise<unknown>,
) {
  return function Applicant(row: Row) {
    // For a member the second line is the number, for an event applicant the event's name, as in
    // "Event name :Picnic".
    const about = `${row.name}\n${linesOf(row)[0]}`;
    const accept = () =>
      askAndDrop(from, row.id, {text: `${about}\n\nআপনি কি Accept করতে আগ্রহি?`, send: () => decide(row, {Type: 'accept'})});
    // The form's name joins list and id, so "pendingMember 7" and "eventApplication 7" are
    // different forms.
    const cancel = () =>
      askAndDrop(from, row.id, {
        title: 'রিকোয়েস্টি বাতিল করার কারন লিখুন',
        text: `${about}\n\nআপনি কি Request টি Cancel করতে চান?`,
        fields: [{name: 'reason', kind: 'long', label: 'Write a valid reason to reject'}],
        formName: `${from} ${row.id}`,
        yes: 'Submit',
        // `reason` must match the name of the field above, or the decision goes out without it.
        send: ({reason}) => decide(row, {Type: 'cancel', reason}),
      });
    return (
      <Person person={row} lines={linesOf(row)} from={from}>
        <Buttons
          row={[
            {caption: 'Accept', small: true, color: colors.good, onPress: () => void accept()},
            {caption: 'Cancel', small: true, color: colors.danger, onPress: () => void cancel()},
          ]}
        />
      </Person>
    );
  };
}
const memberCard = waiting<ClubMember>('pendingMember', ({number, email, address}) => [number, email, address], decideMember);
const applicationCard = waiting<ClubEventApplication>('eventApplication', applicationLines, decideApplication);

/** Who waits for a decision. Colleagues may have taken some of them meanwhile. */
function Applicants<Row>({list, row}: {list: ReturnType<typeof usePagedList<Row>>; row: (row: Row) => ReactElement}) {
  // The list is made by the parent, whose render calls `useClubList`; this component renews and
  // draws it.
  useReturn(list.renew);
  return <PagedList list={list} row={row} empty="এখন কোনো আবেদন অপেক্ষায় নেই।" />;
}

/** Who wants to join the club. */
export const PendingMembers = () => (
  <Page still title="Pending Members">
    <Applicants list={useClubList('pendingMember')} row={memberCard} />
  </Page>
);

/** Who wants to come to an event. */
export const PendingUsers = () => <Applicants list={useClubList('eventApplication')} row={applicationCard} />;
