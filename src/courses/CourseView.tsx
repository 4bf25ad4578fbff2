/*
 * Shows one session as a row of lesson cards, the points it teaches and, at times, a button that
 * completes it. The button appears only when the session's id is one above step: with step 2,
 * session 3 has it and session 4 doesn't. Watched marks are loaded apart from the session, so the
 * cards can be drawn before the answer is there. Opening a lesson counts a view and then shows it;
 * completing asks first, sends, and returns to the dashboard.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {FlatList, Pressable, StyleSheet, Text, View} from 'react-native';
import {showLesson, type Lesson} from '../core/lessons/openLesson';
import {VideoPicture} from '../core/lessons/VideoRow';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {LinkedText} from '../core/ui/LinkedText';
import {Page} from '../core/ui/Page';
import {colors, screenWidth, space, type} from '../core/ui/tokens';
import {accepted} from '../core/ui/useAction';
import {askWatched, completeSession, countView, type Session} from './study';

/** A session of the course: its lessons, what they teach, and for the next one due the way to report it as completed. */
export function CourseView({course: {id, content, contents, links}, step}: {course: Session; step: number}) {
  // A session may come without links; the empty list then serves both the row of cards and the
  // request for watched marks.
  const lessons = links ?? [];
  const {id: uid} = useUser()!;
  // Until this list is there, a card goes by the lesson's own watched field, where 1 means seen.
  // Once loaded, the list alone decides, even if it is empty. It is searched for Number(item.id),
  // so its entries must be numbers.
  const {data: watched} = useLoad(['watched', uid, id], () => askWatched(uid, lessons));
  const open = (lesson: Lesson) => {
    countView(lesson);
    showLesson(lesson, 'CourseVideoPlayer');
  };
  // Any ending other than "done" or "unknown" leaves the member on the session, with the button
  // still there to press again.
  const complete = async () => {
    const ending = await askAndSend({
      text: 'আপনি কি পুরো সেশন টি শুরু থেকে শেষ পর্যন্ত মনোযোগ সহকারে সম্পন্ন করেছেন?',
      yes: 'হ্যা',
      no: 'না',
      // The request goes out from within askAndSend, so answering no sends nothing.
      send: async () => accepted(await completeSession(uid, id)),
    });
    // Without an answer the list of sessions tells whether it was done.
    if (ending === 'done' || ending === 'unknown') openRoute('CourseDashboard');
  };
  return (
    <Page>
      <FlatList
        horizontal
        data={lessons}
        keyExtractor={({id}, place) => `${id} ${place}`}
        renderItem={({item}) => (
          <LessonCard
            lesson={item}
            alone={lessons.length === 1}
            watched={watched?.includes(Number(item.id)) ?? Number(item.watched) === 1}
            onPress={() => open(item)}
          />
        )}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.lessons}
        style={styles.row}
      />
      <Card>
        {content ? (
          <Text role="heading" style={[type.title, {color: colors.primary}]}>
            {content}
          </Text>
        ) : null}
        {contents?.map((point, place) => (
          <View key={place} style={styles.point}>
            <Ionicons name="ellipse" size={10} color={colors.primary} style={styles.dot} />
            <LinkedText style={[type.body, styles.text]}>{point}</LinkedText>
          </View>
        ))}
      </Card>
      {Number(id) === Number(step) + 1 ? <Button caption="সেশন টি সম্পন্ন করুন" color={colors.primary} onPress={complete} /> : null}
    </Page>
  );
}

/**
 * A lone lesson fills the screen's width less a margin on both sides; several are 300 wide each,
 * so that the row can scroll. The watched state is also put into the label, since a screen reader
 * can't see the check mark.
 */
const LessonCard = ({
  lesson: {title, thumbnail},
  alone,
  watched,
  onPress,
}: {
  lesson: Lesson;
  alone: boolean;
  watched: boolean;
  onPress: () => void;
}) => (
  <Pressable
    role="button"
    aria-label={`${title ?? ''}${watched ? ', দেখা হয়েছে' : ''}`}
    onPress={onPress}
    style={{width: alone ? screenWidth - 2 * space.m : 300}}>
    <VideoPicture name={thumbnail} height={alone ? 180 : 170} />
    <View style={styles.name}>
      {watched ? <Ionicons name="checkmark-circle" size={22} color={colors.good} /> : null}
      <Text numberOfLines={2} style={[type.title, styles.text]}>
        {title}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {flexGrow: 0},
  lessons: {gap: space.m},
  name: {flexDirection: 'row', alignItems: 'center', gap: space.s, paddingVertical: space.s},
  point: {flexDirection: 'row', gap: space.s},
  dot: {marginTop: 6},
  text: {flex: 1},
});
