// prettier-ignore
const pack = {
  id: 112, uid: 1003, operator: 'Robi', pack: 'bundle', details: '5 GB + 100 Min, 7 দিন', amount: 49, cashBack: 2, type: 'Prepaid', location: 'Dhaka',
  code: '4111', status: 1, adminblcok: 0, date: '2026-03-09', dateF: '2026-03-09 14:07',
};

export const packs = {
  SpecialPackHistoryDetailsScreen: {item: {...pack, number: '01811000000', oldBl: 3000, newBl: 2951, status: 0, time: '14:07'}},
  SpecialPackSellerOrderScreen: {item: pack},
  SpecialPackVendorEditForm: {item: pack},
} satisfies Partial<ReactNavigation.RootParamList>;
