/*
 * Fetches the photo's address into a Blob first, because a browser's form takes contents.
 */
import type {Photo} from './photos';

export async function addFile(form: FormData, field: string, {uri, name}: Photo) {
  form.append(field, await (await fetch(uri)).blob(), name);
}
