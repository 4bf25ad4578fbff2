import type {Lesson} from '../core/lessons/openLesson';
import type {Row} from '../core/servers/lists';
import {main, otherwise, unusable} from '../core/servers/servers';
import {sendMarks} from './watchedLessons';

type Figure = number | string;

/** A part of the course; they're numbered from 1 on, in their order. */
export type Session = Row & {title: string; content?: string | null; contents?: string[] | null; links?: Lesson[] | null};

type Progress = {
  classes: Session[];
  /** The last session that the member has completed. */ step: Figure;
  /** In percent: the whole course, then each session. */ progress: Figure[];
  reviewed: Figure;
};

/** The sessions, and how far the member has come. */
export async function askProgress(uid: number) {
  await sendMarks(uid);
  const {classes, step, progress, reviewed} = await main<{[Part in keyof Progress]?: Progress[Part] | null}>('courseapi', {
    getIntro: 1,
    getClassesNew: 1,
    getProgress: uid,
    getClassStep: 1,
    uid,
  });
  if (!classes?.length) throw unusable('No sessions');
  return {classes, step: Number(step ?? 0), progress: (progress ?? []).map(Number), reviewed: Number(reviewed ?? 1) !== 0};
}

/** Which of the lessons the member has watched. Their texts stay here: in an address they would be too long for any server. */
export async function askWatched(uid: number, lessons: readonly Lesson[]) {
  const {links} = await main<{links?: Lesson[] | null}>('courseapi', {
    uid,
    getWatchedStatus: JSON.stringify(lessons.map(lesson => ({...lesson, course_text: undefined}))),
  });
  return (links ?? []).filter(({watched}) => Number(watched) === 1).map(({id}) => Number(id));
}

export const countView = ({id}: Lesson) => void otherwise(null, main('courseapi', {countvideo: id}));

export const completeSession = (uid: number, session: number) => main('courseapi', {CompleteStep: session, uid});
