/*
 * Loads the member's progress through the course and draws it as one list: the overall score on
 * top, a row for each session, and the congratulation below once the score is 100. One loaded
 * answer feeds all three, so a single `reload` renews them together, whether it comes from pulling
 * the list, from `useReturn` or after a review. Until there is data, only `Waiting` is drawn.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {RefreshControl, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Bar} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {List} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {Ring} from '../core/ui/Ring';
import {colors, space, type} from '../core/ui/tokens';
import {reviewCourse} from './reviewCourse';
import {askProgress, type Session} from './study';
import {Waiting} from './Waiting';

/**
 * Only a full 100 turns green. At 99.6 the colour is still orange and the ring, which is rounded
 * down, gets 99, while the text beside it says 99.6%.
 */
const colorOf = (percent: number) => (percent >= 100 ? colors.good : colors.primary);

/** The course's sessions, and how much of each the member has done. */
export function CourseClasses() {
  const {id: uid} = useUser()!;
  const course = useLoad(['course', uid], () => askProgress(uid));
  const {data, busy, reload} = course;
  useReturn(reload);
  if (!data) return <Waiting of="কোর্সের সেশনগুলো" {...course} />;
  const {classes, step, reviewed, progress} = data;
  // `progress` holds two things: place 0 is the score of the whole course, and the other places
  // are read by session id. With an empty list the score is 0.
  const [score = 0] = progress;
  // The button shows only while `reviewed` is unset, and that comes with the loaded data, so the
  // reload has to follow the review. If the review rejects, nothing is reloaded.
  const review = async () => {
    await reviewCourse(uid);
    await reload();
  };
  const row = (session: Session) => {
    const done = progress[session.id] ?? 0;
    return (
      <ItemRow
        sign={<Ionicons name="arrow-forward-circle" size={28} color={colorOf(done)} />}
        name={session.title}
        lines={[`সম্পন্ন (${done.toFixed(1)}%)`]}
        end={<Ring percent={Math.floor(done)} color={colorOf(done)} />}
        onPress={() => openRoute('CourseView', {course: session, step})}
      />
    );
  };
  const finished = (
    <View style={styles.part}>
      <Text style={[type.title, styles.finished]}>অভিনন্দন! আপনি কোর্স টি সফল ভাবে সম্পন্ন করেছেন ।</Text>
      {reviewed ? null : <Button caption="কোর্স সম্পর্কে আপনার মূল্যবান মতামত দিন" color={colors.good} onPress={review} />}
    </View>
  );
  return (
    <Page still>
      <List
        data={classes}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) => row(item)}
        refreshControl={<RefreshControl refreshing={busy} onRefresh={() => void reload()} colors={[colors.accent]} />}
        ListHeaderComponent={
          <View style={styles.part}>
            <Ring percent={Math.floor(score)} size={180} color={colorOf(score)} />
            <Text style={[type.title, {color: colorOf(score)}]}>{`আপনার নলেজ স্কোর (${score.toFixed(1)}%)`}</Text>
            <View style={styles.wide}>
              <Bar title="কোর্স কনটেন্ট : যা যা শেখানো হবে" />
            </View>
          </View>
        }
        ListFooterComponent={score >= 100 ? finished : null}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  part: {alignItems: 'center', gap: space.m, paddingTop: space.m},
  wide: {alignSelf: 'stretch'},
  finished: {textAlign: 'center', color: colors.primary},
});
