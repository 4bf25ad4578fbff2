/*
 * Lays out a finished prescription from the booking it is given, without loading anything. The
 * doctor's details come from the first record in `docinfo`, and what was written from the first in
 * `prescriptionInfo`. From top to bottom it draws the doctor, a strip about the patient, the
 * findings beside the medicine, and the note.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {colors, font, space, type} from '../core/ui/tokens';
import type {Booking} from './records';

/**
 * Each pair is a heading and the field of the written record below it, in the order they appear.
 * `as const` keeps the field names literal, so that `written[field]` can be checked against the
 * record's type.
 */
const sections = [
  ['Chief Complain', 'complain'],
  ['On Examination', 'examination'],
  ['Investigation Advised', 'advice'],
  ['Diagnosis', 'diagnosis'],
] as const;

/** A prescription, laid out like a doctor's pad. */
export function DoctorAppPrescriptionDetailsScreen({item}: {item: Booking}) {
  // A missing list or an empty one gives an empty object here and in the next line. The fields are
  // then undefined, which React draws as nothing, where reading them from undefined would throw.
  const {name, degree, cat_name, training, work_place} = item.docinfo?.[0] ?? {};
  const written = item.prescriptionInfo?.[0] ?? {};
  // The doctor's details are drawn twice side by side, and the numbers 3 and 2 are their shares of
  // the width: of 300 left after the gap they take 180 and 120. They serve as keys as well, so
  // they have to differ. The patient's strip uses the place as key, which holds because its four
  // texts never change order.
  return (
    <Page title="আপনার প্রেসক্রিপশন">
      <Card>
        <View style={styles.row}>
          {[3, 2].map(flex => (
            <View key={flex} style={{flex}}>
              <Text style={type.title}>{name}</Text>
              <Text style={type.quiet}>{degree}</Text>
              <Text style={styles.bold}>{cat_name}</Text>
              <Text style={type.quiet}>
                {training}
                {'\n'}
                {work_place}
              </Text>
            </View>
          ))}
        </View>
        <View style={[styles.row, styles.strip]}>
          {[item.patient_name, `ID: ${item.id}`, `Age: ${item.patient_age} `, `Date: ${item.date}`].map((text, place) => (
            <Text key={place} selectable style={styles.cell}>
              {text}
            </Text>
          ))}
        </View>
        <View style={styles.row}>
          <View style={styles.left}>
            {sections.map(([label, field]) => (
              <View key={field}>
                <Text style={[styles.bold, styles.label]}>{label}</Text>
                <Text selectable style={type.quiet}>
                  {written[field]}
                </Text>
              </View>
            ))}
          </View>
          <View style={styles.right}>
            <Text style={type.heading}>Rx,</Text>
            <Text selectable style={[type.body, styles.medicine]}>
              {written.medicine}
            </Text>
          </View>
        </View>
        <View style={[styles.row, styles.foot]}>
          <Text style={styles.bold}>নির্দেশনা:</Text>
          <Text selectable style={[type.body, styles.right]}>
            {written.note}
          </Text>
        </View>
      </Card>
    </Page>
  );
}

/**
 * Gives the colour alone. A style that spreads it must set the width of the sides it wants, or no
 * line appears.
 */
const line = {borderColor: colors.border} as const;
/**
 * Findings and medicine share the width 3 to 7. `right` also lets the note fill what its label
 * leaves free, so changing it moves both.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.s},
  bold: {...type.quiet, fontWeight: 'bold', color: colors.text},
  label: {fontSize: font.tiny},
  strip: {...line, paddingVertical: space.s, borderTopWidth: 1, borderBottomWidth: 1},
  cell: {flex: 1, fontSize: font.tiny, color: colors.text},
  left: {...line, flex: 3, gap: space.m, paddingRight: space.s, borderRightWidth: 1},
  right: {flex: 7},
  medicine: {paddingLeft: space.m},
  foot: {...line, paddingTop: space.s, borderTopWidth: 1},
});
