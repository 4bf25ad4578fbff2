import {photoForm, photoName, type Photo} from '../core/device/photos';
import {mainPost} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';

const uploads = {prescription: 'uploadPrescription', report: 'uploadReport'} as const;

/** Sends photos, each under its place, and gives the names by which the booking speaks of them. */
export async function sendPhotos(kind: keyof typeof uploads, picked: readonly Photo[]) {
  if (!picked.length) return '';
  const named = picked.map(photo => ({...photo, name: photoName(`${100_000 + Math.floor(Math.random() * 900_000)}_`)}));
  accepted(
    await mainPost('doctor', await photoForm(Object.fromEntries(named.map((photo, place) => [kind + (place + 1), photo]))), {
      [uploads[kind]]: 1,
    }),
  );
  return named.map(({name}) => name);
}
