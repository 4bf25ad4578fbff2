export const crowd = {
  Merchant: {type: 'profit'},
  Renew: {id: 1},
  CrowdwithdrawOption: {id: 1, amount: 5000},
} satisfies Partial<ReactNavigation.RootParamList>;
