/*
 * Draws a sideways row of events and a titled text that is shown in part or in full. Both get
 * their data from the caller and keep no state: `whole` comes in as a prop, and a press is just
 * reported. While nothing has arrived they show a loader, or a message with a retry once loading
 * has stopped.
 */
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import type {useLoad} from '../core/servers/queries';
import {Bar} from '../core/ui/Banner';
import {List, type usePagedList} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {beginningOf} from '../core/ui/texts';
import {colors, space, type} from '../core/ui/tokens';
import {EventTile} from './EventPage';
import type {ClubEvent, ClubNotice} from './requests';

/** The club's events side by side. */
export const Gallery = ({list: {rows, busy, reload}}: {list: ReturnType<typeof usePagedList<ClubEvent>>}) => {
  // `busy` is asked only while there are no rows, so rows already there stay in view during a
  // reload. An empty array counts as loaded and gives an empty row, not the message.
  if (!rows) return busy ? <Loader width={300} height={180} /> : <Message text="ইভেন্টগুলো দেখানো যাচ্ছে না।" retry={reload} />;
  return (
    <List
      horizontal
      contentContainerStyle={styles.gallery}
      data={rows}
      keyExtractor={({id}) => String(id)}
      renderItem={({item}) => (
        <EventTile event={item} style={styles.event} onPress={() => openRoute('EventApplication', {event: {id: item.id}})} />
      )}
      showsHorizontalScrollIndicator={false}
    />
  );
};

/** How much of a long text shows at first. */
const SHORT = 140;

/**
 * `data` is undefined while nothing is known and null when there's nothing to tell. `reload` is
 * typed loosely, so a caller may pass one that does more.
 */
type ToldProps = {
  title: string;
  load: Pick<ReturnType<typeof useLoad<ClubNotice | null>>, 'data' | 'busy'> & {reload: () => unknown};
  whole: boolean;
  onPress: () => void;
};

/** What the club tells its members: the beginning, or all of it. */
export const Told = ({title, load: {data, busy, reload}, whole, onPress}: ToldProps) => {
  // For null neither block below applies: the bar and an empty box remain, held open by
  // `minHeight`.
  const text = data?.description ?? '';
  return (
    <View>
      <Bar title={title} />
      <View style={styles.told}>
        {data ? (
          <>
            <Text style={styles.title}>{data.title}</Text>
            <Text style={styles.text}>{whole ? text : beginningOf(text, SHORT)}</Text>
            <Text role="button" aria-label={whole ? 'কম দেখুন' : undefined} onPress={onPress} style={styles.more}>
              {whole ? '▲' : 'আরো পডুন....'}
            </Text>
          </>
        ) : null}
        {data === undefined ? (
          busy ? (
            <Loader width={300} height={120} />
          ) : (
            <Message text="এই তথ্যটি দেখানো যাচ্ছে না।" retry={reload} />
          )
        ) : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  gallery: {gap: space.s, padding: space.s},
  event: {width: 170},
  told: {minHeight: 180, gap: space.s, padding: space.l, backgroundColor: colors.white},
  title: {...type.title, textAlign: 'center'},
  text: {...type.body, textAlign: 'justify'},
  more: {...type.title, alignSelf: 'center', padding: space.s, color: colors.accent},
});
