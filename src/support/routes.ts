import type {SupportRoom} from '../core/messages/support';
import {route} from '../core/routes/routes';
import type {ChatParams} from './chat/meet';

/** Of a partner from outside only the address in the chat counts: a notification could name anybody else. They have written already, so nobody greets them. */
const partnerIn = (partner: Record<string, any> | undefined) =>
  typeof partner?.email === 'string' ? {email: partner.email, wrote: true} : undefined;

/** The members' chat. */
export const chatRoutes = {
  ChatMain: route<{perticipentUser?: ChatParams['user']} | undefined>({
    screen: () => require('./chat/ChatList').ChatList,
    header: 'none',
    who: 'member',
    also: ['chat', 'staff'],
    pushed: ({perticipentUser}) => ({perticipentUser: partnerIn(perticipentUser)}),
  }),
  chat: route<ChatParams>({
    screen: () => require('./chat/Chat').Chat,
    header: 'none',
    who: 'member',
    also: ['chat', 'staff'],
    needs: ['user'],
    mark: ({user, room}) => [user?.email, room?.id],
  }),
  chatsHistory: route({screen: () => require('./chat/AllChats').AllChats, header: 'none', who: 'staff', also: ['staff']}),
  chatShow: route<Required<ChatParams>>({
    screen: () => require('./chat/ReadChat').ReadChat,
    header: 'none',
    who: 'staff',
    also: ['staff'],
    needs: ['user', 'room'],
    mark: ({room}) => room?.id,
  }),
};

/** Of a room from outside only its id counts; what else there is to it comes from the server, which knows who looks. */
const roomIn = (room: Record<string, any> | undefined) => (room?.id ? {room: {id: room.id}} : null);

type RoomParams = {room: Pick<SupportRoom, 'id' | 'reciver'>};
const desk = {header: 'none', who: 'member'} as const;

/** The support center. It stands in both drawers: guests need help, too. */
// prettier-ignore
export const supportDrawers = {
  everyone: {
    CreateToken: route({screen: () => require('./center/CreateToken').CreateToken, header: 'none'}),
    SupportChat: route<RoomParams>({screen: () => require('./center/SupportChat').SupportChat, header: 'none', needs: ['room'], pushed: ({room}) => roomIn(room)}),
    SupportDashboard: route({screen: () => require('./center/SupportDashboard').SupportDashboard, ...desk}),
    SupportHistory: route<{type: number}>({screen: () => require('./center/SupportHistory').SupportHistory, ...desk, needs: ['type']}),
    SupportChatHistory: route<RoomParams>({screen: () => require('./center/ReadRoom').SupportChatHistory, ...desk, needs: ['room']}),
    SupportReviewChatHistory: route<RoomParams>({screen: () => require('./center/ReadRoom').SupportReviewChatHistory, ...desk, needs: ['room']}),
  },
};
