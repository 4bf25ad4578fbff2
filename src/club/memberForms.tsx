/*
 * Sets up `RecordForm` for a member's record in three ways: a new application, the member's own
 * one corrected after a refusal, and a record edited by staff. All share the same fields; the two
 * that change a record also share the order of parts and differ in `from`. `look` fetches the
 * record that the form compares with what was entered when an answer was lost.
 */
import {currentUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {Message} from '../core/ui/Message';
import {Skeleton} from '../core/ui/Skeleton';
import {Found, seek, useMembership} from './records';
import {RecordForm} from './RecordForm';
import type {RecordField} from './recordParts';
import {addMember, atHome, membership, REJECTED, standing, updateMember, type About, type ClubMember} from './requests';

/**
 * Describes a required picture. A new file goes under `part`, whether added or replacing one;
 * `keep` and `old` carry names. An unchanged nidFront77.jpg goes as both `no_change_nid_front` and
 * `oldNid_front`; once replaced, the first is empty and `nidFront` holds the picture.
 */
const photo = (name: string, part: string, keep: string, old: string, label: string, required: string): RecordField<any> => ({
  name,
  kind: 'photo',
  label,
  required,
  from: 'gallery',
  of: part,
  prefix: part,
  picture: {added: part, replaced: part, keep, old},
});

/**
 * `name` is the key in the stored record and `part` the one in what is sent: `number` goes out as
 * `phone`.
 */
const fields: RecordField<any>[] = [
  photo('image', 'profile', 'no_change_profile', 'oldProfile', 'আপনার প্রোফাইল পিক দিন', 'Profile Image is required*'),
  {name: 'name', label: 'নাম', required: 'Name is required*'},
  {name: 'address', label: 'পূর্ণাঙ্গ ঠিকানা ', required: 'Address  is required*'},
  {name: 'number', part: 'phone', label: 'মোবাইল নাম্বার', kind: 'phone', required: 'Phone  is required*'},
  {name: 'email', label: 'ইমেল', kind: 'email', required: 'Email  is required*'},
  photo('nid_front', 'nidFront', 'no_change_nid_front', 'oldNid_front', 'NID কার্ডের ছবি দিন: Front', 'Nid Front Image is required*'),
  photo('nid_back', 'nidBack', 'no_change_nid_back', 'oldNid_back', 'NID কার্ডের ছবি দিন: back', 'Nid Back Image is required*'),
];

/**
 * These are names as sent, hence `phone`. `uid` is no field and comes through `more`. A part
 * missing from the form's list is dropped silently.
 */
const texts = ['name', 'address', 'phone', 'email', 'uid'];
// prettier-ignore
const updated = [
  'no_change_profile', 'profile', 'no_change_nid_front', 'nidFront', 'no_change_nid_back', 'nidBack', ...texts, 'oldProfile', 'oldNid_front', 'oldNid_back', 'from', 'id',
];

/**
 * Also part of the key under which an unfinished application is kept: under another title, earlier
 * entries aren't found.
 */
export const TITLE = 'বিজনেজ ক্লাব এপ্লিকেশন ফর্ম';
export const IN_PROGRESS = 'আপনার আবেদন টি বর্তমানে প্রক্রিয়াধীন রয়েছে!';
/** A record that was turned down says what was entered before, too: only one that waits again has arrived. */
const waiting = (member: ClubMember | null) => [standing(member) === REJECTED ? null : member];

/** The application for the membership. */
export const ApplicationForm = (more: {onBack: () => void; onDone: () => void}) => (
  <RecordForm
    {...more}
    title={TITLE}
    fields={fields}
    parts={['profile', 'nidFront', 'nidBack', ...texts]}
    more={{uid: currentUser()?.id}}
    send={addMember}
    look={async () => waiting(await atHome.membership())}
    done={IN_PROGRESS}
  />
);

/** The member's own application once it was turned down: sent again, it waits again. */
export function UpdateMember() {
  // The order of the checks matters: no record while loading gives the skeleton, undefined
  // afterwards a failed load. The `!` below relies on the standing having been checked.
  const {data: mine, busy, reload} = useMembership();
  if (!mine && busy)
    return (
      <Skeleton
        lines={[
          [330, 150],
          [330, 50],
          [330, 50],
          [330, 50],
        ]}
      />
    );
  if (mine === undefined) return <Message text="আপনার আবেদনটি দেখানো যাচ্ছে না।" retry={reload} />;
  if (standing(mine) !== REJECTED)
    return <Message text="আপডেট করার মতো কোনো আবেদন নেই।" action="কিভো বিজনেজ ক্লাব" onPress={() => openRoute('businessClub')} />;
  // Resubmitted unchanged, the entries would match the refused record itself, so `look` passes
  // that one over.
  return (
    <RecordForm
      title="আবেদন টি আপডেট করুন"
      fields={fields}
      stored={mine!}
      parts={updated}
      more={{uid: currentUser()?.id, from: 'home'}}
      send={updateMember}
      look={async () => waiting(await membership())}
      done={IN_PROGRESS}
      leadsTo="businessClub"
    />
  );
}

/** Any member's record, for the staff. The server knows it by its `id`: `uid` is whoever sends it. */
export const UpdateMemberAdmin = ({data}: {data: About}) => (
  <Found list="members" about={data}>
    {member => (
      <RecordForm
        title={member.name}
        fields={fields}
        stored={member}
        parts={updated}
        more={{uid: currentUser()?.id, from: 'admin', id: member.id}}
        send={updateMember}
        look={async () => [await seek('members', member.id)]}
        done="তথ্যগুলো আপডেট হয়েছে।"
        leadsTo="ClubMembersAdmin"
      />
    )}
  </Found>
);
