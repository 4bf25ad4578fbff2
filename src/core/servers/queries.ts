import {onlineManager, QueryCache, QueryClient, useQuery, type QueryKey} from '@tanstack/react-query';
import {followNetwork} from '../device/network';
import {heed} from './servers';

/**
 * What the servers told. Nothing is asked twice by itself: a screen loads when it opens and on pull, and what
 * failed is asked again once the network is back.
 */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({onError: heed}),
  defaultOptions: {
    queries: {
      retry: false,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: query => query.state.status === 'error',
    },
    mutations: {retry: false, networkMode: 'always'},
  },
});

onlineManager.setEventListener(followNetwork);

/** What was loaded once, or now. */
export const loadOnce = <T>(key: QueryKey, load: () => Promise<T>) => queryClient.ensureQueryData({queryKey: key, queryFn: load});

/** Loads on opening; keeps what it has when a reload fails. What is loaded `once` is there for whoever opens next. */
export function useLoad<T>(key: QueryKey, load: () => Promise<T>, {enabled = true, once = false} = {}) {
  const {data, isFetching, isError, refetch} = useQuery({queryKey: key, queryFn: load, enabled, staleTime: once ? Infinity : 0});
  return {data, busy: isFetching, failed: isError, reload: refetch};
}
