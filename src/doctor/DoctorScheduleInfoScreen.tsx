import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {postSigned} from '../core/member/signed';
import {goBack, openRoute} from '../core/routes/openRoute';
import {main} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {isoDay} from '../core/ui/days';
import {useReturn} from '../core/ui/inView';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {accepted} from '../core/ui/useAction';
import {DoctorHead, useDocInfo} from './docInfo';
import type {Day, Slot} from './records';
import {isPast, slotKey, useSchedule} from './schedule';

const askChange = ({id, slid, schedule_date, schedule_time, sepertetime: [from, to] = []}: Slot) =>
  askAndSend({
    title: 'Edit Profile',
    text: `Are you sure want to edit Schedule Time?\n${schedule_date}, ${schedule_time}`,
    fields: [
      {name: 'date', label: 'তারিখ', kind: 'date', value: schedule_date},
      {name: 'from', label: 'শুরু', kind: 'time', value: from, required: 'সময় নির্বাচন করুন'},
      {name: 'to', label: 'শেষ', kind: 'time', value: to, required: 'সময় নির্বাচন করুন'},
    ],
    yes: 'Update',
    no: 'Cancel',
    async send({date, from: fromtime1, to: totime1}) {
      const change = {schedule_date: isoDay(date), fromtime1, totime1, itemid: id, serialid: slid};
      const {message} = accepted(await postSigned('doctor', {DoctorScheduleUpdate: 'edit'}, change));
      toast.done(message, {title: 'Successful', hideAfter: 4000});
    },
  });

const askDeletion = ({id: sid, slid, schedule_date, schedule_time}: Slot) =>
  askAndSend({
    title: 'Delete Schedule',
    text: `Are you sure want to delete Schedule Time?\n${schedule_date}, ${schedule_time}`,
    yes: 'YES',
    no: 'NO',
    async send() {
      accepted(await main('doctor', {getDeleteScheduleTime: 1, sid, slid}));
      toast.done('Schedule Time Deleted Successfully!.', {title: 'Deleted successfully'});
    },
  });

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
        keyExtractor={({schedule_date}) => schedule_date}
        renderItem={({item}) => <DayBox day={item} change={change} drop={drop} />}
        refreshing={busy && data !== undefined}
        onRefresh={() => void reload()}
        ListHeaderComponent={
          <>
            <DoctorHead info={info} busy={busy} />
            <Text role="heading" style={[type.heading, styles.title]}>Schedule Information</Text>
            {failed && !data ? <Message text="সিডিউল দেখানো যাচ্ছে না।" retry={reload} /> : <Text style={[type.title, styles.title]}>Schedule Date & Time</Text>}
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
        {([['Edit', 'create-outline', change, colors.accent], ['Delete', 'trash-outline', drop, colors.danger]] as const).map(([word, icon, act, color]) => (
          <Pressable key={word} role="button" aria-label={`${word} ${day.schedule_date} ${slot.schedule_time}`} hitSlop={space.s} onPress={() => void act(slot)}>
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
