import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Form} from '../core/ui/Form';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {useKeptForm} from '../core/ui/useKeptForm';
import {aboutOf, histories, historyOf, kinds} from './messageChoices';
import {blank, fields, newMessage, type Entered} from './message';
import {historyKey, saveMessage} from './requests';

/** Where staff write to members, and whence they find what was sent. */
export function WriteMessage() {
  const {id} = useUser()!;
  const {values, set, clear, tries, complete, formName, unsure} = useKeptForm('staff message', blank);
  const {heading} = kinds.find(({value}) => value === values.kind)!;
  // Another kind has another link, or none.
  const enter = (changes: Partial<Entered>) => set(changes.kind && changes.kind !== 1 ? {others: '', video: '', ...changes} : changes);
  const send = async () => {
    if (!complete(fields)) return;
    const message = newMessage(values, id);
    const ending = await askAndSend({
      title: `Send ${heading}`,
      text: `Are you sure want to send ${heading} to selected users?\n\n${aboutOf(message)}`,
      yes: 'YES',
      no: 'NO',
      formName,
      send: () => saveMessage(message, values.photo),
    });
    // The list as it was before would say that the message isn't there.
    if (ending === 'done' || ending === 'unknown') void queryClient.resetQueries({queryKey: historyKey(message)});
    if (ending === 'done') {
      clear();
      toast.done('Save successfull.', {title: 'Success!'});
    }
    // Only the list tells whether it's there. The form stays for another try.
    if (ending === 'unknown') openRoute('MassageHistory', historyOf(message));
  };
  return (
    <Page title={heading}>
      <Card>
        <Form fields={fields} values={values} set={enter} tries={tries} formName={formName} unsure={unsure} />
        <Button caption="Send" onPress={send} />
      </Card>
      {histories.map(
        ({caption, ...history}) =>
          caption && <MenuRow key={caption} icon="time-outline" title={caption} onPress={() => openRoute('MassageHistory', history)} />,
      )}
    </Page>
  );
}
