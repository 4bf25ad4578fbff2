import {Pressable, StyleSheet, Text} from 'react-native';
import {FieldFrame, type IconName} from './Field';
import {colors, font} from './tokens';

type Props = {
  label: string;
  icon?: IconName;
  hint?: string;
  disabled?: boolean;
  /** What was picked, or the words that ask for it. */
  shown: string;
  empty: string;
  pick: () => void;
};

/** For what the phone's own dialogs let people pick, such as a day. */
export const PickField = ({label, icon, hint, disabled, shown, empty, pick}: Props) => (
  <FieldFrame label={label} icon={icon} hint={hint}>
    <Pressable role="button" aria-label={label} disabled={disabled} onPress={pick} style={styles.shown}>
      <Text style={[styles.text, !shown && styles.empty]}>{shown || empty}</Text>
    </Pressable>
  </FieldFrame>
);

const styles = StyleSheet.create({
  shown: {flex: 1, minHeight: 46, justifyContent: 'center'},
  text: {fontSize: font.title, color: colors.text},
  empty: {color: colors.quiet},
});
