import type {State} from '../core/ui/State';
import type {Channel} from './requests';

/** How far a withdrawal is: its words in the list and on its own page, by the server's number; the last is for all others. */
// prettier-ignore
const words: Record<'wallet' | 'bank', Record<'list' | 'details', readonly State[]>> = {
  wallet: {
    list: [['Pending...', 'waiting'], ['Success', 'done'], ['Canceled', 'refused']],
    details: [['Pandding...', 'waiting'], ['Success', 'done'], ['Canceled', 'refused']],
  },
  bank: {
    list: [['Authorizing', 'waiting'], ['Authorized', 'waiting'], ['Authorize Failed', 'refused'], ['Processing', 'waiting'], ['Success', 'done']],
    details: [['Authorizing', 'waiting'], ['Authorized', 'waiting'], ['Authorize Failed', 'refused'], ['Processing', 'waiting'], ['Success', 'done']],
  },
};

export function withdrawStatus(channel: Channel, place: 'list' | 'details', status: unknown) {
  const all = words[channel === 'Bank' ? 'bank' : 'wallet'][place];
  return all[Number(status)] ?? all[all.length - 1];
}

/** Purchases and withdrawals of voucher points have the wallets' words, banks included. */
export const voucherStatus = (status: unknown) => withdrawStatus('bKash', 'details', status);
