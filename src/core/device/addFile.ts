import type {Photo} from './photos';

/** Puts a file into a form. The phone takes its address and reads it while it sends the form. */
export async function addFile(form: FormData, field: string, photo: Photo) {
  form.append(field, photo as unknown as Blob);
}
