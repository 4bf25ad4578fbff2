/*
 * Hands the fixed bank names to the shared picker together with one transfer, `toPickedBank`, that
 * serves them all. The button below leads to the withdrawals made so far.
 */
import {BankPicker} from '../core/money/BankPicker';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {toPickedBank} from './withdrawals';

const banks = ['Dutch Bangla Bank Ltd (DBBL)', 'Islami Bank Bangladesh Ltd (IBBL)', 'Brac Bank Ltd', 'City Bank'];

/** Withdrawal to an account at one of four banks. */
export const WithdrawBankScreen = () => (
  <Page title="Bank Withdraw Request">
    <BankPicker way={toPickedBank} names={banks} />
    <Button caption="Bank Withdraw History" onPress={() => openRoute('WithdrawScreen')} />
  </Page>
);
