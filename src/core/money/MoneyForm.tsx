import {useEffect, useRef, useState, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {goBack} from '../routes/openRoute';
import {Buttons} from '../ui/Button';
import {Card} from '../ui/Card';
import {Form} from '../ui/Form';
import {useInView, useReturn} from '../ui/inView';
import {Page} from '../ui/Page';
import {Scroll} from '../ui/Scroll';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, space, type} from '../ui/tokens';
import {useOwnFormName} from '../ui/useDraft';
import {useKeptForm} from '../ui/useKeptForm';
import {IN_DIGITS, readAmount, showAmount} from './amounts';
import {endOf} from './payments';
import {pockets, usePoints, type Pocket} from './points';
import {isSent, linkOf, markOf, pocketOf, useTransfer, type MoneyField, type PaymentPage, type Transfer} from './transfer';

type Values = Record<string, any>;

type Props = {
  way: Transfer;
  /** Texts that are there from the start. */
  preset?: Values;
  /** What is chosen elsewhere while the form stands, such as an offer; the other fields keep what they have. */
  given?: Values;
  /** By which it's kept what is typed; without it that's gone with the form. */
  formName?: string;
  /** Called by the closing button, and when the points have moved. */
  onClose?: () => void;
};

const blank = ({kind}: MoneyField) => (kind === 'photo' || kind === 'own' ? null : kind === 'choices' ? [] : '');

/** Draws a transfer's form and runs it. */
export function MoneyForm({way, preset, given, formName, onClose}: Props) {
  const {busy, start} = useTransfer(way);
  const table = way.fields as readonly MoneyField[];
  const kept = useKeptForm<Values>(formName, {
    ...Object.fromEntries(table.map(field => [field.name, field.value ?? blank(field)])),
    ...preset,
  });
  const {values, set, clear, tries, complete, unsure, noteDoubt, agree} = kept;
  const taken = useRef<Values>(undefined);
  useEffect(() => {
    // On its way it stays as it was sent.
    if (given === taken.current || isSent(way)) return;
    taken.current = given;
    if (given) set(given);
  }, [given, set, way, busy]);
  const change = (changes: Values) => {
    // What was wrong is being put right.
    toast.hide();
    set(changes);
  };
  const fields = table.map(
    field => ({...(field.name === 'amount' && !field.kind && amountField), ...field, disabled: busy || field.disabled}) as MoneyField,
  );
  const [emptied, setEmptied] = useState(0);
  // A form that was only covered meanwhile would pay again at the next press.
  const empty = () => {
    setEmptied(now => now + 1);
    clear();
    set(Object.fromEntries(table.filter(({stays}) => stays).map(({name}) => [name, values[name]])));
  };
  /** The payment page to which the form has led. */
  const paidAt = useRef<string>(undefined);
  useReturn(() => {
    const paid = endOf(paidAt.current) === 'paid';
    paidAt.current = undefined;
    if (!paid) return;
    empty();
    // Filled in once more, it would order and pay for the same again.
    way.next?.();
  });
  const leave = useRef(() => {});
  useEffect(() => {
    leave.current = () => void (endOf(paidAt.current) === 'paid' && clear());
  });
  // From the payment page people may go home, and never come back to this form.
  useEffect(() => () => leave.current(), []);
  const sender = {
    agree: async () => !unsure || agree(),
    // Refused now, it may have arrived the time before all the same.
    settle: (gone: boolean, lost: boolean) => (gone ? empty() : noteDoubt(lost || unsure)),
    goOn(page?: PaymentPage) {
      paidAt.current = linkOf(page);
      onClose?.();
      if (!page) way.next?.();
    },
  };
  const close = () => {
    // Should the server refuse it, what was typed is to be put right.
    if (isSent(way)) toast.warn('রিকুয়েস্টটি পাঠানো হয়েছে, ফলাফল এখনো জানা যায়নি। জানা গেলে অ্যাপে দেখানো হবে।');
    else clear();
    (onClose ?? way.leave ?? goBack)();
  };
  // Where nothing is required, the way's own checks say all that is wrong, one after the other.
  const ready = () => !fields.some(({required}) => required) || complete(fields);
  const submit = {caption: way.submit ?? 'সাবমিট করুন', busy, onPress: () => void (ready() && start(way, values, sender))};
  const pocket = pocketOf(way, values);
  return (
    <>
      {pocket ? <InPocket pocket={pocket} /> : null}
      <Intro>{typeof way.intro === 'function' ? way.intro(values) : way.intro}</Intro>
      {/* Another one each time: the field in which somebody was typing would ask for what has just been sent. */}
      <Form key={emptied} fields={fields} values={values} set={change} tries={tries} formName={kept.formName} unsure={unsure} />
      <Buttons row={way.close === null ? [submit] : [{caption: way.close ?? 'বন্ধ করুন', color: colors.quiet, onPress: close}, submit]} />
      {(typeof way.notes === 'function' ? way.notes(values) : way.notes)?.map(note => (
        <Text key={note} style={type.quiet}>
          {note}
        </Text>
      ))}
    </>
  );
}

