/*
 * Lets staff change a sent message in a form, then hands the outcome to `settle` with the question
 * to ask and the way to save it. `item` itself is left alone: it gives the fields and first
 * values, and later the history to return to.
 */
import type {InboxMessage} from '../core/messages/notices';
import {openRoute, presence} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Form, useForm} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {historyOf} from './messageChoices';
import {changeable, changedMessage, enteredOf} from './message';
import {saveMessage} from './requests';
import {settle} from './steps';

/** Changes a message that was sent to the inboxes. */
export function EditMessage({item}: {item: InboxMessage}) {
  const fields = changeable(item);
  const {values, set, tries, complete} = useForm(enteredOf(item));
  const send = async () => {
    if (!complete(fields)) return;
    const {photo} = values;
    const message = changedMessage(item, values);
    // Taken before the wait and asked after it, so that somebody who has left meanwhile isn't
    // pulled to the history.
    const there = presence();
    const done = await settle(item, {
      title: 'Edit Notification',
      text: 'Are you sure want to edit & send Notification to selected users?',
      send: () => saveMessage(message, photo),
      // Without a new photo the spread adds nothing, and `uploadFile` stays as it is in `message`.
      change: () => ({...message, ...(photo && {uploadFile: photo.name})}),
    });
    if (!done) return;
    toast.done('Edit & Send successfull.', {title: 'Success!'});
    if (there()) openRoute('MassageHistory', historyOf(item));
  };
  return (
    <Page title="Notificaton Edit">
      <Card>
        <Form fields={fields} values={values} set={set} tries={tries} />
        <Button caption="Edit & Send" onPress={send} />
      </Card>
    </Page>
  );
}
