import {Image, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {useLoad} from '../core/servers/queries';
import {Opinions} from '../core/shop/Ratings';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {useReturn} from '../core/ui/inView';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {colors, radius, space, type} from '../core/ui/tokens';
import {settings} from '../settings';
import {Facts} from './Facts';
import {Fee} from './fee';
import type {Doctor} from './records';
import {askReviews} from './requests';
import {facesOfDoctors, replier} from './reviews';
import {useSchedule} from './schedule';
import {ScheduleTab} from './ScheduleTab';

const withTax = (amount: unknown) => `${showAmount(amount as string)} (ভ্যাটসহ)`;

const Information = ({doctor: {consaltation_fees, foloup_fees, date, bmdc_no}}: {doctor: Doctor}) => (
  <Page>
    <Card title="তাৎক্ষণিক পরামর্শের সময়">
      <Text style={type.body}>শনি-শুক্র (সকাল 10:00 রাত 10:00)</Text>
    </Card>
    <Card>
      <DetailRows
        rows={[
          ['কনসালটেশন ফি', withTax(consaltation_fees)],
          ['ফলো-আপ ফি', withTax(foloup_fees)],
          ['রোগী দেখেছেন', '123'],
          ['কিভো অনলাইন এর সাথে আছেন', date],
          ['পরামর্শের গড় সময়', '10 মিনিট'],
          ['ডাক্তার কোড', bmdc_no],
        ]}
      />
    </Card>
  </Page>
);

const Experience = ({doctor: {myself, experience_details}}: {doctor: Doctor}) => (
  <Page>
    {[myself, experience_details].map((text, place) => (
      <Card key={place}>
        <Text style={type.body}>{text}</Text>
      </Card>
    ))}
  </Page>
);

const Reviews = ({doctor: {uid}}: {doctor: Doctor}) => (
  <Opinions load={useLoad(['doctorReviews', useUser()?.id, String(uid)], () => askReviews(uid))} faces={facesOfDoctors} replier={replier} />
);

/** All about a doctor, and when there's time for a patient. */
export function DoctorAppDoctorDetailsScreen({item: doctor}: {item: Doctor}) {
  // Loaded here, since a tab comes back into view without anything having changed.
  const schedule = useSchedule(doctor.uid);
  useReturn(schedule.reload);
  return (
    <Page title={String(doctor.cat_name)} still>
      <View style={styles.head}>
        <View style={styles.row}>
          <Image source={{uri: settings.doctorPicture}} style={styles.picture} />
          <View style={styles.texts}>
            <Text role="heading" style={type.title}>{doctor.name}</Text>
            <Text style={type.quiet}>{doctor.designation}{'\n'}{doctor.work_place}</Text>
            <Fee vat label="ফি:" of={doctor} />
          </View>
        </View>
        <Facts facts={[['অভিজ্ঞতা', `${doctor.experience_year} + বছর`], ['★ 4.9', '(12) Reviews'], ['BMDC নম্বর', doctor.bmdc_no]]} />
      </View>
      <Tabs
        tabs={[
          {title: 'সিডিউল', draw: () => <ScheduleTab doctor={doctor} load={schedule} />},
          {title: 'তথ্য', draw: () => <Information doctor={doctor} />},
          {title: 'অভিজ্ঞতা', draw: () => <Experience doctor={doctor} />},
          {title: 'রিভিউ', draw: () => <Reviews doctor={doctor} />},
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
