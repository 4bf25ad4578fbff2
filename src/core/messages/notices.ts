import type {UserRecord} from '../member/session';
import {getAdminMessageData} from '../servers/lists';
import {otherwise, second} from '../servers/servers';

/** A message of the staff: in the inbox, or on one of the notice boards. */
export type InboxMessage = {
  id: number;
  title: string;
  description: string;
  uploadFile?: string | null;
  date?: string;
  /** What readers see as its date. */
  dateF?: string;
  /** "notification", "birthday" and "specialday" go to the inbox, "notice" and "live" to a board. */
  messageType?: string;
  /** Names the route to which its button leads; with "live" it's the id of a social network's video. */
  link?: string;
  /** What the link's button says. */
  others?: string;
  /** Invites to write to the staff. */
  othersCallMessage?: string;
  /** The board's number; 0 for the inbox. */
  flag?: number;
  /** For whom it is. */
  type?: number;
  /** 0 while it's hidden. */
  status?: number;
  /** The time at which it's to go out, such as "18:30". */
  time?: string;
  senderid?: number;
  /** How many have read it, of how many who got it. */
  views?: number;
  sendcount?: number;
};

/** The notice boards. */
export const BOARD = {home: 1, reseller: 2, vendor: 3, airTicket: 5, freelancer: 6} as const;
export type Board = keyof typeof BOARD;

/** The kinds of reader that a user is, as the servers number them. */
export function noticeAudience(user: UserRecord | null) {
  const audience = [0];
  // The stand-in servers ask this, too, where no session can be loaded.
  if (user && user.status !== 2) audience.push(user.status + 1);
  if (Number(user?.tOutlet) === 1) audience.push(3);
  if (user?.tVendor) audience.push(4);
  return audience;
}

/** What the staff have written of one kind, the newest first. */
export const askMessages = ({flag, messageType}: Pick<InboxMessage, 'flag' | 'messageType'>, last?: Pick<InboxMessage, 'id'>) =>
  getAdminMessageData.ask(last?.id ?? 0, last ? 'before' : 'after', Number(flag), messageType!) as Promise<InboxMessage[]>;

/** A board's newest notice; null when there's none. */
export const askNotice = async (types: number[], flag: number) => {
  const {data} = await second.post<InboxMessage | null>('/api/message/notice', {types, flag});
  return data?.id ? data : null;
};
export const NoticeInfo = (types: number[], flag: number) => otherwise(null, askNotice(types, flag));
/** Counts a message as read. Its id may come with a push, from any phone: as a path it could ask for something else. */
export const NoticeUpdate = async (id: unknown) =>
  /^\d+$/.test(String(id)) &&
  otherwise(
    false,
    second.get(`/api/message/viewcount/${id}`).then(() => true),
  );

/** Where the buttons of staff messages lead, in the order of the composer's list, and what they say. */
export const links = [
  {label: 'Recharge', route: 'MobileRecharge', caption: 'মোবাইল রিচার্জ করতে এখানে ক্লিক করুন'},
  {label: 'Drive Pack', route: 'RechargeSpecialPackTabScreen', caption: 'ড্রাইভ প্যাক অর্ডার করতে এখানে ক্লিক করুন'},
  {label: 'Online Shop', route: 'KivoShopMainScreen', caption: 'অনলাইন শপ ভিজিট করুন'},
  {label: 'Reseller Shop', route: 'KivoShopReselProduct', caption: 'আজই রিসেলিং শুরু করুন'},
  {label: 'Outlet Deahboard', route: 'LocalOutletShop', caption: 'আউটলেট থেকে কেনাকাটা করে করুন'},
  {label: 'Vendor Dashboard', route: 'KivoShopVendorDashboard', caption: 'ভেন্ডরশীপ ড্যাশবোর্ডে যান'},
  {label: 'Buy-sell', route: 'BuySaleFeed', caption: 'পুরাতন পণ্য ক্রয়-বিক্রয় করুন'},
  {label: 'On-demand', route: 'OnDemandFeed', caption: 'নিজের প্রয়োজনীয় পণ্য খুঁজে নিন'},
  {label: 'Business Feed', route: 'Home', caption: 'আপনার বিজনেস অভিজ্ঞতা শেয়ার করুন'},
  {label: 'Live TV', route: 'TVScreen', caption: 'লাইভ টিভি দেখুন'},
  {label: 'Newspaper', route: 'OnlineNewsPaper', caption: 'আজকের অনলাইন পত্রিকা পড়ুন'},
  {label: 'Course Purchase', route: 'CoursePurchase', caption: 'কোর্স সম্পর্কে আরও বিস্তারিত জানুন'},
  {label: 'Course Dashboard', route: 'CourseDashboard', caption: 'কোর্স ড্যাশবোর্ড ভিজিট করুন'},
  {label: 'Business Subscription', route: 'Activation', caption: 'বিজনেস সাবস্ক্রিপশন সম্পর্কে আরও জানুন'},
  {label: 'Today Income', route: 'IncomeSummaryComponent1', caption: 'আপনার আজকের ইনকাম দেখুন'},
  {label: 'Last 7 days Income', route: 'IncomeSummaryComponent2', caption: 'আপনার গত ৭ দিনের ইনকাম দেখুন'},
  {label: 'Last 30 Days Income', route: 'IncomeSummaryComponent3', caption: 'আপনার গত ৩০ দিনের ইনকাম দেখুন'},
  {label: 'Target Bonus', route: 'TargetBonus', caption: 'নিয়মিত টার্গেট বোনাস আয় করুন'},
  {label: 'Air Ticket', route: 'AirTicketScreen', caption: 'বিস্তারিত জানতে ভিজিট করুন'},
] as const;
export const getLinkButtonName = (position: number) => links[position - 1]?.caption ?? '';
