import {useEffect} from 'react';
import {plain} from '../core/device/store';
import {introKey} from '../core/member/introGate';
import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {main, unusable} from '../core/servers/servers';

type IntroVideoStatus = {iswatch: number | string; policy: Record<string, string>};

/** Whose videos are watched: what is over needn't be waited for at the next start. */
const WATCHED = 'introWatched';
const remembered = {queryKey: ['introWatched'], queryFn: () => plain.get(WATCHED)};

/** Keeps the texts that purchase forms show before they ask for consent. */
async function keepPolicies({policy}: Partial<IntroVideoStatus>) {
  if (policy) await plain.set('policy', JSON.stringify(policy));
  return !!policy;
}

/** Guests buy, too, and have no videos to ask about. */
const getRefundPolicies = async () => keepPolicies(await main('bubble?getRefundPolicies=1'));

async function getKivoVideos(uid: number) {
  const status = await main<IntroVideoStatus>('bubble?getKivoVideoStatus=1&getRefundPolicies=1', {uid});
  await keepPolicies(status);
  const {iswatch} = status;
  if (iswatch === undefined) throw unusable('no status');
  const watched = Number(iswatch) === 1;
  if (watched) await plain.set(WATCHED, String(uid));
  else await plain.remove(WATCHED);
  return watched;
}

/** Whether the user has watched the intro videos; undefined until the server has said so. A guest needn't. */
export function useIntroVideos() {
  const id = useUser()?.id;
  const {data, failed, reload} = useLoad(introKey(id), () => getKivoVideos(id!), {enabled: id !== undefined});
  useLoad(['refundPolicies'], getRefundPolicies, {enabled: id === undefined});
  const {data: before} = useLoad(remembered.queryKey, remembered.queryFn);

  // The player of the videos leaves word when the last one is watched.
  useEffect(() => {
    const poll = setInterval(async () => {
      if ((await plain.get('watchcomplete')) !== '1') return;
      const {isError} = await reload();
      if (!isError) await plain.set('watchcomplete', '0');
    }, 30_000);
    return () => clearInterval(poll);
  }, [reload]);

  return {watched: id === undefined ? true : (data ?? (before === String(id) || undefined)), failed, reload};
}
