/*
 * Shows a doctor's head above four tabs: times, information, experience and reviews. The screen
 * itself holds both loads, the schedule and the list that `doctor` comes from, and asks for both
 * again when it comes back into view. Head and tabs draw that `doctor`, while the `item` from the
 * route serves to start the two hooks.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Image} from '../core/ui/Image';
import {useReturn} from '../core/ui/inView';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {colors, radius, space, type} from '../core/ui/tokens';
import {settings} from '../settings';
import {useColleagues} from './colleagues';
import {Experience, Information, Reviews} from './doctorTabs';
import {Facts, yearsOf} from './Facts';
import {Fee} from './fee';
import type {Doctor} from './records';
import {useSchedule} from './schedule';
import {ScheduleTab} from './ScheduleTab';

/** All about a doctor, and when there's time for a patient. */
export function DoctorAppDoctorDetailsScreen({item}: {item: Doctor}) {
  // Loaded here, since a tab comes back into view without anything having changed.
  const schedule = useSchedule(item.uid);
  useReturn(schedule.reload);
  // Whoever comes back from the booking may have been refused for an old fee.
  const {list, doctor} = useColleagues(item, {later: true});
  // `item` stays as it was when the screen was opened, so a changed fee can reach the head and the
  // tabs through `doctor` alone. Drawing from `item` would undo this renewal.
  useReturn(list.renew);
  // Built here but placed by the tabs: `Tabs` takes it as `above`, and each `draw` hands what it
  // gets on to its own tab.
  const head = (
    <View style={styles.head}>
      <View style={styles.row}>
        <Image source={{uri: settings.doctorPicture}} style={styles.picture} />
        <View style={styles.texts}>
          <Text role="heading" style={type.title}>
            {doctor.name}
          </Text>
          <Text style={type.quiet}>
            {doctor.designation}
            {'\n'}
            {doctor.work_place}
          </Text>
          <Fee vat label="ফি:" of={doctor} />
        </View>
      </View>
      <Facts
        facts={[
          ['অভিজ্ঞতা', yearsOf(doctor, '+ বছর')],
          ['★ 4.9', '(12) Reviews'],
          ['BMDC নম্বর', doctor.bmdc_no],
        ]}
      />
    </View>
  );
  // A doctor without a category gets an empty title; without the `??` the title would read
  // "undefined".
  return (
    <Page title={String(doctor.cat_name ?? '')} still>
      <Tabs
        above={head}
        tabs={[
          {title: 'সিডিউল', draw: above => <ScheduleTab above={above} doctor={doctor} load={schedule} />},
          {title: 'তথ্য', draw: above => <Information above={above} doctor={doctor} />},
          {title: 'অভিজ্ঞতা', draw: above => <Experience above={above} doctor={doctor} />},
          {title: 'রিভিউ', draw: above => <Reviews above={above} doctor={doctor} />},
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: {gap: space.s, padding: space.m, backgroundColor: colors.white},
  row: {flexDirection: 'row', gap: space.m},
  picture: {width: 84, height: 84, borderRadius: radius.m, backgroundColor: colors.blank},
  texts: {flex: 1},
});
