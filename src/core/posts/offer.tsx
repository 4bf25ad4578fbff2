/*
 * Lets a person choose from a sheet what to do with a post, then runs the choice. `offer` takes
 * any list of options; `offerUnpin` builds the one for pinned posts, wrapping its action in
 * `forStaff`, so permission is checked when the option is pressed, not when the sheet opens.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {isStaff} from '../member/member';
import {currentUser} from '../member/session';
import type {IconName} from '../ui/Field';
import {ItemRow} from '../ui/ItemRow';
import {once, present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors} from '../ui/tokens';
import {tellProblem} from '../ui/useAction';
import {pin, type FeedPost, type PinFeed} from './posts';

/**
 * `title` also serves as the row's key, so it must differ among the options of one sheet.
 */
export type PostOption = {icon: IconName; title: string; text: string; run: () => unknown};

/** Asks what is to be done with a post or a comment, and does it. */
export const offer = once(async (options: readonly PostOption[]) => {
  const chosen = await present<PostOption | null>(close => (
    <Sheet open onClose={() => close(null)}>
      {options.map(option => (
        <ItemRow
          key={option.title}
          sign={<Ionicons name={option.icon} size={26} color={colors.accent} />}
          name={option.title}
          lines={[option.text]}
          onPress={() => close(option)}
        />
      ))}
    </Sheet>
  ));
  // Closing the sheet gives null, so nothing runs. A promise from `run` is awaited, and its
  // rejection is told to the user.
  await Promise.resolve(chosen?.run()).catch(tellProblem);
});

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
        // By now `pin` has updated the cached strip; 204 only needs telling.
        if ((await pin(path, post, 'unpinsave')) === 204) tellGone(place);
      }),
    },
  ]);
