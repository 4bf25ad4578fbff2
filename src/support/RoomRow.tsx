import {memo, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type ImageSourcePropType} from 'react-native';
import {Portrait} from '../core/member/Portrait';
import {Card} from '../core/ui/Card';
import {Count} from '../core/ui/Count';
import {dayAndTime} from '../core/ui/days';
import {beginningOf} from '../core/ui/texts';
import {colors, space, type} from '../core/ui/tokens';

type Props = {
  name: string;
  face?: string;
  /** What stands for a face. */
  noFace?: ImageSourcePropType;
  /** Below the name, such as what it's about. */
  note?: string;
  /** What was said last. It stands out until it's read. */
  text: string;
  at: number;
  /** Day and time as the phone's owner writes them, or the same for all. */
  plainTime?: boolean;
  unread?: boolean;
  count?: number | string;
  onPress: () => unknown;
  /** At its end, below the time. */
  children?: ReactNode;
};

const asOwnerWrites = (at: number) => {
  const moment = new Date(at);
  return [moment.toLocaleDateString(), moment.toLocaleTimeString([], {hour: '2-digit', minute: '2-digit'})];
};

/** A conversation in a list of them. */
export const RoomRow = memo(function RoomRow({name, face, noFace, note, text, at, plainTime, unread, count, onPress, children}: Props) {
  const [day, time] = plainTime ? dayAndTime(at) : asOwnerWrites(at);
  const quiet = [type.quiet, unread && styles.unread];
  return (
    <Pressable role="button" onPress={() => void onPress()}>
      <Card style={styles.card}>
        <Portrait uri={face} blank={noFace} size={40} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={type.title}>
            {beginningOf(name, 100)}
          </Text>
          {note ? (
            <Text numberOfLines={1} style={type.quiet}>
              {beginningOf(note, 100)}
            </Text>
          ) : null}
          <Text numberOfLines={1} style={quiet}>
            {beginningOf(text, 100)}
          </Text>
        </View>
        <View style={styles.end}>
          <Text style={quiet}>{day}</Text>
          <Text style={quiet}>{time}</Text>
          {children}
          <Count of={count} />
        </View>
      </Card>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', padding: space.m},
  texts: {flex: 1, gap: 2},
  unread: {fontWeight: 'bold', color: colors.text},
  end: {alignItems: 'flex-end', gap: 2},
});
