/*
 * Lists the targets of a logged-in member as coloured cards, the performance ones first and the
 * levels after them. The outer component only checks the login, so Targets can count on a user id
 * for its requests and their keys. Targets loads the data and gives each card a `kind`, from which
 * the card takes its wording and which it passes on to the sheets behind its stars and buttons.
 * The page, the retry button and the milestones share one `reload`.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Buttons} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {askLeadership, level, performance, updateLeadership, type Kind, type Target} from './levels';
import {ReachedMark, type ReachedTexts} from './ReachedMark';
import {StarBar} from './StarBar';
import {showBehind, showBonus, showMilestone} from './targetSheets';

/** How far the member is with each target. */
export function QelmLeadershipIndex() {
  const uid = useUser()?.id;
  return uid === undefined ? (
    <Message text="এই পেজটি দেখতে লগইন করুন" action="লগইন/রেজিস্ট্রেশন" onPress={() => openRoute('SignIn')} />
  ) : (
    <Targets uid={uid} />
  );
}

/**
 * A component of its own because hooks can't be called behind a condition: it's mounted only when
 * there is an id.
 */
function Targets({uid}: {uid: number}) {
  // Neither the answer nor a failure is looked at here, and the request below doesn't wait for
  // this one. `reload` repeats only the one below.
  useLoad(['qelmUpdate', uid], () => updateLeadership(uid));
  const {data, busy, failed, reload} = useLoad(['qelmLeadership', uid], () => askLeadership(uid));
  useReturn(reload);
  const content = () => {
    // The message needs a failed load with no new try under way; during a retry the three
    // placeholders come back. Once there is data, it stays on the page even if a later load fails.
    if (!data)
      return failed && !busy ? (
        <Message text="আপনার লিডারশীপ দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        [0, 1, 2].map(card => <Loader key={card} width={330} height={200} />)
      );
    // A level's kind comes from its place, so data.levels must keep its order: sorting or
    // filtering it here would pair targets with the wrong kind.
    return (
      <>
        {data.performance.map((target, place) => (
          <TargetCard key={`performance ${place}`} target={target} kind={performance} reload={reload} />
        ))}
        {data.levels.map((target, place) => (
          <TargetCard key={place} target={target} kind={level(place)} reload={reload} />
        ))}
      </>
    );
  };
  return <Page refresh={{busy: busy && !!data, reload}}>{content()}</Page>;
}

const reached: ReachedTexts = {yes: 'আপনার এই লিডারশীপ টি অর্জিত হয়েছে', no: 'আপনার এই লিডারশীপ টি অর্জিত হয়নি', tell: toast.fail};

/** The servers name a card's colours. */
const colorOr = (usual: string, color = '') => (/^#([\da-f]{3}|[\da-f]{6})$/i.test(color) ? color : usual);

function TargetCard({target, kind, reload}: {target: Target; kind: Kind; reload: () => unknown}) {
  // The colours go through colorOr before use: '#f80' or '#ff8800' is taken, while a missing one
  // or a name like 'red' falls back to the app's own colour.
  const {title, color1, color2, eligable, count, totalwidth, incentives} = target;
  // The sentence comes in three parts so that just the middle one, the figure, can be set in bold.
  const [before, figure, behind] = kind.told(target);
  return (
    <LinearGradient colors={[colorOr(colors.accent, color1), colorOr(colors.action, color2)]} style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={[type.heading, styles.title]}>
          {title}
        </Text>
        <ReachedMark reached={eligable} texts={reached} />
      </View>
      <Text style={[type.title, styles.white]}>{kind.target(target)}</Text>
      <StarBar
        unit={60}
        reached={Number(count)}
        total={Number(totalwidth)}
        stars={(incentives ?? []).map(milestone => ({
          key: milestone.id,
          at: Number(milestone.count),
          caption: milestone.title,
          // `reload` goes along so that the sheet can have these cards asked for again. StarBar
          // makes only reached stars pressable, so a milestone that is still ahead can't be
          // opened.
          onPress: () => showMilestone(milestone, kind, reload),
        }))}>
        {before}
        <Text style={styles.bold}>{figure}</Text>
        {behind}
      </StarBar>
      <Buttons
        row={[
          {small: true, caption: 'বিক্রয় তালিকা', color: colors.text, onPress: () => void showBehind(kind)},
          {small: true, caption: 'লিডারশিপ বোনাস', color: colors.text, onPress: () => void showBonus(kind)},
        ]}
      />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: {gap: space.m, padding: space.l, borderRadius: radius.m},
  head: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  title: {flex: 1, color: colors.white},
  white: {color: colors.white},
  bold: {fontWeight: 'bold'},
});
