import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {goBack} from '../routes/openRoute';
import {Buttons} from '../ui/Button';
import {Card} from '../ui/Card';
import {Form, useForm} from '../ui/Form';
import {Page} from '../ui/Page';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, space, type} from '../ui/tokens';
import {readAmount, showAmount} from './amounts';
import {pockets, usePoints, type Pocket} from './points';
import {isSent, useTransfer, type Transfer} from './transfer';

type Props = {
  way: Transfer;
  /** Texts that are there from the start. */
  preset?: Record<string, string>;
  /** What was typed before it was closed beside its button. */
  draft?: Record<string, string>;
  /** Keeps what is typed; nothing once that has served its purpose. */
  keep?: (draft?: Record<string, string>) => void;
  /** Called by the closing button, and when the points have moved. */
  onClose?: () => void;
};

/** Draws a transfer's form and runs it. What has been typed stays until the points have moved. */
export function MoneyForm({way, preset, draft, keep, onClose}: Props) {
  const {busy, start} = useTransfer();
  const {values, set, clear} = useForm<Record<string, string>>({...Object.fromEntries(way.fields.map(({name, value = ''}) => [name, value])), ...preset}, draft);
  const change = (changes: Partial<Record<string, string>>) => {
    set(changes);
    keep?.({...values, ...changes} as Record<string, string>);
  };
  const empty = () => {
    clear();
    keep?.();
  };
  const fields = way.fields
    .filter(({when}) => when?.(values) ?? true)
    .map(field => ({...(field.name === 'amount' && amountField), ...field, disabled: busy || field.disabled}));
  const after = (here: boolean) => {
    // A form that was only covered meanwhile would pay again at the next press.
    empty();
    if (!here) return;
    onClose?.();
    way.next?.();
  };
  const close = () => {
    if (isSent()) toast.warn('অনুরোধটি পাঠানো হয়েছে। ফলাফল জানা গেলে এখানেই জানানো হবে।');
    empty();
    (onClose ?? goBack)();
  };
  return (
    <>
      {way.from ? <Held pocket={way.from} /> : null}
      {way.intro ? <Text style={type.body}>{way.intro}</Text> : null}
      <Form fields={fields} values={values} set={change} />
      <Buttons
        row={[
          {caption: way.close ?? 'বন্ধ করুন', color: colors.quiet, onPress: close},
          {caption: way.submit ?? 'সাবমিট করুন', busy, onPress: () => void start(way, values, after)},
        ]}
      />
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
export function MoneySheet({way, preset, onClose}: Pick<Props, 'preset'> & {way?: Transfer; onClose: () => void}) {
  const inView = useIsFocused();
  const {busy} = useTransfer();
  const [drafts] = useState(() => new Map<string, Record<string, string> | undefined>());
  // What is typed for one bank is no other's.
  const mark = JSON.stringify([way?.title, preset]);
  // The history or the profile that a transfer leads to would open below the sheet.
  useEffect(() => {
    if (!inView) onClose();
  }, [inView, onClose]);
  return (
    // A second tap on a dialog's button lands beside the sheet, and mustn't close it.
    <Sheet open={way !== undefined} stays={busy} onClose={onClose} title={way?.title}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scrolled}>
        {way ? (
          // What is on its way mustn't be offered again.
          <MoneyForm way={way} preset={preset} draft={busy ? undefined : drafts.get(mark)} keep={draft => drafts.set(mark, draft)} onClose={onClose} />
        ) : null}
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
  held: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
