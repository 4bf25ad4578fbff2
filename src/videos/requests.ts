import {currentUser} from '../core/member/session';
import {EndpointTable} from '../core/servers/endpoints';
import {rowsOf, type Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {main, mainPost, otherwise, succeeded, unusable, withToken, type MainApiAnswer} from '../core/servers/servers';
import type {Product} from '../core/shop/ProductCard';
import {accepted} from '../core/ui/useAction';

/** A vendor's video at the social network, with the products shown in it. */
export type ShopVideo = Row & {
  title: string;
  /** Its screenshot. */
  image: string;
  /** By which the network knows it. */
  link?: number | string;
  /** In the vendor's own lists these are the names of their pictures. */
  products?: (Product | string)[];
  vendorname?: string;
  banner?: string | null;
  views?: number;
  /** The vendor's own lists alone have these: the address as it was entered, and 1 once the platform has approved it. */
  url?: string;
  status?: number | string;
};

export const screenshot = (name: string) => `${EndpointTable.imageurl}fbimage/${encodeURIComponent(name)}`;

export const videoKey = (id: unknown) => ['shopVideo', String(id)];

type Answer = MainApiAnswer & {data?: ShopVideo[]; info?: ShopVideo};
const rows = (answer: Answer) => rowsOf(answer.data, answer) as ShopVideo[];

/** A page of the approved videos. The first one brings the video that stands above them, too. */
export async function askVideos(link: number | string, last?: ShopVideo) {
  const answer = await main<Answer>('homeurl', last ? {getFbLive: 2, lastid: last.id} : {getFbLive: 1, recentVideo: link});
  if (answer.info) queryClient.setQueryData(videoKey(link), answer.info);
  return rows(answer);
}

export async function askVideo(id: unknown) {
  const {info} = await main<Answer>('homeurl', {recentVideo: String(id)});
  if (!info) throw unusable('No video');
  return info;
}

export const countView = (id: number) => otherwise(null, main('homeurl', {increaseLiveCount: id}));

/** A page of the signed-in vendor's own videos, the newest first. */
export const askOwnVideos = async (last?: ShopVideo) =>
  rows(await main<Answer>('homeurl', last ? {getFbLiveVendor: 2, lastid: last.id} : {getFbLiveVendor: 1, uid: currentUser()?.id}));

/** The pictures of products that were chosen: '[{"pid":12}]'. */
export async function askPictures(products: string) {
  const {success, message} = await main<{success?: number; message?: string[] | string}>('homeurl', {getProductInfo: products});
  return succeeded({success}) && Array.isArray(message) ? message : [];
}

/** The keys are spelled as the servers read them. */
type VideoRecord = {videoTitle: string; videiLink: string; image1: string; products?: string; edit?: number};

export const saveVideo = async (video: VideoRecord) =>
  accepted(await withToken(token => mainPost('homeurl', video, {uploadvideolink: 'add', uid: currentUser()?.id, token})));
