import {memo} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Portrait} from '../core/member/Portrait';
import {Card} from '../core/ui/Card';
import {Count} from '../core/ui/Count';
import {colors, space, type} from '../core/ui/tokens';

type Props = {
  name: string;
  face?: string;
  /** What was said last. It stands out until it's read. */
  text: string;
  at: number;
  unread?: boolean;
  count?: number | string;
  onPress: () => unknown;
};

/** A conversation in a list of them. */
export const RoomRow = memo(function RoomRow({name, face, text, at, unread, count, onPress}: Props) {
  const moment = new Date(at);
  const quiet = [type.quiet, unread && styles.unread];
  return (
    <Pressable role="button" onPress={() => void onPress()}>
      <Card style={styles.card}>
        <Portrait uri={face} size={40} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={type.title}>{name}</Text>
          <Text numberOfLines={1} style={quiet}>{text}</Text>
        </View>
        <View style={styles.end}>
          <Text style={quiet}>{moment.toLocaleDateString()}</Text>
          <Text style={quiet}>{moment.toLocaleTimeString([], {hour: '2-digit', minute: '2-digit'})}</Text>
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
