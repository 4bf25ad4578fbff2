/*
 * Puts up what belongs to a target: a sheet with the people behind it, a sheet with its bonus
 * texts, and a milestone's award. The two sheets go through `present`, load their own data once
 * they are drawn, and close by the callback they were given. A milestone is either just shown or
 * becomes a question, whose answer goes to `claimMilestone` before the caller's list is loaded
 * again. The kind's `claims` decides both how the rows behind a target look and whether a
 * milestone can be claimed.
 */
import {ScrollView, StyleSheet, Text} from 'react-native';
import {AwardPanel, showAward} from '../core/member/AwardPanel';
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {Image} from '../core/ui/Image';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {once, present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {radius, space, type} from '../core/ui/tokens';
import {askBehind, askBonusTexts, claimMilestone, type Kind, type Milestone} from './levels';

type Props = {kind: Kind; close: () => void};

/** Who is behind a target. */
export const showBehind = once((kind: Kind) => present<void>(close => <Behind kind={kind} close={close} />));

const sale = (row: Row) => (
  <ItemRow name={row.username ?? ''} lines={[row.number]} end={<Text style={type.title}>{`${row.point} পয়েন্ট`}</Text>} />
);
/**
 * `type` may come as 1 or '1', so it is compared as a number. Type 1 is drawn like a sale, with
 * points; other rows show a name and a count instead.
 */
const either = (row: Row) =>
  Number(row.type) === 1 ? (
    sale(row)
  ) : (
    <ItemRow name={row.username ?? ''} lines={[row.number]} end={<Text style={type.title}>{`${row.name} ${row.count}`}</Text>} />
  );

function Behind({kind, close}: Props) {
  const uid = useUser()?.id;
  // The member and the kind's type are in the key, so the lists of two members or two kinds don't
  // mix.
  const list = usePagedList({key: ['qelmBehind', uid, kind.type], page: last => askBehind(kind, last)});
  return (
    <Sheet open title={kind.history.title} onClose={close}>
      <PagedList list={list} row={kind.claims ? either : sale} empty="এখনো কোনো তথ্য নেই।" style={styles.list} />
    </Sheet>
  );
}

/** What a target brings. */
export const showBonus = once((kind: Kind) => present<void>(close => <Bonus kind={kind} close={close} />));

function Bonus({kind, close}: Props) {
  const {data, busy, failed, reload} = useLoad(['qelmBonusTexts', String(kind.type)], () => askBonusTexts(kind));
  // Data counts first: texts that have been loaded stay, whatever a later load does. Without data,
  // `!busy` makes the loader take the message's place while a retry runs.
  const texts = () => {
    if (data)
      return data.map((text, place) => (
        <Text key={place} style={type.body}>
          {text}
        </Text>
      ));
    return failed && !busy ? <Message text="বোনাসের তথ্য দেখানো যাচ্ছে না।" retry={reload} /> : <Loader width={320} height={120} />;
  };
  return (
    <Sheet open title="QELM লিডারশিপ বোনাস" onClose={close}>
      <ScrollView contentContainerStyle={styles.texts}>
        {kind.picture ? <Image source={kind.picture} resizeMode="contain" style={styles.picture} /> : null}
        {texts()}
      </ScrollView>
    </Sheet>
  );
}

/** Shows a milestone, and offers its bonus while that hasn't been claimed. */
export async function showMilestone(milestone: Milestone, {claims}: Kind, reload: () => unknown) {
  const {title, leadershiptype, greetings, date, status} = milestone;
  const award = {labels: [`${leadershiptype ?? ''} (${title})`], greeting: greetings, date};
  // Number(null) and Number('') are both 0, so these two are sorted out before the comparison, or
  // a milestone without a status would offer its bonus. Only 0 or '0' gets as far as the question;
  // 1 is just shown, and so is a missing status, as NaN isn't 0.
  if (!claims || status === null || status === '' || Number(status) !== 0) return showAward(award);
  await askAndSend<{bonustype: string}>({
    text: () => <AwardPanel {...award} />,
    fields: [
      {
        name: 'bonustype',
        label: 'বোনাস',
        kind: 'choice',
        options: [
          {value: 'bonus', label: 'বোনাস'},
          {value: 'gift', label: 'গিফট '},
        ],
      },
    ],
    yes: `${title} লিডারশীপ গ্রহণ করতে ক্লিক করুন `,
    no: '',
    async send({bonustype}) {
      // `finally` loads the list anew after a failed claim, too, and `void` keeps the toast from
      // waiting for that. A failure skips the toast and goes on to `askAndSend`.
      toast.done(await claimMilestone(milestone, bonustype).finally(() => void reload()), {title: 'Successful', hideAfter: 4000});
    },
  });
}

const styles = StyleSheet.create({
  list: {flexShrink: 1},
  texts: {gap: space.m},
  picture: {width: '100%', height: 220, borderRadius: radius.m},
});
