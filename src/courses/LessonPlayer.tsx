/*
 * Draws a lesson full screen in the way its player finds for it: as a video file, a web page, a
 * framed page or plain text. playerScreen turns an entry of players into a screen, which mounts
 * LessonPlayer only while it has the focus and a lesson. The time for the watched mark runs inside
 * LessonPlayer, so leaving the screen ends the film, the capture guard and the count together.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {NoCapture} from '../core/device/NoCapture';
import type {Lesson} from '../core/lessons/openLesson';
import {goBack} from '../core/routes/openRoute';
import {colors, space, type} from '../core/ui/tokens';
import {useElapsed} from '../core/ui/useElapsed';
import {WebPage} from '../core/ui/WebPage';
import {FilePlayer} from './FilePlayer';
import {players, type Player} from './players';
import {markRead} from './watchedLessons';

/** Reports the lesson as watched once it has been on the screen for so many seconds. */
function useReadMark({id, sid}: Lesson, after: number) {
  // A time of 0 or less gives an empty list, so nothing ever falls due and the lesson isn't marked
  // by time. With 45 it is marked after 45 seconds.
  const due = useElapsed(after > 0 ? [after] : []) > 0;
  useEffect(() => {
    if (due) void markRead(sid, id);
  }, [due, sid, id]);
}

function LessonPlayer({lesson, player: {find, watchedAfter, guarded}}: {lesson: Lesson; player: Player}) {
  useReadMark(lesson, watchedAfter(lesson));
  // Without a find result kind is undefined, and only the close button stands on the black screen.
  const [kind, of = ''] = find(lesson) ?? [];
  return (
    <View style={styles.screen}>
      {guarded ? <NoCapture /> : null}
      {kind === 'file' ? <FilePlayer address={of} lesson={lesson} /> : null}
      {kind === 'page' ? (
        <WebPage film url={of} waiting={<ActivityIndicator size="large" color={colors.accent} style={styles.waiting} />} />
      ) : null}
      {kind === 'frame' ? <WebPage film framed url={of} /> : null}
      {kind === 'text' ? (
        <ScrollView style={styles.paper} contentContainerStyle={styles.text}>
          <Text style={type.body}>{of}</Text>
        </ScrollView>
      ) : null}
      <Pressable role="button" aria-label="বন্ধ করুন" hitSlop={space.m} onPress={goBack} style={styles.close}>
        <Ionicons name="close" size={28} color={colors.white} />
      </Pressable>
    </View>
  );
}

type Params = {info?: Lesson; courseinfo?: Lesson};

/** A player as a screen. What is left stays below or behind the next page: it would play on there, and count as watched. */
export const playerScreen = (name: keyof typeof players) =>
  function PlayerScreen({info, courseinfo = info}: Params) {
    // The key holds the whole lesson, so different params mount a new player and its seconds start
    // at zero.
    return useIsFocused() && courseinfo ? (
      <LessonPlayer key={JSON.stringify(courseinfo)} lesson={courseinfo} player={players[name]} />
    ) : null;
  };

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: 'black'},
  waiting: {flex: 1},
  paper: {backgroundColor: colors.white},
  text: {padding: space.l, paddingTop: 60},
  close: {position: 'absolute', top: space.m, right: space.m, padding: space.xs, borderRadius: 20, backgroundColor: colors.dim},
});
