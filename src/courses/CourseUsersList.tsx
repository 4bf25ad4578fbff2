/*
 * Lists members with their picture, number and one figure, for a kind of list given by type and
 * narrowed by an optional place. The type serves twice: askMembers uses it to choose the members,
 * and counts uses it to choose the wording and field of the figure.
 */
import {useCallback} from 'react';
import {memberPicture, Portrait} from '../core/member/Portrait';
import {useUser} from '../core/member/session';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {useReturn} from '../core/ui/inView';
import {Page} from '../core/ui/Page';
import {askMembers, type TeamMember} from './requests';

type Count = readonly [label: string, field: 'count' | 'date', unit: string];
const sales: Count = ['কোর্স সেলস : ', 'count', ' টি'];
const associates: Count = ['এসোসিয়েট : ', 'count', ' জন'];
const progressives: Count = ['প্রোগ্রেসিভ : ', 'count', ' জন'];
/** What each kind of list says of a member. */
const counts: Record<string, Count> = {2: associates, 3: associates, 4: progressives, 5: progressives, 8: ['তারিখ : ', 'date', '']};

/** The members behind a count of a leadership level, or behind a place of the performance. */
export function CourseUsersList({type, place}: {type: number; place?: number | null}) {
  const {id} = useUser()!;
  // Number(type) and place ?? null let "3" and 3, or undefined and null, share one key. Each
  // further page starts from the id of the last row; the first has none.
  const list = usePagedList<TeamMember>({
    key: ['team', id, Number(type), place ?? null],
    page: last => askMembers(id, type, place, last?.id),
  });
  useReturn(list.renew);
  // A type without an entry falls back to sales. Type 4 with a count of 12 gives "প্রোগ্রেসিভ : 12
  // জন", while type 8 reads the date and adds no unit.
  const [label, field, unit] = counts[type] ?? sales;
  const row = useCallback(
    ({image, name, username, number, ...member}: TeamMember) => (
      <ItemRow
        sign={<Portrait uri={memberPicture(image)} size={56} />}
        name={`${name ?? ''}${username ?? ''}`}
        lines={[number, `${label}${member[field] ?? ''}${unit}`]}
      />
    ),
    [label, field, unit],
  );
  return (
    <Page still>
      <PagedList list={list} row={row} empty="এখনো কেউ নেই।" />
    </Page>
  );
}
