/*
 * Builds the screen of one feed from its path. The outer function settles what depends on the path
 * alone. The component inside loads the pages of posts, the pinned posts for those who may see
 * them, and the tapped post, which is drawn in the list's header under FeedHead. A reload by hand
 * renews posts and pins together, and so does coming back to a headed feed.
 */
import {Fragment, useRef, useState} from 'react';
import {StyleSheet, type FlatList} from 'react-native';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {isStaff} from '../core/member/member';
import {useUser} from '../core/member/session';
import {pinnedPosts, stripOf, type Feed, type FeedPost} from '../core/posts/posts';
import {useLoad} from '../core/servers/queries';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';
import {useBackKey} from '../core/ui/useBackKey';
import {FeedHead} from './FeedHead';
import {kinds} from './kinds';
import {Market} from './Offers';
import {PinPostSkeleton} from './PinPostSkeleton';
import {PostCard} from './PostCard';
import {askPosts, postsKey} from './requests';
import {usePost} from './usePost';

/** A feed's published posts. `data` and `postid` are the post that was tapped on the home: it comes first. */
export const feedScreen = (path: Feed) => {
  const kind = kinds[path];
  const row = (post: FeedPost) => <PostCard kind={kind} post={post} />;
  // The cards of the onDemand feed contain Offers, which reads the member's price role and
  // vendorship from Market's context. Other feeds need neither, and a Fragment adds nothing to the
  // tree.
  const Around = path === 'onDemand' ? Market : Fragment;

  // Each call of feedScreen makes a new component type, so it has to be called outside of
  // rendering, or React would drop the screen's state and mount it anew.
  return function FeedScreen({data, postid}: {data?: FeedPost; postid?: FeedPost}) {
    const user = useUser();
    const given = data ?? postid;
    // Opened with post A and later shown without parameters, given is undefined and first stays A;
    // opened with post B, first becomes B. Once both are the same object, setFirst isn't called
    // again, which ends the renders.
    const [first, setFirst] = useState(given);
    // A vendor who has answered a wish comes back without naming it.
    if (given && given !== first) setFirst(given);
    const {post: tapped} = usePost(kind, {data: path === 'buySale' ? null : first});
    const list = usePagedList<FeedPost>({key: postsKey(kind, 1), page: last => askPosts(kind, 1, last)});
    // Any value of pinsFor other than these two gives false: the pins aren't asked for, and the
    // header gets an empty list.
    const sees = kind.pinsFor === 'members' ? !!user : kind.pinsFor === 'staff' && isStaff(user);
    const {data: pins = [], reload: reloadPins} = useLoad(stripOf(path), () => pinnedPosts(path), {enabled: sees});
    // Where the pins aren't seen this gives false, which Promise.all takes as a finished value, so
    // the posts are renewed all the same.
    const renewPins = () => sees && reloadPins();
    useReturn(() => kind.headed && Promise.all([list.renew(), renewPins()]));

    const flat = useRef<FlatList<FeedPost>>(null);
    // A ref, because a state would render the whole screen again with each scroll event.
    const offset = useRef(0);
    // True means that the key has been dealt with. In a feed that isn't headed, scrolled down to
    // 600, the first press goes to the top; at 0 the next one returns false and is left to
    // whatever else handles it.
    useBackKey(() => {
      if (kind.headed || offset.current <= 0) return false;
      flat.current?.scrollToOffset({offset: 0});
      return true;
    });
    return (
      <Page title={kind.title?.toUpperCase()} still>
        <Around>
          <PagedList
            ref={flat}
            list={{...list, reload: async () => void (await Promise.all([list.reload(), renewPins()]))}}
            row={row}
            empty="এখনো কোনো পোস্ট নেই"
            waiting={path === 'buySale' ? undefined : <PinPostSkeleton />}
            onScroll={({nativeEvent}) => (offset.current = nativeEvent.contentOffset.y)}
            contentContainerStyle={styles.content}
            ListHeaderComponent={
              <>
                <FeedHead kind={kind} pins={sees ? pins : []} />
                {tapped ? row(tapped) : null}
              </>
            }
          />
        </Around>
        {user || kind.headed ? null : <TutorialCommonScreen data="signInsignOutTutorial" />}
      </Page>
    );
  };
};

const styles = StyleSheet.create({content: {flexGrow: 1, gap: space.s, paddingBottom: space.xl}});
