import {route, toCome} from '../core/routes/routes';
import type {ChatParams} from './chat/meet';

/** Of a partner from outside only the address in the chat counts: a notification could name anybody else. */
const partnerIn = (partner: Record<string, any> | undefined) => (typeof partner?.email === 'string' ? {email: partner.email} : undefined);

/** The members' chat. */
export const chatRoutes = {
  ChatMain: route<{perticipentUser?: {email: string}} | undefined>({
    screen: () => require('./chat/ChatMain').ChatMain,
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
  chatsHistory: route({screen: () => require('./chat/ChatsHistory').ChatsHistory, header: 'none', who: 'staff', also: ['staff']}),
  chatShow: route<Required<ChatParams>>({
    screen: () => require('./chat/ChatShow').ChatShow,
    header: 'none',
    who: 'staff',
    also: ['staff'],
    needs: ['user', 'room'],
    mark: ({room}) => room?.id,
  }),
};

/** The support center, whose screens are still to come. */
const supportRoutes = {
  ...toCome(['SupportDashboard', 'SupportHistory', 'CreateToken', 'SupportChatHistory', 'SupportReviewChatHistory'], {header: 'none'}),
  ...toCome(['SupportChat'], {header: 'none', pushed: ({user, room}) => ({user, room})}),
};

/** It stands in both drawers: guests need help, too. */
export const supportDrawers = {everyone: supportRoutes};
