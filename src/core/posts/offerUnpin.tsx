/*
 * Asks in a sheet whether to unpin a post, checks that the user is an admin, sends the request and
 * passes the outcome to `keep`.
 */
import {currentUser} from '../member/session';
import {MenuRow} from '../ui/MenuRow';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {tellProblem} from '../ui/useAction';
import {unpin, type FeedPost} from './posts';

/** Offers to unpin a post; `keep` hears which posts stay pinned, or nothing when just this one is gone. */
export async function offerUnpin(post: FeedPost, keep: (posts: FeedPost[] | null) => unknown) {
  const chosen = await present<boolean>(close => (
    <Sheet open title="Unpin Post" onClose={() => close(false)}>
      <MenuRow icon="remove-circle-outline" title="Unpin this post from top 10 post" onPress={() => close(true)} />
    </Sheet>
  ));
  if (!chosen) return;
  // `Number` lets both 1 and '1' through; a missing user gives NaN and is turned away before
  // anything is sent.
  if (Number(currentUser()?.isAdmin) !== 1) return toast.warn('You have no delete permission..!');
  try {
    const posts = await unpin(post);
    // An array replaces the pinned posts; any other answer reaches `keep` as null.
    keep(Array.isArray(posts) ? posts : null);
    if (!posts) toast.warn('This content already remove from business feed..! Please reload your page..');
  } catch (problem) {
    tellProblem(problem);
  }
}
