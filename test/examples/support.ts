import {settings} from '../../src/settings';

const about = {user: {email: `1002@${settings.chatDomain}`}, room: {id: 'room-1'}};

export const support = {chat: about, chatShow: about} satisfies Partial<ReactNavigation.RootParamList>;
