/*
 * Draws one topic as a column of lines, where the shape of a line decides between text, button and
 * link. Video buttons run through an action held by their line, which either looks up the address
 * of an open video or first checks that the member has the course. Both ways note the member's
 * presence before they wait, so that a late answer can be held back. What can't be opened is
 * thrown as a refusal out of the action.
 */
import {StyleSheet, Text} from 'react-native';
import {openLink} from '../core/device/links';
import {hasCourse} from '../core/lessons/hasCourse';
import {openLesson} from '../core/lessons/openLesson';
import {currentUser} from '../core/member/session';
import {openRoute, presence} from '../core/routes/openRoute';
import {main, Refusal, succeeded, type MainApiAnswer} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {SheetPage} from '../core/ui/SheetPage';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {topics, type Line} from './topics';

/** Opens a video that anybody may watch. */
async function openVideo(name: string) {
  // Taken before the wait: asked for only after the answer, it couldn't tell of a move made
  // meanwhile.
  const there = presence();
  const answer = await main<MainApiAnswer & {youtube_tutorial?: string}>('url', {getFrelancerTutorialLink: name});
  // A successful answer without an address is refused too, so openLink never gets undefined.
  if (!succeeded(answer) || !answer.youtube_tutorial) throw new Refusal('দুঃখিত! এই ভিডিওটি এখনো আপডেট করা হয়নি।');
  if (there()) await openLink(answer.youtube_tutorial);
}

/** Opens a lesson of the course for those who have bought it. */
async function openTip(name: string) {
  const user = currentUser();
  if (!user) return openRoute('SignIn');
  const there = presence();
  // If hasCourse itself rejects, the await throws here as well, and no lesson opens.
  if (!(await hasCourse(user.id))) throw new Refusal('এই টিপস ভিডিও টি শুধুমাত্র যারা কোর্স ক্রয় করেছেন তাদের জন্য।');
  await openLesson(name, there);
}

/** Tells how one way of earning works. */
export function EarningWithKivoDetails({paramiter = ''}: {paramiter?: string}) {
  // Only the table's own keys count: 'toString' would otherwise find an inherited function without
  // `lines`, and the map below would throw. An unknown name gives an empty page.
  const {title, lines} = Object.hasOwn(topics, paramiter) ? topics[paramiter] : {title: '', lines: []};
  return (
    <SheetPage title={title}>
      {lines.map((line, place) => (
        <TopicLine key={place} line={line} />
      ))}
    </SheetPage>
  );
}

function TopicLine({line}: {line: Line}) {
  const [watch, busy] = useAction((name: string, lesson: boolean) => (lesson ? openTip(name) : openVideo(name)));
  // The test for a string has to come first, because `in` throws on one.
  if (typeof line === 'string') return <Text style={type.body}>{`👉 ${line}`}</Text>;
  if ('bonus' in line) return <Button arrow caption={line.bonus} color={colors.primary} onPress={() => openRoute('TargetBonus')} />;
  if ('video' in line) {
    // The flag picks the way in: a line with `lesson` gives [name, true] and goes to openTip, one
    // with `open` gives [name, false] and goes to openVideo.
    const [name, lesson] = 'lesson' in line ? [line.lesson, true] : [line.open, false];
    return <Button arrow caption={line.video.trim()} color={colors.primary} busy={busy} onPress={() => void watch(name, lesson)} />;
  }
  const link = (
    <Text role="link" style={styles.link} onPress={() => openRoute('IncomePlan', line.plan)}>
      {line.link}
    </Text>
  );
  return (
    <Text style={[type.body, !line.text && styles.alone]}>
      {line.text ? `👉 ${line.text} ` : null}
      {link}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: {color: colors.accent},
  alone: {textAlign: 'center'},
});
