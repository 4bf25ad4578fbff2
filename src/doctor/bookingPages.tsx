import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openChat} from '../core/messages/openChat';
import {openRoute} from '../core/routes/openRoute';
import {Bar} from '../core/ui/Banner';
import {Button, Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {settings} from '../settings';
import type {Booking} from './records';

/** Photos that a patient has sent along. Nobody is to carry them out of the app. */
function Photos({title, folder, names}: {title: string; folder: 'prescription' | 'report'; names?: string | null}) {
  if (!names) return null;
  const pictures = names.split(',').map(name => `${settings.web}/shopapp/doctorImage/${folder}/${name}`);
  return (
    <View>
      <Bar title={title} />
      {pictures.map((uri, first) => (
        <Pressable
          key={uri}
          role="button"
          aria-label={`${title} ${first + 1}`}
          onPress={() => void showPictures(pictures, {first, noSaving: true})}>
          <Image source={{uri}} resizeMode="contain" style={styles.photo} />
        </Pressable>
      ))}
    </View>
  );
}

/** What the patient has told, below a booking's own lines. */
const Told = ({booking: {patient_description, prescription, report}}: {booking: Booking}) => (
  <>
    <Card title="রুগীর বিবরণ:">
      <Text selectable style={type.body}>
        {patient_description}
      </Text>
    </Card>
    <Photos title="রুগীর পূর্ববর্তী প্রেসক্রিপশন" folder="prescription" names={prescription} />
    <Photos title="রুগীর পূর্ববর্তী রিপোর্ট" folder="report" names={report} />
  </>
);

/** A booking as its patient sees it. */
export function ApoinmentHistoryDetailsScreen({item}: {item: Booking}) {
  const [chat, calling] = useAction(() => openChat(item.doc_uid, 'এই ডাক্তারের চ্যাট অপশন এখনো সক্রিয় নয়'));
  return (
    <Page title={`রুগী: ${item.patient_name}`}>
      <Told booking={item} />
      <Button caption="ডাক্তারের সাথে চ্যাট করুন" busy={calling} onPress={chat} />
    </Page>
  );
}

const titleOf = ({patient_name}: Booking) => `${patient_name} এর বিস্তারিত বিবরণ`;
const ForDoctor = ({booking}: {booking: Booking}) => (
  <>
    <Card>
      <DetailRows
        rows={[
          ['নামঃ', booking.patient_name],
          ['মোবাইল নাম্বারঃ', booking.patient_mobile],
          ['রোগীর ধরনঃ', booking.patient_category],
          ['সিডিউল টাইমঃ', booking.schedule_time],
        ]}
      />
    </Card>
    <Told booking={booking} />
  </>
);

/** A patient whom the doctor has yet to see. */
export function TimeLineDetailsScreen({item}: {item: Booking}) {
  const [chat, calling] = useAction(() => openChat(item.patient_uid, 'এই রুগীর চ্যাট অপশন এখনো সক্রিয় নয়'));
  return (
    <View style={styles.fill}>
      <Page title={titleOf(item)}>
        <ForDoctor booking={item} />
      </Page>
      <View style={styles.foot}>
        <Buttons row={[{caption: 'ভিডিও কল'}, {caption: 'চ্যাট', busy: calling, onPress: chat}]} />
        <Button caption="সম্পন্ন করুন" color={colors.primary} onPress={() => openRoute('DoctorPrescriptionForm', {postinfo: item})} />
      </View>
    </View>
  );
}

/** One whom the doctor has seen. */
export const VisitHistoryDetailsScreen = ({item}: {item: Booking}) => (
  <Page title={titleOf(item)}>
    <ForDoctor booking={item} />
  </Page>
);

const styles = StyleSheet.create({
  fill: {flex: 1},
  photo: {height: 200, marginTop: space.s, borderRadius: radius.s, backgroundColor: colors.white},
  foot: {gap: space.s, padding: space.m, backgroundColor: colors.white},
});
