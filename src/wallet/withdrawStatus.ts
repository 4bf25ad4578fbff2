import {colors} from '../core/ui/tokens';
import type {Channel} from './requests';

type Word = readonly [word: string, color: string];

/** How far a withdrawal is: its words in the list and on its own page, by the server's number; the last is for all others. */
const words: Record<'wallet' | 'bank', Record<'list' | 'details', readonly Word[]>> = {
  wallet: {
    list: [['Pending...', colors.primary], ['Success', 'green'], ['Canceled', colors.primary]],
    details: [['Pandding...', colors.warning], ['Success', 'green'], ['Canceled', colors.primary]],
  },
  bank: {
    list: [['Authorizing', colors.primary], ['Authorized', 'green'], ['Authorize Failed', colors.primary], ['Processing', 'green'], ['Success', 'green']],
    details: [
      ['Authorizing', colors.warning], ['Authorized', 'green'], ['Authorize Failed', colors.primary], ['Processing', colors.primary], ['Success', colors.primary],
    ],
  },
};

export function withdrawStatus(channel: Channel, place: 'list' | 'details', status: unknown) {
  const all = words[channel === 'Bank' ? 'bank' : 'wallet'][place];
  return all[Number(status)] ?? all[all.length - 1];
}
