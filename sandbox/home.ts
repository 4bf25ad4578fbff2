/*
 * Answers small requests about a member's standing in the app, along with suggestions, the app's
 * version, contact links and support notices. seedHome supplies the starting values, and the
 * handlers read and change them through the state of each request. Most lookups go by member id
 * and fall back to a default when there's no entry.
 */
import {version} from '../package.json';
import type {Product} from '../src/core/shop/ProductCard';
import {done, memberOf, refused, withToken, type Answers, type Ask} from './answers';
import {suggestions, vendorOf} from './shopProducts';

/**
 * Both start as resellers, but only 1003 starts with an active entry in packSellers.
 */
const [associate, staff] = [{id: 1002}, {id: 1003}];

export type Standing = {regulation: number | string; remarks: string; file: string; appeal: string};
/**
 * One object shared by all members without an entry in standings. It must not be changed, or the
 * change would show for all of them; appeals are written only to a member's own entry.
 */
const safe: Standing = {regulation: 1, remarks: '', file: '', appeal: ''};

/**
 * Makes new arrays and records on each call, so states seeded separately don't share them.
 */
export const seedHome = () => ({
  /** The version in the phone's store. */
  appVersion: version,
  /** How the platform rates members' accounts; the others are safe. */
  standings: {} as Record<number, Standing>,
  resellers: [associate.id, staff.id] as number[],
  packSellers: {[staff.id]: 'active', [associate.id]: 'none'} as Record<number, string>,
});

/** Each page of suggestions has its own products, for ever. */
const products = ({state, query}: Ask): {justforyou: Product[]} => ({
  justforyou: suggestions(state, query.justforyoumorenew === '0' ? 1 + Math.floor(Math.random() * 300) : 0),
});

export const home: Answers = {
  'GET url/justforyoumorenew': products,
  'GET url/courseCheck': products,
  'GET url/getResellerStatus': withToken(({state}, {user}) => ({ResellerStatus: state.resellers.includes(user.id) ? 1 : 0})),
  'GET url?taketrail': ({state, query}) => {
    // The query gives text while resellers holds numbers, and includes compares without
    // converting.
    const id = Number(query.taketrail);
    // Refusing a second request also keeps the id from being added twice.
    if (state.resellers.includes(id)) return refused('আপনি আগেই আবেদন করেছেন');
    state.resellers.push(id);
    return done({message: 'আপনার ফ্রি ট্রায়াল চালু হয়েছে'});
  },
  'GET url/vendorinfo': withToken(({state}, {user}) => ({message: vendorOf(state, user.id)?.standing ?? 0})),
  'GET recharge?getSpSellarApplicationInfo': ask => ({getSPUserStatus: ask.state.packSellers[memberOf(ask)?.user.id ?? 0]}),

  'GET /api/appversion': ({state}) => ({version: state.appVersion}),
  'GET tutorial?getWhatAppLink': () => ({
    data_collection: 'https://chat.kivo.example/staff',
    WhatsAppLinkShop: 'https://chat.kivo.example/vendors',
  }),
  'GET url?getWhatAppLink': () => ({WhatsAppLink: 'https://chat.kivo.example/resellers'}),
  'GET other/getSupportCustomNotice': () => done({data: 'সাপোর্ট সেন্টার প্রতিদিন সকাল ৯টা থেকে রাত ১০টা পর্যন্ত খোলা।'}),
  'GET bubble?incomereviewlink': () => ({incomereviewlink: 'https://social.kivo.example/income-review'}),

  'GET profileverify/getUserAccountStatus': ask => done({getvalue: [ask.state.standings[memberOf(ask)?.user.id ?? 0] ?? safe]}),
  'GET profileverify/getAppealSubmit': ask => {
    // A request without a member looks up id 0 and, finding no entry, is refused like a member
    // with nothing to appeal. A later appeal replaces the earlier text.
    const standing = ask.state.standings[memberOf(ask)?.user.id ?? 0];
    if (!standing) return refused('আপনার একাউন্ট নিরাপদ আছে');
    standing.appeal = ask.query.appealText;
    return done({message: 'আপনার আপিল গ্রহণ করা হয়েছে'});
  },
};
