import {parse, plain} from '../core/device/store';
import type {Lesson} from '../core/lessons/openLesson';
import {currentUser} from '../core/member/session';
import {main, otherwise} from '../core/servers/servers';

type Mark = Pick<Lesson, 'sid' | 'id'>;

/** The watched lessons of which the servers haven't heard yet. They wait on the phone, so that a bad network undoes nothing of what was studied. */
const keyOf = (uid: number) => `watchedLessons ${uid}`;
const waiting = async (uid: number) => parse<Mark[]>(await plain.get(keyOf(uid))) ?? [];
const without = (marks: Mark[], ids: unknown[]) => marks.filter(({id}) => !ids.includes(id));
const keep = (uid: number, marks: Mark[]) => (marks.length ? plain.set(keyOf(uid), JSON.stringify(marks)) : plain.remove(keyOf(uid)));

/** Reports what waits. To report a lesson twice changes nothing. */
export async function sendMarks(uid: number, marks?: Mark[]) {
  const send = ({sid, id}: Mark) =>
    otherwise(
      null,
      main('courseapi', {updateReadStatus: sid, vid: id, uid}).then(() => id),
    );
  const heard = await Promise.all((marks ?? (await waiting(uid))).map(send));
  if (heard.some(id => id !== null)) await keep(uid, without(await waiting(uid), heard));
}

/** Reports a lesson as watched. The offer's video is none. */
export async function markRead(sid: Lesson['sid'], id: Lesson['id']) {
  const uid = currentUser()?.id;
  if (id === undefined || uid === undefined) return;
  const marks = [...without(await waiting(uid), [id]), {sid, id}];
  await keep(uid, marks);
  await sendMarks(uid, marks);
}
