/*
 * Draws one found donor as a row with a masked or full number and, where there is someone to call,
 * a call button. Only 0 and false, as values or as text, make a number public; null or a missing
 * value counts as private. The same check decides both the number shown and the one dialled, so
 * the two can't disagree. A public donor without a number gets no button, whereas a private one
 * gets the support's number even then.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {dial} from '../core/device/links';
import {memberPicture, Portrait} from '../core/member/Portrait';
import {ItemRow} from '../core/ui/ItemRow';
import {colors, space, type} from '../core/ui/tokens';
import {settings} from '../settings';
import type {Donor} from './requests';
import {shownNumber} from './rules';

/** Public is only what says so. */
const isPrivate = ({isHidden}: Donor) => !['0', 'false'].includes(String(isHidden));

/** For a private number the platform's support answers. */
const numberOf = (donor: Donor) => (isPrivate(donor) ? settings.contact.phone : String(donor.number ?? ''));

/** A donor who was found, and a call. */
export const donorRow = (donor: Donor) => (
  <ItemRow
    sign={<Portrait uri={memberPicture(donor.pic)} size={56} />}
    name={donor.username}
    lines={[
      `ডোনার আইডি : ${donor.id}`,
      `মোবাইল নাম্বার : ${shownNumber(donor.number, isPrivate(donor))}`,
      `লোকেশন : ${donor.district_name ?? ''}`,
    ]}
    end={
      <View style={styles.end}>
        <Text style={styles.group}>{donor.bloodgroup}</Text>
        {numberOf(donor) ? (
          <Pressable role="button" aria-label="কল করুন" hitSlop={space.s} onPress={() => void dial(numberOf(donor))}>
            <Ionicons name="call" size={26} color={colors.good} />
          </Pressable>
        ) : null}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  end: {alignItems: 'center', gap: space.m},
  group: {...type.heading, color: colors.danger},
});
