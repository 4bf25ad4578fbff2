import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {Pressable, StyleSheet, Text} from 'react-native';
import {minutesOf, showTime} from './days';
import {FieldFrame, type IconName} from './Field';
import {colors, font} from './tokens';

export type TimeFieldProps = {
  label: string;
  /** A time of the day as the servers write it: "9:05 AM". */
  value: string | null | undefined;
  onChange: (value: string) => void;
  icon?: IconName;
  hint?: string;
  disabled?: boolean;
};

/** A time of the day, chosen from the phone's clock. */
export function TimeField({label, value, onChange, icon = 'time-outline', hint, disabled}: TimeFieldProps) {
  const choose = () => {
    const start = new Date();
    const minutes = minutesOf(value);
    if (!Number.isNaN(minutes)) start.setHours(0, minutes, 0, 0);
    DateTimePickerAndroid.open({
      value: start,
      mode: 'time',
      onChange: ({type}, time) => {
        if (type === 'set' && time) onChange(showTime(time.getHours(), time.getMinutes()));
      },
    });
  };
  return (
    <FieldFrame label={label} icon={icon} hint={hint}>
      <Pressable role="button" aria-label={label} disabled={disabled} onPress={choose} style={styles.shown}>
        <Text style={[styles.text, !value && styles.empty]}>{value || 'সময় নির্বাচন করুন'}</Text>
      </Pressable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  shown: {flex: 1, minHeight: 46, justifyContent: 'center'},
  text: {fontSize: font.title, color: colors.text},
  empty: {color: colors.quiet},
});
