import {useRef} from 'react';
import {Platform, ScrollView, StyleSheet, Text} from 'react-native';
import type {Lesson} from '../core/lessons/openLesson';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';
import {markRead} from './watchedLessons';

/** After so many scrolls a text counts as read. */
const SCROLLS = 7;

/** A lesson to read. */
export function CourseText({courseinfo: {id, sid, title, course_text}}: {courseinfo: Lesson}) {
  const scrolls = useRef(0);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const end = () => {
    scrolls.current++;
    if (scrolls.current >= SCROLLS) void markRead(sid, id);
  };
  // A browser tells no end of a scroll, so there a pause counts.
  const wait = () => {
    clearTimeout(pause.current);
    pause.current = setTimeout(end, 200);
  };
  // What the screen shows whole can't be scrolled.
  const sizes = useRef({room: 0, text: Infinity});
  const measure = (size: Partial<typeof sizes.current>) => {
    const {room, text} = Object.assign(sizes.current, size);
    // In a browser a page that is covered by another has no height.
    if (text && text <= room) void markRead(sid, id);
  };
  return (
    <Page still>
      <ScrollView
        onLayout={({nativeEvent: {layout}}) => measure({room: layout.height})}
        onContentSizeChange={(_, text) => measure({text})}
        {...(Platform.OS === 'web' ? {onScroll: wait, scrollEventThrottle: 16} : {onMomentumScrollEnd: end})}
        style={styles.paper}
        contentContainerStyle={styles.text}>
        <Text role="heading" style={type.heading}>
          {title}
        </Text>
        <Text style={[type.body, styles.body]}>{course_text}</Text>
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  paper: {flex: 1, backgroundColor: colors.white},
  text: {gap: space.m, padding: space.l},
  body: {textAlign: 'justify'},
});
