/*
 * Shows a member's standing at one leadership level: a head, the groups of targets, and the
 * rewards given so far as rows. The level says which parts exist, such as history, an award, or a
 * button for rewards, and the targets fill them. Giving a reward reloads the page, so that the
 * list below includes what was just given.
 */
import {StyleSheet, Text} from 'react-native';
import {showAward} from '../core/member/AwardPanel';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {MenuRow} from '../core/ui/MenuRow';
import {colors, type} from '../core/ui/tokens';
import {awardOf, showHistory} from './awards';
import {LeadershipHead, LeadershipPage} from './LeadershipPage';
import type {Level} from './levels';
import type {Targets} from './requests';
import {GivenRewardRow, giveReward} from './rewards';
import {TargetGroup} from './TargetGroup';

type Props = {
  level: Level;
  reached: boolean;
  targets: Targets;
  refresh: {busy: boolean; reload: () => Promise<unknown>};
};

/** What a level takes, how far the member is, and the rewards that a leader has given. */
export function LevelTargets({level, reached, targets: {own, overall, list, rewards}, refresh}: Props) {
  const {groups, members, current, rewarded, history} = level;
  // Stays falsy for a level without history, which takes away both the menu row and the note
  // behind the title.
  const openHistory = history && (() => showHistory(list));
  const openAward = () => showAward(awardOf(overall, [own.type, own.recenttype], () => openRoute('CourseLeadershipTwo')));
  // The reload waits for giveReward to end; asked for earlier, it could bring the rewards as they
  // were before. If giveReward throws, there is no reload.
  const give = async () => {
    await giveReward(level);
    await refresh.reload();
  };
  // Cards take the full width only if the level has a single group and isn't reached yet.
  const head = (
    <>
      <LeadershipHead title={own.title ?? ''} note={openHistory && own.nexttarget} onNote={openHistory} text={overall.title} />
      {openHistory ? <MenuRow icon="time-outline" title="আপনার লিডারশীপ এর হিস্ট্রি দেখুন" onPress={openHistory} /> : null}
      {current?.when(reached, own.recenttype) ? <MenuRow icon="trophy-outline" title={current.caption} onPress={openAward} /> : null}
      {groups.map((group, place) => (
        <TargetGroup key={place} group={group} own={own} members={members} wide={groups.length === 1 && !reached} />
      ))}
      {rewarded ? <Button caption="নতুন রিওয়ার্ড প্রদান করুন" onPress={give} /> : null}
      {rewards.length ? (
        <Text role="heading" style={type.title}>
          আপনার প্রদত্ত রিওয়ার্ড সমূহ
        </Text>
      ) : null}
    </>
  );
  const foot = overall.notice ? (
    <Card style={styles.notice}>
      <Text style={[type.body, styles.text]}>{overall.notice}</Text>
    </Card>
  ) : undefined;
  return <LeadershipPage refresh={refresh} head={head} rows={rewards} row={GivenRewardRow} foot={foot} />;
}

const styles = StyleSheet.create({
  notice: {borderWidth: 1, borderColor: colors.primary},
  text: {color: colors.primary},
});
