import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {Pressable, StyleSheet, Text} from 'react-native';
import {noonInDhaka, showDay} from './days';
import {FieldFrame, type IconName} from './Field';
import {colors, font} from './tokens';

export type DateFieldProps = {
  label: string;
  /** Noon in Dhaka of the chosen day, or what a server stored. */
  value: Date | string | null | undefined;
  onChange: (value: Date) => void;
  /** The last day that can be chosen. */
  until?: Date;
  from?: Date;
  icon?: IconName;
  hint?: string;
};

/** A day, chosen from the phone's calendar. */
export function DateField({label, value, onChange, until, from, icon = 'calendar-outline', hint}: DateFieldProps) {
  const shown = showDay(value);
  const choose = () =>
    DateTimePickerAndroid.open({
      value: shown ? new Date(value!) : (until ?? new Date()),
      maximumDate: until,
      minimumDate: from,
      onChange: ({type}, day) => {
        if (type === 'set' && day) onChange(noonInDhaka(day.getFullYear(), day.getMonth() + 1, day.getDate()));
      },
    });
  return (
    <FieldFrame label={label} icon={icon} hint={hint}>
      <Pressable role="button" aria-label={label} onPress={choose} style={styles.shown}>
        <Text style={[styles.text, !shown && styles.empty]}>{shown || 'তারিখ নির্বাচন করুন'}</Text>
      </Pressable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  shown: {flex: 1, minHeight: 46, justifyContent: 'center'},
  text: {fontSize: font.title, color: colors.text},
  empty: {color: colors.quiet},
});
