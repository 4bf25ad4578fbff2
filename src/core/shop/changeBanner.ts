/*
 * Lets somebody pick one picture in a form, posts it through `postPhotos` and has the caller load
 * its page anew.
 */
import type {Photo} from '../device/photos';
import {Refusal} from '../servers/servers';
import {askAndSend} from '../ui/askAndSend';
import {toast} from '../ui/toast';
import {postPhotos} from './postPhotos';

const label = 'ব্যানার আপলোড করুন';

/** Asks for another picture for the top of somebody's shop, and sends it there. */
export async function changeBanner(action: Parameters<typeof postPhotos>[0], renew: () => unknown) {
  // Filled inside `send`, as `askAndSend` gives back just how it ended.
  let said: string | undefined;
  const ending = await askAndSend<{photo: Photo | null}>({
    title: label,
    fields: [{name: 'photo', label, kind: 'photo', from: 'gallery', value: null}],
    yes: 'আপলোড করুন',
    no: '',
    async send({photo}) {
      if (!photo) throw new Refusal(label);
      said = (await postPhotos(action, [photo])).answer.message;
    },
  });
  // Runs for every ending, unawaited; the toast is for "done" alone.
  void renew();
  if (ending === 'done') toast.done(said, {title: 'Upload Success', hideAfter: 40_000});
}
