/*
 * Offers to unpin a post and guards that action for the staff. `forStaff` wraps an action without
 * running it: the user is looked up at the press, so a change of user in between counts.
 */
import {isStaff} from '../member/member';
import {currentUser} from '../member/session';
import {offer} from '../ui/offer';
import {toast} from '../ui/toast';
import {pin, type FeedPost, type PinFeed} from './posts';

/** Authors see what can be done with their posts; only the staff may do it. */
export const forStaff = (run: () => unknown) => () => (isStaff(currentUser()) ? run() : toast.warn('You have no delete permission..!'));

export const tellGone = (place: string) => toast.warn(`This content already remove from ${place}..! Please reload your page..`);

export const offerUnpin = ({path, place}: PinFeed, post: FeedPost) =>
  offer([
    {
      icon: 'remove-circle-outline',
      title: 'Unpin Post',
      text: 'Unpin this post from top 10 post',
      run: forStaff(async () => {
        // `pin` has already dropped the post from the cached strip on 204.
        if ((await pin(path, post, 'unpinsave')) === 204) tellGone(place);
      }),
    },
  ]);
