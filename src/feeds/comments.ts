import {currentUser} from '../core/member/session';
import {changePost, feedKey, heldPost, tellFeed, type FeedPost} from '../core/posts/posts';
import {getComments, getReplys} from '../core/servers/lists';
import {otherwise, unusable} from '../core/servers/servers';
import {undone} from '../core/ui/useAction';
import {remove, takeOver, tellAuthor} from './actions';
import type {Kind} from './kinds';

export const commentsKey = ({path}: Kind, postId: number) => [...feedKey(path), 'comments', postId];
/** A page of a post's comments, the newest first. */
export const askComments = ({path}: Kind, postId: number, last?: FeedPost) =>
  getComments.ask(last?.id ?? 0, last ? 'before' : '', postId, `/api/${path}/fetchComments`) as Promise<FeedPost[]>;

/** The comment that a reply belongs to; a comment's own id. */
export const threadOf = ({id, postId, commentsId}: FeedPost) => Number(Number(commentsId) === Number(postId) ? id : commentsId);
export const isReply = (comment: FeedPost) => threadOf(comment) !== Number(comment.id);

const setReplies = ({path}: Kind, thread: number, replys: FeedPost[]) =>
  changePost(path, thread, comment => ({...comment, replys, comments: replys.length}));

const askReplies = ({path}: Kind, thread: number) => getReplys.ask(`/api/${path}/reply/${thread}`) as Promise<FeedPost[]>;

export async function loadReplies(kind: Kind, comment: FeedPost) {
  const replies = await askReplies(kind, comment.id);
  if (replies.length) setReplies(kind, comment.id, replies);
}

/**
 * What a lost answer would have said, if the comment or the reply has arrived: the member's newest one says the same, and the
 * phone doesn't hold it yet. Otherwise it fails: with the problem that there was, while nobody knows.
 */
async function lostAnswer(problem: unknown, kind: Kind, post: FeedPost, by: number, description: string, thread?: number) {
  const there = await otherwise(null, thread ? askReplies(kind, thread) : askComments(kind, post.id));
  if (!there) throw problem;
  const own = there.filter(({user}) => Number(user?.id) === by).sort((one, other) => other.id - one.id)[0];
  const replies = (thread && heldPost(kind.path, thread)?.replys) || [];
  const held = own && (heldPost(kind.path, own.id) ?? replies.find(({id}) => id === own.id));
  if (own?.description?.trim() !== description.trim()) undone(problem);
  if (held) throw problem;
  return {data: {[kind.comment]: own, [kind.replies]: there, [kind.post]: await kind.find(post.id)} as Record<string, any>};
}

/** Sends a comment on a post, which it gives back, or a reply to a comment. */
export async function writeComment(kind: Kind, post: FeedPost, description: string, thread?: number) {
  const {id, pic, userName} = currentUser()!;
  const user = {id, pic, userName};
  const more = kind.headed ? {head: '', price: 0, conditions: ''} : {loves: 0, likes: 0, smiles: 0, crys: 0};
  const record = {
    user,
    postId: post.id,
    commentsId: thread ?? post.id,
    title: thread ? 'reply' : 'comments',
    description,
    uploadFile: null,
    status: 1,
    comments: 0,
    reacts: 0,
    ...more,
  };
  const {data} = await tellFeed(kind.path, thread ? 'replySave' : 'commentsSave', record).catch(problem =>
    lostAnswer(problem, kind, post, id, description, thread),
  );
  const written = data?.[thread ? kind.replies : kind.comment];
  if (!written) throw unusable('No comment');
  takeOver(kind, data);
  tellAuthor(kind, data, thread ? 'replyed' : 'commented', data?.[kind.post]);
  if (!thread) return {...written, user} as FeedPost;
  setReplies(kind, thread, written);
}

/** Asks before a comment goes. The post then counts one less, which only the server knows for sure. */
export async function removeComment(kind: Kind, comment: FeedPost) {
  const gone = await remove(kind, comment, {
    title: 'Remove Comments',
    text: `Are you sure want to remove this content? If yes then content remove from ${kind.commented}...`,
  });
  if (!gone) return;
  if (isReply(comment)) changePost(kind.path, threadOf(comment), thread => ({...thread, comments: Math.max(0, thread.comments - 1)}));
  takeOver(kind, {[kind.post]: await kind.find(Number(comment.postId))});
}
