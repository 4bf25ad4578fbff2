// prettier-ignore
export const affiliate = {
  EarningWithKivoDetails: {paramiter: 'mobile'},
  IncentivePlan: {rank: 2},
  IncomePlan: {type: 1, title: 'লোকাল আউটলেট', note: '(100% কমিশন বন্টন)'},
  IncomeReport: {type: 3, parameter: 'report'},
  MyChannel: {type: 5},
  MyChannelProfile: {
    userpm: {id: 1, userName: 'Demo Member', number: '01711111111', status: 1, jDate: '2026-03-09', jTime: '14:07', aDate: '2026-03-10', aTime: '09:30'},
  },
  TourPlan: {tourLocation: 'coxbazar'},
} satisfies Partial<ReactNavigation.RootParamList>;
