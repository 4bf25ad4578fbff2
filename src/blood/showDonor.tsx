/*
 * Opens a sheet that thanks a donor, showing picture, name and the day of the last donation. The
 * caller passes in everything shown, so nothing is loaded here. The sheet's close handler is the
 * one that present supplies, and closing yields no value.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import {memberPicture, Portrait} from '../core/member/Portrait';
import {Image} from '../core/ui/Image';
import {once, present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {colors, radius, space, type} from '../core/ui/tokens';

/**
 * Not the donor of the search results: the profile screen builds this one from the session's name
 * and picture and the profile's day.
 */
type Donor = {name: string; pic?: string; day: string};

/** Thanks a donor, with the day of the last donation. */
export const showDonor = once(({name, pic, day}: Donor) =>
  present<void>(close => (
    <Sheet scrolls open centred onClose={close}>
      <View style={styles.card}>
        <View style={styles.band}>
          <Image source={require('../../assets/flaires.png')} style={styles.confetti} />
          <Portrait uri={memberPicture(pic)} size={96} />
        </View>
        <Text style={type.heading}>{name}</Text>
        <Text style={[type.title, styles.red]}>রক্ত দিন ,সুস্থ থাকুন </Text>
        <Text style={type.body}>জীবন বাঁচাতে সহয়তা করুন </Text>
        <Ionicons name="water" size={40} color={colors.danger} />
        <Text style={type.quiet}>সর্বশেষ রক্ত দানের তারিখ</Text>
        {day ? <Text style={type.title}>{day}</Text> : null}
        <Text style={type.quiet}>সৌজন্যে: কিভো ব্লাড ব্যাংক </Text>
      </View>
    </Sheet>
  )),
);

/**
 * The confetti fills the band and comes before the portrait, so the portrait is drawn on top; the
 * hidden overflow clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {alignItems: 'center', gap: space.s},
  band: {
    alignSelf: 'stretch',
    alignItems: 'center',
    padding: space.l,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.danger,
  },
  confetti: {...StyleSheet.absoluteFill, width: '100%', height: '100%'},
  red: {color: colors.danger},
});
