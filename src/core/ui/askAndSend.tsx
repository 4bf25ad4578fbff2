import {useState, type ReactNode} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {heed, Refusal} from '../servers/servers';
import {Buttons} from './Button';
import {Form, type FormField} from './Form';
import {once, present} from './present';
import {Scroll} from './Scroll';
import {Sheet} from './Sheet';
import {A_PAGE, beginningOf} from './texts';
import {toast} from './toast';
import {colors, type} from './tokens';
import {useAction} from './useAction';
import {Doubt} from './drafts';
import {useKeptForm} from './useKeptForm';

type Question<Values> = {
  title?: string;
  /** What is about to happen; may depend on what is entered. A link in it that leads to another screen calls `leave` first. */
  text?: string | ((values: Values, leave: () => void) => ReactNode);
  fields?: readonly (FormField<Values> & {value?: unknown})[];
  yes: string;
  /** Empty where the cross is enough. */
  no?: string;
  /** By which what was typed is kept until the server has it; may be that of the form behind. */
  formName?: string;
  /** Done when the server has said yes. A `Refusal` shows in the dialog. Without it nothing goes out. */
  send?: (values: Values) => Promise<unknown>;
};

/** How it ended: the server said yes; the person said no, or went back; or nobody knows what the server did. */
export type Ending = 'done' | 'no' | 'back' | 'unknown';

/**
 * Asks before something is sent and stays, busy, until the server has said yes. Without an answer it closes and says so:
 * the list or the order is then to be loaded anew, since its state tells what has happened.
 */
export const askAndSend = async <Values extends Record<string, any> = Record<string, any>>(question: Question<Values>) =>
  (await show(question)) ?? 'back';

/** One at a time: below an answered question a second one would send the same again. */
const show = once((question: Question<any>) => present<Ending>(close => <Dialog question={question} close={close} />));

function Dialog({question, close}: {question: Question<any>; close: (ending: Ending) => void}) {
  const {title, text, fields = [], yes, no = 'বাতিল করুন', formName, send} = question;
  const initial = Object.fromEntries(fields.map(({name, value = ''}) => [name, value]));
  const {values, set, tries, complete, sending, unsure, ...form} = useKeptForm<Record<string, any>>(formName, initial);
  const [refusal, setRefusal] = useState('');

  const enter = (changes: Record<string, any>) => {
    setRefusal('');
    set(changes);
  };
  const [submit, asked] = useAction(async () => {
    if (!send) return close('done');
    setRefusal('');
    try {
      await form.send(() => send(values));
      close('done');
    } catch (problem) {
      heed(problem);
      if (problem instanceof Refusal) return setRefusal(problem.message);
      toast.fail('সার্ভারের উত্তর পাওয়া যায়নি। কাজটি হয়েও থাকতে পারে, তাই আবার চেষ্টা করার আগে তালিকায় দেখে নিন।');
      close('unknown');
    }
  });
  const busy = asked || sending;
  return (
    <Sheet open centred stays={asked} title={title} onClose={() => close('back')}>
      {text ? (
        <ScrollView
          persistentScrollbar
          keyboardShouldPersistTaps="handled"
          style={[styles.text, fields.length > 0 && styles.above]}
          contentContainerStyle={styles.content}>
          {typeof text === 'string' ? <Text style={type.body}>{beginningOf(text, A_PAGE)}</Text> : text(values, () => close('back'))}
        </ScrollView>
      ) : null}
      {fields.length ? (
        <Scroll keyboardShouldPersistTaps="handled" style={styles.fields} contentContainerStyle={styles.content}>
          <Form
            fields={fields.map(field => ({...field, disabled: busy || field.disabled}))}
            values={values}
            set={enter}
            tries={tries}
            formName={form.formName}
          />
        </Scroll>
      ) : null}
      <Doubt unsure={unsure} />
      {refusal ? (
        <Text role="alert" style={styles.refusal}>
          {refusal}
        </Text>
      ) : null}
      <Buttons
        row={[
          ...(no ? [{caption: no, color: colors.quiet, disabled: asked, onPress: () => close('no')}] : []),
          {caption: yes, busy, onPress: () => complete(fields) && submit()},
        ]}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  // On a small screen a long text gives way first: what is to be chosen, and why nothing goes out, has to be in view.
  text: {flexGrow: 0, flexShrink: 100},
  above: {minHeight: 44},
  fields: {flexGrow: 0, flexShrink: 1},
  content: {gap: 12},
  refusal: {...type.body, color: colors.danger},
});
