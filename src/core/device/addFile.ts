import {File} from 'expo-file-system';
import type {Photo} from '../photos';

/** Puts a file into a form. The phone's `fetch` takes no address in its place, but reads the file when the form is sent. */
export async function addFile(form: FormData, field: string, {uri, name, type}: Photo) {
  form.append(field, {name, type, bytes: () => new File(uri).bytes()} as unknown as Blob);
}
