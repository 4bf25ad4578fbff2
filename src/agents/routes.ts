import {toCome} from '../core/routes/routes';

/** Members who cash out through each other. */
export const agentRoutes = {
  ...toCome([
    'BkashNagad', 'BkashNagadAgentDashboard', 'BkashAgentRequest', 'NagadAgentRequest', 'UserDashboardTab',
    'AgentDepositTab', 'TransactionHistoryScreen',
  ]),
  ...toCome(['UserWithdrawTab'], {header: {look: 'white', title: ''}}),
};
