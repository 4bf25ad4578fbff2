import type {FeedPost} from '../core/posts/posts';

/** How a page is told which post it shows: by a card or a push with the whole record, by a list of notices with its id. */
export type PostParams = {data?: FeedPost | null; viewid?: number | string | null};

/** The post's id, or 0. Some pushes bring a comment: then it's the post above. */
export const postId = ({data, viewid}: PostParams) => Number(data?.postId || data?.id || viewid) || 0;
