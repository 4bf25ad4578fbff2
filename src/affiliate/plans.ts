/** How the commission of a service is shared out: the plan's number and what stands above it. */
export type PlanPage = {type: number; title: string; note?: string; note2?: string};

type Plan = {
  /** The answer's list, and its field with a level's share. */
  rows: string;
  share: 'percent' | 'commision';
  unit: '%' | ' টাকা';
  /** Has 5 percent beside the levels. */
  referrer?: string;
};
export const plan = (rows: string, share: Plan['share'] = 'commision', unit: Plan['unit'] = '%', referrer?: string): Plan => ({
  rows,
  share,
  unit,
  referrer,
});

/** By the numbers that the servers know. */
export const plans: Record<number, Plan> = {
  1: plan('shopperComm', 'percent', '%', 'আউটলেট রেফারার'),
  2: plan('onlineShoppingComm', 'commision', '%', 'ভেন্ডর রেফারার'),
  3: plan('rechargeComm'),
  4: plan('cashOutComm', 'percent'),
  5: plan('busTicketComm'),
  6: plan('airTicketComm'),
  7: plan('refComm', 'commision', ' টাকা'),
  8: plan('courseComm', 'commision', ' টাকা'),
  9: plan('rechargeCommP2P'),
};
export const COURSE = 8;

/** The menu. The first one is for those who have the course. */
export const planPages: readonly PlanPage[] = [
  {type: COURSE, title: 'কোর্স সেলস', note: '(কোর্স সেলস ডিস্ট্রিবিউশন)'},
  {type: 1, title: 'লোকাল আউটলেট', note: '(100% কমিশন বন্টন)'},
  {type: 2, title: 'অনলাইন শপিং এবং রিসেলিং', note: '(100% কমিশন বন্টন)'},
  {type: 3, title: 'মোবাইল রিচার্জ ও ড্রাইভ অফার', note: '(4 টাকা কমিশন বন্টন)'},
  {type: 5, title: 'বাস টিকেটিং', note: '(2.5% কমিশন বন্টন)'},
  {type: 6, title: 'এয়ার টিকেটিং', note: '(100% কমিশন বন্টন)', note2: 'ডমেস্টিক এয়ারে পাবেন 100টাকা, ইন্টারন্যাশনাল এয়ারে পাবেন 1000টাকা.'},
];
