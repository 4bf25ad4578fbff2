import {StyleSheet, Text, View} from 'react-native';
import {MarkChoice} from '../../core/money/MarkChoice';
import {DetailRows} from '../../core/ui/DetailRows';
import type {OwnField} from '../../core/ui/Form';
import {toast} from '../../core/ui/toast';
import {space, type} from '../../core/ui/tokens';
import {settings} from '../../settings';

/** The banks at which the platform has an account or will have one; `code` is how the servers number them. */
export const banks = {
  dbbl: {code: 2, name: 'Dutch-Bangla Bank Ltd.', label: 'DBBL'},
  ibbl: {code: 5, name: 'Islami Bank Bangladesh Ltd.', label: 'IBBL'},
  brac: {code: 0, name: 'Brac Bank Ltd', label: ''},
} as const;
export type Bank = keyof typeof banks;
const all = Object.keys(banks) as Bank[];
const accountAt = (bank: Bank | '') => (settings.bankAccounts as Partial<Record<string, string>>)[bank] ?? '';

const soon = () => toast.warn('Comming Soon...');

/** Picks the bank that the person pays at, and shows the account there. */
function PayeeBank({value, onChange, disabled}: OwnField<Bank | ''>) {
  const [holder, number, branch] = accountAt(value).split('|');
  return (
    <View style={styles.field}>
      <MarkChoice
        label="Pay to This Bank Account:"
        options={all.map(bank => ({value: bank, mark: bank, name: banks[bank].name, caption: banks[bank].label}))}
        value={value}
        onChange={bank => (accountAt(bank) ? onChange(bank) : soon())}
        disabled={disabled}
      />
      {number ? (
        <>
          <Text style={type.title}>Pay to This Bank Account:</Text>
          <DetailRows
            rows={[
              ['Ac Name:', holder],
              ['Ac no:', number, {large: true}],
              ['Branch:', branch],
            ]}
          />
        </>
      ) : null}
    </View>
  );
}

/** The bank as a field of a form. Without any account there's nowhere to pay to. */
export const payeeBank = () =>
  ({
    name: 'bank',
    label: 'Pay to This Bank Account:',
    kind: 'own',
    value: all.find(accountAt) ?? '',
    draw: (field: OwnField<Bank | ''>) => <PayeeBank {...field} />,
  }) as const;

const styles = StyleSheet.create({field: {gap: space.s}});
