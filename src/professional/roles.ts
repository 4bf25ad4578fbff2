/*
 * Defines the tiles of the role menu and how each finds its destination. A `to` that is a route
 * name needs no question; a function takes the member's id and either resolves to a route or
 * throws a Refusal with words for the member. `standing` builds such functions for the two roles
 * that share an endpoint, while `vendor` and `doctor` are written out by themselves.
 */
import type {AgentFlag} from '../core/member/agentFlags';
import {deviceCode} from '../core/member/otp';
import type {BubbleCounts} from '../core/messages/bubbles';
import type {PlainRoute} from '../core/routes/openRoute';
import {main, Refusal, type MainApiAnswer} from '../core/servers/servers';
import type {IconName} from '../core/ui/Field';

export type Role = {
  title: string;
  button: string;
  icon: IconName;
  /**
   * Picks the tile's gradient from cardTools; the roles below use 0 to 3.
   */
  look: number;
  /**
   * Names the count that the tile's badge shows; without it the tile has no badge.
   */
  badge?: keyof BubbleCounts;
  /** Shown to those alone who hold it. */
  flag?: AgentFlag;
  /** Where it leads, or whom to ask; a `Refusal` says why it leads nowhere. */
  to: PlainRoute | ((uid: number) => Promise<PlainRoute>);
};

const again = 'দয়া করে আবার চেষ্টা করুন।';

/** Where a member stands in a role leads to its application, to its dashboard, or nowhere. */
const standing =
  (
    action: 'OutletApplicationStatus' | 'DrivePackApplicationStatus',
    field: string,
    apply: PlainRoute,
    dashboard: PlainRoute,
    suspended: string,
  ) =>
  async (uid: number) => {
    // Both kinds of application use this endpoint. They differ in the action named in the query
    // and in the field where the answer keeps the state.
    const answer = await main<Record<string, unknown>>(`recharge?${action}=1`, {uid, token: await deviceCode()});
    // The server's own words for the member.
    if (answer.success === 'validetion_check') throw new Refusal(String(answer.message));
    if (answer[field] === 'notapplied') return apply;
    if (answer[field] === 'active') return dashboard;
    // 'pending' has the same words for both roles, while those for 'suspend' come from the caller.
    // A missing field becomes the text 'undefined', matches neither key and ends in the general
    // message, as an unknown state does.
    throw new Refusal({pending: 'আপনার এপ্লিকেশনটি পেন্ডিং এ রয়েছে।', suspend: suspended}[String(answer[field])] ?? again);
  };

/**
 * Holds just the standings that lead somewhere. Partial makes a lookup possibly undefined, which
 * forces `vendor` to deal with the others.
 */
const vendorRoutes: Partial<Record<string, PlainRoute>> = {
  0: 'KivoShopVendorApplication',
  1: 'KivoShopVendorApplication',
  2: 'KivoShopVendorDashboard',
};

async function vendor(uid: number) {
  const {message, suspendreason} = await main<MainApiAnswer & {suspendreason?: string}>('url?vendorinfo=1', {uid});
  // Handled before the table because the message needs the reason from this answer. Without a
  // reason the sentence ends after the dash.
  if (Number(message) === 3) throw new Refusal(`আপনার ভেন্ডর একাউন্ট সাসপেন্ড করা হয়েছে, কারণ - ${suspendreason ?? ''}`);
  // String lets 2 and '2' find the same dashboard. A 4 finds nothing and is refused with the
  // request to try again.
  const route = vendorRoutes[String(message)];
  if (!route) throw new Refusal(again);
  return route;
}

/**
 * Refuses without asking the server. Being async, it turns the throw into a rejected promise, so
 * RoleMenu can await it like the others.
 */
async function doctor(): Promise<PlainRoute> {
  throw new Refusal('এই সেবাটি প্রক্রিয়াধীন রয়েছে।');
}

/** What a member can be, row by row. */
// prettier-ignore
export const roles: Role[][] = [
  [
    {
      title: 'লোকাল আউটলেট', button: 'বেচা-বিক্রি বৃদ্ধি করুন', icon: 'storefront', look: 0, badge: 'outletorder',
      to: standing(
        'OutletApplicationStatus', 'getOutletApplicationStatus', 'OutletApplicationForm', 'OutletDashboard',
        'আপনার আউটলেট একাউন্ট সাসপেন্ড করা হয়েছে।',
      ),
    },
    {title: 'ই-কমার্স ভেন্ডরশীপ', button: 'নিজের পণ্য বিক্রয় করুন', icon: 'cart', look: 2, badge: 'vendorordertotal', to: vendor},
  ],
  [
    {
      title: 'ড্রাইভ প্যাক এজেন্ট', button: 'অফার বিক্রয় করুন', icon: 'cube', look: 3, badge: 'sptotal',
      to: standing(
        'DrivePackApplicationStatus', 'getSPVendorStatus', 'SpecialPackSellerForm', 'SpecialPackSellerDashboard',
        'আপনার ড্রাইভ অফার ভেন্ডর একাউন্ট সাসপেন্ড করা হয়েছে।',
      ),
    },
    {title: 'বিশেষজ্ঞ ডাক্তার', button: 'রুগীকে সেবা দিন', icon: 'medkit', look: 1, to: doctor},
  ],
  [
    {
      title: 'এয়ার টিকেট, হজ্জ, ওমরাহ', button: 'বুকিং কনফার্ম করুন', icon: 'airplane', look: 2, badge: 'airticketagenttotal', flag: 'status',
      to: 'AirticketAgentScreen',
    },
    {title: 'ব্যাংক উইথড্র এজেন্ট', button: 'উইথড্র গ্রহণ করুন', icon: 'cash', look: 0, flag: 'cpoint', to: 'CpAgentDashboardTab'},
  ],
  [{title: 'ব্যাংক উইথড্র ড্রাইভ অফার', button: 'উইথড্র গ্রহণ করুন', icon: 'cash', look: 3, flag: 'drivewithdraw', to: 'DriveAgentDashboardTab'}],
];
