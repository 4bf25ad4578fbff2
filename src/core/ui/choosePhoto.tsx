import {takePhoto} from '../device/photos';
import {Button} from './Button';
import {once, present} from './present';
import {Sheet} from './Sheet';
import {toast} from './toast';

export type PhotoSource = 'camera' | 'gallery';

const whereFrom = once((title: string) =>
  present<PhotoSource | null>(close => (
    <Sheet open onClose={() => close(null)} title={title}>
      <Button caption="ক্যামেরা" onPress={() => close('camera')} />
      <Button caption="গ্যালারি" onPress={() => close('gallery')} />
    </Sheet>
  )),
);

const take = once(takePhoto);

/**
 * Asks where a photo is to come from, unless that's clear, and gets it; null when there's none. `suffix` follows the
 * time in its name. `of` tells apart what is asked for with one title, such as the slips of several payments.
 */
export async function choosePhoto(title: string, suffix?: string, source?: PhotoSource, square?: boolean, of = '') {
  const from = source ?? (await whereFrom(title));
  return from && take(from, suffix, title + of, {square}).catch(() => (toast.fail('ছবিটি নেওয়া যায়নি। আবার চেষ্টা করুন, অথবা অন্য একটি ছবি দিন।'), null));
}
