import {useQuery} from '@tanstack/react-query';
import {currentUser} from '../core/member/session';
import {heldPost, postKey, seesOptions, type FeedPost} from '../core/posts/posts';
import {unusable} from '../core/servers/servers';
import type {Kind} from './kinds';
import {postId, type PostParams} from './postId';

/**
 * The post that a page is about. Any phone can send a push, and anybody write a link, with any words under any name: they
 * only say which post. One that the phone holds shows at once, as the card had it, and follows each change.
 */
export function usePost({path, find}: Kind, params: PostParams) {
  const id = postId(params);
  const {data, isFetching, refetch} = useQuery({
    queryKey: postKey(path, id),
    async queryFn() {
      const post = (await find(id)) as FeedPost | null;
      // Nobody gets past the staff by sending round where a post waits for them.
      if (!post?.id || (String(post.status) === '0' && !seesOptions(currentUser(), post))) throw unusable('No post');
      return post;
    },
    initialData: () => heldPost(path, id),
    enabled: id > 0,
    staleTime: Infinity,
    // The next card may know more.
    gcTime: 0,
  });
  return {id, post: data, busy: isFetching, reload: refetch};
}
