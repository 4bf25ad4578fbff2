import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {readAmount, showAmount} from '../amounts';
import {goBack} from '../openRoute';
import {pockets, usePoints, type Pocket} from '../points';
import {Button} from './Button';
import {Card} from './Card';
import {Form, useForm} from './Form';
import {Page} from './Page';
import {Sheet} from './Sheet';
import {colors, space, type} from './tokens';
import {useTransfer, type Transfer} from './transfer';

type Props = {
  way: Transfer;
  /** Texts that are there from the start. */
  preset?: Record<string, string>;
  /** Called by the closing button, and when the points have moved. */
  onClose?: () => void;
};

/** Draws a transfer's form and runs it. What has been typed stays until the points have moved. */
export function MoneyForm({way, preset, onClose}: Props) {
  const {busy, start} = useTransfer();
  const {values, set, clear} = useForm<Record<string, string>>({...Object.fromEntries(way.fields.map(({name, value = ''}) => [name, value])), ...preset});
  const fields = way.fields
    .filter(({when}) => when?.(values) ?? true)
    .map(field => ({...(field.name === 'amount' && amountField), ...field, disabled: busy || field.disabled}));
  const after = () => {
    clear();
    onClose?.();
    way.next?.();
  };
  return (
    <>
      {way.from ? <Held pocket={way.from} /> : null}
      {way.intro ? <Text style={type.body}>{way.intro}</Text> : null}
      <Form fields={fields} values={values} set={set} />
      <View style={styles.buttons}>
        <Button caption={way.close ?? 'বন্ধ করুন'} color={colors.quiet} onPress={onClose ?? goBack} style={styles.button} />
        <Button caption={way.submit ?? 'সাবমিট করুন'} busy={busy} onPress={() => void start(way, values, after)} style={styles.button} />
      </View>
      {(typeof way.notes === 'function' ? way.notes(values) : way.notes)?.map(note => (
        <Text key={note} style={type.quiet}>{note}</Text>
      ))}
    </>
  );
}

const amountField = {kind: 'amount', rule: (text: string) => readAmount(text) !== null, hint: 'শুধু সংখ্যায় লিখুন, যেমন 500 বা 500.50'} as const;

const Held = ({pocket}: {pocket: Pocket}) => (
  <View style={styles.held}>
    <Text style={type.quiet}>{pockets[pocket].name}</Text>
    <Text style={type.title}>{showAmount(usePoints(pocket).data)}</Text>
  </View>
);

/** A transfer's form in a sheet, which is open while there is one; it scrolls, since the keyboard leaves it little room. */
export function MoneySheet({way, preset, onClose}: Omit<Props, 'way' | 'onClose'> & {way?: Transfer; onClose: () => void}) {
  const inView = useIsFocused();
  // The history or the profile that a transfer leads to would open below the sheet.
  useEffect(() => {
    if (!inView) onClose();
  }, [inView, onClose]);
  return (
    <Sheet open={way !== undefined} onClose={onClose} title={way?.title}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scrolled}>
        {way ? <MoneyForm way={way} preset={preset} onClose={onClose} /> : null}
      </ScrollView>
    </Sheet>
  );
}

/** A transfer as a screen of its own. */
export const moneyScreen = (way: Transfer) =>
  function MoneyScreen() {
    return (
      <Page title={way.title}>
        <Card>
          <MoneyForm way={way} />
        </Card>
      </Page>
    );
  };

const styles = StyleSheet.create({
  scrolled: {gap: space.m},
  buttons: {flexDirection: 'row', gap: space.m},
  button: {flex: 1, paddingHorizontal: space.s},
  held: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
