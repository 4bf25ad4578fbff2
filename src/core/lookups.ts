import {main, otherwise, second, succeeded, type MainApiAnswer} from './servers';
import type {UserRecord} from './session';
import {tell} from './ui/ask';
import {lookUpFailed} from './user';
import type {Row} from './lists';

export type Outlet = Row & {uid: number; status: number; shopNumber: string; shopName: string; discount: number; locationGeo?: string};

/** The outlet of its owner; null, after telling the user, when it can't be had. */
export const OutletShopInfo = (userId: number) =>
  second.get<Outlet>(`/api/getOutletShopInfo/${userId}`).then(
    ({data}) => data,
    async failure => {
      await lookUpFailed(failure);
      return null;
    },
  );

// Status 200 means that the number is an outlet's; other answers mean that it isn't.
export const CheckOutletShopNumber = (shopNumber: string) =>
  second.get<Outlet>(`/api/getOutletShop/${encodeURIComponent(shopNumber)}`).catch(lookUpFailed);
export const CheckOutletShopNumberAndCashPointPermission = (shopNumber: string) =>
  second.get<Outlet>(`/api/getOutletShopWithCashPoint/${encodeURIComponent(shopNumber)}`).catch(lookUpFailed);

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

async function bonusFailed(failure: Error) {
  await tell({title: 'Error!', text: failure.message, yes: 'Okay'});
  return 'done' as const;
}
export const getBonus = (userId: number) => second.get<Row[]>(`/api/mytargetbonus/${userId}`).then(({data}) => data, bonusFailed);
export const setBonusClaim = (level: Row) =>
  second.post<Row[]>('/api/setBonusClaim', {userId: level.uid, uid: level.id}).then(({data}) => data, bonusFailed);

/** The account label that the course leadership gives; false when it gives none. */
export const getCoursePurchaseStatus = (uid: number, profile: number) =>
  otherwise(
    undefined,
    main<MainApiAnswer & {cStatus?: string}>('courseapi/menuleadershipstatus', {uid, profile}).then(answer => succeeded(answer) && answer.cStatus),
  );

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

export const setMyCurrentLocation = (uid: number, latitude: number, longitude: number, latitude2: number, longitude2: number, coords: object) =>
  otherwise(undefined, second.post('/api/setMyCurrentLocation/save', {uid, latitude, longitude, latitude2, longitude2, coords: JSON.stringify(coords)}).then(() => undefined));

export const getAppVersion = () => otherwise(null, second.get<{version: string}>('/api/appversion').then(({data}) => data));
