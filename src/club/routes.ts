import {permits} from '../core/member/member';
import {route, toCome, type Route} from '../core/routes/routes';
import type {ClubEvent} from './requests';

/** The pages of its administration. */
const desk = {who: permits(14), also: ['staff']} satisfies Partial<Route>;

/** The business club: its pages for members, and its administration. */
export const clubRoutes = {
  ...toCome([
    'businessClub', 'aboutClub', 'clubpolicy', 'clubfacilities', 'UpdateMember', 'clubmembers', 'clubmanagement', 'clubevents', 'EventApplication', 'blogdetails',
  ]),
  ...toCome(['QelmClubDash', 'AdminAllEvent'], desk),
  AddEvent: route<{data?: ClubEvent; from?: string} | undefined>({...desk, screen: () => require('./AddEvent').AddEvent, mark: ({data, from}) => from === 'update' && data?.id}),
};
