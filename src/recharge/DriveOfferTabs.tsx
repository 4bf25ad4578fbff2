import {createElement} from 'react';
import {screenOf} from '../core/routes/routes';
import {Tabs} from '../core/ui/Tabs';

const tabs = [
  {title: 'Special Pack', draw: () => createElement(screenOf('SpecialPackCustomerScreen'))},
  {title: 'History', draw: () => createElement(screenOf('SpecialPackHistoryScreen'))},
];

/** The drive-offer packs, and the member's orders of them. */
export const DriveOfferTabs = () => <Tabs swipes tabs={tabs} />;
