/*
 * Lets the vendor pick a picture from the gallery, uploads it as the shop's banner and then shows
 * the server's words, which send() leaves in a variable for the toast.
 */
import type {Photo} from '../core/device/photos';
import {postPhotos} from '../core/shop/postPhotos';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {needed, renewVendor} from './change';

const label = 'ব্যানার আপলোড করুন';

/** Asks for another picture for the top of the vendor's shop. */
export async function changeBanner() {
  let said: string | undefined;
  const ending = await askAndSend<{photo: Photo | null}>({
    title: label,
    fields: [{name: 'photo', label, kind: 'photo', from: 'gallery', value: null}],
    yes: 'আপলোড করুন',
    no: '',
    send: async ({photo}) => {
      // needed() throws before postPhotos() is called, so nothing is sent without a picture.
      const {answer} = await postPhotos('posturl?uploadbanner=1', [needed(photo, label)]);
      said = answer.message;
    },
  });
  renewVendor();
  if (ending === 'done') toast.done(said, {title: 'Upload Success', hideAfter: 40_000});
}
