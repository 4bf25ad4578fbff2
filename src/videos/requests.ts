import {currentUser} from '../core/member/session';
import {main, mainPost, otherwise, succeeded, unusable, withToken} from '../core/servers/servers';
import {videosIn, type ShopVideo, type VideoAnswer} from '../core/shop/shopVideos';
import {accepted} from '../core/ui/useAction';

export async function askVideo(id: unknown) {
  const {info} = await main<VideoAnswer>('homeurl', {recentVideo: String(id)});
  if (!info) throw unusable('No video');
  return info;
}

export const countView = (id: number) => otherwise(null, main('homeurl', {increaseLiveCount: id}));

/** A page of the signed-in vendor's own videos, the newest first. */
export const askOwnVideos = async (last?: ShopVideo) =>
  videosIn(await main<VideoAnswer>('homeurl', last ? {getFbLiveVendor: 2, lastid: last.id} : {getFbLiveVendor: 1, uid: currentUser()?.id}));

/** The pictures of products that were chosen: '[{"pid":12}]'. */
export async function askPictures(products: string) {
  const {success, message} = await main<{success?: number; message?: string[] | string}>('homeurl', {getProductInfo: products});
  return succeeded({success}) && Array.isArray(message) ? message : [];
}

/** The keys are spelled as the servers read them. */
type VideoRecord = {videoTitle: string; videiLink: string; image1: string; products?: string; edit?: number};

export const saveVideo = async (video: VideoRecord) =>
  accepted(await withToken(token => mainPost('homeurl', video, {uploadvideolink: 'add', uid: currentUser()?.id, token})));
