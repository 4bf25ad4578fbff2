import {StyleSheet, Text} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {PictureCell} from '../core/ui/PictureCell';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {yearsOf} from './Facts';
import {Fee} from './fee';
import type {Doctor} from './records';
import {doctorPicture} from './requests';

/** A doctor in a list with two to a line. */
export const DoctorTile = ({doctor, picture = doctorPicture(doctor.photo)}: {doctor: Doctor; picture?: string}) => (
  <PictureCell picture={{uri: picture}} name={String(doctor.name ?? '')} onPress={() => openRoute('DoctorAppDoctorScreen', {item: doctor})}>
    <Text numberOfLines={1} style={type.quiet}>
      {doctor.designation}
    </Text>
    <Text style={type.quiet}>অভিজ্ঞতা: {yearsOf(doctor)}</Text>
    <Fee vat centred label="ফি:" of={doctor} />
    <Text style={styles.badge}>{doctor.cat_name}</Text>
  </PictureCell>
);

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: radius.s,
    fontSize: font.tiny,
    color: colors.white,
    backgroundColor: colors.primary,
  },
});
