/*
 * Sets up one form for both writing and changing a blog entry. For a change, Found gets the form
 * as a function and supplies the stored entry; any other value of "from", or none, opens it empty.
 */
import {Found} from './records';
import {RecordForm} from './RecordForm';
import type {RecordField} from './recordParts';
import {addBlog, lists, updateBlog, type About, type ClubBlog} from './requests';

const fields: RecordField<any>[] = [
  {
    name: 'pic',
    kind: 'photo',
    label: 'Add Blog Image',
    required: 'Blog Image is required*',
    from: 'gallery',
    prefix: 'blog',
    picture: {added: 'image', replaced: 'image3', keep: 'no_change_image', old: 'oldImage'},
  },
  {name: 'title', label: 'Title', required: 'Title is required*'},
  {name: 'description', kind: 'long', label: 'Description', required: 'Description  is required*'},
];

/**
 * The names in the parts have to match the fields' own, those in the photo's picture mapping, and
 * the id handed over separately. The new photo is called "image" when adding but "image3" when
 * updating.
 */
const modes = {
  add: {title: 'Add Blog', send: addBlog, parts: ['no_change_image', 'image', 'title', 'description']},
  update: {title: 'Update Blog', send: updateBlog, parts: ['image3', 'oldImage', 'no_change_image', 'title', 'description', 'id']},
};

/**
 * Whether there is a stored entry picks the mode, and with it the title, the request and the
 * parts.
 */
const form = (stored?: ClubBlog) => (
  <RecordForm
    {...modes[stored ? 'update' : 'add']}
    fields={fields}
    stored={stored}
    more={{id: stored?.id}}
    look={lists.blogs.page}
    leadsTo="BlogAdmin"
  />
);

/** An entry of the club's blog, written anew or changed. */
export const AddBlog = ({data, from}: {data?: About; from?: string}) =>
  from === 'update' ? (
    <Found list="blogs" about={data}>
      {form}
    </Found>
  ) : (
    form()
  );
