/*
 * Shows patients the way to their own records and, below it, the doctors who are online. One load
 * drives the screen: with data it draws a list, and without it `nothing` chooses between a
 * skeleton, a message with a retry and a message that nobody is online. The three headers are
 * built from one another, so the tiles to the patient's records stay in reach in each of these
 * states.
 */
import {StyleSheet} from 'react-native';
import {goBack, openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {settings} from '../settings';
import {Bar} from '../core/ui/Banner';
import {useReturn} from '../core/ui/inView';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {space} from '../core/ui/tokens';
import {DoctorTile} from './DoctorTile';
import type {Doctor} from './records';
import {askOnline} from './requests';
import {Slides} from './Slides';

const slides = [
  {label: 'অনলাইন ডক্টর', picture: require('../../assets/home/doctor.webp')},
  {label: 'কিভো', picture: require('../../assets/home/banner.webp')},
  {label: 'ক্যাশ পয়েন্ট', picture: require('../../assets/banner/bn-agent.jpg')},
];

const tiles: Tile[] = [
  {title: 'বর্তমান এপয়েন্টমেন্ট', icon: 'medkit', look: 'rose', press: () => openRoute('ApoinmentHistoryScreen')},
  {title: 'আমার প্রেসক্রিপশন', icon: 'document-text', look: 'blue', press: () => openRoute('DoctorAppPrescriptionScreen')},
  {title: 'ট্রানজেকশন হিস্ট্রি', icon: 'list', look: 'amber', press: () => openRoute('DoctorAppTransectionHistory')},
];

/**
 * These headers depend on no state and are made once. React skips an element that is the same as
 * in the last render, so the slides aren't drawn anew when the list reloads.
 */
const own = <Tiles band tiles={tiles} />;

/**
 * For the time of loading: slides and tiles, but not yet the bar saying that doctors are online.
 */
const top = (
  <>
    <Slides slides={slides} />
    {own}
  </>
);

const head = (
  <>
    {top}
    <Bar title="বিশেষজ্ঞ ডাক্তারবৃন্দ অনলাইনে আছেন" />
  </>
);

const draw = ({item}: {item: Doctor}) => <DoctorTile doctor={item} picture={settings.doctorPicture} />;

/** The patients' way in: their own records, and the doctors who are online. */
export function DoctorAppMainScreen() {
  // Whether there is data is asked first below, so a reload that fails while `data` is set leaves
  // the list standing. An empty array counts as data too; the message that nobody is online needs
  // null or undefined.
  const {data, busy, failed, reload} = useLoad(['doctorsOnline'], askOnline);
  useReturn(reload);
  // The order matters: a retry after a failure has no data and is busy, so it shows the skeleton
  // again and not the old message. Data that is null has been answered, so reloading it keeps the
  // message in place.
  const nothing = () => {
    // What the patients have booked and paid is there without any doctor, and before the servers have told of one.
    if (busy && data === undefined) {
      return (
        <Page above={top}>
          <Skeleton lines={[[150, 200, 2]]} />
        </Page>
      );
    }
    return (
      <Page above={own}>
        {failed ? (
          <Message text="ডাক্তারদের তালিকা দেখানো যাচ্ছে না।" retry={reload} />
        ) : (
          <Message text="দুঃখিত! এই মুহূর্তে অনলাইনে কোন ডাক্তার নেই।" action="Go Back" onPress={goBack} />
        )}
      </Page>
    );
  };
  // Pulling down and coming back into view run the same `reload`, and `busy` turns the spinner for
  // both.
  return (
    <Page title="কিভো অনলাইন ডাক্তার" still>
      {data ? (
        <List
          data={data}
          renderItem={draw}
          keyExtractor={({id}) => String(id)}
          numColumns={2}
          columnWrapperStyle={styles.pair}
          contentContainerStyle={styles.list}
          ListHeaderComponent={head}
          refreshing={busy}
          onRefresh={() => void reload()}
        />
      ) : (
        nothing()
      )}
    </Page>
  );
}

const styles = StyleSheet.create({list: {gap: space.s, paddingBottom: space.m}, pair: {gap: space.s, paddingHorizontal: space.s}});
