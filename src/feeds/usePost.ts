import {useQuery} from '@tanstack/react-query';
import {postKey, type FeedPost} from '../core/posts/posts';
import type {Kind} from './kinds';
import {postId, type PostParams} from './postId';

/**
 * The post that a page is about. A card's is shown as it is, and follows each change. Any phone can send a push, with any
 * words under any name, so that one only says which post to ask for.
 */
export function usePost({path, find}: Kind, params: PostParams) {
  const id = postId(params);
  const {data, isFetching, refetch} = useQuery({
    queryKey: postKey(path, id),
    queryFn: async () => ((await find(id)) ?? null) as FeedPost | null,
    initialData: (!params.url && params.data) || undefined,
    enabled: id > 0,
    staleTime: Infinity,
    // The next card may know more.
    gcTime: 0,
  });
  return {id, post: data?.id ? data : undefined, busy: isFetching, reload: refetch};
}
