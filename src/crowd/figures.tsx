/*
 * Draws pages of amounts from the crowd funds. A page is a table of lines, each naming labels and
 * the fields of the server's data that belong to them; Figures asks for the data once for the
 * whole page and lays the lines out as cards.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Card} from '../core/ui/Card';
import {useReturn} from '../core/ui/inView';
import {Loader} from '../core/ui/Loader';
import {MenuRow} from '../core/ui/MenuRow';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {font, space, type} from '../core/ui/tokens';
import {useFigures, type CrowdFundDashboardData} from './requests';

/**
 * The field's name is the card's key as well, and the first one in a line is the line's key. So a
 * field may stand only once in a line and begin only one line of a page.
 */
type Figure = readonly [label: string, amount: keyof CrowdFundDashboardData];
/** Those that stand alone in a line are the large ones. */
type Lines = readonly (readonly Figure[])[];

/** Amounts of the crowd funds as the server words them. One that it doesn't tell is a dash: 0 would be another amount. */
function Figures({title, lines, children}: {title: string; lines: Lines; children?: ReactNode}) {
  const {data, busy, failed, reload} = useFigures();
  // Asks again when the member comes back, since the amounts may have changed meanwhile.
  useReturn(reload);
  // Given straight to map, which passes the whole line as the third argument; a length of 1 makes
  // the amount large.
  const card = ([label, amount]: Figure, _: number, {length}: readonly Figure[]) => (
    <Card key={amount} style={styles.figure}>
      <Text style={styles.label}>{label}</Text>
      {data ? (
        <Text selectable style={[type.money, length === 1 && styles.large]}>
          {data[amount] ?? '–'}
        </Text>
      ) : (
        <Loader width={100} height={26} />
      )}
    </Card>
  );
  // Until the first answer the cards show their own loaders, so the page's refresh sign is kept
  // for later reloads. A reload that fails leaves the old amounts standing, as the message appears
  // only without data.
  return (
    <Page title={title} refresh={{busy: busy && data !== undefined, reload}}>
      {failed && !busy && !data ? (
        <Message text="হিসাব দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        lines.map(line => (
          <View key={line[0][1]} style={styles.line}>
            {line.map(card)}
          </View>
        ))
      )}
      {children}
    </Page>
  );
}

// prettier-ignore
const dashboard: Lines = [
  [['Earning Balance', 'balance']],
  [[' Entrepreneurship Crowd Fund', 'balance_entp'], ['Entrepreneurship Profit Till Now', 'entp_profit_amount']],
  [['Regular Crowd Fund Balance', 'balance_cf'], ['Regular Crowd Profit Till Now', 'cf_profit_amount']],
  [['Business Merchant Balance', 'marchent_amount'], ['Business Merchant Profit Till Now', 'merchant_profit_amount']],
];
const merchant: Lines = [
  [['BUSINESS MERCHANT BALANCE', 'marchent_amount']],
  [['Business Merchant Profit Till Now', 'merchant_profit_amount']],
];

export const CrowdFundDashboard = () => <Figures title="CROWD FUND DASHBOARD" lines={dashboard} />;

/**
 * The two rows are children of Figures, so they stay within reach even when the amounts can't be
 * shown.
 */
export const CrowdBusinessMerchant = () => (
  <Figures title="BUSINESS MERCHANT" lines={merchant}>
    <MenuRow icon="people-outline" title="BUSINESS MERCHANT PROFIT HISTORY " onPress={() => openRoute('Merchant', {type: 'profit'})} />
    <MenuRow icon="stats-chart-outline" title="BUSINESS MERCHANT FUND HISTORY " onPress={() => openRoute('Merchant', {type: 'merchant'})} />
  </Figures>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: space.m},
  figure: {flex: 1, justifyContent: 'space-between', alignItems: 'center'},
  label: {...type.quiet, textAlign: 'center'},
  large: {fontSize: font.huge},
});
