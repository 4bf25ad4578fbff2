import {useRoute} from '@react-navigation/native';
import {Text} from 'react-native';
import type {Part} from '../core/device/photos';
import {dropRoutes, openRoute, presence, type PlainRoute} from '../core/routes/openRoute';
import {Failure} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Form} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {undone, useAction} from '../core/ui/useAction';
import {useKeptForm} from '../core/ui/useKeptForm';
import {forgetClub} from './records';
import {holds, partsOf, type RecordField, type Values} from './recordParts';
import {clubPicture} from './requests';

type Props = {
  title: string;
  onBack?: () => void;
  fields: readonly RecordField<any>[];
  /** What the server holds, by the fields' names; without it the record is a new one. */
  stored?: Values;
  /** Sent beside the fields. */
  more?: Record<string, string | number | undefined>;
  /** What is sent, in the server's order. */
  parts: readonly string[];
  /** Whether there's anything to send. */
  ready?: (values: any) => boolean;
  send: (parts: Part[]) => Promise<unknown>;
  /** The records among which this one is once the server holds it: after a lost answer they alone tell. */
  look: () => Promise<readonly (Values | null | undefined)[]>;
  /** What is said once it's there. */
  done?: string;
  /** Where that leads; the form is gone then. */
  leadsTo?: PlainRoute;
  onDone?: () => void;
};

/** A record of the club with its pictures, entered anew or changed. What was entered for a new one is there again for whoever has left it. */
export function RecordForm({title, onBack, fields, stored, more, parts, ready, send, look, done, leadsTo, onDone}: Props) {
  const route = useRoute();
  const {values, set, clear, tries, complete, formName, sending, unsure, agree, ...form} = useKeptForm<Values>(
    stored ? undefined : `club: ${title}`,
    Object.fromEntries(fields.map(({name, picture}) => [name, picture ? null : (stored?.[name] ?? '')])),
  );
  const shown = fields.map(field => ({...field, ...(field.picture && stored?.[field.name] && {stored: clubPicture(stored[field.name])})}));
  const isThere = async () => (await look()).some(record => record && holds(record, fields, values, stored));
  const finish = (there: boolean) => {
    if (done) toast.done(done);
    if (there) {
      onDone?.();
      if (leadsTo) openRoute(leadsTo);
    }
    if (leadsTo) void dropRoutes(route);
    void forgetClub();
  };
  const [submit, busy] = useAction(async () => {
    if (!complete(shown)) return;
    const there = presence();
    if (unsure) {
      if (await isThere()) {
        clear();
        return finish(there());
      }
      // It may have been changed since, and be there as it was.
      if (!stored && !(await agree())) return;
    }
    const all: Values = {...partsOf(fields, values, stored), ...more};
    const record = parts.filter(name => all[name] !== undefined).map((name): Part => [name, all[name]]);
    await form.send(() =>
      send(record).catch(async problem => {
        // The list tells what the answer would have; without it nobody knows.
        if (!(problem instanceof Failure && (await isThere()))) undone(problem);
      }),
    );
    finish(there());
  });
  return (
    <Page title={title} onBack={onBack}>
      <Card>
        <Form
          fields={shown.map(field => ({...field, disabled: busy || sending}))}
          values={values}
          set={set}
          tries={tries}
          formName={formName}
        />
        {unsure ? (
          <Text style={type.body}>
            আগেরবার সার্ভারের উত্তর পাওয়া যায়নি, তাই তথ্যগুলো সেভ হয়েছে কি না জানা যায়নি। আবার Submit বাটনে ক্লিক করুন। আগেই সেভ হয়ে থাকলে
            দ্বিতীয়বার পাঠানো হবে না।
          </Text>
        ) : null}
        <Button caption="Submit" color={colors.primary} busy={busy || sending} disabled={ready && !ready(values)} onPress={submit} />
      </Card>
    </Page>
  );
}
