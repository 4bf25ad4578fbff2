import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {noonInDhaka, noonOnPhone, showDay} from './days';
import type {IconName} from './Field';
import {PickField} from './PickField';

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
  disabled?: boolean;
};

/** A day, chosen from the phone's calendar. */
export function DateField({label, value, onChange, until, from, icon = 'calendar-outline', hint, disabled}: DateFieldProps) {
  const shown = showDay(value);
  const choose = () =>
    DateTimePickerAndroid.open({
      value: noonOnPhone(shown ? value : (until ?? new Date())),
      maximumDate: until && noonOnPhone(until),
      minimumDate: from && noonOnPhone(from),
      onChange: ({type}, day) => {
        if (type === 'set' && day) onChange(noonInDhaka(day.getFullYear(), day.getMonth() + 1, day.getDate()));
      },
    });
  return <PickField label={label} icon={icon} hint={hint} disabled={disabled} shown={shown} empty="তারিখ নির্বাচন করুন" pick={choose} />;
}
