import {main} from '../servers/servers';

/** Whether the member has bought the training course. */
export async function hasCourse(uid: number) {
  const {courseCheck} = await main<{courseCheck?: unknown}>('url', {courseCheck: uid});
  return [true, 1, '1'].includes(courseCheck as never);
}
