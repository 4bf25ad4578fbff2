import {done, type Answers} from './answers';
import {picture} from './pictures';

/** Where the servers keep pictures that nobody uploads here. */
const folders = ['/shopapp/img', '/shopapp/cashpoint_withdraw', '/images/regulation', '/img', '/java/img'];
const drawn: Answers = Object.fromEntries(folders.map(folder => [`GET ${folder}/:name{.+}`, ({params: {name}}) => picture(`${folder}/${name}`)]));

/** Uploaded files and pictures. */
export const files: Answers = {
  async 'POST /api/uploadFile'(ask) {
    const {state, answers, body: {uploadType}, files: [file]} = ask;
    const answer = (await answers[`uploaded ${uploadType}`]?.(ask)) as {success?: number} | undefined;
    if (!answer || answer instanceof Response) return answer;
    if (answer.success === 0) return {...answer, code: 400};
    if (file) state.files[`${uploadType}/${file.name}`] = file;
    return {...done(), code: 200, ...answer};
  },
  'POST /api/uploadMultipleFiles': ({state, body, files}) => {
    for (const file of files) state.files[`${body.uploadFor}/${file.name}`] = file;
    return done({code: 200});
  },
  'GET /api/downloadFile/:folder/:name': ({state, params}) => {
    const file = state.files[`${params.folder}/${params.name}`];
    return file ? new Response(file, {headers: {'content-type': file.type}}) : picture(`${params.folder}/${params.name}`);
  },
  ...drawn,
};
