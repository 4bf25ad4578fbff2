/*
 * Lists the chat rooms of all members for the staff, the latest word first, and opens the tapped
 * one for reading. `askAllRooms` fetches a page and flattens each room's last message into a row,
 * and the name search stands between the loaded list and the drawn one.
 */
import {enterChat} from '../../core/messages/chatAccount';
import {chatDatabase, readEach} from '../../core/messages/chat';
import {lastWord} from '../../core/messages/rooms';
import {openRoute} from '../../core/routes/openRoute';
import {Field} from '../../core/ui/Field';
import {PagedList, usePagedList} from '../../core/ui/List';
import {Page} from '../../core/ui/Page';
import {RoomRow} from '../RoomRow';
import {PAGE, useNameSearch} from '../useNameSearch';
import {pictureAt} from './messages';

/** Any two members' room, under the name of whoever wrote last. */
type AnyRoom = ReturnType<typeof lastWord> & {id: string; user: {name?: string; email: string; avatar?: string}};

async function askAllRooms(last?: AnyRoom): Promise<AnyRoom[]> {
  // Entering the chat comes before the query, and also gives the email that `lastWord` needs.
  const {email: reader} = await enterChat();
  const rooms = await (
    await chatDatabase()
  ).find('rooms', {orderBy: ['lastMessage.createdAt', 'desc'], after: last && new Date(last.at), limit: PAGE});
  // A last message without a writer gets an empty `user`, so that `row` and the search can read
  // its name without failing.
  return readEach(rooms, ({id, lastMessage}) => ({id, user: lastMessage.user ?? {}, ...lastWord(lastMessage, reader)}));
}

const row = ({id, user, ...last}: AnyRoom) => (
  <RoomRow
    {...last}
    name={user.name ?? ''}
    face={pictureAt('profile', user.avatar)}
    onPress={() => openRoute('chatShow', {user: {email: user.email}, room: {id}})}
  />
);

/** What all members write to each other, for the staff. */
export function AllChats() {
  const list = usePagedList<AnyRoom>({key: ['allChatRooms'], page: askAllRooms});
  const {found, box} = useNameSearch(list, ({user}) => user.name);
  return (
    <Page still title="User Chat History">
      <Field {...box} />
      <PagedList list={found} row={row} empty="কোনো চ্যাট পাওয়া যায়নি।" />
    </Page>
  );
}
