import {Text} from 'react-native';
import {BankPicker} from '../core/money/BankPicker';
import {MoneyForm} from '../core/money/MoneyForm';
import {Banner} from '../core/ui/Banner';
import {Card} from '../core/ui/Card';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';
import {askByBank, askByWallet} from './asking';
import type {Wallet} from './desks';
import {banner} from './heads';

/** Asks for money to one of four banks. */
export const BankForm = () => (
  <Page>
    <Text role="heading" style={type.title}>
      আপনার ব্যাংক একাউন্টে টাকা ক্যাশ করুন
    </Text>
    <BankPicker way={askByBank} />
  </Page>
);

/** Asks for money to the member's own number, which nobody else fills in. */
export function WalletForm({wallet}: {wallet: Wallet}) {
  const way = askByWallet[wallet];
  return (
    <Page title={way.title}>
      <Banner picture={banner} height={170} label={way.title} />
      <Card>
        <MoneyForm way={way} />
      </Card>
      <MenuRow title="Transaction History" icon="time-outline" to="TransactionHistoryScreen" />
    </Page>
  );
}
