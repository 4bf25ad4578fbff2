import Ionicons from '@expo/vector-icons/Ionicons';
import {useContext, type ReactNode} from 'react';
import {KeyboardAvoidingView, Modal, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Covered} from './covered';
import type {IconName} from './Field';
import {StrayTaps} from './StrayTaps';
import {beginningOf} from './texts';
import {ToastHost} from './toast';
import {colors, depth, radius, space, type} from './tokens';

type Props = {
  open: boolean;
  onClose: () => void;
  /** What the back key and a tap beside it do, where that isn't closing. */
  onBack?: () => void;
  title?: string;
  children: ReactNode;
  /** In the middle of the screen instead of at its foot. */
  centred?: boolean;
  /** Can't be closed by the back key or beside it. */
  stays?: boolean;
  /** A tap beside it does nothing: what it shows would have to begin anew. */
  firm?: boolean;
  /** For what is higher than a small phone and doesn't scroll by itself. */
  scrolls?: boolean;
  /** An icon on the upper edge of a centred panel. */
  badge?: IconName;
};

/** A panel over the dimmed screen, from below or in the middle. */
export function Sheet({open, onClose, onBack = onClose, title, children, centred, stays, firm, scrolls, badge}: Props) {
  const {bottom} = useSafeAreaInsets();
  // The phone draws it above everything, the splash screen included.
  const covered = useContext(Covered);
  const close = stays ? undefined : onBack;
  return (
    <Modal visible={open && !covered} transparent animationType={centred ? 'fade' : 'slide'} onRequestClose={close}>
      {/* Never flattened: the phone would draw the panel, which is raised, and all that is in it over the toasts. */}
      <KeyboardAvoidingView behavior="padding" collapsable={false} style={[styles.shade, centred && styles.middle]}>
        {close && !firm ? <Pressable aria-label="বন্ধ করুন" tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} /> : null}
        <View role="dialog" aria-label={title} style={[styles.panel, centred ? styles.box : {paddingBottom: bottom + space.l}]}>
          {badge ? (
            <View style={styles.badge}>
              <Ionicons name={badge} size={32} color={colors.white} />
            </View>
          ) : null}
          {title || !stays ? (
            <View style={styles.head}>
              {/* It may be somebody's name: however long that is, the buttons below stay in reach. */}
              <Text role="heading" numberOfLines={3} style={[type.title, styles.title]}>
                {beginningOf(title)}
              </Text>
              {stays ? null : (
                <Pressable role="button" aria-label="বন্ধ" hitSlop={space.m} onPress={onClose}>
                  <Ionicons name="close" size={24} color={colors.quiet} />
                </Pressable>
              )}
            </View>
          ) : null}
          {scrolls ? (
            <ScrollView persistentScrollbar style={styles.scroll} contentContainerStyle={styles.content}>
              {children}
            </ScrollView>
          ) : (
            children
          )}
        </View>
        <StrayTaps open={open} />
      </KeyboardAvoidingView>
      <ToastHost />
    </Modal>
  );
}

const styles = StyleSheet.create({
  shade: {flex: 1, alignItems: 'center', justifyContent: 'flex-end', backgroundColor: colors.dim},
  middle: {justifyContent: 'center', padding: space.l},
  panel: {
    width: '100%',
    maxWidth: 480,
    maxHeight: '88%',
    gap: space.m,
    padding: space.l,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.white,
    ...depth.sheet,
  },
  scroll: {flexGrow: 0, flexShrink: 1},
  content: {gap: space.m},
  box: {borderRadius: radius.l},
  badge: {
    width: 60,
    height: 60,
    marginTop: -30 - space.l,
    marginBottom: -space.s,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 30,
    borderColor: colors.white,
    backgroundColor: colors.accent,
  },
  head: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  // A browser gives a long word all its width, and what stands behind it none.
  title: {flex: 1, minWidth: 0},
});
