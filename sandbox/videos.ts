import {done, refused, withToken, type Answers, type Ask} from './answers';
import {cardOf, productOf, vendorOf} from './shopProducts';
import {houses, make} from './shopGoods';
import {LATE, nextId, pageOf, told} from './records';
import type {State} from './state';

type Video = {
  id: number;
  /** The vendor. */
  uid: number;
  title: string;
  /** Its address as the vendor entered it, and its screenshot. */
  url: string;
  image: string;
  /** Their ids. */
  products: number[];
  views: number;
  /** 1 once it's approved. */
  status: number;
};

const titles = ['নতুন কালেকশন, লাইভ দেখুন', 'আজকের সেরা অফার', 'পণ্য হাতে নিয়ে দেখাচ্ছি', 'ঈদ স্পেশাল লাইভ', 'গ্রাহকদের প্রশ্নের উত্তর'];

/** What this area's answers remember: more than a page of videos for everybody, and for the demo vendor. Its newest ones wait. */
export const seedVideos = () => ({
  shopVideos: Array.from({length: 36}, (_, row): Video => {
    const id = row + 1;
    const place = row % 2 ? row % houses.length : 0;
    const products = Array.from({length: 5}, (_unused, step) => 1 + place + houses.length * (row + step));
    return {
      id,
      uid: houses[place][0],
      title: titles[row % titles.length],
      url: `https://social.kivo.example/shop/videos/${7000 + id}/`,
      image: make(products[0]).img1,
      products,
      views: 40 + 17 * row,
      status: row > 32 ? 0 : 1,
    };
  }),
});

const approved = ({shopVideos}: State) => shopVideos.filter(({status}) => status === 1);
const videoOf = ({shopVideos}: State, id: unknown) => shopVideos.find(video => video.id === Number(id));
const goods = (state: State, ids: number[]) => ids.flatMap(id => productOf(state, id) ?? []);

/** The network's own number of a video, at the end of its address. */
const linkOf = (url: string) => url.match(/([\w-]+)\/?(\?.*)?$/)?.[1] ?? '';

/** A video as customers see it. */
function shown(state: State, {id, uid, title, url, image, products, views}: Video) {
  const {company, banner} = vendorOf(state, uid)!;
  return {
    id,
    title,
    image,
    link: linkOf(url),
    views,
    vendorname: company,
    banner,
    products: goods(state, products).map(product => cardOf(state, product)),
  };
}
/** The same in its vendor's list. */
const own = (state: State, video: Video) => {
  const {url, status, products} = video;
  return {...shown(state, video), url, status, products: goods(state, products).map(({img1}) => img1)};
};

/** What was chosen on the phone: '[{"pid":12}]'. */
const chosen = (text: string) => (JSON.parse(text) as {pid: number}[]).map(({pid}) => Number(pid));

/** A new video, or one that `edit` names. Either way it waits until it's approved. */
function save(state: State, uid: number, {videoTitle, videiLink, image1, products, edit}: Ask['body']) {
  const old = videoOf(state, edit);
  if (vendorOf(state, uid)?.standing !== 2 || (edit !== undefined && old?.uid !== uid)) return LATE;
  if (!/^https?:\/\//.test(videiLink)) return 'ভিডিওর সঠিক লিংক দিন';
  if (!state.files[`fbimage/${image1}`]) return 'স্ক্রিনশট পাওয়া যায়নি';
  const video = {
    ...(old ?? {id: nextId(state.shopVideos), uid, products: [], views: 0}),
    title: videoTitle,
    url: videiLink,
    image: image1,
    status: 0,
  };
  if (products !== undefined) video.products = chosen(products);
  state.shopVideos = [...state.shopVideos.filter(({id}) => id !== video.id), video];
  return video;
}

/** Videos that sell products. */
export const videos: Answers = {
  'GET homeurl?getFbLive&recentVideo': ({state, query}) => {
    const first = videoOf(state, query.recentVideo);
    return {data: pageOf(approved(state), 0, 10).map(video => shown(state, video)), ...(first && {info: shown(state, first)})};
  },
  'GET homeurl?getFbLive&lastid': ({state, query}) => ({data: pageOf(approved(state), query.lastid, 10).map(video => shown(state, video))}),
  'GET homeurl?recentVideo': ({state, query}) => {
    const video = videoOf(state, query.recentVideo);
    return video ? {info: shown(state, video)} : {};
  },
  'GET homeurl?increaseLiveCount': ({state, query}) => {
    const video = videoOf(state, query.increaseLiveCount);
    if (video) video.views++;
    return done();
  },

  // The next pages name no vendor: it's the one of the last video.
  'GET homeurl?getFbLiveVendor': ({state, query}) => {
    const uid = Number(query.uid ?? videoOf(state, query.lastid)?.uid);
    return {
      data: pageOf(
        state.shopVideos.filter(video => video.uid === uid),
        query.lastid,
        10,
      ).map(video => own(state, video)),
    };
  },
  'GET homeurl?getProductInfo': ({state, query}) => {
    const pictures = goods(state, chosen(query.getProductInfo)).map(({img1}) => img1);
    return pictures.length ? done({message: pictures}) : refused('কোনো প্রোডাক্ট পাওয়া যায়নি');
  },
  'POST homeurl?uploadvideoimage': withToken(({state, files: [file]}) => {
    if (!file) return refused('স্ক্রিনশট পাওয়া যায়নি');
    state.files[`fbimage/${file.name}`] = file;
    return done();
  }),
  'POST homeurl?uploadvideolink': withToken(({state, body}, {user}) => told(save(state, user.id, body))),

  'GET /approve?video': ({state, query}) => {
    const video = videoOf(state, query.video);
    if (video?.status !== 0) return told(LATE);
    video.status = 1;
    return done();
  },
};
