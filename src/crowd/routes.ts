import {toCome} from '../core/routes/routes';

/** Crowd funds: what they hold and have earned, and what happens to those that have matured. */
export const crowdRoutes = toCome([
  'CrowdBusinessHome', 'EnterpreneurshipForm', 'CrowdFunding', 'CrowdBusinessMerchant', 'CrowdFundDashboard', 'RegulerCrowdFundHistory',
  'EntrepreneurCrowdFundHistory', 'RegulerCrowdProfitHistory', 'RegulerFundWithdrawHistory', 'Renew', 'EntrepreneurCrowdProfitHistory',
  'RegulerFundWithdraw', 'CrowdwithdrawOption', 'Merchant',
]);
