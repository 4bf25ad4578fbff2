/*
 * Lets a doctor offer one day with any number of times. The times are a single form value: `Times`
 * changes nothing in place but hands a new array to `onChange`, and the form checks, confirms and
 * sends it with the day. The form is made by a function, so the proposed date is that of the
 * moment it is built and not of the module's loading.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, View} from 'react-native';
import {postSigned} from '../core/member/asMember';
import {moneyScreen} from '../core/money/MoneyForm';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {isoDay} from '../core/ui/days';
import type {OwnField} from '../core/ui/Form';
import {catchStrayTap} from '../core/ui/StrayTaps';
import {TimeField} from '../core/ui/TimeField';
import {toast} from '../core/ui/toast';
import {colors, space} from '../core/ui/tokens';

/** A time as the server takes it. */
type Time = {itemid: number; from: string; to: string};
/**
 * Shared by each form that is built, which works because adding, dropping and changing all make
 * new arrays and objects.
 */
const first: Time[] = [{itemid: 1, from: '', to: ''}];

/** The times of one day. */
function Times({value: times, onChange, disabled}: OwnField<Time[]>) {
  const add = () => {
    // The new time comes up below the finger, with its cross.
    catchStrayTap();
    // One more than the highest number in use: after 2 is dropped from 1, 2, 3 the next is 4,
    // where counting the rows would give a second 3. The 0 covers an empty list, whose next number
    // is 1.
    onChange([...times, {itemid: Math.max(0, ...times.map(({itemid}) => itemid)) + 1, from: '', to: ''}]);
  };
  const drop = (id: number) => {
    // The rows below move up, so a second tap on the same spot could hit the cross of another
    // time.
    catchStrayTap();
    // The last time may be dropped too; the form's check then refuses to save.
    onChange(times.filter(({itemid}) => itemid !== id));
  };
  // Rows are keyed by `itemid`, so each keeps its fields when one above it goes. The labels count
  // by place instead and stay 1, 2, 3 without gaps.
  return (
    <>
      {times.map(({itemid, ...time}, place) => (
        <View key={itemid} style={styles.row}>
          <View style={styles.times}>
            {(['from', 'to'] as const).map(end => (
              <View key={end} style={styles.time}>
                <TimeField
                  label={`${end === 'from' ? 'শুরু' : 'শেষ'} ${place + 1}`}
                  value={time[end]}
                  onChange={value => onChange(times.map(other => (other.itemid === itemid ? {...other, [end]: value} : other)))}
                  disabled={disabled}
                />
              </View>
            ))}
          </View>
          <Pressable
            role="button"
            aria-label={`সময় ${place + 1} বাদ দিন`}
            hitSlop={space.s}
            disabled={disabled}
            onPress={() => drop(itemid)}
            style={styles.drop}>
            <Ionicons name="close-circle-outline" size={28} color={colors.danger} />
          </Pressable>
        </View>
      ))}
      <Button small caption="সময় যোগ করুন" disabled={disabled} onPress={add} />
    </>
  );
}

/** Offers patients a day with its times. */
export const DoctorScheduleAddFormScreen = moneyScreen(
  () =>
    transfer({
      title: 'Schedule Add Form',
      movesNothing: true,
      fields: [
        {name: 'date', label: 'তারিখ', kind: 'date', value: new Date()},
        {name: 'times', label: 'সময়', kind: 'own', value: first, draw: (field: OwnField<Time[]>) => <Times {...field} />},
      ],
      close: 'Cancel',
      submit: 'Save',
      // `every` is true for an empty array, so the length has to be asked as well. One time with a
      // start but no end is enough to refuse the whole day.
      checks: ({times}) => [[times.length > 0 && times.every(({from, to}) => from && to), 'প্রতিটি সময়ের শুরু ও শেষ নির্বাচন করুন']],
      question: {title: 'Add Schedule', text: 'Are you sure want to Add Schedule?'},
      // The times travel as JSON text inside an object under `arr`, with their `itemid`, so gaps
      // left by dropped rows are sent along.
      send: async ({date, times}) =>
        outcomeIn(
          await postSigned(
            'doctor',
            {DoctorScheduleAdd: 'add'},
            {schedule_date: isoDay(date), schedule_time: JSON.stringify({arr: times})},
          ),
        ),
      renews: ['doctorSchedule'],
      outcomeAt: () => openRoute('DoctorScheduleInfoScreen'),
      done: (_, {message}) => toast.done(message, {title: 'Successful', hideAfter: 4000}),
    }),
  {keeps: true},
);

/**
 * Two times need 120 each plus the gap to stand side by side. With less room the second wraps, and
 * `flexGrow` then stretches each over its line.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-end', gap: space.s},
  times: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: space.s},
  // Whole with its AM or PM: on a narrow phone one lies below the other.
  time: {flexGrow: 1, flexBasis: 120},
  drop: {minHeight: 48, justifyContent: 'center'},
});
