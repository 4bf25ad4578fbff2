import type {Ask} from './answers';
import {productOf} from './shopProducts';
import {categoryName, inShop} from './shopGoods';
import {addressLists} from './places';
import {hoursAgo, LATE, memberById, nextId, pageOf, takeStep} from './records';
import type {State} from './state';

/** The feeds, by the word that stands in their addresses. */
export type Feed = 'newsFeed' | 'buySale' | 'onDemand';

/** A post of a feed, or a comment or reply below one: they share their ids, their reactions and their removal. */
export type Post = {
  id: number;
  feed: Feed;
  /** The author. */
  uid: number;
  date: string;
  /** 0 waits for the staff, 1 is published. */
  status: number;
  title: string;
  head: string;
  description: string;
  uploadFile: string | null;
  price: number | string;
  conditions: string;
  /** Every member's reaction: "7#love,9#like". */
  react: string;
  pindate: string | null;
  /** Of comments: the post, and what they answer, which is the post itself or a comment. */
  postId?: number;
  commentsId?: number;
  /** What vendors offer for a wish. */
  products?: number[];
} & Record<(typeof places)[number], number>;

const places = ['geoid', 'divisionid', 'districtid', 'upazilaid', 'unionid', 'mCat', 'sCat', 'cCat'] as const;
const nowhere = Object.fromEntries(places.map(key => [key, 0])) as Record<(typeof places)[number], number>;
const station = {...nowhere, geoid: 1, divisionid: 1, districtid: 2, upazilaid: 3, unionid: 7};

/** What the demo posts say: a text each, the goods with their price. */
const texts: Record<Feed, [head: string, description: string, price: number][]> = {
  newsFeed: [
    ['', 'আজকের ট্রেনিং এ সবাইকে ধন্যবাদ', 0],
    ['', 'নতুন সদস্যদের স্বাগতম! প্রশ্ন থাকলে কমেন্টে লিখুন।', 0],
    ['', 'প্রতিদিনের ছোট কাজই বড় সাফল্য আনে', 0],
    ['', 'রিসেলিং শেখার ভিডিও https://kivo.example/learn', 0],
  ],
  buySale: [
    ['ব্যবহৃত ল্যাপটপ', 'এক বছর ব্যবহার করা, ব্যাটারি ভালো আছে।', 22000],
    ['কাঠের পড়ার টেবিল', 'নিজে এসে নিতে হবে।', 2500],
    ['বাইসাইকেল', 'নতুন টায়ার লাগানো।', 6500],
    ['সেলাই মেশিন', 'প্রায় নতুন।', 8000],
  ],
  onDemand: [
    ['সেলাই মেশিন', 'একটি ব্যবহৃত সেলাই মেশিন প্রয়োজন https://kivo.example/x', 0],
    ['চাল', 'পাইকারি দরে চাল খুঁজছি', 0],
    ['গ্রাফিক্স ডিজাইনার', 'গ্রাফিক্স ডিজাইনার দরকার', 0],
    ['শাড়ি', 'বিয়ের জন্য জামদানি শাড়ি খুঁজছি', 0],
  ],
};

