/*
 * Gives staff the list of events and the page of a single one, with buttons to change or delete
 * it. A tile hands on just the event's id; the page looks the event up in the `events` list and
 * gives what it finds to both the view and the buttons. So the deletion gets a whole event, though
 * the route carried an id.
 */
import {StyleSheet} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Buttons} from '../core/ui/Button';
import {colors, space} from '../core/ui/tokens';
import {DeskList} from './DeskList';
import {EventPage, EventTile} from './EventPage';
import {askAndDrop, Found} from './records';
import {deleteEvent, type About, type ClubEvent} from './requests';

const tile = (event: ClubEvent) => (
  <EventTile event={event} style={styles.tile} onPress={() => openRoute('EventDetails', {event: {id: event.id}})} />
);

/** All events, for the staff. */
export const AdminAllEvent = () => (
  <DeskList
    title="All Events"
    of="events"
    row={tile}
    empty="এখনো কোনো ইভেন্ট নেই।"
    add={{caption: 'Add Event', to: 'AddEvent'}}
    numColumns={2}
    columnWrapperStyle={styles.pair}
  />
);

const Desk = ({event}: {event: ClubEvent}) => {
  // The deletion is handed over as a function, so asking comes first. The list opens only on a
  // truthy answer; otherwise staff stay on the event's page.
  const remove = async () => {
    if (
      await askAndDrop('events', event.id, {
        title: 'ইভন্টে ডিলেট করুন',
        text: `${event.title}\n\nআপনি ডিলেট করতে আগ্রহি?`,
        send: () => deleteEvent(event),
      })
    )
      openRoute('AdminAllEvent');
  };
  return (
    <Buttons
      row={[
        {caption: 'Update', color: colors.good, onPress: () => openRoute('AddEvent', {data: {id: event.id}, from: 'update'})},
        {caption: 'Delete', color: colors.danger, onPress: () => void remove()},
      ]}
    />
  );
};

/** An event, with what staff can do. */
export const EventDetails = ({event}: {event: About}) => (
  <Found list="events" about={event}>
    {found => (
      <EventPage event={found}>
        <Desk event={found} />
      </EventPage>
    )}
  </Found>
);

const styles = StyleSheet.create({
  pair: {gap: space.s},
  // The last one may stand alone.
  tile: {flex: 1, maxWidth: '49%'},
});
