import {done, type Answers} from './answers';

/** Stands for any picture. */
export const picture = (name: string) =>
  new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 300"><rect width="300" height="300" fill="#E8ECF7"/><circle cx="150" cy="120" r="50" fill="#154CCB" opacity=".35"/><path d="M50 260a100 80 0 0 1 200 0z" fill="#154CCB" opacity=".35"/><text x="150" y="290" font-size="14" text-anchor="middle" fill="#555">${name.replace(/[^\w. -]/g, '')}</text></svg>`,
    {headers: {'content-type': 'image/svg+xml'}},
  );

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
    return file ? new Response(file, {headers: {'content-type': file.type}}) : picture(params.name);
  },
  'GET /shopapp/img/:name{.+}': ({params}) => picture(params.name),
};
