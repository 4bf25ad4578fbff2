/*
 * Shows one seller's figures: a total on a card, sums and counts for five periods, and the number
 * of orders in each of four states. The caller supplies both the loaded data and the wording, so
 * the same layout serves different kinds of sellers. `periods` and `states` drive the display:
 * their keys pick the fields out of the data and their order is the order on screen.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PointCard} from '../money/PointCard';
import {Card} from '../ui/Card';
import {Loader} from '../ui/Loader';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {colors, font, radius, space, type} from '../ui/tokens';

/**
 * The keys must match those in `salesAmount` and `salescount`; a key that the data lacks shows a
 * dash.
 */
const periods = {today: 'আজকে', yesterday: 'গতকাল', last7day: 'শেষ ৭ দিন', last30day: 'শেষ ৩০ দিন', total: 'সর্বমোট'};
/**
 * Caption and background colour of each tile; the keys are read straight from the top level of the
 * data.
 */
const states = {
  pending: ['পেন্ডিং', '#2C62FF'],
  processing: ['প্রক্রিয়াধীন', '#1B9A70'],
  canceled: ['বাতিল ', '#B7791F'],
  completed: ['সম্পন্ন', '#E0403D'],
} as const;

type Figures = Partial<Record<keyof typeof periods, number | string>>;

/** What somebody sold or earned in the shop, as the server words its dates and figures. */
export type Sales = {
  shopName?: string;
  date?: string;
  /**
   * Rounded for the badge, so "1234.6" shows as 1235 TK; missing or an empty string gives a dash,
   * while 0 stays 0.
   */
  totalSalesAmount?: number | string;
  salesAmount?: Figures;
  salescount?: Figures;
} & Partial<Record<keyof typeof states, number | string>>;

type Words = {
  title: string;
  total: string;
  /** Over the sums, in each of their lines, and behind them. */
  sums: readonly [title: string, line: string, unit: string];
  /**
   * There is no unit here, so `Periods` falls back to an empty one and shows the bare count.
   */
  counts: readonly [title: string, line: string];
  states: string;
};

/** For those who sell; resellers have words of their own. */
export const salesWords: Words = {
  title: 'ভেন্ডর ড্যাশবোর্ড',
  total: 'সর্বমোট বিক্রয় মূল্য',
  sums: ['বিক্রয় মূল্য', 'অর্ডার এর  পরিমান', ' TK'],
  counts: ['বিক্রয়ের সংখ্যা', 'অর্ডার এর  সংখ্যা'],
  states: 'স্টেটাস অনুযায়ী অর্ডার এর সংখ্যা ',
};

type Props = {
  words: Words;
  load: {data?: Sales; busy: boolean; failed: boolean; reload: () => unknown};
  /** What stands below the total. */
  children?: ReactNode;
};

/** Sums and numbers of orders by period, and orders by how far they are. */
export function SalesSummary({words, load: {data, busy, failed, reload}, children}: Props) {
  // Only without data do the placeholders or the failure message appear; during a retry `busy`
  // brings the placeholders back. Once there is data, it stays on screen even if a later reload
  // fails.
  if (!data) {
    return (
      <Page title={words.title}>
        {failed && !busy ? (
          <Message text="হিসাব দেখানো যাচ্ছে না।" retry={reload} />
        ) : (
          [130, 280, 280].map((height, place) => <Loader key={place} width={330} height={height} />)
        )}
      </Page>
    );
  }
  return (
    <Page title={words.title} refresh={{busy, reload}}>
      <PointCard
        look={0}
        title={data.shopName ?? ''}
        text={data.date}
        badge={`${(data.totalSalesAmount ?? '') === '' ? '–' : Math.round(Number(data.totalSalesAmount))} TK`}
        corner={words.total}
      />
      {children}
      <Periods words={words.sums} figures={data.salesAmount} />
      <Periods words={words.counts} figures={data.salescount} />
      <Card title={words.states}>
        <View style={styles.tiles}>
          {(Object.keys(states) as (keyof typeof states)[]).map(name => (
            <View key={name} style={[styles.tile, {backgroundColor: states[name][1]}]}>
              <Text style={styles.number}>{data[name] ?? '–'}</Text>
              <Text style={styles.caption}>{states[name][0]}</Text>
            </View>
          ))}
        </View>
      </Card>
    </Page>
  );
}

/**
 * Draws a line for each period, whether or not `figures` has it. With the unit " TK", 250 reads
 * "250 TK" and a missing figure "– TK"; a 0 is shown as 0, since only null and undefined become a
 * dash. Unlike the total, these figures aren't rounded.
 */
const Periods = ({
  words: [title, line, unit = ''],
  figures,
}: {
  words: readonly [title: string, line: string, unit?: string];
  figures?: Figures;
}) => (
  <Card title={title}>
    {(Object.keys(periods) as (keyof typeof periods)[]).map(period => (
      <View key={period} style={styles.line}>
        <View style={styles.fill}>
          <Text style={type.quiet}>{line}</Text>
          <Text style={type.title}>{`${figures?.[period] ?? '–'}${unit}`}</Text>
        </View>
        <Text style={type.quiet}>{periods[period]}</Text>
      </View>
    ))}
  </Card>
);

/**
 * Equal flex gives the four state tiles the same width, whatever the length of their captions.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  line: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  tiles: {flexDirection: 'row', gap: space.s},
  tile: {flex: 1, alignItems: 'center', gap: space.xs, paddingVertical: space.m, borderRadius: radius.m},
  number: {fontSize: font.large, fontWeight: 'bold', color: colors.white},
  caption: {textAlign: 'center', fontSize: font.tiny, color: colors.white},
});
