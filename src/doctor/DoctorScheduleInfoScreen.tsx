import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {goBack, openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {useReturn} from '../core/ui/inView';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import {askChange, askDeletion} from './changeSlot';
import {DoctorHead, useDocInfo} from './docInfo';
import type {Day, Slot} from './records';
import {dayKey, isPast, slotKey, useSchedule} from './schedule';

/** The days that the signed-in doctor offers, from today on. */
export function DoctorScheduleInfoScreen() {
  const info = useDocInfo();
  const {data, busy, failed, reload} = useSchedule(useUser()!.id);
  useReturn(reload);
  const change = async (slot: Slot) => {
    const ending = await askChange(slot);
    if (ending === 'no') goBack();
    else if (ending !== 'back') await reload();
  };
  const drop = async (slot: Slot) => {
    if (['done', 'unknown'].includes(await askDeletion(slot))) await reload();
  };
  return (
    <Page still>
      <List
        data={data?.filter(day => !isPast(day)) ?? []}
        keyExtractor={dayKey}
        renderItem={({item}) => <DayBox day={item} change={change} drop={drop} />}
        refreshing={busy && data !== undefined}
        onRefresh={() => void reload()}
        ListHeaderComponent={
          <>
            <DoctorHead info={info} busy={busy} />
            <Text role="heading" style={[type.heading, styles.title]}>
              Schedule Information
            </Text>
            {failed && !data ? (
              <Message text="সিডিউল দেখানো যাচ্ছে না।" retry={reload} />
            ) : (
              <Text style={[type.title, styles.title]}>Schedule Date & Time</Text>
            )}
          </>
        }
        ListFooterComponent={<Button arrow caption="Skip" color={colors.quiet} onPress={() => openRoute('DoctorDashboardScreen')} />}
        ListFooterComponentStyle={styles.foot}
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

const DayBox = ({day, change, drop}: {day: Day} & Record<'change' | 'drop', (slot: Slot) => unknown>) => (
  <Card title={day.schedule_date} style={styles.day}>
    {day.schedule_array.map(slot => (
      <View key={slotKey(slot)} style={styles.slot}>
        <Text style={styles.time}>{slot.schedule_time}</Text>
        {(
          [
            ['Edit', 'create-outline', change, colors.accent],
            ['Delete', 'trash-outline', drop, colors.danger],
          ] as const
        ).map(([word, icon, act, color]) => (
          <Pressable
            key={word}
            role="button"
            aria-label={`${word} ${day.schedule_date} ${slot.schedule_time}`}
            hitSlop={space.s}
            onPress={() => void act(slot)}>
            <Ionicons name={icon} size={24} color={color} />
          </Pressable>
        ))}
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  list: {gap: space.s, paddingBottom: space.m},
  title: {paddingTop: space.m, paddingHorizontal: space.m},
  day: {marginHorizontal: space.m},
  slot: {flexDirection: 'row', alignItems: 'center', gap: space.l},
  time: {...type.body, flex: 1, paddingVertical: space.s, paddingHorizontal: space.m, borderRadius: radius.l, backgroundColor: colors.line},
  foot: {padding: space.m},
});
