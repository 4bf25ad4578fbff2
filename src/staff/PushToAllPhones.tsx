/*
 * Sends one fixed message to all the phones that `askAllPhones` returns. The phones are loaded
 * before the question, so that it can state their number; any answer but yes ends it there. The
 * figures on the page then follow the batches.
 */
import {useState} from 'react';
import {settings} from '../settings';
import {pushInBatches} from '../core/messages/sendPush';
import {ask} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {askAllPhones} from './requests';
import {SendingProgress} from './SendingProgress';

/**
 * The figures at the start and after "Clear". Clearing touches nothing but them: a sending under
 * way goes on, and its next report fills them again.
 */
const none = {sent: 0, total: 0};

/** For developers: sends a message to every phone there is. */
export function PushToAllPhones() {
  const [counted, count] = useState(none);
  const [send, busy] = useAction(async () => {
    const phones = await askAllPhones();
    if (
      !(await ask({
        title: 'Test Notification',
        text: `Are you sure want to send this to all ${phones.length} phones?`,
        yes: 'YES',
        no: 'NO',
      }))
    )
      return;
    // Made once, ahead of the batches, so every phone gets the same date.
    const message = {
      type: 2,
      title: 'Test Notification',
      description: settings.trialMessage,
      uploadFile: null,
      status: 1,
      date: new Date().toISOString(),
      senderid: 1,
      link: '',
      others: '',
      flag: 0,
    };
    await pushInBatches(phones, message, (sent, total) => count({sent, total}));
  });
  return (
    <Page>
      <SendingProgress {...counted} />
      <Button caption="Send" busy={busy} onPress={send} />
      <Button caption="Clear" color={colors.danger} onPress={() => count(none)} />
    </Page>
  );
}
