/*
 * Registers the screens on which members cash out through each other and those of the paying
 * agents, all for members alone. Each screen is given as a function around `require`, so its
 * module is loaded when the function is first called and not with this table. The desks can be
 * opened with a `tab`, as `{tab: 'History'}` after a withdrawal.
 */
import {route, type Route} from '../core/routes/routes';
import type {DeskTab} from './offers';

type Opened = {tab?: DeskTab} | undefined;
/**
 * Without a type argument a route takes no parameters; the tabbed screens pass Opened, which may
 * still be left out.
 */
const member = <Params extends object | undefined = undefined>(screen: Route['screen'], header?: Route['header']) =>
  route<Params>({screen, header, who: 'member'});
/** The tile of these desks stands in the business tab. */
const payer = (screen: Route['screen'], header?: Route['header']) => route<Opened>({screen, header, who: 'member', also: ['business']});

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
  CpAgentDashboardTab: payer(() => require('./payerTabs').CpAgentDashboardTab),
  DriveAgentDashboardTab: payer(() => require('./payerTabs').DriveAgentDashboardTab),
  CpAgentWithdrawTab: payer(() => require('./payerTabs').CpAgentWithdrawTab, {look: 'white', title: ''}),
  DriveAgentWithdrawTab: payer(() => require('./payerTabs').DriveAgentWithdrawTab),
};
