/*
 * Draws a congratulation for the signed-in member, either as part of a screen or in a sheet over
 * it. The name and picture come from the session, everything else from the caller, so an award
 * can't be shown for another member. The panel calls `onNext` just as it gets it. `showAward`
 * first wraps it so that the sheet closes before the next step begins, and passes no children.
 */
import type {ReactNode} from 'react';
import {ImageBackground, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {fileAddress} from '../servers/servers';
import {once, present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {colors, radius, space, type} from '../ui/tokens';
import {Portrait} from './Portrait';
import {useUser} from './session';

/**
 * Both ways of showing an award take this. Without `onNext` the labels and the last line are plain
 * text that can't be pressed.
 */
export type Award = {
  /** What has been reached. Empty ones stay away. */
  labels: readonly (string | null | undefined)[];
  greeting?: string;
  /** A last line below the greeting. */
  closing?: string;
  /**
   * Put between fixed words as it comes; nothing here parses or formats it.
   */
  date?: string;
  /** Where the labels and the last line lead. */
  onNext?: () => unknown;
};

/** What the signed-in member has reached, as a congratulation. Below it there's room for what can be done with it. */
export function AwardPanel({labels, greeting, closing, date, onNext, children}: Award & {children?: ReactNode}) {
  // With nobody signed in both stay undefined: the name is blank and `Portrait` falls back to its
  // icon.
  const {pic, userName} = useUser() ?? {};
  const role = onNext && 'button';
  // Empty texts become null here, because React Native doesn't take bare strings outside a `Text`.
  return (
    <View style={styles.panel}>
      <ImageBackground source={require('../../../assets/flaires.png')} resizeMode="cover" style={styles.band} imageStyle={styles.flares}>
        <View style={styles.ring}>
          <Portrait uri={pic && fileAddress('profile', pic)} size={110} />
        </View>
      </ImageBackground>
      <Text style={type.heading}>{userName}</Text>
      <View style={styles.labels}>
        {labels.map((label, place) =>
          label ? (
            <Pressable key={place} role={role} disabled={!onNext} onPress={onNext} style={styles.label}>
              <Text style={styles.caption}>{label}</Text>
            </Pressable>
          ) : null,
        )}
      </View>
      {greeting ? <Text style={[type.body, styles.centred]}>{greeting}</Text> : null}
      {closing ? (
        <Text role={onNext && 'link'} onPress={onNext} style={[type.title, styles.centred, onNext && styles.link]}>
          {closing}
        </Text>
      ) : null}
      {date ? <Text style={type.quiet}>{`অর্জনের তারিখ : ${date} ইং`}</Text> : null}
      {children}
    </View>
  );
}

/** Shows it over the screen. */
export const showAward = once(({onNext, ...award}: Award) =>
  present<void>(close => (
    <Sheet open centred onClose={close}>
      <ScrollView>
        <AwardPanel {...award} onNext={onNext && (() => (close(), onNext()))} />
      </ScrollView>
    </Sheet>
  )),
);

/**
 * The ring is 122 across: the portrait's 110, plus 3 of padding and 3 of border on either side.
 * That leaves 14 above and below it in the band's 150.
 */
const styles = StyleSheet.create({
  panel: {alignItems: 'center', gap: space.m, paddingBottom: space.s},
  band: {height: 150, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', overflow: 'hidden'},
  flares: {width: '100%', height: '100%'},
  ring: {padding: 3, borderWidth: 3, borderRadius: radius.l * 4, borderColor: colors.primary, backgroundColor: colors.white},
  labels: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s},
  label: {minHeight: 40, justifyContent: 'center', paddingHorizontal: space.l, borderRadius: radius.l, backgroundColor: colors.accent},
  caption: {...type.title, color: colors.white},
  centred: {textAlign: 'center'},
  link: {color: colors.accent},
});
