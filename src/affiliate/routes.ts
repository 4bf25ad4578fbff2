import {toCome} from '../core/routes/routes';

/** What associates earn with their network. */
export const affiliateRoutes = toCome([
  'RefrralProgram', 'TargetBonus', 'EarningWithKivoScreen', 'EarningWithKivoDetails', 'Business', 'IncomeSummaryRootScreen', 'CustomerWelcomeScreen',
], {also: ['earning']});
