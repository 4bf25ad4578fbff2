import {settings} from '../../src/settings';

const about = {user: {email: `1002@${settings.chatDomain}`}, room: {id: 'room-1'}};

export const support = {
  chat: about,
  chatShow: about,
  // There the associate writes with the staff member.
  SupportChat: {room: {id: 30}},
  SupportHistory: {type: 1},
  SupportChatHistory: {room: {id: 30, reciver: 3}},
  SupportReviewChatHistory: {room: {id: 2, reciver: 3}},
} satisfies Partial<ReactNavigation.RootParamList>;
