/*
 * Joins the main server's base address from the settings with the path of each family of actions.
 * The addresses are put together once, when the module loads, so a later change of the settings
 * doesn't reach them. `imageurl` alone is built on `settings.web`.
 */
import {settings} from '../../settings';

/**
 * Joins without adding or removing a slash: the paths bring their own at the front, so `mainApi`
 * has to end without one.
 */
const family = (path: string) => settings.mainApi + path;

/** The families of the main API server's actions. */
export const EndpointTable = {
  url: family('/public/kivoapi'),
  homeurl: family('/public/homeapi'),
  airticket: family('/public/airticket'),
  courseapi: family('/public/courseapi'),
  qelmapi: family('/public/qelmapi'),
  courseapipost: family('/public/courseapipost'),
  securitypin: family('/public/securitypinapi'),
  securitypinpost: family('/public/securitypinpostapi'),
  urlshop: family('/public/kivoapipost'),
  posturl: family('/public/kivoapipost'),
  tutorial: family('/public/tutorialapi'),
  channel: family('/public/channelapi'),
  recharge: family('/public/rechargeapi'),
  imageurl: `${settings.web}/shopapp/img/`,
  rechargepostapi: family('/public/rechargepostapi'),
  doctor: family('/public/doctor'),
  notification: family('/public/notification'),
  bubble: family('/public/bubbles'),
  other: family('/public/others'),
  otherpost: family('/public/otherspost'),
  smsapi: family('/public/smsapi'),
  smsapiupdate: family('/public/smsapiupdate'),
  cashpoint: family('/public/cashpoint'),
  cashpointpost: family('/public/cashpointpost'),
  profileverify: family('/public/profileverify'),
  profileverifypost: family('/public/profileverifypost'),
  drivewithdraw: family('/public/drivewithdraw'),
  drivewithdrawpost: family('/public/drivewithdrawpost'),
  validation: family('/public/validation'),
  crowdfund: family('/public/crowdfund'),
};
/**
 * Follows the table's keys: a new row is a valid family at once, and a removed one fails to
 * compile where it's still named.
 */
export type Family = keyof typeof EndpointTable;
