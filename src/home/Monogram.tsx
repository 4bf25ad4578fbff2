import {StyleSheet, Text, View} from 'react-native';
import {colors, font, radius} from '../core/ui/tokens';

const shades = [colors.accent, colors.primary, colors.action, colors.text];

/** Stands for a logo: the initials of a name's first two words, or two letters of its only one, on a colour that goes with them. */
export function Monogram({name}: {name: string}) {
  const [first, second] = name.replace(/ ?\d+/g, '').split(' ');
  const initials = second ? first[0] + second[0] : first.slice(0, 2);
  const shade = [...initials].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % shades.length;
  return (
    <View style={[styles.badge, {backgroundColor: shades[shade]}]}>
      <Text aria-hidden style={styles.initials}>
        {initials}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {width: 110, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: radius.s},
  initials: {fontSize: font.large, fontWeight: 'bold', letterSpacing: 2, color: colors.white},
});