/** For each feed more than a page of published posts, and one of posts that wait. Three are pinned to the business feed. */
export function seedPosts(members: readonly {id: number}[]): Post[] {
  const [customer, associate, staff] = members.map(({id}) => id);
  const blank = {...nowhere, title: 'post', uploadFile: null, conditions: '', react: '', pindate: null, price: 0};
  const feeds = (Object.keys(texts) as Feed[]).flatMap((feed, place) =>
    Array.from({length: 46}, (_, row): Post => {
      const [head, description, price] = texts[feed][row % 4];
      const id = 100 * (place + 1) + row;
      return {
        ...blank,
        ...(place && {...station, conditions: 'Used'}),
        ...(feed === 'buySale' && {mCat: 36, sCat: 102, cCat: 1102}),
        id,
        feed,
        uid: [customer, associate, staff][row % 3],
        date: hoursAgo(7 * (46 - row)),
        status: row < 24 ? 1 : 0,
        head,
        description,
        price,
        uploadFile: place || row % 2 ? `post-${id}.jpg` : null,
        react: row % 3 ? '' : `${associate}#love,${customer}#like`,
        ...(id === 323 && {products: [1, 8]}),
      };
    }),
  );
  const pins = [
    [71, staff, 'নতুন বিজনেস প্ল্যান নিয়ে আজ রাত ৯টায় লাইভ মিটিং', 'meeting.jpg'],
    [72, staff, 'এই মাসের সেরা দশজন লিডারকে অভিনন্দন', 'leaders.jpg'],
    [73, associate, 'নতুনদের জন্য পরামর্শ: প্রতিদিন একজনের সাথে কথা বলুন', null],
  ] as const;
  const pinned = pins.map(([id, uid, description, uploadFile], row): Post => ({
    ...blank,
    id,
    feed: 'newsFeed',
    uid,
    head: '',
    description,
    uploadFile,
    status: 1,
    date: hoursAgo(400 + row),
    pindate: hoursAgo(row + 1),
  }));
  const comments = Array.from({length: 24}, (_, row): Post => ({
    ...blank,
    id: 1000 + row,
    feed: 'newsFeed',
    uid: [customer, associate][row % 2],
    head: '',
    description: ['ধন্যবাদ', 'আমি থাকবো', 'কোথায় হবে?'][row % 3],
    status: 1,
    date: hoursAgo(24 - row),
    postId: 71,
    commentsId: row === 23 ? 1022 : 71,
  }));
  return [...feeds, ...pinned, ...comments];
}

const of = (state: State, feed: Feed) => state.posts.filter(post => post.feed === feed);
/** A post, comment or reply. */
export const postOf = (state: State, feed: Feed, id: unknown) => of(state, feed).find(post => post.id === Number(id));

/** A post as the servers send it, with its author, its places by name, and the number of its comments or replies. */
export function postRow(state: State, {uid, feed, ...post}: Post) {
  const {id, userName, pic, isAdmin} = memberById(state, uid)!.user;
  const place = (list: 'districts' | 'upazials' | 'unions', key: number) => addressLists[list].find(entry => entry.id === key) ?? null;
  return {
    ...post,
    user: {id, userName, pic, isAdmin},
    comments: of(state, feed).filter(({commentsId}) => commentsId === post.id).length,
    replys: 0,
    district: place('districts', post.districtid),
    upazila: place('upazials', post.upazilaid),
    union: place('unions', post.unionid),
    sCat: {name: categoryName(post.sCat)},
    cCat: {name: categoryName(post.cCat)},
  };
}

/** A page of a feed: `status` is 1 for what is published, 0 for what waits. */
export const postPage = (state: State, feed: Feed, {notificationId, status = 1}: Ask['body']) =>
  pageOf(
    of(state, feed).filter(post => !post.postId && post.status === Number(status)),
    notificationId,
  ).map(post => postRow(state, post));
/** A page of a post's comments, the newest first. */
export const commentPage = (state: State, feed: Feed, {newsFeedId, notificationId}: Ask['body']) =>
  pageOf(
    of(state, feed).filter(({commentsId}) => commentsId === Number(newsFeedId)),
    notificationId,
  ).map(post => postRow(state, post));
/** All replies to a comment, the oldest first. */
export const repliesTo = (state: State, feed: Feed, id: unknown) =>
  of(state, feed)
    .filter(({commentsId}) => commentsId === Number(id))
    .map(post => postRow(state, post));

const pinned = (state: State, feed: Feed) =>
  of(state, feed)
    .filter(({pindate}) => pindate)
    .sort((one, other) => Date.parse(other.pindate!) - Date.parse(one.pindate!));
