/*
 * Opens a conversation in two stages. `Chat` first lets `meet` find out who talks to whom and in
 * which room, and only then draws `Talk`, which loads the messages, follows new ones, marks them
 * as read and hands the outbox to the conversation.
 */
import {useEffect} from 'react';
import {useUser} from '../../core/member/session';
import {useLoad} from '../../core/servers/queries';
import {heed} from '../../core/servers/servers';
import {useInFront} from '../../core/ui/inView';
import {usePagedList} from '../../core/ui/List';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {Conversation} from '../conversation/Conversation';
import {meet, type ChatParams, type Meeting} from './meet';
import {askMessages, followMessages, markRead, messagesKey, type ChatMessage} from './messages';
import {chatOutbox} from './outbox';
import {PartnerPage} from './PartnerPage';

/** A member's conversation with another one. */
export function Chat({user, room}: ChatParams) {
  const {
    data: meeting,
    failed,
    reload,
  } = useLoad(['chatMeeting', useUser()?.id, user.email, user.wrote, room?.id], () => meet({user, room}), {once: true});
  const content = () => {
    if (meeting) return <Talk {...meeting} />;
    // Null is an answer, namely that there can be no chat, so it offers no retry. Undefined means
    // still loading or failed.
    if (meeting === null) return <Message text="এই সদস্যের সাথে চ্যাট করা যাচ্ছে না।" />;
    return failed ? <Message text="চ্যাট খোলা যাচ্ছে না।" retry={reload} /> : <Loader width={330} height={60} />;
  };
  return (
    <PartnerPage email={user.email} name={meeting?.partner.displayName}>
      {content()}
    </PartnerPage>
  );
}

function Talk({me, room, partner}: Meeting) {
  const list = usePagedList<ChatMessage>({key: messagesKey(room), page: last => askMessages(room, me, last)});
  const {rows, failed, take} = list;
  // Following waits until the first page has come or failed, and what it hears goes into the same
  // list through `take`.
  const asked = failed || !!rows;
  useEffect(() => (asked ? followMessages(room, me, take) : undefined), [asked, room, me, take]);
  // Screens stay alive behind others, and apps behind other apps: nobody has read there.
  const front = useInFront();
  // Runs again with each change of the rows, so a message that comes while somebody looks is
  // marked, too.
  useEffect(() => {
    if (front && rows) markRead(room, rows).catch(heed);
  }, [front, rows, room]);
  return <Conversation noSaving list={list} writing={{outbox: chatOutbox, room, to: partner, placeholder: 'ম্যাসেজ লিখুন'}} />;
}
