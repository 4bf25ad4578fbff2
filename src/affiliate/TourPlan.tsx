/*
 * Shows a tour's picture and, panel by panel, its targets beside what the member has reached.
 * Titles, pictures and targets come from the fixed tours table; only the counts are loaded, and
 * each target names the field of the answer that holds its count. Until they're there, a loader or
 * a message with a retry takes the panels' place.
 */
import {StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {main} from '../core/servers/servers';
import {Card} from '../core/ui/Card';
import {Image} from '../core/ui/Image';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {SheetPage} from '../core/ui/SheetPage';
import {radius, space, type} from '../core/ui/tokens';
import {tours, type TourLocation} from './tours';

type Counts = Record<string, number | string | undefined>;

/** What a tour takes, beside how much of it the member has reached. */
export function TourPlan({tourLocation}: {tourLocation: TourLocation}) {
  const {id, number} = useUser()!;
  // The key leaves out the tour, as the request doesn't depend on it: one answer serves them all.
  const {data, busy, failed, reload} = useLoad(['tour', id], () =>
    main<Counts>('channel', {userid: id, usernumber: number, CoxbazarTourPlanData: 0}),
  );
  // A name that isn't the table's own, even an inherited one like 'toString', leads to 'coxbazar'.
  const {title, picture, panels} = tours[Object.hasOwn(tours, tourLocation) ? tourLocation : 'coxbazar'];
  const figures = () => {
    if (!data)
      return failed && !busy ? <Message text="আপনার অর্জনের তথ্য দেখানো যাচ্ছে না।" retry={reload} /> : <Loader width={300} height={200} />;
    // A target must read as number, space, unit: of '10 টি' the second word is taken, so a count
    // of 4 becomes '4 টি'. A missing count leaves the unit alone instead of claiming 0.
    return panels.map(panel => (
      <Card key={panel.title}>
        <Line strong cells={[panel.title, 'টার্গেট', 'অর্জন']} />
        {panel.targets.map(([label, target, field]) => (
          // What is reached is counted like the target: in things or in persons.
          <Line key={label} cells={[label, target, `${data[field] ?? ''} ${target.split(' ')[1]}`]} />
        ))}
      </Card>
    ));
  };
  return (
    <SheetPage title={title} from={{x: -400}}>
      <Image source={picture} style={styles.picture} />
      {figures()}
    </SheetPage>
  );
}

const Line = ({cells: [label, ...values], strong}: {cells: readonly string[]; strong?: boolean}) => (
  <View style={styles.line}>
    <Text style={[strong ? type.title : type.body, styles.label]}>{label}</Text>
    {values.map((value, place) => (
      <Text key={place} style={[strong ? type.title : type.body, styles.value]}>
        {value}
      </Text>
    ))}
  </View>
);

/**
 * The fixed width of the values keeps the columns in line from row to row, while the label takes
 * the rest.
 */
const styles = StyleSheet.create({
  picture: {width: '100%', height: 200, borderRadius: radius.m},
  line: {flexDirection: 'row', gap: space.s},
  label: {flex: 1},
  value: {width: 68, textAlign: 'right'},
});
