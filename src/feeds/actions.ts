import {isStaff} from '../core/member/member';
import {currentUser} from '../core/member/session';
import {sendPush} from '../core/messages/sendPush';
import {changePost, feedKey, pin, stripOf, tellFeed, type FeedPost} from '../core/posts/posts';
import {forStaff, tellGone} from '../core/posts/staff';
import {queryClient} from '../core/servers/queries';
import {askAndSend} from '../core/ui/askAndSend';
import {offer, type Offered} from '../core/ui/offer';
import {toast} from '../core/ui/toast';
import {tellProblem} from '../core/ui/useAction';
import {quoted, type Kind} from './kinds';
import {postId} from './postId';
import {reactionOf, withReaction, type Reaction} from './reactions';

type Answer = Record<string, any> | null;

/** A newer record of a post or a comment. The member's own reaction stays as the phone has it: an older answer would undo a newer one. */
export function renewed(old: FeedPost, fresh: FeedPost): FeedPost {
  const uid = currentUser()?.id;
  const react = uid ? withReaction(fresh.react, uid, reactionOf(old.react, uid)) : fresh.react;
  return {...old, ...fresh, replys: old.replys, react};
}

/** Takes over the post or the comment that an answer brings. */
export function takeOver({path, post: field}: Kind, answer: Answer) {
  const fresh = answer?.[field] as FeedPost | undefined;
  if (fresh?.id) changePost(path, fresh.id, old => renewed(old, fresh));
}

/** What a push message carries about a post or a comment below it: the post's id alone. The reader's phone asks for the rest, which may be longer than a push can be. */
export const leadTo = ({view, tag}: Kind, record: FeedPost) => ({data: {id: postId({data: record})}, url: view, tag, isBell: true});

/** Tells the phone that an answer names what the member has done with a post. */
export function tellAuthor(kind: Kind, answer: Answer, verb: 'reacted' | 'commented' | 'replyed', record: FeedPost | undefined) {
  if (!answer?.expoToken || !record) return;
  const title = `${currentUser()?.userName} ${verb} to your ${kind.word}`;
  sendPush([answer.expoToken.expotoken], title, quoted(kind, record), leadTo(kind, record));
}

/** A member's last reaction on its way to each post. It tells what the server has then. */
const turns = new Map<string, Promise<Reaction | undefined>>();

/**
 * Reacts to a post or a comment, or takes the reaction back. It shows at once, and goes again if the server doesn't get
 * it. Quick taps go out one after the other, since the server keeps what comes last.
 */
export async function react(kind: Kind, {id, react: text}: FeedPost, reaction?: Reaction) {
  const uid = currentUser()!.id;
  const before = reactionOf(text, uid);
  if (reaction === before) return;
  const show = (next?: Reaction) => changePost(kind.path, id, post => ({...post, react: withReaction(post.react, uid, next)}));
  show(reaction);
  const own = `${uid} ${kind.path} ${id}`;
  const turn = (turns.get(own) ?? Promise.resolve(before)).then(async has => {
    try {
      const {data} = await tellFeed(kind.path, 'reacts', {userId: uid, react: reaction && `${uid}#${reaction}`, newsFeedId: id});
      takeOver(kind, data);
      tellAuthor(kind, data, 'reacted', data?.[kind.comment]);
      return reaction;
    } catch (problem) {
      if (turns.get(own) === turn) show(has);
      tellProblem(problem);
      return has;
    }
  });
  turns.set(own, turn);
  await turn;
  if (turns.get(own) === turn) turns.delete(own);
}

/** Has all that shows the feed's posts asked for anew. */
export function renewFeed({path}: Kind) {
  for (const queryKey of [feedKey(path), stripOf(path)]) void queryClient.invalidateQueries({queryKey});
}

type Removal = {title?: string; text: string; /** Tells the author. */ tell?: (token: string) => void};

/** Asks before a post or a comment goes, and takes it out wherever it shows. True once the server has said yes. */
export async function remove(kind: Kind, post: FeedPost, {title = 'Remove Post', text, tell}: Removal) {
  const ending = await askAndSend({
    title,
    text,
    yes: 'YES',
    no: 'NO',
    send: async () => {
      const {data} = await tellFeed(kind.path, 'remove', post);
      changePost(kind.path, post.id, () => null);
      tell?.(data?.expotoken);
    },
  });
  if (ending === 'unknown') renewFeed(kind);
  return ending === 'done';
}

const removePost = (kind: Kind, post: FeedPost) =>
  remove(kind, post, {
    text: `Are you sure want to remove this content? If yes then content remove from ${kind.place}...`,
    tell(token) {
      if (Number(post.user?.id) !== currentUser()?.id) sendPush([token], kind.word, kind.declined, {url: kind.feed, tag: kind.tag});
    },
  });

async function pinPost({path, place}: Kind, post: FeedPost) {
  const status = await pin(path, post, 'pinsave');
  if (status === 204) tellGone(place);
  if (status === 226) toast.warn(`This content already pin up in ${place}..! Please check again...`);
}

/** What can be done with a published post. */
export function offerForPost(kind: Kind, post: FeedPost) {
  const deleting: Offered = {
    icon: 'trash-outline',
    title: 'Delete Post',
    text: 'You can permanently remove post from kivo app',
    run: forStaff(() => removePost(kind, post)),
  };
  const pinning: Offered = {icon: 'pin-outline', title: 'Pin Post', text: 'Pin this post into top 10 post', run: () => pinPost(kind, post)};
  return offer(kind.pinsFor && isStaff(currentUser()) && !post.pindate ? [deleting, pinning] : [deleting]);
}
