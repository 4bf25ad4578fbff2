/*
 * Lists the pages of the crowd business as a menu. The entries are plain data that go to MenuRow
 * as its props, so a new page needs only another entry here with the name of its route.
 */
import {MenuRow, type MenuRowProps} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';

/**
 * The title is also the row's key, so no two entries may have the same one. The test opens the
 * dashboard by its title.
 */
const rows: readonly MenuRowProps[] = [
  {title: 'Apply for Crowd Entrepreneurship ', to: 'EnterpreneurshipForm'},
  {title: 'Apply for Regular Crowd Fund ', to: 'CrowdFunding'},
  {title: 'Business Merchant ', to: 'CrowdBusinessMerchant'},
  {title: 'Crowd Business Dashboard', icon: 'speedometer-outline', to: 'CrowdFundDashboard'},
  {title: 'REGULAR CROWD FUND HISTORY', icon: 'swap-horizontal-outline', to: 'RegulerCrowdFundHistory'},
  {title: 'ENTREPRENEUR CROWD FUND HISTORY', icon: 'people-outline', to: 'EntrepreneurCrowdFundHistory'},
  {title: 'REGULAR CROWD PROFIT HISTORY ', icon: 'stats-chart-outline', to: 'RegulerCrowdProfitHistory'},
  {title: 'ENTREPRENEUR  PROFIT HISTORY', icon: 'trending-up-outline', to: 'EntrepreneurCrowdProfitHistory'},
  {title: 'REGULAR  FUND WITHDRAW', icon: 'cash-outline', to: 'RegulerFundWithdraw'},
  {title: 'REGULER FUND WITHDRAW HISTORY ', icon: 'receipt-outline', to: 'RegulerFundWithdrawHistory'},
];

/** The door to the crowd funds. */
export const CrowdBusinessHome = () => (
  <Page title="CROWD BUSINESS">
    {rows.map(row => (
      <MenuRow key={row.title} {...row} />
    ))}
  </Page>
);
