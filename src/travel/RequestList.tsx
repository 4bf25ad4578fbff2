/*
 * Lists the requests of one kind for agents and lets them open or cancel each. Both buttons go
 * through `take`, which runs the step and then brings the badges and the list into line with its
 * result. The list is also renewed by way of `useReturn`.
 */
import {useUser} from '../core/member/session';
import {useBubbles} from '../core/messages/bubbles';
import type {Row} from '../core/servers/lists';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {LinkedText} from '../core/ui/LinkedText';
import {PagedList, usePagedList} from '../core/ui/List';
import {colors, type} from '../core/ui/tokens';
import {kinds, PENDING, states, type KindName} from './kinds';
import {askRequests} from './requests';
import {cancelRequest, openRequest} from './steps';

/** Everybody's requests of one kind, for the agents. */
export function RequestList({of}: {of: KindName}) {
  const kind = kinds[of];
  const acceptedby = useUser()?.userName;
  const {reload: renewBadges} = useBubbles();
  const list = usePagedList({key: ['travelRequests', of], page: last => askRequests(kind, last)});
  useReturn(list.renew);

  // A step that gives nothing back leaves all as it was. With any other result the badges are
  // renewed; an ending other than `done` reloads the list, since the row's new state isn't known
  // here.
  const take = async (step: typeof openRequest, request: Row) => {
    const taken = await step(kind, request);
    if (!taken) return;
    void renewBadges();
    if (taken.ending !== 'done') return list.reload();
    // It may stand far down, where the agent goes on.
    list.change(request.id, {...taken.now, acceptedby});
    // The row has been changed in place already, so nobody waits for this renewal.
    void list.renew();
  };
  const draw = (request: Row) => {
    const [name, ...lines] = kind.lines(request, 'agent');
    const cancel = {caption: 'বাতিল করুন', color: colors.quiet, onPress: () => take(cancelRequest, request)};
    return (
      <ItemRow
        name={name}
        lines={lines}
        state={states[request.status]}
        actions={[
          {caption: 'বিস্তারিত', onPress: () => take(openRequest, request)},
          ...(Number(request.status) === PENDING ? [cancel] : []),
        ]}>
        <LinkedText style={type.body}>{String(request.number ?? '')}</LinkedText>
      </ItemRow>
    );
  };
  return <PagedList list={list} row={draw} empty="কোনো রেকর্ড নেই" />;
}
