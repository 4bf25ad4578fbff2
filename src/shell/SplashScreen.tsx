/*
 * Draws the start picture: growing discs around the logo, and below them a band with the name and
 * the version, its upper edge covered by two waves. It holds no state and loads no data; `Motion`
 * keeps the discs moving. The sizes are worked out once, when the module loads, so they don't
 * follow a later change of the window.
 */
import {Dimensions, StatusBar, StyleSheet, Text, View} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';
import {appVersion} from '../core/device/appVersion';
import {Image} from '../core/ui/Image';
import {Motion} from '../core/ui/Motion';
import {colors, font, screenWidth} from '../core/ui/tokens';

/** Stands while the stored sign-in is read. It's the first thing that a slow phone draws, so it takes no library of its own. */
export const SplashScreen = () => (
  <View style={styles.screen}>
    <StatusBar barStyle="light-content" />
    <View style={styles.status} />
    <View style={styles.middle}>
      <Motion repeat from={small} duration={3500} style={[styles.disc, circle(350), {backgroundColor: colors.line}]}>
        <Motion repeat from={small} duration={3000} style={[circle(300), {backgroundColor: colors.border}]} />
      </Motion>
      <Motion repeat from={small} duration={2000} style={[styles.disc, circle(logo + 50), {backgroundColor: colors.white}]}>
        <Image source={require('../../assets/logo.png')} style={{width: logo, height: logo}} />
      </Motion>
    </View>
    <View style={styles.band}>
      <Image source={require('../../assets/wave.png')} style={[styles.wave, styles.rear]} />
      <Image source={require('../../assets/wave.png')} style={[styles.wave, styles.front]} />
      <Text style={styles.name}>KIVO</Text>
      <Text style={[styles.name, styles.slogan]}>My Digital Bussiness Platform</Text>
      <Text style={styles.version}>Version: {appVersion}</Text>
    </View>
  </View>
);

/**
 * Shared by the three moving discs: each starts at 0.3 of its size, so the one of 350 begins 105
 * across. It may stand below the component, which reads it only when drawn.
 */
const small = {scale: 0.3};
/**
 * Height of the waves. On a screen 360 wide it is 64.8: the rear wave ends right at the band's
 * edge, and the front one, 8 lower, overlaps the band.
 */
const crest = screenWidth * 0.18;
/**
 * Follows the window's height: 800 gives a logo of 100 and a white disc of 150 around it.
 */
const logo = Dimensions.get('window').height * 0.15 - 20;
/**
 * A radius of half the size makes the square round: 300 gets 150.
 */
const circle = (size: number) => ({width: size, height: size, borderRadius: size / 2});

/**
 * Must stay below `crest`, which is read here while the module loads.
 */
const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: colors.white},
  status: {height: initialWindowMetrics?.insets.top, backgroundColor: colors.accent},
  middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  disc: {position: 'absolute', alignItems: 'center', justifyContent: 'center'},
  band: {alignItems: 'center', paddingBottom: initialWindowMetrics?.insets.bottom, backgroundColor: colors.primary},
  wave: {position: 'absolute', width: '120%', height: crest},
  rear: {top: -crest, left: 0, opacity: 0.7},
  front: {top: 8 - crest, right: 0},
  name: {fontSize: font.header, lineHeight: 26, color: colors.white},
  slogan: {marginTop: -5, marginBottom: 10},
  version: {marginBottom: 10, fontSize: 14, color: colors.border},
});
