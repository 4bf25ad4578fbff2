import type {FeedPost} from '../core/posts/posts';

/** How a page is told its post: whole by a card, by its id in a list of notices, or by a push, which has an `url`. */
export type PostParams = {data?: FeedPost | null; viewid?: number | string | null; url?: string};

/** The post's id, or 0. Some pushes bring a comment: then it's the post above. */
export const postId = ({data, viewid}: PostParams) => Number(data?.postId || data?.id || viewid) || 0;
