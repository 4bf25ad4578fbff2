import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Image} from '../ui/Image';
import {VoucherCard} from '../ui/SharedStyles/wallet';
import {colors, font, space} from '../ui/tokens';
import {cardTools} from './cardTools';

type Props = {
  /** Position of its colours in `cardTools`. */
  look: number;
  title: string;
  text?: string;
  /** What stands on the badge: an amount or an action. */
  badge: string;
  /** A word in its lower corner. */
  corner?: string;
  onPress?: () => void;
  /** What else the card shows, below its texts. */
  children?: ReactNode;
};

const across = {start: {x: 0, y: 0}, end: {x: 1, y: 0}};

/** A gradient card for an offer, a request or a sum, with its amount on a badge. */
export function PointCard({look, title, text, badge, corner, onPress, children}: Props) {
  const {l1, l2, picture} = cardTools[look];
  return (
    <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress} style={({pressed}) => pressed && styles.pressed}>
      <LinearGradient {...across} colors={l1} style={[VoucherCard.wizardItem, styles.card]}>
        <Image source={picture} style={VoucherCard.picture} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {text ? <Text style={styles.text}>{text}</Text> : null}
          {children}
        </View>
        <LinearGradient {...across} colors={l2} style={VoucherCard.rightside}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.badge, badge.length > 11 && styles.long]}>
            {badge}
          </Text>
        </LinearGradient>
        {corner ? <Text style={styles.corner}>{corner}</Text> : null}
      </LinearGradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: {opacity: 0.8},
  card: {width: '100%', marginVertical: 0, overflow: 'hidden'},
  texts: {flex: 1, gap: space.xs, paddingRight: space.s},
  title: {fontSize: font.header, fontWeight: 'bold', color: colors.white},
  text: {fontSize: font.body, lineHeight: 22, color: colors.white},
  corner: {position: 'absolute', right: space.m, bottom: space.xs, fontSize: font.tiny, color: colors.white},
  badge: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
  // A browser would cut it off, where a phone makes it smaller.
  long: {fontSize: font.title},
});
