import {done, type Answers} from './answers';
import {picture} from './pictures';
import type {State} from './state';

/** An uploaded picture, or one that stands for it. */
export const stored = ({files}: State, name: string, shown = name) =>
  files[name] ? new Response(files[name], {headers: {'content-type': files[name].type}}) : picture(shown);

/** Where the servers keep their pictures. */
const folders = [
  '/shopapp/img',
  '/shopapp/cashpoint_withdraw',
  '/shopapp/doctorImage',
  '/shopapp/qelmImage',
  '/qelmImage',
  '/images/regulation',
  '/img',
  '/java/img',
];
/**
 * The name may contain slashes, and the folder isn't part of the lookup: /img/newsfeed/a.jpg finds
 * the upload 'newsfeed/a.jpg'. The full path only goes to the fallback.
 */
const drawn: Answers = Object.fromEntries(
  folders.map(folder => [`GET ${folder}/:name{.+}`, ({state, params: {name}}) => stored(state, name, `${folder}/${name}`)]),
);

/** Uploaded files and pictures. */
export const files: Answers = {
  async 'POST /api/uploadFile'(ask) {
    const {
      state,
      answers,
      body: {uploadType},
      files: [file],
    } = ask;
    const answer = (await answers[`uploaded ${uploadType}`]?.(ask)) as {success?: number} | undefined;
    // An unknown type gives undefined, and a Response goes out as it is; in both cases the file
    // isn't kept.
    if (!answer || answer instanceof Response) return answer;
    if (answer.success === 0) return {...answer, code: 400};
    if (file) state.files[`${uploadType}/${file.name}`] = file;
    // The handler's answer is spread last, so its own fields win over these defaults.
    return {...done(), code: 200, ...answer};
  },
  'POST /api/uploadMultipleFiles': ({state, body, files}) => {
    for (const file of files) state.files[`${body.uploadFor}/${file.name}`] = file;
    return done({code: 200});
  },
  'GET /api/downloadFile/:folder/:name': ({state, params}) => stored(state, `${params.folder}/${params.name}`),
  'GET /public/viewimage?filename': ({state, query}) => stored(state, query.filename),
  ...drawn,
};
