import {Pressable, StyleSheet, Text, View} from 'react-native';
import {GetDynamicCommision, type DynamicCommissionKey} from '../../core/money/limits';
import {Mark, type MarkName} from '../../core/money/Mark';
import {useLoad} from '../../core/servers/queries';
import {main, otherwise, succeeded, unusable, type MainApiAnswer} from '../../core/servers/servers';
import {Card} from '../../core/ui/Card';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {Page} from '../../core/ui/Page';
import {space, type} from '../../core/ui/tokens';

export type Way = {
  caption: string;
  mark: MarkName;
  /** The server's switch; without one the way is always open. */
  setting?: DynamicCommissionKey;
  /** Leads to a gateway that takes several wallets, and shows which. */
  wallets?: boolean;
  open: () => unknown;
};

const wallets = [
  {mark: 'bkash', name: 'BKASH', flag: 'uddakta_bkash_status'},
  {mark: 'nagad', name: 'NAGAD', flag: 'uddakta_nagad_status'},
  {mark: 'rocket', name: 'ROCKET', flag: 'uddakta_roket_status'},
] as const;
type Flags = MainApiAnswer & Partial<Record<(typeof wallets)[number]['flag'], number | string>>;

const isOn = (value: unknown) => Number(value) === 1;

/** Which ways are open at this moment. Fails when no switch can be read: "none" would be untrue. One that can't be closes no other way. */
async function askWays(ways: readonly Way[]) {
  const [switches, flags] = await Promise.all([
    Promise.all(ways.map(({setting}) => (setting ? otherwise(null, GetDynamicCommision.ask(setting)) : 1))),
    ways.some(way => way.wallets) ? otherwise(null, main<Flags>('doctor?uddoktaPayStatus=1')) : null,
  ]);
  if (switches.every(value => value === null)) throw unusable('No switches');
  return {open: switches.map(isOn), partly: switches.includes(null), taken: succeeded(flags) ? wallets.filter(({flag}) => isOn(flags![flag])) : []};
}

/** The ways to buy one kind of points. */
export function PurchaseWays({title, note, ways}: {title: string; note: string; ways: readonly Way[]}) {
  const {data, busy, failed, reload} = useLoad(['purchase ways', title], () => askWays(ways));
  const content = () => {
    // What was open last time may have been closed since.
    if (busy) return ways.map(way => <Loader key={way.caption} width={320} height={64} />);
    if (failed || !data) return <Message text="পয়েন্টস ক্রয়ের পদ্ধতিগুলো দেখানো যাচ্ছে না।" retry={reload} />;
    const open = ways.filter((_, place) => data.open[place]);
    const tiles = open.map(way => <Tile key={way.caption} way={way} taken={way.wallets ? data.taken : []} />);
    if (data.partly) return [...tiles, <Message key="partly" text="পয়েন্টস ক্রয়ের কিছু পদ্ধতি দেখানো যাচ্ছে না।" retry={reload} />];
    if (!open.length) return <Message text="এই মুহূর্তে পয়েন্টস ক্রয়ের কোনো পদ্ধতি চালু নেই।" />;
    return tiles;
  };
  return (
    <Page title={title}>
      <Text style={[type.quiet, styles.note]}>{note}</Text>
      {content()}
    </Page>
  );
}

const Tile = ({way: {caption, mark, open}, taken}: {way: Way; taken: readonly (typeof wallets)[number][]}) => (
  <Pressable role="button" onPress={() => void open()} style={({pressed}) => pressed && styles.pressed}>
    <Card style={styles.tile}>
      <Mark of={mark} />
      <Text style={[type.title, styles.caption]}>{caption}</Text>
      {taken.map(wallet => (
        <View key={wallet.mark} style={styles.wallet}>
          <Mark of={wallet.mark} size={28} />
          <Text style={type.quiet}>{wallet.name}</Text>
        </View>
      ))}
    </Card>
  </Pressable>
);

const styles = StyleSheet.create({
  note: {textAlign: 'center'},
  pressed: {opacity: 0.6},
  tile: {flexDirection: 'row', alignItems: 'center'},
  caption: {flex: 1},
  wallet: {alignItems: 'center', gap: space.xs},
});
