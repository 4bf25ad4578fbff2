/*
 * Keeps the chosen transfer in one state that the rows set and the sheet receives. Undefined means
 * that nothing is chosen; closing the sheet returns to that, so the same row can be pressed again.
 */
import {useState} from 'react';
import {MoneySheet} from '../core/money/MoneyForm';
import type {Transfer} from '../core/money/transfer';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {fromBkash, fromNagad, fromOffice} from './topups';

/** Asks for points for money that was paid by bKash or at the office. */
export function TopupScreen() {
  const [way, setWay] = useState<Transfer>();
  return (
    <Page>
      <MenuRow title="bKash" icon="phone-portrait-outline" onPress={() => setWay(fromBkash)} />
      <MenuRow title="Nagad" icon="phone-portrait-outline" onPress={() => setWay(fromNagad)} />
      <MenuRow title="OFFICE CASH" icon="business-outline" onPress={() => setWay(fromOffice)} />
      <MoneySheet way={way} onClose={() => setWay(undefined)} />
    </Page>
  );
}
