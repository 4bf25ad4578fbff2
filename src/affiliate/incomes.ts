/** An income report or a sum: the two last words of its address, and the answer's field that holds it. */
export type Income = {title: string; type: number; parameter: string; field: string};

const report = (type: number, field: string, title = 'আমার ইনকাম রিপোর্ট'): Income => ({title, type, parameter: 'report', field});

/** Level by level, in the menu's order. */
export const reports = [
  report(3, 'incomeOutletLevel', 'লোকাল আউটলেট ইনকাম রিপোর্ট'),
  report(5, 'incomeRechargeLevel', 'মোবাইল রিচার্জ ইনকাম রিপোর্ট'),
  report(9, 'incomeResellerShopLevel', 'রিসেলার অনলাইন শপ ইনকাম রিপোর্ট'),
  report(11, 'incomeAirticketLevel', 'এয়ার টিকেট ইনকাম রিপোর্ট'),
  report(12, 'incomeCrowdFundLevel', 'ক্রাউড ফান্ড ইনকাম রিপোর্ট'),
  report(13, 'incomeVoucherLevel', 'ভাউচার বোনাস ইনকাম রিপোর্ট'),
  {title: 'সর্বমোট ইনকাম রিপোর্ট', type: 0, parameter: 'all', field: 'incomeTotalLevel'},
];
/** Known to the servers, but in no menu. */
const others = [
  report(2, 'incomeBussinessLevel'),
  report(6, 'incomeCashOutLevel'),
  report(7, 'incomeBusTicketLevel'),
  report(10, 'incomeUtilityBillLevel'),
  report(14, 'incomePowerCardLevel'),
];

const sum = (title: string, parameter: string, field: string): Income => ({title, type: 0, parameter, field});
export const sums = [
  sum('আজকের দিনের ইনকাম', 'today', 'todayIncome'),
  sum('গতকালের ইনকাম', 'yesterday', 'yesterDayIncome'),
  sum('গত 7 দিনের ইনকাম', 'last7days', 'last7DaysIncome'),
  sum('গত 30 দিনের ইনকাম', 'last30days', 'last30DaysIncome'),
  sum('এখন পর্যন্ত সর্বমোট ইনকাম', 'lifetime', 'grandTotalIncome'),
];

/** A report or a sum by what a link names; the first report for what is unknown. */
export const incomeOf = ({type, parameter}: {type: number | string; parameter: string}) =>
  [...reports, ...others, ...sums].find(income => income.type === Number(type) && income.parameter === parameter) ?? reports[0];
