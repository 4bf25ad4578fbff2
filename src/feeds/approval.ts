import {sendPush} from '../core/messages/sendPush';
import {changePost, tellFeed, type FeedPost} from '../core/posts/posts';
import {tellGone} from '../core/posts/staff';
import {askAndSend} from '../core/ui/askAndSend';
import {once} from '../core/ui/present';
import {leadTo, remove, renewFeed} from './actions';
import {kinds, type Kind} from './kinds';
import {phonesOf} from './requests';

/** Publishes a post, once the staff member is sure, and announces it. Of offers and wishes only the staff's own are. */
export const approve = once(async (kind: Kind, post: FeedPost) => {
  const ending = await askAndSend({
    title: 'Approve Post',
    yes: 'YES',
    no: 'NO',
    text: `Are you sure want to approve share this ${kind.what}? If yes then it will be publish for all KIVO members...`,
    send: async () => {
      const {status, data} = await tellFeed(kind.path, 'save', {...post, status: 1});
      changePost(kind.path, post.id, () => null);
      // A colleague has turned it down meanwhile.
      if (status === 204) return tellGone(kind.place);
      const published = data?.[kind.post] as FeedPost | undefined;
      const byStaff = !!Number(post.user?.isAdmin);
      if (!published || (kind.headed && !byStaff)) return;
      const title = kind.headed ? published.head : byStaff ? kind.word : 'Your Post approved & published by Admin';
      sendPush(phonesOf(data), title, published.description ?? '', leadTo(kind, published));
    },
  });
  // The feed has one more, or without an answer nobody knows.
  if (ending === 'done' || ending === 'unknown') renewFeed(kind);
});

/** Turns a post down, and tells its author. */
export const decline = once((kind: Kind, post: FeedPost) =>
  remove(kind, post, {
    text: `Are you sure want to remove this ${kind.what}? If yes then naver publish for all KIVO members...`,
    tell: token => sendPush([token], kind.decliner, kinds.newsFeed.declined, {url: kind.feed, tag: kind.tag, isBell: false}),
  }),
);
