import {route, toCome, type Route} from '../core/routes/routes';
import type {DeskTab} from './offers';

type Opened = {tab?: DeskTab} | undefined;
const member = <Params extends object | undefined = undefined>(screen: Route['screen'], header?: Route['header']) => route<Params>({screen, header, who: 'member'});

/** Members who cash out through each other. */
export const agentRoutes = {
  BkashNagadAgentDashboard: member(() => require('./Dashboard').BkashNagadAgentDashboard),
  BkashNagad: member(() => require('./Dashboard').BkashNagad),
  UserWithdrawTab: member<Opened>(() => require('./tabs').UserWithdrawTab, {look: 'white', title: ''}),
  AgentDepositTab: member<Opened>(() => require('./tabs').AgentDepositTab),
  BkashAgentRequest: member<Opened>(() => require('./tabs').BkashAgentRequest),
  NagadAgentRequest: member<Opened>(() => require('./tabs').NagadAgentRequest),
  UserDashboardTab: member<Opened>(() => require('./tabs').UserDashboardTab),
  TransactionHistoryScreen: member(() => require('./TransactionHistoryScreen').TransactionHistoryScreen),
  ...toCome(['CpAgentDashboardTab', 'DriveAgentDashboardTab', 'DriveAgentWithdrawTab'], {also: ['business']}),
  ...toCome(['CpAgentWithdrawTab'], {header: {look: 'white', title: ''}, also: ['business']}),
};