/** Selectable: people carry an account's number into another app. */
const Intro = ({children}: {children: ReactNode}) =>
  typeof children === 'string' ? (
    <Text selectable style={type.body}>
      {children}
    </Text>
  ) : (
    children
  );

export const amountField = {kind: 'amount', rule: (text: string) => readAmount(text) !== null, hint: IN_DIGITS} as const;

/** What there is to spend. A refund or an income may have come since the last time. */
function InPocket({pocket}: {pocket: Pocket}) {
  const {data, reload} = usePoints(pocket);
  useReturn(reload);
  return (
    <View style={styles.held}>
      <Text style={type.quiet}>{pockets[pocket].name}</Text>
      <Text style={type.title}>{showAmount(data)}</Text>
    </View>
  );
}

/** A transfer's form in a sheet, which is open while there is one; it scrolls, since the keyboard leaves it little room. */
export function MoneySheet({way, preset, onClose}: Pick<Props, 'preset'> & {way?: Transfer; onClose: () => void}) {
  const inView = useInView();
  const {busy} = useTransfer(way);
  // What was typed before it was closed beside its button is there again, but what is typed for one bank is no other's.
  const formName = useOwnFormName() + JSON.stringify([way && markOf(way), preset]);
  // The history or the profile that a transfer leads to would open below the sheet.
  useEffect(() => {
    if (!inView) onClose();
  }, [inView, onClose]);
  return (
    // A second tap on a dialog's button lands beside the sheet, and mustn't close it.
    <Sheet open={way !== undefined} stays={busy} onClose={onClose} title={way?.title}>
      <Scroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scrolled}>
        {way ? <MoneyForm key={formName} way={way} preset={preset} formName={formName} onClose={onClose} /> : null}
      </Scroll>
    </Sheet>
  );
}

type Around = {keeps?: boolean; above?: ReactNode; below?: ReactNode};

/**
 * A transfer as a screen of its own; one that depends on the route's parameters is made of them. With `keeps` what was
 * typed is there again for whoever has left it, perhaps to look something up on the page before. `above` and `below`
 * frame the form.
 */
export const moneyScreen = <Params extends object>(
  way: Transfer | ((params: Params) => Transfer),
  {keeps = false, above, below}: Around = {},
) =>
  function MoneyScreen(params: Params) {
    const [shown] = useState(() => (typeof way === 'function' ? way(params) : way));
    return (
      <Page title={shown.title}>
        {above}
        <Card>
          <MoneyForm way={shown} formName={keeps ? markOf(shown) : undefined} />
        </Card>
        {below}
      </Page>
    );
  };

const styles = StyleSheet.create({
  scrolled: {gap: space.m},
  held: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
