import {useState} from 'react';
import {MenuRow} from '../core/ui/MenuRow';
import {MoneyForm} from '../core/ui/MoneyForm';
import {Page} from '../core/ui/Page';
import {Sheet} from '../core/ui/Sheet';
import type {Transfer} from '../core/ui/transfer';
import {fromBkash, fromNagad, fromOffice} from './topups';

/** Asks for points for money that was paid by bKash or at the office. */
export function TopupScreen() {
  const [way, setWay] = useState<Transfer>();
  const close = () => setWay(undefined);
  return (
    <Page>
      <MenuRow title="bKash" icon="phone-portrait-outline" onPress={() => setWay(fromBkash)} />
      <MenuRow title="Nagad" icon="phone-portrait-outline" onPress={() => setWay(fromNagad)} />
      <MenuRow title="OFFICE CASH" icon="business-outline" onPress={() => setWay(fromOffice)} />
      <Sheet open={way !== undefined} onClose={close} title={way?.title}>
        {way ? <MoneyForm way={way} onClose={close} /> : null}
      </Sheet>
    </Page>
  );
}
