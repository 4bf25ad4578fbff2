import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {parse, plain} from '../device/store';
import {useUser} from '../member/session';
import {useLoad} from '../servers/queries';
import {useReturn} from '../ui/inView';
import {once} from '../ui/present';
import {useAction} from '../ui/useAction';
import {askNotice, BOARD, noticeAudience, type Board, type InboxMessage} from './notices';

/** Where the phone keeps each board's last notice that was shown. */
const shownUnder: Record<Board, string> = {
  home: 'lastMessage',
  reseller: 'lastResellerMessage',
  vendor: 'lastVendorMessage',
  airTicket: 'lastAirticketMessage',
  freelancer: 'lastFreelancerMessage',
};

const show = once(async (board: Board, notice: InboxMessage) => {
  await plain.set(shownUnder[board], JSON.stringify(notice));
  const {showNotice} = await import('./showNotice');
  await showNotice(notice, board);
});

async function showIfNew(board: Board, notice: InboxMessage | null) {
  if (!notice) return plain.remove(shownUnder[board]);
  const last = parse<InboxMessage>(await plain.get(shownUnder[board]));
  if (String(last?.id) !== String(notice.id)) await show(board, notice);
}

/**
 * A board of the staff's notices, asked at each return: the newest one opens by itself, once on each phone. Gives it for a button that
 * opens it again. `audience` is the user's own unless the board has another.
 */
export function useNoticeBoard(board: Board, {enabled = true, audience}: {enabled?: boolean; audience?: number[]} = {}) {
  const user = useUser();
  const load = () => askNotice(audience ?? noticeAudience(user), BOARD[board]);
  const asks = enabled && (!!user || !!audience);
  const {data: notice, reload} = useLoad(['notice', board, user?.id], load, {enabled: asks});
  useReturn(() => asks && reload());
  useFocusEffect(
    useCallback(() => {
      if (notice !== undefined) void showIfNew(board, notice);
    }, [board, notice]),
  );
  const [open, busy] = useAction(async () => {
    const {data: newest = notice} = await reload();
    // Another one opens by itself.
    if (newest && String(newest.id) === String(notice?.id)) void show(board, newest);
  });
  return {notice, busy, open};
}
