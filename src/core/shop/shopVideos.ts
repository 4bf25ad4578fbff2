import {EndpointTable} from '../servers/endpoints';
import {rowsOf, type Row} from '../servers/lists';
import {queryClient} from '../servers/queries';
import {main, type MainApiAnswer} from '../servers/servers';
import type {Product} from './ProductCard';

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

export type VideoAnswer = MainApiAnswer & {data?: ShopVideo[]; info?: ShopVideo};
export const videosIn = (answer: VideoAnswer) => rowsOf(answer.data, answer) as ShopVideo[];

/** A page of the approved videos, the newest first. The first one brings the video that `link` names, too. */
export async function askVideos(link: number | string, last?: ShopVideo) {
  const answer = await main<VideoAnswer>('homeurl', last ? {getFbLive: 2, lastid: last.id} : {getFbLive: 1, recentVideo: link});
  if (answer.info) queryClient.setQueryData(videoKey(link), answer.info);
  return videosIn(answer);
}
