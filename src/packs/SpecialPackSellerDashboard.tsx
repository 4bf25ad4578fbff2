/*
 * Gives an agent three tabs over the packs they sell: orders still open, orders that are finished,
 * and the packs on offer. The order tabs share one list that differs by which orders it takes, and
 * the counts read here feed the badge of the first.
 */
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {IconBanner} from '../core/ui/IconBanner';
import {Page} from '../core/ui/Page';
import {RouteTabs} from '../core/ui/RouteTabs';
import {OrderList} from './OrderList';
import {PackList} from './PackList';
import {useOrderCounts} from './steps';
import {SupportRow} from '../core/messages/SupportRow';

const Pending = () => (
  <>
    <OrderList side="agent" which="open" head={<IconBanner icon="phone-portrait-outline" title="ড্রাইভ প্যাক এজেন্ট" />} />
    <TutorialCommonScreen data="driveOfferTutorials" />
  </>
);

/** Where an agent sends the packs that were ordered, and keeps those on offer. */
export function SpecialPackSellerDashboard() {
  // Read above the tabs, so the badge gets its number whichever tab is drawn.
  const counts = useOrderCounts();
  return (
    <Page title="ড্রাইভ অফার এজেন্ট ড্যাশবোর্ড" still>
      <RouteTabs
        tabs={{
          pending: {title: 'পেন্ডিং', badge: Number(counts.sppending), draw: () => <Pending />},
          finished: {title: 'হিস্ট্রি', draw: () => <OrderList side="agent" which="finished" head={<SupportRow />} />},
          packs: {title: 'অফার সমুহ', draw: () => <PackList />},
        }}
      />
    </Page>
  );
}
