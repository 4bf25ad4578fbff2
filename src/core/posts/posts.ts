import {isStaff} from '../member/member';
import type {UserRecord} from '../member/session';
import {getNewsFeed, getPins, type Row} from '../servers/lists';
import {queryClient} from '../servers/queries';
import {second, type SecondAnswer} from '../servers/servers';
import {changeRows} from '../ui/List';
import {shared} from '../ui/shared';
import {beginningOf} from '../ui/texts';

/** A feed's word in the servers' addresses: business posts, used goods, wishes. */
export type Feed = 'newsFeed' | 'buySale' | 'onDemand';

/** A post of one of the community's feeds; a comment or a reply is one, too. */
export type FeedPost = Row & {
  description?: string;
  uploadFile?: string | null;
  user?: {id: number; userName?: string; pic?: string; isAdmin?: number};
  /** Every member's reaction. */
  react?: string | null;
  /** A comment's replies, once they're loaded. */
  replys?: FeedPost[] | 0;
};

/** Whoever wrote a post or a comment, in two lines at the most: people choose their names themselves. */
export const authorOf = ({user}: {user?: {userName?: string}}) => beginningOf(user?.userName, 60);

/** Staff and authors are offered what can be done with a post. */
export const seesOptions = (user: UserRecord | null, post: FeedPost) =>
  isStaff(user) || (!!user && Number(post.user?.id) === Number(user.id));

/** A feed of which posts can be pinned: where its pictures lie, and how the texts call it. */
export type PinFeed = {path: Feed; folder: string; place: string};
export const businessFeed = {path: 'newsFeed', folder: 'newsfeed', place: 'business feed'} as const satisfies PinFeed;

/** Where the cache holds a feed's strip, which the home shows as well and renews: the pinned posts, or the newest wishes. */
export const stripOf = (feed: Feed) => ['home', feed];
/** Begins the keys of all else that the cache holds of a feed. */
export const feedKey = (feed: Feed) => ['feed', feed];
export const postKey = (feed: Feed, id: number) => [...feedKey(feed), 'post', id];

export const pinnedPosts = (feed: Feed = 'newsFeed') => getPins.ask(`/api/${feed}/pins`) as Promise<FeedPost[]>;
export const wantedPosts = () => getNewsFeed.ask(0, '', 1, '/api/onDemand/fetch') as Promise<FeedPost[]>;

const underWay = shared(0);
/** Whether something is on its way to a feed. */
export const useTelling = () => underWay.use() > 0;
/** Sends a record to a feed. */
export async function tellFeed<Answer = Record<string, any>>(
  feed: Feed,
  action: string,
  body: object,
): Promise<SecondAnswer<Answer | null>> {
  underWay.set(underWay.get() + 1);
  try {
    return await second.post<Answer | null>(`/api/${feed}/${action}`, body);
  } finally {
    underWay.set(underWay.get() - 1);
  }
}

/** Ids come as numbers or as texts. */
const isOf = (id: unknown) => (post: Row) => String(post.id) === String(id);

/** A post as the phone holds it, in whatever list. */
export const heldPost = (feed: Feed, id: number) =>
  [feedKey(feed), stripOf(feed)]
    .flatMap(queryKey => queryClient.getQueriesData<{rows?: FeedPost[]} | FeedPost[] | null>({queryKey}))
    .flatMap(([, held]) => (Array.isArray(held) ? held : (held?.rows ?? [])))
    .find(isOf(id));

/** Changes a post, a comment or a reply, or drops it with null, wherever the phone holds it. */
export function changePost(feed: Feed, id: number, change: (post: FeedPost) => FeedPost | null) {
  const wanted = isOf(id);
  const changed = (post: FeedPost): FeedPost | null => {
    if (wanted(post)) return change(post);
    return Array.isArray(post.replys) && post.replys.some(wanted) ? {...post, replys: among(post.replys)} : post;
  };
  const among = (posts: FeedPost[]) => posts.map(changed).filter(post => post !== null);
  changeRows(feedKey(feed), changed);
  queryClient.setQueryData<FeedPost[]>(stripOf(feed), posts => posts && among(posts));
  queryClient.setQueryData<FeedPost | null>(postKey(feed, id), post => post && change(post));
}

const without = (id: number) => (post: FeedPost) => (isOf(id)(post) ? null : post);

/** Pins a post or takes it down, and gives the answer's status: 204 when the post has gone, 226 when it was pinned before. */
export async function pin(feed: Feed, post: FeedPost, action: 'pinsave' | 'unpinsave') {
  const {status, data} = await tellFeed<FeedPost[]>(feed, action, post);
  if (status === 204) {
    if (action === 'pinsave') changeRows(feedKey(feed), without(post.id));
    else queryClient.setQueryData<FeedPost[]>(stripOf(feed), posts => posts?.filter(without(post.id)));
  } else if (Array.isArray(data)) {
    queryClient.setQueryData(stripOf(feed), data);
    // What is offered for a post depends on whether it's pinned.
    const since = (id: number) => data.find(isOf(id))?.pindate ?? null;
    changeRows<FeedPost>(feedKey(feed), row => ((row.pindate ?? null) === since(row.id) ? row : {...row, pindate: since(row.id)}));
  }
  return status;
}
