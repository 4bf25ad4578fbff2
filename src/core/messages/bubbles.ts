import {useUser} from '../member/session';
import {queryClient, useLoad} from '../servers/queries';
import {main} from '../servers/servers';

/** How much waits on the business screens, for their badges. */
export type BubbleCounts = Partial<
  Record<
    | 'total'
    | 'shoptotal'
    | 'outletorder'
    | 'vendorordertotal'
    | 'vendororderpending'
    | 'vendororderreceive'
    | 'spsellerrequest'
    | 'sptotal'
    | 'sppending'
    | 'shopcourier'
    | 'airticketagenttotal'
    | 'airticketcount'
    | 'hajjcount'
    | 'omrahcount',
    number
  >
>;

/** The counts for the signed-in user. Whoever changes one calls `reload`. */
export function useBubbles() {
  const user = useUser();
  const {data, reload} = useLoad(['bubbles', user?.id], () => main<BubbleCounts>('bubble?getBubbleBusinessMain=1', {uid: user!.id}), {
    enabled: !!user,
    once: true,
  });
  return {counts: data ?? {}, reload};
}

/** The same for a press: what the badges show at this moment. */
export const countsNow = (uid: number) => queryClient.getQueryData<BubbleCounts>(['bubbles', uid]) ?? {};
