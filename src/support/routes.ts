import {toCome} from '../core/routes/routes';

/** The members' chat. */
export const chatRoutes = toCome(['ChatMain'], {header: 'none', also: ['chat', 'staff'], pushed: ({perticipentUser}) => ({perticipentUser})});

/** The support center, in both drawers: guests need help, too. */
export const supportDrawers = {
  everyone: {
    ...toCome(['SupportDashboard', 'SupportHistory', 'CreateToken', 'SupportChatHistory', 'SupportReviewChatHistory'], {header: 'none'}),
    ...toCome(['SupportChat'], {header: 'none', pushed: ({user, room}) => ({user, room})}),
  },
};
