/*
 * Builds the table of the club's pages, handing each entry's options to `route`. Each screen is
 * required inside a function, so its module is looked up when `screen` is called and not when the
 * table is built. The administration's entries spread `desk` for their access rule, and those
 * about one event spread `ofEvent`. Records travel as an `About`, which holds ids alone.
 */
import {permits} from '../core/member/member';
import {route, type Route} from '../core/routes/routes';
import type {About, Opener} from './requests';

/** The pages of its administration. */
const desk = {who: permits(14), also: ['staff']} satisfies Partial<Route>;

/**
 * The cast makes `needs` the one-element tuple 'event' and not a plain string array. `mark` also
 * runs without an event and then gives undefined.
 */
const ofEvent = {needs: ['event'] as ['event'], mark: ({event}: Record<string, any>) => event?.id} satisfies Partial<Route>;
/** An editor's record; without it a new one is begun. */
type Editing = {data?: About; from?: string} | undefined;
/**
 * From 'update' with record 7 it gives 7; a call without `from` gives false, even if it brings a
 * record.
 */
const edited = ({data, from}: Record<string, any>) => from === 'update' && data?.id;

/** The business club: its pages for members, and its administration. */
export const clubRoutes = {
  businessClub: route({screen: () => require('./BusinessClubHome').BusinessClubHome}),
  aboutClub: route({screen: () => require('./clubTexts').AboutBClub}),
  clubpolicy: route({screen: () => require('./clubTexts').ClubPolicy}),
  clubfacilities: route({screen: () => require('./clubTexts').ClubFacilities}),
  clubmanagement: route({screen: () => require('./clubTexts').ClubManagement}),
  clubmembers: route({screen: () => require('./MemberGrid').ClubMembers}),
  clubevents: route({screen: () => require('./EventBlog').ClubEvents}),
  blogdetails: route<{id: number}>({screen: () => require('./EventBlog').BlogDetails, needs: ['id']}),
  EventApplication: route<{event: About}>({...ofEvent, screen: () => require('./EventApplication').EventApplication}),
  UpdateMember: route({screen: () => require('./memberForms').UpdateMember, who: 'member'}),

  QelmClubDash: route({...desk, screen: () => require('./QelmClubDashHome').QelmClubDashHome}),
  EventApplicationAdmin: route({...desk, screen: () => require('./EventApplicationAdmin').EventApplicationAdmin}),
  PendingMembers: route({...desk, screen: () => require('./Applicants').PendingMembers}),
  ViewDetails: route<{data: About; from: Opener}>({
    ...desk,
    // `from` is needed beside the record because `openers` turns it into the list to search:
    // 'admin' stands for `members`, the others for the list of their own name.
    screen: () => require('./PersonDetails').PersonDetails,
    needs: ['data', 'from'],
    // Ids of different lists may coincide, so the opener is part of the mark: "pendingMember 12"
    // and "eventApplication 12" stay apart.
    mark: ({data, from}) => `${from} ${data?.id}`,
  }),
  AdminAllEvent: route({...desk, screen: () => require('./eventDesk').AdminAllEvent}),
  EventDetails: route<{event: About}>({...desk, ...ofEvent, screen: () => require('./eventDesk').EventDetails}),
  AddEvent: route<Editing>({...desk, screen: () => require('./AddEvent').AddEvent, mark: edited}),
  BlogAdmin: route({...desk, screen: () => require('./BlogAdmin').BlogAdmin}),
  AddBlog: route<Editing>({...desk, screen: () => require('./AddBlog').AddBlog, mark: edited}),
  BlogDetailsAdmin: route<{id: number}>({...desk, screen: () => require('./EventBlog').BlogDetailsAdmin, needs: ['id']}),
  AddNotice: route({...desk, screen: () => require('./AddNotice').AddNotice}),
  ClubMembersAdmin: route({...desk, screen: () => require('./ClubMembersAdmin').ClubMembersAdmin}),
  UpdateMemberAdmin: route<{data: About; from?: 'admin'}>({
    ...desk,
    // The same module also holds the member's own form, `UpdateMember`, which is routed without a
    // record; this one requires `data`.
    screen: () => require('./memberForms').UpdateMemberAdmin,
    needs: ['data'],
    // The id is enough here, as `from` has just one possible value.
    mark: ({data}) => data?.id,
  }),
};
