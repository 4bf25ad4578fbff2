import {useQuery} from '@tanstack/react-query';
import {useEffect} from 'react';
import {currentUser} from '../core/member/session';
import {heldPost, postKey, seesOptions, type FeedPost} from '../core/posts/posts';
import {queryClient} from '../core/servers/queries';
import {unusable} from '../core/servers/servers';
import {renewed} from './actions';
import type {Kind} from './kinds';
import {postId, type PostParams} from './postId';

/**
 * The post that a page is about. Any phone can send a push, and anybody write a link, with any words under any name: they
 * only say which post. One that the phone holds shows at once, as the card had it, and follows each change; it's asked for
 * anew, too, since somebody may have commented on it.
 */
export function usePost({path, find}: Kind, params: PostParams) {
  const id = postId(params);
  const queryKey = postKey(path, id);
  const {data, isFetching, refetch} = useQuery({
    queryKey,
    async queryFn() {
      const post = (await find(id)) as FeedPost | null;
      // Nobody gets past the staff by sending round where a post waits for them.
      if (!post?.id || (String(post.status) === '0' && !seesOptions(currentUser(), post))) throw unusable('No post');
      const held = queryClient.getQueryData<FeedPost>(queryKey);
      return held ? renewed(held, post) : post;
    },
    initialData: () => heldPost(path, id),
    enabled: id > 0,
    staleTime: Infinity,
    // The next card may know more.
    gcTime: 0,
  });
  // Also when a second push leads to the page that is open.
  const {data: given, viewid} = params;
  useEffect(() => {
    if (id) void refetch({cancelRefetch: false});
  }, [id, given, viewid, refetch]);
  return {id, post: data, busy: isFetching && !data, reload: refetch};
}
