import {main, succeeded, type MainApiAnswer} from '../servers/servers';

/** A video that opens the tabs once it's watched; `time` is its length. */
export type AffiliateVideo = {id: number; title: string; thumbnail: string; link: string; time: string; isWatch: number | string};

export async function getAffiliateVideos(uid: number) {
  const answer = await main<(MainApiAnswer & {videos?: AffiliateVideo[]}) | null>('other?getAffiliateVideos=1', {uid});
  return (succeeded(answer) && answer?.videos) || [];
}

export const isWatched = ({isWatch}: AffiliateVideo) => Number(isWatch) !== 0;

/** Reports a watched video; `iswatch` is 1 once it was the last one. */
export const updateVideoWatch = (video: number, uid: number) =>
  main<MainApiAnswer & {iswatch?: number | string}>('other', {updateVideoWatch: video, uid});

/** "5.30" are five minutes and thirty seconds, "5.3" and three. */
export function secondsOf(time: string) {
  const [minutes, seconds = 0] = String(time).split('.').map(Number);
  return minutes * 60 + seconds;
}
