import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View, type ImageSourcePropType} from 'react-native';
import {copy} from '../device/links';
import {Button} from './Button';
import {Card} from './Card';
import {Image} from './Image';
import {StateTag, type State} from './State';
import {A_PAGE, beginningOf} from './texts';
import {colors, radius, space, type} from './tokens';
import {useAction} from './useAction';

/** What a row offers. Its button is busy until that is done, and tells how it failed. */
export type RowAction = {caption: string; onPress: () => unknown; color?: string; busy?: boolean; disabled?: boolean};

type Props = {
  picture?: ImageSourcePropType;
  /** In the picture's place, such as an operator's mark. */
  sign?: ReactNode;
  /** Of several each has a line, cut at its end. */
  name: string | readonly string[];
  /** Shows all of the name, where people pay for what it says. */
  whole?: boolean;
  /** Lets people carry the name into another app, and says this then; empty where nothing needs to be said. */
  copied?: string;
  /** What they carry there, where it isn't the name. */
  copies?: string;
  /** Below the name; empty ones stay away. */
  lines?: readonly (string | false | null | undefined)[];
  /** Cuts each of them where it's longer than the row. */
  brief?: boolean;
  state?: State;
  /** Up to two stand at its end, one below the other, more of them below all. */
  actions?: readonly RowAction[];
  /** At its end in their place, such as a switch. */
  end?: ReactNode;
  /** Below all that. */
  children?: ReactNode;
  onPress?: () => unknown;
};

/** A product, an order or a member in a list: a picture, some lines, and what can be done. */
export function ItemRow({
  picture,
  sign,
  name,
  whole,
  copied,
  copies = String(name ?? ''),
  lines = [],
  brief,
  state,
  actions = [],
  end,
  children,
  onPress,
}: Props) {
  const card = (
    <Card style={styles.card}>
      <View style={styles.row}>
        {picture ? <Image source={picture} style={styles.picture} /> : null}
        {sign}
        <View style={styles.texts}>
          {copied === undefined ? (
            <Name of={name} whole={whole} selectable={!onPress} />
          ) : (
            <Copied name={String(name ?? '')} text={copies} told={copied} />
          )}
          {lines.map((line, place) =>
            line ? (
              <Text key={place} selectable numberOfLines={brief ? 1 : undefined} style={type.quiet}>
                {beginningOf(line, A_PAGE)}
              </Text>
            ) : null,
          )}
          {state ? <StateTag state={state} /> : null}
        </View>
        {actions.length && actions.length < 3 ? <View style={styles.aside}>{actions.map(draw)}</View> : null}
        {end}
      </View>
      {children}
      {actions.length > 2 ? <View style={styles.below}>{actions.map(draw)}</View> : null}
    </Card>
  );
  // A disabled button would disable those within it, too.
  return onPress ? (
    <Pressable role="button" onPress={() => void onPress()}>
      {card}
    </Pressable>
  ) : (
    card
  );
}

/** Where the row itself takes a tap, that isn't for its text. */
const Name = ({of: name, whole, selectable}: {of: Props['name']; whole?: boolean; selectable: boolean}) =>
  typeof name === 'object' && name ? (
    name.map((one, place) => (
      <Text key={place} selectable={selectable} numberOfLines={1} style={type.title}>
        {beginningOf(one)}
      </Text>
    ))
  ) : (
    <Text selectable={selectable} numberOfLines={whole ? undefined : Math.min(4, 1 + String(name).split('\n').length)} style={type.title}>
      {beginningOf(name, whole ? A_PAGE : undefined)}
    </Text>
  );

const draw = (action: RowAction, _: number, all: readonly RowAction[]) => (
  <ActionButton key={action.caption} {...action} wide={all.length > 2} />
);

function ActionButton({caption, onPress, color, busy, disabled, wide}: RowAction & {wide: boolean}) {
  const [press, underWay] = useAction(async () => onPress());
  return (
    <Button
      small
      caption={caption}
      color={color}
      busy={busy || underWay}
      disabled={disabled}
      onPress={press}
      style={wide && styles.third}
    />
  );
}

const Copied = ({name, text, told}: Record<'name' | 'text' | 'told', string>) => (
  <Pressable
    role="button"
    hitSlop={space.s}
    onPress={() => void copy(text, told)}
    onLongPress={() => void copy(text, told)}
    style={styles.copied}>
    <Text style={[type.title, styles.name]}>{name}</Text>
    <Ionicons name="copy-outline" size={18} color={colors.accent} accessibilityLabel="কপি করুন" />
  </Pressable>
);

const styles = StyleSheet.create({
  card: {padding: space.m},
  // On a narrow phone the row's end stands below its texts.
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: space.m},
  picture: {width: 56, height: 56, borderRadius: radius.s, backgroundColor: colors.blank},
  // A mobile number has room on one line.
  texts: {flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 2},
  copied: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  name: {flexShrink: 1},
  aside: {gap: space.s, maxWidth: '42%'},
  below: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  third: {flexGrow: 1, flexBasis: '30%', paddingHorizontal: space.xs},
});
