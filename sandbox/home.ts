import {version} from '../package.json';
import type {InboxMessage} from '../src/core/messages/notices';
import type {Product} from '../src/core/shop/ProductCard';
import {done, memberOf, refused, status, withToken, type Answers, type Ask} from './answers';
import {suggestions, vendorOf} from './catalogue';

const [associate, staff] = [{id: 1002}, {id: 1003}];

export type Standing = {regulation: number | string; remarks: string; file: string; appeal: string};
const safe: Standing = {regulation: 1, remarks: '', file: '', appeal: ''};

export const seedHome = () => ({
  /** The version in the phone's store. */
  appVersion: version,
  /** The notice boards: their newest notices by the board's number, and how often each was read. */
  notices: {
    1: {
      id: 501,
      title: 'ঈদ উপলক্ষে অফিস সময়সূচি',
      date: '2026-12-20T06:43:00',
      description: 'আগামী বৃহস্পতিবার থেকে শনিবার অফিস বন্ধ থাকবে। জরুরি প্রয়োজনে 09600000000 নম্বরে কল করুন।',
      messageType: 'notice',
      link: 'KivoShopMainScreen',
      others: 'অনলাইন শপ ভিজিট করুন',
      othersCallMessage: 'আরও জানতে আমাদের লিখুন',
    },
    5: {
      id: 505,
      title: 'এয়ার টিকেট সার্ভিস',
      date: '2026-12-21T04:10:00',
      description: 'টিকেট এর রিকুয়েস্ট প্রতিদিন সকাল ৯টা থেকে রাত ১০টা পর্যন্ত গ্রহণ করা হয়। যাত্রার তারিখের অন্তত ৩ দিন আগে রিকুয়েস্ট করুন।',
      messageType: 'notice',
    },
  } as Record<number, InboxMessage>,
  noticeViews: {} as Record<number, number>,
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
    const id = Number(query.taketrail);
    if (state.resellers.includes(id)) return refused('আপনি আগেই আবেদন করেছেন');
    state.resellers.push(id);
    return done({message: 'আপনার ফ্রি ট্রায়াল চালু হয়েছে'});
  },
  'GET url/vendorinfo': withToken(({state}, {user}) => ({message: vendorOf(state, user.id)?.standing ?? 0})),
  'GET recharge?getSpSellarApplicationInfo': ask => ({getSPUserStatus: ask.state.packSellers[memberOf(ask)?.user.id ?? 0]}),

  'GET /api/appversion': ({state}) => ({version: state.appVersion}),
  'POST /api/message/notice': ({state, body}) => state.notices[body.flag] ?? status(204),
  'GET /api/message/viewcount/:id': ({state, params}) => {
    state.noticeViews[Number(params.id)] = (state.noticeViews[Number(params.id)] ?? 0) + 1;
    return done();
  },
  'GET tutorial?getWhatAppLink': () => ({data_collection: 'https://chat.kivo.example/staff', WhatsAppLinkShop: 'https://chat.kivo.example/vendors'}),
  'GET url?getWhatAppLink': () => ({WhatsAppLink: 'https://chat.kivo.example/resellers'}),
  'GET other/getSupportCustomNotice': () => done({data: 'সাপোর্ট সেন্টার প্রতিদিন সকাল ৯টা থেকে রাত ১০টা পর্যন্ত খোলা।'}),
  'GET bubble?incomereviewlink': () => ({incomereviewlink: 'https://social.kivo.example/income-review'}),
  'GET /support/api/users/:number': () => new Response('null'),

  'GET profileverify/getUserAccountStatus': ask => done({getvalue: [ask.state.standings[memberOf(ask)?.user.id ?? 0] ?? safe]}),
  'GET profileverify/getAppealSubmit': ask => {
    const standing = ask.state.standings[memberOf(ask)?.user.id ?? 0];
    if (!standing) return refused('আপনার একাউন্ট নিরাপদ আছে');
    standing.appeal = ask.query.appealText;
    return done({message: 'আপনার আপিল গ্রহণ করা হয়েছে'});
  },
};
