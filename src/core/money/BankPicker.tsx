import {useState} from 'react';
import {ItemRow} from '../ui/ItemRow';
import {Mark} from './Mark';
import {MoneySheet} from './MoneyForm';
import type {Transfer} from './transfer';

const banks = {dbbl: 'Dutch Bangla Bank Ltd', ibbl: 'Islami Bank Bangladesh Ltd', brac: 'Brac Bank Ltd', city: 'City Bank'} as const;

/** The sign of a bank by the name that the servers have; any unknown one shares the last. */
export const bankMark = (name: string) => (Object.keys(banks) as (keyof typeof banks)[]).find(key => name.startsWith(banks[key])) ?? 'city';

/** The banks to which members are paid. Each opens the form with its name as `bankName`; some forms name them in another way. */
export function BankPicker({way, names = Object.values(banks)}: {way: Transfer; names?: readonly string[]}) {
  const [bankName, setBankName] = useState('');
  return (
    <>
      {names.map(name => (
        <ItemRow key={name} sign={<Mark of={bankMark(name)} />} name={name} onPress={() => setBankName(name)} />
      ))}
      <MoneySheet way={bankName ? way : undefined} preset={{bankName}} onClose={() => setBankName('')} />
    </>
  );
}
