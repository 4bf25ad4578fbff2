/*
 * Maps screen names to routes whose `screen` functions require a module at the moment they are
 * called, so building this table loads none of them. Two small helpers make the member routes for
 * figures and histories, while the last three entries also list the parameters their screens need.
 */
import {route} from '../core/routes/routes';

/**
 * `name` is an ordinary string looked up in what `require` returns, so the type checker doesn't
 * notice a misspelt one: `screen` would then give undefined.
 */
const figures = (name: string) => route({screen: () => require('./figures')[name], who: 'member'});
const history = (name: string) => route({screen: () => require('./histories')[name], who: 'member'});

/** Crowd funds: what they hold and have earned, and what happens to those that have matured. */
export const crowdRoutes = {
  CrowdBusinessHome: route({screen: () => require('./CrowdBusinessHome').CrowdBusinessHome}),
  EnterpreneurshipForm: route({screen: () => require('./notices').EnterpreneurshipForm}),
  CrowdFunding: route({screen: () => require('./notices').CrowdFunding}),
  CrowdFundDashboard: figures('CrowdFundDashboard'),
  CrowdBusinessMerchant: figures('CrowdBusinessMerchant'),
  RegulerCrowdFundHistory: history('RegulerCrowdFundHistory'),
  EntrepreneurCrowdFundHistory: history('EntrepreneurCrowdFundHistory'),
  RegulerCrowdProfitHistory: history('RegulerCrowdProfitHistory'),
  EntrepreneurCrowdProfitHistory: history('EntrepreneurCrowdProfitHistory'),
  RegulerFundWithdraw: history('RegulerFundWithdraw'),
  RegulerFundWithdrawHistory: history('RegulerFundWithdrawHistory'),
  Merchant: route<{type: 'profit' | 'merchant'}>({screen: () => require('./histories').Merchant, who: 'member', needs: ['type']}),
  Renew: route<{id: number}>({screen: () => require('./moneyScreens').Renew, who: 'member', needs: ['id']}),
  CrowdwithdrawOption: route<{id: number; amount: number | string}>({
    screen: () => require('./moneyScreens').CrowdwithdrawOption,
    who: 'member',
    needs: ['id', 'amount'],
  }),
};
