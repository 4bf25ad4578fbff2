import {colors} from '../core/ui/tokens';
import type {Channel} from './requests';

type Word = readonly [word: string, color: string];

/** How far a withdrawal is: its words in the list and on its own page, by the server's number; the last is for all others. */
const words: Record<'wallet' | 'bank', Record<'list' | 'details', readonly Word[]>> = {
  wallet: {
    list: [['Pending...', colors.primary], ['Success', colors.good], ['Canceled', colors.primary]],
    details: [['Pandding...', colors.warning], ['Success', colors.good], ['Canceled', colors.primary]],
  },
  bank: {
    list: [['Authorizing', colors.primary], ['Authorized', colors.good], ['Authorize Failed', colors.primary], ['Processing', colors.good], ['Success', colors.good]],
    details: [
      ['Authorizing', colors.warning], ['Authorized', colors.good], ['Authorize Failed', colors.primary], ['Processing', colors.primary], ['Success', colors.primary],
    ],
  },
};

export function withdrawStatus(channel: Channel, place: 'list' | 'details', status: unknown) {
  const all = words[channel === 'Bank' ? 'bank' : 'wallet'][place];
  return all[Number(status)] ?? all[all.length - 1];
}
