/*
 * Serves canned news pages, television channels, questions, intro videos and map tiles, building
 * the pages and pictures as text on request. Nearly all of it is fixed data. What changes is the
 * watch record: the update answer writes to `watchedVideos` in the state and may set the member's
 * `watched` flag, and `hasWatched` reads both, for the list of videos as well as for the check
 * whether all are done.
 */
import {knownPlaces} from '../src/core/device/places.web';
import {done, html, memberOf, refused, withTokenOrNone, type Answers} from './answers';
import type {Member} from './demoMembers';
import type {State} from './state';

const faqs = [
  ['কিভো কী?', 'কিভো একটি ডিজিটাল বিজনেস প্ল্যাটফর্ম। এখানে কেনাকাটা, রিচার্জ, কোর্স ও আয়ের সুযোগ একসাথে পাওয়া যায়।'],
  ['কীভাবে রেজিস্ট্রেশন করবো?', 'সাইড মেনু থেকে লগইন/রেজিস্ট্রেশন এ যান, মোবাইল নম্বর দিন এবং এসএমএস এ পাওয়া OTP লিখুন।'],
  ['পাসওয়ার্ড ভুলে গেলে কী করবো?', 'লগইন পাতায় পাসওয়ার্ড ভুলে গেছেন চাপুন। সমস্যা হলে 09600000000 নম্বরে কল করুন।'],
  ['উপার্জিত পয়েন্টস কীভাবে তুলবো?', 'উপার্জিত পয়েন্টস থেকে বিকাশ, নগদ বা ব্যাংকে উত্তোলন করা যায়।'],
  ['সাপোর্ট কোথায় পাবো?', 'লিখুন support@kivo.example ঠিকানায় অথবা দেখুন https://www.kivo.example/help।'],
  ['ডেলিভারি পেতে কত দিন লাগে?', 'ঢাকার ভেতরে ২ থেকে ৩ দিন, ঢাকার বাইরে ৩ থেকে ৭ দিন।'],
].map(([question, answer], index) => ({id: index + 1, question, answer}));

const channels = ['News 24x7', 'Shomoy', 'Nodi', 'Khela', 'Gaan', 'Natok', 'Shishu', 'Krishi', 'Bigyan'].map((name, index) => ({
  id: index + 1,
  name,
  logo: `${name}.png`,
  link: `live-${index + 1}`,
}));

/** A few seconds long, so that they can be tried. */
const videos = ['কিভো পরিচিতি', 'কীভাবে আয় করবেন', 'নিয়ম ও নীতিমালা'].map((title, index) => ({
  id: index + 1,
  title,
  thumbnail: `intro-${index + 1}.png`,
  link: `intro-${index + 1}`,
  time: `0.0${index + 3}`,
}));

export const seedMedia = () => ({
  /** The must-watch videos that a member has seen, by the member's id. */
  watchedVideos: {} as Record<number, number[]>,
  /** Those that came after the members had watched all. */
  newVideos: [] as number[],
});

/**
 * A video counts as seen if its id is on the member's list, or if the member had finished all of
 * them before it was added. With `watched` set and `newVideos` at [3], videos 1 and 2 count
 * without a record, while 3 needs one.
 */
const hasWatched = ({watchedVideos, newVideos}: State, {user, watched}: Member, id: number) =>
  watchedVideos[user.id]?.includes(id) || (watched && !newVideos.includes(id));

/**
 * Drops all but word characters and hyphens from the id, so that markup in a request doesn't
 * become part of the page.
 */
const player = (id = '') =>
  html(`<style>body{background:#111;color:#fff}</style><h3>${id.replace(/[^\w-]/g, '')}</h3><p style="font-size:64px;margin:0">▶</p>`);

/** A map's picture: fields, some streets, and the names of the places that lie on it. */
function tile(zoom: number, x: number, y: number) {
  const span = 2 ** zoom;
  // Web Mercator numbering: x grows eastwards from 180° west, y southwards, and the fraction of
  // the world is scaled by the tiles per side. At zoom 10 there are 1024, so latitude 23.78 and
  // longitude 90.41 fall in x 769, y 442.
  const names = knownPlaces.filter(([, , latitude, longitude]) => {
    const sine = Math.sin((latitude * Math.PI) / 180);
    return (
      Math.floor((longitude / 360 + 0.5) * span) === x && Math.floor((0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * span) === y
    );
  });
  // Derived from the tile's own numbers, so the streets stay put when a tile is fetched again; the
  // result is 60, 90, 120, 150 or 180.
  const street = 60 + ((x * 7 + y * 13) % 5) * 30;
  return new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><rect width="256" height="256" fill="${(x + y) % 3 ? '#EEF0E6' : '#DFEBD3'}"/>
<path d="M0 128H256M128 0V256" stroke="#fff" stroke-width="10"/><path d="M${street} 0V128M128 ${street}H256" stroke="#fff" stroke-width="4"/>
<text x="128" y="133" font-family="sans-serif" font-size="14" font-weight="bold" text-anchor="middle" fill="#555">${names.map(([name]) => name).join(', ')}</text></svg>`,
    {headers: {'content-type': 'image/svg+xml'}},
  );
}

/** Newspapers, television, questions, videos, and the map's pictures. */
export const media: Answers = {
  'GET other?FaqData': withTokenOrNone(() => ({faqs})),
  'GET /api/tv': () => channels,
  'GET /images/tv/:name': ({params}) =>
    new Response(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 130 60"><rect width="130" height="60" rx="8" fill="#154CCB"/><text x="65" y="37" font-family="sans-serif" font-size="20" font-weight="bold" text-anchor="middle" fill="#fff">${params.name.replace(/\.png$|[<&]/g, '')}</text></svg>`,
      {headers: {'content-type': 'image/svg+xml'}},
    ),
  'GET /outside': ({query}) =>
    html(`<h2>${(query.page ?? '').replace(/[^\w./:-]/g, '')}</h2>${'<p>আজকের খবর আজকের খবর আজকের খবর।</p>'.repeat(30)}`),
  'GET /shopapp/video.php': ({query}) => player(query.videoid),
  'GET /video/:id': ({params}) => player(params.id),
  'GET /tiles/:z/:x/:y': ({params: {z, x, y}}) => tile(Number(z), Number(x), Number(y)),

  'GET other?getAffiliateVideos': ask => {
    const member = memberOf(ask);
    if (!member) return refused('User not found');
    return done({videos: videos.map(video => ({...video, isWatch: hasWatched(ask.state, member, video.id) ? 1 : 0}))});
  },
  'GET other?updateVideoWatch': ask => {
    const member = memberOf(ask);
    const id = Number(ask.query.updateVideoWatch);
    if (!member || !videos.some(video => video.id === id)) return refused('Video not found');
    const seen = (ask.state.watchedVideos[member.user.id] ??= []);
    if (!seen.includes(id)) seen.push(id);
    // Has to follow the push, or the last missing video would still count as unseen.
    const all = videos.every(video => hasWatched(ask.state, member, video.id));
    // Once set, the flag stays: a later video can bring `iswatch` back to 0 but not `watched`.
    member.watched ||= all;
    return done({iswatch: all ? 1 : 0});
  },
};
