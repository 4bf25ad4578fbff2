import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {minutesOf, showTime} from './days';
import type {IconName} from './Field';
import {PickField} from './PickField';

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
  return <PickField label={label} icon={icon} hint={hint} disabled={disabled} shown={value ?? ''} empty="সময় নির্বাচন করুন" pick={choose} />;
}
