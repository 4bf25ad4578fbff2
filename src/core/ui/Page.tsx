import Ionicons from '@expo/vector-icons/Ionicons';
import type {ReactElement, ReactNode} from 'react';
import {Pressable, RefreshControl, StyleSheet, Text, View, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {KeyboardRoom} from '../device/KeyboardRoom';
import {goBack} from '../routes/openRoute';
import type {IconName} from './Field';
import {Image} from './Image';
import {Scroll} from './Scroll';
import {beginningOf} from './texts';
import {colors, space, type} from './tokens';

type Props = {
  children: ReactNode;
  /** The screen's own name, in a bar with a back arrow. */
  title?: string;
  /** Smaller, below it. */
  notes?: readonly (string | undefined)[];
  /** Before the name, such as the face of whom one talks to. */
  picture?: ImageSourcePropType;
  /** At the bar's end. */
  buttons?: readonly {icon: IconName; label: string; onPress: () => unknown; disabled?: boolean}[];
  /** What the arrow does, where it doesn't leave the screen. */
  onBack?: () => void;
  /** Pulling the page down does this. */
  refresh?: {busy: boolean; reload: () => unknown};
  /** Scrolls with the content, from edge to edge. */
  above?: ReactElement;
  /** For content that scrolls by itself, such as a list. */
  still?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The frame of a screen: its background, its margins, and room for the keyboard, above which the field stays in view. */
export const Page = ({children, title, refresh, above, still, style, ...bar}: Props) => (
  <View style={styles.page}>
    {title ? <TitleBar title={title} {...bar} /> : null}
    <KeyboardRoom>
      {still ? (
        <View style={[styles.fill, style]}>{children}</View>
      ) : (
        <Scroll
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={above ? styles.whole : [styles.content, style]}
          refreshControl={
            refresh && <RefreshControl refreshing={refresh.busy} onRefresh={() => void refresh.reload()} colors={[colors.accent]} />
          }>
          {above}
          {above ? <View style={[styles.content, style]}>{children}</View> : children}
        </Scroll>
      )}
    </KeyboardRoom>
  </View>
);

const TitleBar = ({
  title,
  notes = [],
  picture,
  buttons = [],
  onBack = goBack,
}: Pick<Props, 'notes' | 'picture' | 'buttons' | 'onBack'> & {title: string}) => (
  <View style={styles.bar}>
    <Pressable role="button" aria-label="ফিরে যান" hitSlop={space.m} onPress={onBack}>
      <Ionicons name="arrow-back" size={24} color={colors.accent} />
    </Pressable>
    {picture ? <Image source={picture} style={styles.picture} /> : null}
    <View style={styles.title}>
      <Text role="heading" numberOfLines={2} style={type.title}>
        {beginningOf(title)}
      </Text>
      {notes.map(note =>
        note ? (
          <Text key={note} style={type.quiet}>
            {beginningOf(note)}
          </Text>
        ) : null,
      )}
    </View>
    {buttons.map(({icon, label, onPress, disabled}) => (
      <Pressable
        key={label}
        role="button"
        aria-label={label}
        hitSlop={space.s}
        disabled={disabled}
        onPress={() => void onPress()}
        style={disabled && styles.faded}>
        <Ionicons name={icon} size={24} color={colors.accent} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.screen},
  bar: {
    minHeight: 52,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  picture: {width: 40, height: 40, borderRadius: 20, backgroundColor: colors.blank},
  title: {flex: 1},
  faded: {opacity: 0.6},
  fill: {flex: 1},
  whole: {flexGrow: 1},
  content: {flexGrow: 1, gap: space.m, padding: space.m},
});
