export const recharge = {
  RechargePaymentScreen: {recharge: 100, operator: 'gp', operatortype: 'Prepaid', number: '01711111111'},
} satisfies Partial<ReactNavigation.RootParamList>;
