/*
 * Shows one doctor in a card, with a button to the details, and below it a list of colleagues in
 * two columns. Both come from `useColleagues`, so renewing the list on return also serves the
 * card. The button passes on `doctor` and not the `item` this screen was given, so the details
 * start from the newer record.
 */
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {settings} from '../settings';
import {Bar} from '../core/ui/Banner';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Image} from '../core/ui/Image';
import {useReturn} from '../core/ui/inView';
import {PagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useColleagues} from './colleagues';
import {DoctorTile} from './DoctorTile';
import {Facts, yearsOf} from './Facts';
import {Fee} from './fee';
import type {Doctor} from './records';

/**
 * Standing outside the component, it stays the same function from one render to the next, so the
 * list isn't given a new way to draw its rows each time.
 */
const tile = (doctor: Doctor) => <DoctorTile doctor={doctor} />;

/** One doctor, and the others of the same kind. */
export function DoctorAppDoctorScreen({item}: {item: Doctor}) {
  // Used for the page's title and for the bar above the colleagues. It is read from `item`, so it
  // doesn't change when the list is renewed.
  const category = String(item.cat_name ?? '');
  const {list, doctor} = useColleagues(item);
  useReturn(list.renew);
  // Handed to the list as its header, so picture, card and bar scroll away with the rows. A
  // scrolling page around the list would put one scroller inside another.
  const head = (
    <>
      <Image source={{uri: settings.doctorsPicture}} style={styles.picture} />
      <Card style={styles.card}>
        <Text role="heading" style={[type.heading, styles.centred]}>
          {doctor.name}
        </Text>
        <Text style={[type.quiet, styles.centred]}>
          {doctor.designation}
          {'\n'}
          {doctor.work_place}
        </Text>
        <Facts
          facts={[
            ['অভিজ্ঞতা', yearsOf(doctor)],
            ['রিভিউ', '★ 4.9 (125)'],
            ['ফি', <Fee key="fee" of={doctor} />],
          ]}
        />
        <Button
          color={colors.primary}
          caption="এপয়েন্টমেন্ট বুকিং করুন"
          onPress={() => openRoute('DoctorAppDoctorDetailsScreen', {item: doctor})}
        />
      </Card>
      <View style={styles.more}>
        <Bar title={`${category} আরো ডাক্তারবৃন্দ`} />
      </View>
    </>
  );
  // `columnWrapperStyle` is allowed in React Native just with more than one column, so it has to
  // go if `numColumns` becomes 1. The empty fragment stands in for a message when there are no
  // rows, since the head already fills the screen.
  return (
    <Page title={category} still>
      <PagedList
        list={list}
        row={tile}
        numColumns={2}
        columnWrapperStyle={styles.pair}
        contentContainerStyle={styles.list}
        ListHeaderComponent={head}
        empty={<></>}
      />
    </Page>
  );
}

/**
 * The card's negative top margin pulls it up over the lower edge of the picture.
 */
const styles = StyleSheet.create({
  list: {flexGrow: 1, gap: space.s, paddingBottom: space.m},
  pair: {gap: space.s, paddingHorizontal: space.s},
  // The card is what people came for: a small phone has to show all of it.
  picture: {width: '100%', height: 180, backgroundColor: colors.blank},
  card: {marginTop: -space.xxl, marginHorizontal: space.m, borderRadius: radius.l},
  centred: {textAlign: 'center'},
  more: {marginTop: space.s},
});
