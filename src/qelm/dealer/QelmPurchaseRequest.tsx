/*
 * Lists a dealer point's requests for goods, newly loaded whenever the dealer comes back to the
 * page. The button of a row opens the confirmation of receipt for goods that are on their way, and
 * the plain details otherwise.
 */
import {useCallback} from 'react';
import {useUser} from '../../core/member/session';
import {rowsOf} from '../../core/servers/lists';
import {useReturn} from '../../core/ui/inView';
import {ItemRow} from '../../core/ui/ItemRow';
import {PagedList, usePagedList} from '../../core/ui/List';
import {Page} from '../../core/ui/Page';
import {askQelm} from '../requests';
import {isSent, receive, showRequest, type PurchaseRequest} from './receipt';

async function askRequests() {
  const {requests, success} = await askQelm<{requests?: PurchaseRequest[]}>('PurchaseRequests', {PendingOrder: 0});
  return rowsOf(requests, {success}) as PurchaseRequest[];
}

/** What the dealer point has asked the company for. Once goods that were sent are confirmed, members can buy them there. */
export function QelmPurchaseRequest() {
  // Needs a signed-in member, whose id keeps the lists of different members apart. One answer
  // brings all requests, so no number of rows may lead to asking for another page.
  const list = usePagedList({key: ['dealer', useUser()!.id, 'requests'], page: askRequests, rowsToGoOn: Infinity});
  useReturn(list.renew);
  const {renew} = list;
  // `receive` gets `renew` so that the list can be loaded again after a confirmation.
  const row = useCallback(
    (request: PurchaseRequest) => (
      <ItemRow
        name={`Invoice : ${request.invoice}`}
        copies={request.invoice}
        copied="ইনভয়েস কপি হয়েছে"
        lines={[request.date]}
        state={[request.statustext, isSent(request) ? 'waiting' : 'neutral']}
        actions={[{caption: 'বিস্তারিত', onPress: () => (isSent(request) ? receive(request, renew) : showRequest(request))}]}
      />
    ),
    [renew],
  );
  return (
    <Page title="কোটেশন হিস্ট্রি" still>
      <PagedList list={list} row={row} empty="No Orders Available" />
    </Page>
  );
}