/** The pinned posts, the last one first. */
export const pinnedPosts = (state: State, feed: Feed) => pinned(state, feed).map(post => postRow(state, post));
/** Pins a post (true), in place of the oldest of ten, or takes it down. The status to answer with: 204 when it has gone, 226 when it was pinned before. */
export function pinPost(state: State, feed: Feed, id: unknown, pin: boolean) {
  const post = postOf(state, feed, id);
  if (post?.status !== 1 || post.postId || (!pin && !post.pindate)) return 204;
  if (pin && post.pindate) return 226;
  post.pindate = pin ? new Date().toISOString() : null;
  for (const old of pinned(state, feed).slice(10)) old.pindate = null;
  return 200;
}

function add(state: State, feed: Feed, uid: number, status: number, body: Ask['body'], more: Partial<Post>) {
  const {title, head, description, uploadFile, price, conditions} = body;
  const post: Post = {
    ...nowhere,
    id: nextId(state.posts),
    feed,
    uid,
    date: new Date().toISOString(),
    status,
    title,
    head: head ?? '',
    description,
    uploadFile: uploadFile || null,
    price: price ?? 0,
    conditions: conditions ?? '',
    react: '',
    pindate: null,
    ...more,
  };
  state.posts.push(post);
  return post;
}
/** Takes a new post, which waits for the staff. All feeds but the business one want to know what it is and where. */
export function writePost(state: State, feed: Feed, uid: number, body: Ask['body']) {
  const where = Object.fromEntries(places.map(key => [key, Number(body[key] ?? 0)])) as typeof nowhere;
  const {geoid, divisionid, districtid, upazilaid, mCat, sCat, cCat} = where;
  const there = geoid && divisionid && districtid && upazilaid;
  const told = there && body.head?.trim() && body.description?.trim() && ['New', 'Used', 'Recondition'].includes(body.conditions);
  const complete = {
    newsFeed: body.description?.trim() || body.uploadFile,
    onDemand: told,
    buySale: told && Number(body.price) > 0 && body.uploadFile && mCat && sCat && cCat,
  };
  if (!complete[feed]) return 'সকল তথ্য প্রয়োজন';
  return add(state, feed, uid, 0, body, where);
}
export const publishPost = (state: State, feed: Feed, id: unknown) => takeStep(state, postOf(state, feed, id), {from: 0, to: 1});
/** Removes a post, comment or reply with all that stands below it. */
export function removePost(state: State, feed: Feed, id: unknown) {
  const post = postOf(state, feed, id);
  if (!post) return LATE;
  state.posts = state.posts.filter(({postId, commentsId, ...other}) => ![other.id, postId, commentsId].includes(post.id));
  return post;
}
/** Takes a comment on a post, or a reply to a comment. */
export function writeComment(state: State, feed: Feed, body: Ask['body']) {
  const [postId, commentsId, uid] = [body.postId, body.commentsId, body.user?.id].map(Number);
  const above = postOf(state, feed, commentsId);
  const fits = above && (above.id === postId || (above.postId === postId && above.commentsId === postId));
  return fits && memberById(state, uid) && body.description?.trim() ? add(state, feed, uid, 1, body, {postId, commentsId}) : LATE;
}

const reactions = ['like', 'love', 'haha', 'yay', 'wow', 'sad', 'angry'];
/** Keeps a member's reaction, which comes as its whole entry, in place of the one before; without an entry there is none any more. */
export function reactTo(state: State, feed: Feed, {userId, newsFeedId, react}: Ask['body']) {
  const post = postOf(state, feed, newsFeedId);
  if (!post || (react !== undefined && !reactions.some(kind => react === `${userId}#${kind}`))) return LATE;
  const others = post.react.split(',').filter(entry => entry && !entry.startsWith(`${userId}#`));
  post.react = [...(react ? [react] : []), ...others].join(',');
  return post;
}

/** A vendor offers products of their own for a wish. */
export function offerProducts(state: State, uid: number, id: unknown, pids: number[]) {
  const post = postOf(state, 'onDemand', id);
  const own = pids.map(pid => productOf(state, pid)).filter(product => product?.uid === uid && inShop(product));
  if (post?.status !== 1 || !own.length || own.length < pids.length) return 'প্রোডাক্ট নির্বাচন করুন';
  post.products = [...new Set([...(post.products ?? []), ...own.map(product => product!.id)])];
  return post;
}
