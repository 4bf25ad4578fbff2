/*
 * Shows the signed-in doctor's head and a menu leading to the parts of the profile. A single
 * `useDocInfo` result feeds the head, the page's refresh and the message about a failure.
 */
import {StyleSheet, View} from 'react-native';
import {MenuRow, type MenuRowProps} from '../core/ui/MenuRow';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';
import {DoctorHead, useDocInfo} from './docInfo';

const menu: MenuRowProps[] = [
  {title: 'Basic Information', icon: 'person-outline', to: 'DoctorBasicInfoScreen'},
  {title: 'Personal Information', icon: 'chatbox-ellipses-outline', to: 'DoctorMySelfInfoScreen'},
  {title: 'Experience Information', icon: 'briefcase-outline', to: 'DoctorExperienceInfoScreen'},
  {title: 'Fees Information', icon: 'cash-outline', to: 'DoctorFeesInfoScreen'},
  {title: 'Schedule Information', icon: 'calendar-outline', to: 'DoctorScheduleInfoScreen'},
];

/** What patients see of the signed-in doctor, part by part. */
export function DoctorProfileScreen() {
  const info = useDocInfo();
  // The message needs both a failure and no data, so a failed refresh doesn't cover details that
  // are already there. The menu is drawn either way, since its rows don't depend on the load.
  return (
    <Page refresh={info.refresh} style={styles.page}>
      <DoctorHead info={info} />
      <View style={styles.menu}>
        {info.failed && !info.data ? <Message text="আপনার প্রোফাইল দেখানো যাচ্ছে না।" retry={info.reload} /> : null}
        {menu.map(row => (
          <MenuRow key={row.title} {...row} />
        ))}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({page: {gap: 0, padding: 0}, menu: {gap: space.s, padding: space.m}});
