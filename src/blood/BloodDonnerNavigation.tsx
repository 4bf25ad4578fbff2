import {Page} from '../core/ui/Page';
import {Tabs, type Tab} from '../core/ui/Tabs';
import {BloodDonationHistory} from './BloodDonationHistory';
import {BloodDonner} from './BloodDonner';
import {NeedBlood} from './NeedBlood';

const tabs: Tab[] = [
  {title: 'সাম্প্রতিক', draw: () => <BloodDonationHistory />},
  {title: 'ব্লাড খুঁজুন', draw: () => <NeedBlood />},
  {title: 'ডোনার প্রোফাইল', draw: () => <BloodDonner />},
];

/** The blood bank: who gave lately, the search for a donor, and the member's own profile as one. */
export const BloodDonnerNavigation = () => (
  <Page still>
    <Tabs tabs={tabs} />
  </Page>
);
