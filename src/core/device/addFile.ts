import type {Photo} from '../photos';

/** Puts a file into a form; the phone reads it from its address when the form is sent. */
export async function addFile(form: FormData, field: string, {uri, name, type}: Photo) {
  form.append(field, {uri, name, type} as unknown as Blob);
}
