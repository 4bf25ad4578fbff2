/*
 * Shows the requests that already have an answer, in the row that the waiting list uses too, but
 * without buttons to answer. Further pages start from the last row loaded.
 */
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {longTime} from '../core/ui/days';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {RequestRow} from './RequestRow';
import {answered, REQUESTS} from './sellerDesk';

/**
 * Whatever isn't 1 reads Rejected; the list asks for 1 and 2 alone, so that is 2.
 */
const row = (request: Row) => (
  <RequestRow
    row={request}
    at={longTime(request.date, {noWeekday: true})}
    state={Number(request.status) === 1 ? ['Accepted', 'done'] : ['Rejected', 'refused']}
  />
);

/** The requests that a seller has answered. */
export function MyVoucherPointHistory() {
  const uid = useUser()!.id;
  const list = usePagedList({key: [REQUESTS, uid, 'answered'], page: last => answered(uid, last)});
  useReturn(list.renew);
  return (
    <Page title="Voucher Point History" still>
      <PagedList list={list} row={row} empty="কোনো রিকুয়েস্ট নেই।" />
    </Page>
  );
}
