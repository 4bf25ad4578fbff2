/*
 * Shows how many rooms stand at which point and how many got one to five stars, for the supporter
 * and the days asked for. The figures come as one list in which the place gives the meaning: first
 * those of `standings`, in its order, then those for the stars. A changed wish changes the query's
 * key and so brings other figures.
 */
import {StyleSheet, Text, View} from 'react-native';
import type {SupportUser} from '../../core/messages/support';
import {Stars} from '../../core/shop/Stars';
import {useLoad} from '../../core/servers/queries';
import {Card} from '../../core/ui/Card';
import {showDay} from '../../core/ui/days';
import {useReturn} from '../../core/ui/inView';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {Page} from '../../core/ui/Page';
import {tones, type Tone} from '../../core/ui/State';
import {colors, radius, space, type} from '../../core/ui/tokens';
import {askReport, SUPPORT} from './requests';
import {useWish, WishFields} from './wishes';

/** The first figures by their place; behind them come those for one to five stars. */
const standings: [string, Tone][] = [
  ['Pending', 'waiting'],
  ['Success', 'done'],
  ['Processing', 'settled'],
  ['Reject', 'refused'],
  ['Pre-complete', 'neutral'],
];

/** How many rooms are how far, and how many stars they got. */
export function SupportReport({me}: {me: SupportUser}) {
  const wish = useWish(me);
  const {asked} = wish;
  // `counts` stays undefined until an answer is there, so a report full of zeros isn't taken for
  // one that is still loading.
  const {data: counts, failed, reload} = useLoad([SUPPORT, 'report', asked], () => askReport(asked));
  // Coming back puts one's own id in again, whoever was chosen before.
  useReturn(() => wish.enter({supporter: me.id}));
  // With five standings, one star is at place 5 + 1 - 1 = 5 and five stars at place 9. A figure
  // that is missing shows as 0. A new standing has to go where the server puts its figure, as it
  // moves all the stars by one.
  return (
    <Page>
      <WishFields {...wish} />
      <Text style={type.title}>{`Reports on the date between ${showDay(asked.from)} → ${showDay(asked.to)}`}</Text>
      {counts ? (
        <Card>
          {standings.map(([label, tone], place) => (
            <Bar key={label} label={label} tone={tone}>
              <Text style={type.body}>{counts[place] ?? 0}</Text>
            </Bar>
          ))}
          <Bar label="Rating" tone="waiting">
            {[1, 2, 3, 4, 5].map(stars => (
              <View key={stars} style={styles.stars}>
                <Stars stars={stars} />
                <Text style={type.body}>{`(${counts[standings.length + stars - 1] ?? 0})`}</Text>
              </View>
            ))}
          </Bar>
        </Card>
      ) : failed ? (
        <Message text="রিপোর্টটি দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        <Loader width={330} height={240} />
      )}
    </Page>
  );
}

/**
 * Stacks whatever it is given beside the label, so a single figure and the five rows of stars fit
 * the same frame.
 */
const Bar = ({label, tone, children}: {label: string; tone: Tone; children: React.ReactNode}) => (
  <View style={styles.bar}>
    <Text style={[styles.label, {backgroundColor: tones[tone]}]}>{label}</Text>
    <View style={styles.counts}>{children}</View>
  </View>
);

/**
 * The fixed width of the label lines the figures up below each other. `overflow: 'hidden'` is
 * there for the rounded corners, which iOS doesn't cut from a Text's background without it.
 */
const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  label: {...type.body, width: 120, padding: space.s, borderRadius: radius.s, overflow: 'hidden', color: colors.white},
  counts: {flex: 1, gap: space.xs},
  stars: {flexDirection: 'row', alignItems: 'center', gap: space.s},
});
