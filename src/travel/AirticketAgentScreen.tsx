import {Granted} from '../core/member/Granted';
import {askSigned} from '../core/member/asMember';
import {useBubbles} from '../core/messages/bubbles';
import {Page} from '../core/ui/Page';
import {RouteTabs} from '../core/ui/RouteTabs';
import {kinds, type KindName} from './kinds';
import {RequestList} from './RequestList';

const askAccess = () => askSigned<{access?: number | string}>('airticket?getAirticketAccess=1');

/** Where travel agents answer the members' requests. */
export const AirticketAgentScreen = () => (
  <Page still title="টিকেট, ওমরাহ ও হজ রিকুয়েস্ট">
    <Granted of="travelAccess" ask={askAccess} judge={({access}) => Number(access) === 1}>
      {() => <Desk />}
    </Granted>
  </Page>
);

function Desk() {
  const {counts} = useBubbles();
  const tab = (title: string, kind: KindName) => ({title, badge: counts[kinds[kind].badge], draw: () => <RequestList of={kind} />});
  // The names of the last two are the other way round wherever they're used.
  return (
    <RouteTabs tabs={{airrequest: tab('এয়ার টিকেট', 'flight'), omrahrequest: tab('হজ', 'hajj'), hajjrequest: tab('ওমরাহ', 'omrah')}} />
  );
}
