import {upload, type Photo} from '../core/device/photos';
import {currentUser} from '../core/member/session';
import {sendPush} from '../core/messages/sendPush';
import {feedKey, tellFeed, type FeedPost} from '../core/posts/posts';
import {getNewsFeed} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {Refusal, unusable} from '../core/servers/servers';
import {quoted, type Kind} from './kinds';

/** A page of a feed: 1 is published, 0 waits for the staff. With the first one, the linked pages and the offers that couldn't be read get another try. */
export function askPosts({path, list}: Kind, status: 0 | 1, last?: FeedPost) {
  if (!last) {
    void queryClient.invalidateQueries({queryKey: ['page'], predicate: ({state}) => state.data === null});
    void queryClient.invalidateQueries({queryKey: ['wishOffers'], predicate: ({state}) => state.status === 'error'});
  }
  return getNewsFeed.ask(last?.id ?? 0, last ? 'after' : '', status, `/api/${path}/${list}`) as Promise<FeedPost[]>;
}
export const postsKey = ({path}: Kind, status: 0 | 1) => [...feedKey(path), 'posts', status];

type Saved = {message?: string; expoTokens?: {expotoken: string}[] | null} & Record<string, any>;
export const phonesOf = (answer: Saved | null) => answer?.expoTokens?.map(({expotoken}) => expotoken) ?? [];

/** Hands in a new post, and tells those who approve it. */
export async function sendPost(kind: Kind, record: Record<string, string | number | null>, photo: Photo | null) {
  const {id, userName} = currentUser()!;
  const {data} = photo
    ? await upload<Saved | null>(photo, kind.folder, {uid: id, ...record, uploadFile: photo.name} as Record<string, string | number>)
    : await tellFeed<Saved>(kind.path, kind.save, {user: {id}, ...record});
  // Null stands for an empty list where the post is there.
  if (!Array.isArray(data?.expoTokens) && !(data?.expoTokens === null && data[kind.post]))
    throw data?.message ? new Refusal(data.message) : unusable('No post');
  sendPush(phonesOf(data), userName + kind.posted, quoted(kind, data[kind.post]).trim(), {url: kind.approve, tag: kind.tag});
}
