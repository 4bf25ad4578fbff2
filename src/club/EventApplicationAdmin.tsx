/*
 * Lets staff switch between applicants who wait for a decision and the people who have joined an
 * event. In the second tab the events form a strip of days, and the id of the pressed one selects
 * the list of people below it. Which tab is open is kept in the parent, so that Cancel inside the
 * second tab can lead back to the first.
 */
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {dayInDhaka} from '../core/ui/days';
import {List, PagedList} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {applicationLines, PendingUsers, Person} from './Applicants';
import {useClubList} from './records';
import type {ClubEvent, ClubEventApplication} from './requests';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** Who wants to come to the club's events, and who comes. */
export function EventApplicationAdmin() {
  const [open, setOpen] = useState(0);
  // The order matters: `onCancel` sets 0, the place of Pending Users in this array.
  const tabs = [
    {title: 'Pending Users', draw: () => <PendingUsers />},
    {title: 'Event Members', draw: () => <EventMembers onCancel={() => setOpen(0)} />},
  ];
  return (
    <Page still title="Event application Request">
      <Button caption="Add Event" color={colors.primary} onPress={() => openRoute('AddEvent')} style={styles.add} />
      <Tabs tabs={tabs} open={open} onOpen={setOpen} />
    </Page>
  );
}

/**
 * Without children the row has no Accept or Cancel; these people are past the decision.
 */
const card = (row: ClubEventApplication) => <Person person={row} lines={applicationLines(row)} from="eventMembers" />;

function EventMembers({onCancel}: {onCancel: () => void}) {
  const {rows: events, busy, reload} = useClubList('events');
  // Undefined until a day is pressed, so no event is chosen beforehand.
  const [chosen, choose] = useState<number>();
  const list = useClubList('eventMembers', chosen);
  const strip = () => {
    // Missing rows mean that the events haven't arrived or have failed. An empty array passes this
    // check and gives an empty strip without a message.
    if (!events) return busy ? <Loader width={300} height={70} /> : <Message text="ইভেন্টগুলো দেখানো যাচ্ছে না।" retry={reload} />;
    return (
      <List
        horizontal
        contentContainerStyle={styles.strip}
        data={events}
        keyExtractor={({id}) => String(id)}
        renderItem={({item}) => <Day event={item} chosen={item.id === chosen} onPress={() => choose(item.id)} />}
        showsHorizontalScrollIndicator={false}
      />
    );
  };
  // The strip is the list's header, so another event can be chosen even when the present one has
  // no people.
  const head = (
    <View style={styles.panel}>
      <View style={styles.title}>
        <Text role="heading" style={type.title}>
          Select Event Date
        </Text>
        <Text role="button" onPress={onCancel} style={styles.cancel}>
          Cancel
        </Text>
      </View>
      {strip()}
    </View>
  );
  // Before a choice, null goes in as the empty component, because the text for an empty list would
  // claim that nobody has joined an event not yet chosen. Once `chosen` is set, the spread adds
  // nothing.
  return (
    <PagedList
      list={list}
      row={card}
      empty="এই ইভেন্টে এখনো কেউ যোগ দেননি।"
      ListHeaderComponent={head}
      {...(chosen === undefined && {ListEmptyComponent: null})}
    />
  );
}

const Day = ({event: {title, start_time}, chosen, onPress}: {event: ClubEvent; chosen: boolean; onPress: () => void}) => {
  // Months count from 1 and the array from 0: month 3 takes MONTHS[2], "Mar". A month of 0 finds
  // nothing and a day of 0 becomes an empty text, so the box stays blank instead of showing a
  // false date.
  const {month, day} = dayInDhaka(start_time);
  return (
    <Pressable role="radio" aria-label={title} aria-checked={chosen} onPress={onPress} style={[styles.day, chosen && styles.chosen]}>
      <Text style={type.quiet}>{MONTHS[month - 1]}</Text>
      <Text style={styles.figure}>{day || ''}</Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  add: {margin: space.m},
  panel: {gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: colors.white},
  title: {flexDirection: 'row', justifyContent: 'space-between'},
  cancel: {...type.title, color: colors.primary},
  strip: {gap: space.s},
  day: {
    width: 70,
    minHeight: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: radius.m,
    borderColor: colors.border,
  },
  chosen: {borderColor: colors.primary},
  figure: {fontSize: font.large, fontWeight: 'bold', color: colors.text},
});
