/*
 * Shows what a member holds in one pocket on a card, with menu rows below it. A row that carries a
 * transfer puts it into state, which opens the sheet at the bottom, and closing the sheet clears
 * that state; any other row keeps its own press handler. The page's refresh and the retry link
 * share one function, while a return to the page reloads the points alone.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState, type ReactElement} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {refreshUser} from '../member/user';
import {Card} from '../ui/Card';
import {useReturn} from '../ui/inView';
import {MenuRow, type MenuRowProps} from '../ui/MenuRow';
import {Page} from '../ui/Page';
import {colors, type} from '../ui/tokens';
import {showAmount} from './amounts';
import {MoneySheet} from './MoneyForm';
import {pockets, usePoints, type Pocket} from './points';
import type {Transfer} from './transfer';

type Props = {
  title: string;
  pocket: Pocket;
  /** One with a transfer opens its form in a sheet. */
  rows: readonly (MenuRowProps & {transfer?: Transfer})[];
  /** The form that is open from the start. */
  first?: Transfer;
  /** A control on the card. */
  corner?: ReactElement;
};

/** The home of one kind of points: what the user holds, and the ways on. */
export function BalancePage({title, pocket, rows, first, corner}: Props) {
  const {data, busy, failed, reload} = usePoints(pocket);
  // `first` counts at the first render only: a later change of the prop opens nothing.
  const [transfer, setTransfer] = useState(first);
  useReturn(reload);
  const refresh = async () => {
    // The points wait for the user: if this rejects, they aren't read again.
    await refreshUser();
    await reload();
  };
  // The page is told of a refresh only when there's already a balance to show, so a first load
  // passes false.
  return (
    <Page title={title} refresh={{busy: busy && data !== undefined, reload: refresh}}>
      <Card style={styles.card}>
        <Ionicons name="wallet-outline" size={44} color={colors.accent} />
        <View style={styles.held}>
          <Text style={type.quiet}>{pockets[pocket].name}</Text>
          <Text style={type.money}>{showAmount(data)}</Text>
          {failed ? (
            <Text role="alert" style={type.quiet}>
              বর্তমান ব্যালেন্স জানা যায়নি।{' '}
              <Text role="link" onPress={refresh} style={styles.again}>
                আবার চেষ্টা করুন
              </Text>
            </Text>
          ) : null}
        </View>
        {corner}
      </Card>
      {rows.map(row => (
        <MenuRow key={row.title} {...row} onPress={row.transfer ? () => setTransfer(row.transfer) : row.onPress} />
      ))}
      <MoneySheet way={transfer} onClose={() => setTransfer(undefined)} />
    </Page>
  );
}

const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center'},
  held: {flex: 1},
  again: {color: colors.accent},
});
