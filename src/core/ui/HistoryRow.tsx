/*
 * Draws a history entry as a card in which each part appears only if its prop is given and not
 * empty. The amount, the time and the button share a foot, which is left out when all three are
 * missing. It holds no state: a tap goes straight back to the caller, and `dateAndTime` builds a
 * text that can serve as `at`.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Card} from './Card';
import {DetailRows, type Detail} from './DetailRows';
import {StateTag, type State} from './State';
import {colors, radius, space, type} from './tokens';

type Props = {
  /** What happened, in a sentence. */
  text?: string;
  /**
   * An empty array still draws `DetailRows`; only leaving this out skips it.
   */
  rows?: readonly Detail[];
  state?: State;
  /**
   * Shown as it stands: "0" appears, an empty string doesn't.
   */
  amount?: string;
  /** Date and time, as the server words them. */
  at?: string;
  /** What opens the whole entry. */
  action?: string;
  /**
   * Only the button calls this, so without `action` it never runs.
   */
  onPress?: () => void;
};

/** One entry of a history. */
export const HistoryRow = ({text, rows, state, amount, at, action, onPress}: Props) => (
  <Card style={styles.card}>
    {text ? <Text style={type.body}>{text}</Text> : null}
    {rows ? <DetailRows rows={rows} /> : null}
    {state ? <StateTag state={state} /> : null}
    {amount || at || action ? (
      <View style={styles.foot}>
        <View style={styles.at}>
          {amount ? <Text style={type.title}>{amount}</Text> : null}
          {at ? <Text style={type.quiet}>{at}</Text> : null}
        </View>
        {action ? (
          <Pressable role="button" hitSlop={space.s} onPress={onPress} style={styles.action}>
            <Text style={styles.caption}>{action}</Text>
          </Pressable>
        ) : null}
      </View>
    ) : null}
  </Card>
);

/** "2026-03-09 14:07", of what the server sent of it. */
export const dateAndTime = ({dateF, date, time}: Record<string, unknown>) => [dateF ?? date, time].filter(Boolean).join(' ');

const styles = StyleSheet.create({
  card: {gap: space.xs, paddingVertical: space.m},
  foot: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.m},
  at: {flex: 1},
  action: {minHeight: 36, justifyContent: 'center', paddingHorizontal: space.l, borderRadius: radius.s, backgroundColor: colors.accent},
  caption: {...type.quiet, fontWeight: 'bold', color: colors.white},
});
