import {StyleSheet, Text, View} from 'react-native';
import {Button} from './Button';
import {colors, font, space} from './tokens';

type Props = {
  title?: string;
  text: string;
  /** Offers to try again what failed. */
  retry?: () => unknown;
  /** Another way on. */
  action?: string;
  onPress?: () => void;
};

/** What a screen says when it has nothing to show, and the way on. */
export const Message = ({title, text, retry, action = retry && 'আবার চেষ্টা করুন', onPress = retry && (() => void retry())}: Props) => (
  <View style={styles.box}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    <Text style={styles.text}>{text}</Text>
    {action ? <Button caption={action} onPress={onPress} /> : null}
  </View>
);

const styles = StyleSheet.create({
  box: {flexGrow: 1, minHeight: 160, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl},
  title: {fontSize: font.title, fontWeight: '600', color: colors.accent},
  text: {textAlign: 'center', fontSize: font.body, lineHeight: 24, color: colors.quiet},
});
