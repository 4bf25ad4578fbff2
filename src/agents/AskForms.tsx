import {useRoute} from '@react-navigation/native';
import {useMemo} from 'react';
import {Text} from 'react-native';
import {BankPicker} from '../core/money/BankPicker';
import {MoneyForm} from '../core/money/MoneyForm';
import {Banner} from '../core/ui/Banner';
import {Card} from '../core/ui/Card';
import {mobileNumber} from '../core/ui/Field';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';
import {askByBank, askByWallet} from './asking';
import type {Wallet} from './desks';
import {banner} from './heads';

/** Asks for money to one of four banks. */
export const BankForm = () => (
  <Page>
    <Text role="heading" style={type.title}>আপনার ব্যাংক একাউন্টে টাকা ক্যাশ করুন</Text>
    <BankPicker way={askByBank} />
  </Page>
);

/** Asks for money to the member's own number. The route may bring it. */
export function WalletForm({wallet}: {wallet: Wallet}) {
  const {number} = (useRoute().params ?? {}) as {number?: string};
  const given = useMemo(() => (number ? {number: mobileNumber(number)} : undefined), [number]);
  const way = askByWallet[wallet];
  return (
    <Page title={way.title}>
      <Banner picture={banner} height={170} label={way.title} />
      <Card>
        <MoneyForm way={way} given={given} />
      </Card>
      <MenuRow title="Transaction History" icon="time-outline" to="TransactionHistoryScreen" />
    </Page>
  );
}
