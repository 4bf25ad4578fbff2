import {useEffect} from 'react';
import {askNotice, BOARD, noticeAudience, type Board, type InboxMessage} from '../lookups';
import {useLoad} from '../queries';
import {useUser} from '../session';
import {parse, plain} from '../store';

/** Where the phone keeps each board's last notice that was shown. */
const shownUnder: Record<Board, string> = {
  home: 'lastMessage',
  reseller: 'lastResellerMessage',
  vendor: 'lastVendorMessage',
  airTicket: 'lastAirticketMessage',
  freelancer: 'lastFreelancerMessage',
};

async function show(board: Board, notice: InboxMessage) {
  await plain.set(shownUnder[board], JSON.stringify(notice));
  const {showNotice} = await import('./showNotice');
  await showNotice(notice);
}

async function showIfNew(board: Board, notice: InboxMessage | null) {
  if (!notice) return plain.remove(shownUnder[board]);
  const last = parse<InboxMessage>(await plain.get(shownUnder[board]));
  if (String(last?.id) !== String(notice.id)) await show(board, notice);
}

/**
 * A board of the staff's notices: the newest one opens by itself, once on each phone. Gives it for a button that
 * opens it again. `audience` is the user's own unless the board has another.
 */
export function useNoticeBoard(board: Board, {enabled = true, audience}: {enabled?: boolean; audience?: number[]} = {}) {
  const user = useUser();
  const load = () => askNotice(audience ?? noticeAudience(user), BOARD[board]);
  const {data: notice, reload} = useLoad(['notice', board, user?.id], load, {enabled: enabled && (!!user || !!audience)});
  useEffect(() => {
    if (notice !== undefined) void showIfNew(board, notice);
  }, [board, notice]);
  const open = () => {
    if (notice) void show(board, notice);
    // A newer one follows by itself.
    void reload();
  };
  return {notice, open, reload};
}
