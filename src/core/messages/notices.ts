import type {UserRecord} from '../member/session';
import {otherwise, second} from '../servers/servers';

/** A message of the staff: in the inbox, or on one of the notice boards. */
export type InboxMessage = {
  id: number;
  title: string;
  description: string;
  uploadFile?: string;
  date?: string;
  /** A "notice" leads to the route that `link` names; with "live" it's the id of a social network's video. */
  messageType?: string;
  link?: string;
  /** What the link's button says. */
  others?: string;
  /** Invites to write to the staff. */
  othersCallMessage?: string;
  flag?: number;
};

/** The notice boards. */
export const BOARD = {home: 1, reseller: 2, vendor: 3, airTicket: 5, freelancer: 6} as const;
export type Board = keyof typeof BOARD;

/** The kinds of reader that a user is, as the servers number them. */
export function noticeAudience(user: UserRecord | null) {
  const audience = [0];
  if (user && Number(user.status) !== 2) audience.push(Number(user.status) + 1);
  if (Number(user?.tOutlet) === 1) audience.push(3);
  if (user?.tVendor) audience.push(4);
  return audience;
}

/** A board's newest notice; null when there's none. */
export const askNotice = async (types: number[], flag: number) => {
  const {data} = await second.post<InboxMessage | null>('/api/message/notice', {types, flag});
  return data?.id ? data : null;
};
export const NoticeInfo = (types: number[], flag: number) => otherwise(null, askNotice(types, flag));
export const NoticeUpdate = (id: number) => otherwise(false, second.get(`/api/message/viewcount/${id}`).then(() => true));

/** What the buttons of staff messages say, by the place of their route in the composer's list. */
const captions = [
  'মোবাইল রিচার্জ করতে এখানে ক্লিক করুন',
  'ড্রাইভ প্যাক অর্ডার করতে এখানে ক্লিক করুন',
  'অনলাইন শপ ভিজিট করুন',
  'আজই রিসেলিং শুরু করুন',
  'আউটলেট থেকে কেনাকাটা করে করুন',
  'ভেন্ডরশীপ ড্যাশবোর্ডে যান',
  'পুরাতন পণ্য ক্রয়-বিক্রয় করুন',
  'নিজের প্রয়োজনীয় পণ্য খুঁজে নিন',
  'আপনার বিজনেস অভিজ্ঞতা শেয়ার করুন',
  'লাইভ টিভি দেখুন',
  'আজকের অনলাইন পত্রিকা পড়ুন',
  'কোর্স সম্পর্কে আরও বিস্তারিত জানুন',
  'কোর্স ড্যাশবোর্ড ভিজিট করুন',
  'বিজনেস সাবস্ক্রিপশন সম্পর্কে আরও জানুন',
  'আপনার আজকের ইনকাম দেখুন',
  'আপনার গত ৭ দিনের ইনকাম দেখুন',
  'আপনার গত ৩০ দিনের ইনকাম দেখুন',
  'নিয়মিত টার্গেট বোনাস আয় করুন',
  'বিস্তারিত জানতে ভিজিট করুন',
];
export const getLinkButtonName = (position: number) => captions[position - 1] ?? '';
