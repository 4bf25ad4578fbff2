const slipOffer = {item: {id: 62, pamount: 750, bonus: 75, total: 825, type: 'rechargepoint_bank'}};
/** The staff member sells points by every way. */
const seller = {userparm: {user: {id: 1003}}};
// prettier-ignore
const voucherMove = {
  userpm: {
    id: 1, amount: 300, bonus: 15, total: 315, charge: 6, rec_amount: 294, bank_name: 'City Bank', account_name: 'Demo', account_number: '1234567890',
    branch_name: 'Gulshan', status: 2, date: '2026-03-09', time: '14:07',
  },
  type: 'Bank',
} as const;

// prettier-ignore
export const wallet = {
  VoucherWithdrawHistoryDetailsScreen: voucherMove,
  VoucherBuyHistoryDetailsScreen: voucherMove,
  BankVoucherRequestFormScreen: {userparm: 8},
  RechargePointVoucherBankRequestForm: slipOffer,
  RechargeMerchantBankVoucherRequestForm: slipOffer,
  Voucher: seller,
  BkashVoucher: seller,
  NagadVoucher: seller,
  BankVoucherPoint: seller,
  EarningHistoryScreen: {tableName: {table: 'accounts_earning', title: 'আপনার উপার্জনের হিস্ট্রি'}},
  'History Details': {
    userpm: {
      id: 1, description: 'রেফার কমিশন', amount: 25, username: 'Demo Customer', number: '01711111111', old_bl: 4975, new_bl: 5000,
      date: '2026-03-09', dateF: '2026-03-09', time: '14:07',
    },
  },
  'Withdraw Details': {
    userpm: {
      id: 1, amount: 300, charge: 6, rec_amount: 294, account_name: 'Demo', account_number: '1234567890', branch_name: 'Gulshan',
      bank_name: 'City Bank', status: 2, msg: 'একাউন্ট নাম্বার সঠিক নয়', date: '2026-03-09', dateF: '2026-03-09', time: '14:07',
    },
    type: 'Bank',
  },
} satisfies Partial<ReactNavigation.RootParamList>;
