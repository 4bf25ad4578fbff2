/*
 * Gives the staff five tabs: the queue, their own rooms in progress, their completed ones, the
 * reviews and the figures. StaffOnly supplies `me`, by which the tabs know whose rooms to ask for
 * and whether a supervisor looks, who also gets the search in the queue and a way to everybody's
 * rooms. The queue listens to the socket and is renewed by its events.
 */
import type {SupportUser} from '../../core/messages/support';
import {openRoute} from '../../core/routes/openRoute';
import {tell} from '../../core/ui/ask';
import {Page} from '../../core/ui/Page';
import {Tabs} from '../../core/ui/Tabs';
import {PENDING, renewRooms} from './requests';
import {kinds, RoomList} from './RoomList';
import {useSupport} from './socket';
import {isSupervisor, StaffOnly} from './StaffOnly';
import {SupportRating} from './SupportRating';
import {SupportReport} from './SupportReport';

/** Where the staff take up what members ask, and see how it went. */
export const SupportDashboard = () => <StaffOnly>{me => <Dashboard me={me} />}</StaffOnly>;

const Dashboard = ({me}: {me: SupportUser}) => (
  <Page still title="সাপোর্ট সেন্টার">
    <Tabs
      tabs={[
        {title: 'পেন্ডিং', draw: () => <SupportPending me={me} />},
        {title: 'প্রসেসিং', draw: () => <Own me={me} kind="processing" />},
        {title: 'কমপ্লিট', draw: () => <Own me={me} kind="complete" />},
        {title: 'রিভিউ', draw: () => <SupportRating me={me} />},
        {title: 'রিপোর্ট', draw: () => <SupportReport me={me} />},
      ]}
    />
  </Page>
);

const renewQueue = () => renewRooms(PENDING);

/** The queue. Whatever somebody takes from it leaves it for all. */
function SupportPending({me}: {me: SupportUser}) {
  // Renews on `connect` too, since changes made while the connection was down were told to nobody
  // here.
  useSupport({
    connect: renewQueue,
    pendingRooms: renewQueue,
    penddingerror: (text: string) => tell({title: 'Warning!', text}),
  });
  return <RoomList kind={kinds.pending} me={me} searched={isSupervisor(me)} />;
}

/** One's own rooms. Supervisors go on from there to everybody's. */
function Own({me, kind}: {me: SupportUser; kind: 'processing' | 'complete'}) {
  const {status} = kinds[kind];
  // The route carries the status itself as `type`; SupportHistory compares it with PROCESSING to
  // choose its list.
  const all = {icon: 'ellipsis-horizontal', label: 'সকল সাপোর্টার', onPress: () => openRoute('SupportHistory', {type: status})} as const;
  return <RoomList kind={kinds[kind]} me={me} end={isSupervisor(me) ? all : undefined} />;
}
