import {useState} from 'react';
import {MenuRow} from '../core/ui/MenuRow';
import {MoneySheet} from '../core/ui/MoneyForm';
import {Page} from '../core/ui/Page';
import type {Transfer} from '../core/ui/transfer';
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
