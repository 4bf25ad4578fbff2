import {photoForm, photoName, type Photo} from '../device/photos';
import {currentUser} from '../member/session';
import {mainPost, Refusal, withToken, type MainApiAnswer} from '../servers/servers';
import {accepted} from '../ui/useAction';

/**
 * Sends photos to the shop's servers, each from its place in the form; empty places stay away. Gives the answer and the
 * names under which the record that follows speaks of them: `image1` for the first place.
 */
export async function postPhotos<Answer = MainApiAnswer>(
  action: Parameters<typeof mainPost>[0],
  photos: readonly (Photo | null | undefined)[],
  fields: Record<string, string | number> = {},
) {
  const taken = photos.flatMap((photo, index) =>
    photo ? [{place: index + 1, photo: {...photo, name: photoName(`pimage${index + 1}`)}}] : [],
  );
  const form = await photoForm(Object.fromEntries(taken.map(({place, photo}) => [`file${place}`, photo])), fields);
  const uid = currentUser()?.id;
  const answer = await withToken(token => mainPost<Answer & MainApiAnswer>(action, form, {uid, token}));
  // The record that follows would be in the name of whoever has signed in since.
  if (currentUser()?.id !== uid) throw new Refusal();
  return {
    answer: accepted(answer),
    names: Object.fromEntries(taken.map(({place, photo}) => [`image${place}`, photo.name])) as Record<string, string>,
  };
}
