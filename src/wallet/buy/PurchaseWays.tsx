import {useQueries} from '@tanstack/react-query';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {GetDynamicCommision, type DynamicCommissionKey} from '../../core/money/askLimits';
import {Mark, type MarkName} from '../../core/money/Mark';
import {useLoad} from '../../core/servers/queries';
import {main, succeeded, type MainApiAnswer} from '../../core/servers/servers';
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

/** Whether a way is open at this moment. */
const switchOf = ({caption, setting}: Way) => ({
  queryKey: ['purchase way', caption, setting],
  queryFn: async () => !setting || isOn(await GetDynamicCommision.ask(setting)),
});

async function askWallets() {
  const flags = await main<Flags>('doctor?uddoktaPayStatus=1');
  return succeeded(flags) ? wallets.filter(({flag}) => isOn(flags[flag])) : [];
}

/** The ways to buy one kind of points. Each is there as soon as its switch is known: a slow answer, or none, holds up no other. */
export function PurchaseWays({title, note, ways}: {title: string; note: string; ways: readonly Way[]}) {
  const switches = useQueries({queries: ways.map(switchOf)});
  const {data: taken = []} = useLoad(['purchase wallets'], askWallets, {enabled: ways.some(way => way.wallets)});
  const unknown = switches.filter(({isError, isFetching}) => isError && !isFetching);
  const retry = () => unknown.forEach(({refetch}) => void refetch());
  const none = switches.every(({isFetching, isError, data}) => !isFetching && !isError && !data);
  return (
    <Page title={title}>
      <Text style={[type.quiet, styles.note]}>{note}</Text>
      {ways.map((way, place) => {
        const {isFetching, isError, data} = switches[place];
        // What was open last time may have been closed since.
        if (isFetching) return <Loader key={way.caption} width={320} height={64} />;
        return data && !isError ? <Tile key={way.caption} way={way} taken={way.wallets ? taken : []} /> : null;
      })}
      {unknown.length ? (
        <Message text={`পয়েন্টস ক্রয়ের ${unknown.length < ways.length ? 'কিছু পদ্ধতি' : 'পদ্ধতিগুলো'} দেখানো যাচ্ছে না।`} retry={retry} />
      ) : null}
      {none ? <Message text="এই মুহূর্তে পয়েন্টস ক্রয়ের কোনো পদ্ধতি চালু নেই।" /> : null}
    </Page>
  );
}

const Tile = ({way: {caption, mark, open}, taken}: {way: Way; taken: readonly (typeof wallets)[number][]}) => (
  <Pressable role="button" onPress={() => void open()} style={({pressed}) => pressed && styles.pressed}>
    <Card style={styles.tile}>
      <Mark of={mark} />
      <Text style={[type.title, styles.caption]}>{caption}</Text>
      {taken.length ? (
        <View style={styles.wallets}>
          {taken.map(wallet => (
            <View key={wallet.mark} style={styles.wallet}>
              <Mark of={wallet.mark} size={28} />
              <Text style={type.quiet}>{wallet.name}</Text>
            </View>
          ))}
        </View>
      ) : null}
    </Card>
  </Pressable>
);

const styles = StyleSheet.create({
  note: {textAlign: 'center'},
  pressed: {opacity: 0.6},
  // The wallets stand below a caption that leaves them no room.
  tile: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end'},
  caption: {flexGrow: 1, flexShrink: 1, flexBasis: 110},
  wallets: {flexDirection: 'row', gap: space.m},
  wallet: {alignItems: 'center', gap: space.xs},
});
