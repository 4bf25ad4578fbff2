import {useState, type ReactElement} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {feeOf, NO_FEE} from './fee';
import type {Doctor} from './records';
import {dayKey, isPast, slotKey, standingOf, type useSchedule} from './schedule';
import {SlotCard} from './SlotCard';

type Props = {doctor: Doctor; load: ReturnType<typeof useSchedule>; above?: ReactElement};

/** Where a patient picks a day and one of its free times. */
export function ScheduleTab({doctor, load: {data: days, failed, reload}, above}: Props) {
  const [chosen, choose] = useState<{day?: string; slot?: string}>({});
  const day = days?.find(one => dayKey(one) === chosen.day);
  // Somebody else may have taken it since.
  const slot = day?.schedule_array.find(one => slotKey(one) === chosen.slot && standingOf(one) === 'free');
  const goOn = () => {
    if (!day) return toast.warn('Please select any date');
    if (!slot) return toast.warn('Please select any time schedule');
    const {uid: duid, discount, new_patient_fees: fees} = doctor;
    openRoute('PatientInformationScreen', {postinfo: {duid, discount, fees, selecteddate: day.date, selectedtime: slot}});
  };
  if (!days) {
    return (
      <Page above={above}>
        {failed ? (
          <Message text="ডাক্তারের সিডিউল দেখানো যাচ্ছে না।" retry={reload} />
        ) : (
          <Skeleton
            lines={[
              [330, 40],
              [40, 40, 7],
              [40, 40, 7],
              [330, 60],
            ]}
          />
        )}
      </Page>
    );
  }
  return (
    <Page above={above}>
      <Card title="তারিখ নির্বাচন করুন">
        <View role="radiogroup" aria-label="তারিখ নির্বাচন করুন" style={styles.days}>
          {days.map(one => (
            <View key={dayKey(one)} style={styles.place}>
              <Pressable
                role="radio"
                aria-label={one.date}
                aria-checked={one === day}
                disabled={isPast(one)}
                // A time of the day before would be booked for this one.
                onPress={() => choose({day: dayKey(one)})}
                style={[styles.day, isPast(one) && styles.past, one === day && styles.chosen]}>
                <Text style={[styles.number, isPast(one) && styles.dark]}>{one.daymatch}</Text>
              </Pressable>
            </View>
          ))}
        </View>
        {days.every(one => isPast(one)) ? <Text style={type.body}>এই ডাক্তারের সিডিউলে এখন কোনো তারিখ নেই।</Text> : null}
        {day ? (
          <>
            {/* Two months may have a day of this number here. */}
            <Text style={type.title}>তারিখ: {day.date}</Text>
            <List
              key={dayKey(day)}
              horizontal
              data={day.schedule_array}
              keyExtractor={slotKey}
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.slots}
              renderItem={({item}) => <SlotCard slot={item} on={item === slot} choose={() => choose({...chosen, slot: slotKey(item)})} />}
            />
          </>
        ) : null}
      </Card>
      {feeOf(doctor).fee >= 0 ? (
        <Button arrow caption="সামনে এগিয়ে যান" color={colors.primary} onPress={goOn} />
      ) : (
        <Text role="alert" style={type.body}>
          {NO_FEE}
        </Text>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  days: {flexDirection: 'row', flexWrap: 'wrap'},
  place: {width: `${100 / 7}%`, alignItems: 'center', paddingVertical: space.xs},
  day: {width: 38, height: 38, alignItems: 'center', justifyContent: 'center', borderRadius: 19, backgroundColor: colors.accent},
  past: {backgroundColor: colors.border},
  chosen: {backgroundColor: colors.primary},
  number: {...type.title, color: colors.white},
  dark: {color: colors.text},
  slots: {gap: space.s},
});
