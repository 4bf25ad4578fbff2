import {usePagedList} from '../../core/ui/List';
import {Conversation} from '../conversation/Conversation';
import type {ChatParams} from './meet';
import {askMessages, messagesKey, type ChatMessage} from './messages';
import {PartnerPage} from './PartnerPage';

/** What two members have written to each other, for the staff. Nobody's unread marks change by it. */
export function ReadChat({user, room}: Required<ChatParams>) {
  const list = usePagedList<ChatMessage>({
    key: [...messagesKey(room.id), 'looked on'],
    page: last => askMessages(room.id, undefined, last),
  });
  return (
    <PartnerPage email={user.email}>
      <Conversation noSaving list={list} />
    </PartnerPage>
  );
}
