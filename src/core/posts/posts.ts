import {getNewsFeed, getPins, type Row} from '../servers/lists';
import {second} from '../servers/servers';

/** A post of one of the community's feeds. */
export type FeedPost = Row & {description?: string; uploadFile?: string; user?: {id: number; userName?: string; pic?: string}};
export const pinnedPosts = () => getPins.ask('/api/newsFeed/pins') as Promise<FeedPost[]>;
export const wantedPosts = () => getNewsFeed.ask(0, '', 1, '/api/onDemand/fetch') as Promise<FeedPost[]>;
/** The posts that stay pinned; null when this one had gone already. */
export async function unpin(post: FeedPost) {
  const {status, data} = await second.post<FeedPost[]>('/api/newsFeed/unpinsave', post);
  return status === 204 ? null : data;
}

/** The pinned posts in the cache: the home and the feed show the same ones. */
export const PINS = ['home', 'pins'];
