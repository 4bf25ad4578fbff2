import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {RefreshControl, StyleSheet, Text, View, type ImageSourcePropType} from 'react-native';
import {KeyboardRoom} from '../device/KeyboardRoom';
import {Image} from './Image';
import {Motion, type MotionProps} from './Motion';
import {Scroll} from './Scroll';
import {colors, depth, font, radius, space} from './tokens';

type Props = {
  /** What stands above the sheet: a picture, or else the title on a coloured band. */
  picture?: ImageSourcePropType;
  title?: string;
  text?: string;
  /** Where the sheet comes from. */
  from?: MotionProps['from'];
  /** Pulling the sheet down does this. */
  refresh?: {busy: boolean; reload: () => unknown};
  children: ReactNode;
};

/** A page whose content lies on a sheet that slides into place. */
export const SheetPage = ({picture, title, text, from = {y: 600}, refresh, children}: Props) => (
  // Around all of it: the sheet, while it's on its way, would tell the keyboard a wrong place.
  <KeyboardRoom>
    <View style={styles.page}>
      {picture ? (
        <View style={styles.top}>
          <Image source={picture} resizeMode="contain" style={styles.picture} />
        </View>
      ) : (
        <LinearGradient colors={[colors.primary, '#F6C000']} start={{x: 0, y: 0}} end={{x: 1, y: 0}} style={styles.band}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {text ? <Text style={styles.text}>{text}</Text> : null}
        </LinearGradient>
      )}
      <Motion from={from} duration={500} style={[styles.sheet, picture ? styles.tall : styles.rest]}>
        <Scroll
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          refreshControl={
            refresh && <RefreshControl refreshing={refresh.busy} onRefresh={() => void refresh.reload()} colors={[colors.accent]} />
          }>
          {children}
        </Scroll>
      </Motion>
    </View>
  </KeyboardRoom>
);

const styles = StyleSheet.create({
  page: {flex: 1, overflow: 'hidden', backgroundColor: colors.white},
  top: {flex: 1, paddingVertical: space.s},
  picture: {width: '100%', height: '100%'},
  band: {gap: space.xs, paddingHorizontal: space.xl, paddingTop: space.xl, paddingBottom: space.xl + radius.sheet},
  title: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
  text: {fontSize: font.body, color: colors.white},
  sheet: {borderTopLeftRadius: radius.sheet, borderTopRightRadius: radius.sheet, backgroundColor: colors.white, ...depth.sheet},
  tall: {flex: 2},
  rest: {flex: 1, marginTop: -radius.sheet},
  content: {gap: space.m, padding: space.xl},
});
