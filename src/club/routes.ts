import {permits} from '../core/member/member';
import {toCome} from '../core/routes/routes';

/** The business club: its pages for members, and its administration. */
export const clubRoutes = {
  ...toCome([
    'businessClub', 'aboutClub', 'clubpolicy', 'clubfacilities', 'UpdateMember', 'clubmembers', 'clubmanagement', 'clubevents', 'EventApplication', 'blogdetails',
  ]),
  ...toCome(['QelmClubDash'], {who: permits(14), also: ['staff']}),
};
