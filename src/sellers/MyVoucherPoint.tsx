/*
 * Lists the requests that wait for the signed-in seller, under a head, each with buttons to accept
 * or reject it. Accepting hands over to the shared transfer; rejecting asks first and then takes
 * the row out here. Both go on to the history once they are through.
 */
import {useUser} from '../core/member/session';
import {renewPoints} from '../core/money/points';
import {useTransfer} from '../core/money/transfer';
import type {Row} from '../core/servers/lists';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {DeskHead} from './DeskHead';
import {RequestRow} from './RequestRow';
import {accept, reject, REQUESTS, toHistory, waiting} from './sellerDesk';

/** Where a seller of voucher points answers buyers' requests, and sends points by hand. */
export function MyVoucherPoint() {
  // The route is declared for members, which is what the `!` leans on.
  const uid = useUser()!.id;
  const list = usePagedList({key: [REQUESTS, uid, 'waiting'], page: last => waiting(uid, last)});
  const {start} = useTransfer();
  const refuse = async (row: Row) => {
    const ending = await reject(row);
    // The request may have been answered on another phone, or by an answer that got lost.
    if (ending !== 'done') return ending === 'unknown' ? list.reload() : list.renew();
    // Reached on 'done' alone; after another ending the server's list decides what is shown.
    list.drop(row.id);
    toast.fail('Payment Rejected!', {title: 'Reject!', hideAfter: Infinity});
    toHistory();
  };
  const row = (request: Row) => (
    <RequestRow
      row={request}
      at={request.dateF}
      actions={[
        {caption: 'Accept', onPress: () => start(accept(request), {}, {settle() {}, goOn: toHistory})},
        {caption: 'Reject', color: colors.danger, onPress: () => refuse(request)},
      ]}
    />
  );
  const reload = () => {
    // Not waited for: the returned promise covers the list alone.
    renewPoints(uid);
    return list.reload();
  };
  return (
    <Page title="My Voucher Point" still>
      <PagedList list={{...list, reload}} row={row} empty="কোনো রিকুয়েস্ট নেই।" ListHeaderComponent={<DeskHead />} />
    </Page>
  );
}
