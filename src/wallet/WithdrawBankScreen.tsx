import {useState} from 'react';
import {MoneySheet} from '../core/money/MoneyForm';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {toPickedBank} from './withdrawals';

const banks = ['Dutch Bangla Bank Ltd (DBBL)', 'Islami Bank Bangladesh Ltd (IBBL)', 'Brac Bank Ltd', 'City Bank'];

/** Withdrawal to an account at one of four banks. */
export function WithdrawBankScreen() {
  const [bankName, setBankName] = useState('');
  return (
    <Page title="Bank Withdraw Request">
      {banks.map(bank => (
        <MenuRow key={bank} title={bank} icon="business-outline" onPress={() => setBankName(bank)} />
      ))}
      <Button caption="Bank Withdraw History" onPress={() => openRoute('WithdrawScreen')} />
      <MoneySheet way={bankName ? toPickedBank : undefined} preset={{bankName}} onClose={() => setBankName('')} />
    </Page>
  );
}
