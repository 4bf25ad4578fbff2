/*
 * Maps the names of the earning screens to their routes. Each entry goes through one of two
 * helpers: anyone() builds the route and marks it with 'earning', and member() does the same and
 * adds who: 'member'. The screens are given as functions with a require inside, so a screen's
 * module loads when its function is first called and not along with this table.
 */
import {route, type Route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';
import type {PlanPage} from './plans';
import type {TourLocation} from './tours';

/**
 * needs can name nothing but keys of Params, so a misspelt parameter fails to compile, as it would
 * in ['type', 'title'] against PlanPage.
 */
const anyone = <Params extends object | undefined = undefined>(screen: Route['screen'], needs?: (keyof Params & string)[]) =>
  route<Params>({screen, needs, also: ['earning']});
/**
 * typeof anyone lends it the generic signature, so needs is checked against Params here too.
 */
const member: typeof anyone = (screen, needs) => ({...anyone(screen, needs), who: 'member'});

/** What associates earn with their network. */
export const affiliateRoutes = {
  EarningWithKivoScreen: member(() => require('./EarningWithKivoScreen').EarningWithKivoScreen),
  EarningWithKivoDetails: anyone<{paramiter?: string} | undefined>(() => require('./EarningWithKivoDetails').EarningWithKivoDetails),
  CustomerWelcomeScreen: member(() => require('./CustomerWelcomeScreen').CustomerWelcomeScreen),
  Business: member(() => require('./Business').Business),
  MyChannelRootScreen: member(() => require('./MyChannelRootScreen').MyChannelRootScreen),
  MyChannel: member<{type: number | string}>(() => require('./MyChannel').MyChannel, ['type']),
  MyChannelProfile: member<{userpm: Row}>(() => require('./MyChannelProfile').MyChannelProfile, ['userpm']),
  IncomeReportRootScreen: member(() => require('./incomeMenus').IncomeReportRootScreen),
  IncomeSummaryRootScreen: member(() => require('./incomeMenus').IncomeSummaryRootScreen),
  IncomeReport: member<{type: number; parameter: string}>(() => require('./IncomeReport').IncomeReport, ['type', 'parameter']),
  IncomePlanRootScreen: member(() => require('./IncomePlan').IncomePlanRootScreen),
  IncomePlan: anyone<PlanPage>(() => require('./IncomePlan').IncomePlan, ['type', 'title']),
  IncentivePlanRootScreen: member(() => require('./IncentivePlan').IncentivePlanRootScreen),
  IncentivePlan: member<{rank: number | string}>(() => require('./IncentivePlan').IncentivePlan, ['rank']),
  TargetBonus: member(() => require('./TargetBonus').TargetBonus),
  TourPlan: member<{tourLocation: TourLocation}>(() => require('./TourPlan').TourPlan, ['tourLocation']),
  RefrralProgram: member(() => require('./RefrralProgram').RefrralProgram),
};
