import {openRoute, presence} from '../routes/openRoute';
import {main, Refusal, succeeded, type MainApiAnswer} from '../servers/servers';

type Figure = number | string;

/** A lesson of the training course: 2 is a video with a player of its own, 3 a text. Videos outside the course have little more than a link. */
export type Lesson = {
  /** Without one nobody counts whether it was watched. */
  id?: Figure;
  /** The session that it belongs to. */
  sid?: Figure;
  title?: string;
  videotype?: Figure;
  /** Which of the links the course's own player takes. */
  linktype?: string;
  link?: string;
  link2?: string;
  newlink?: string;
  /** After how many seconds it counts as watched there. */
  time?: Figure;
  views?: Figure;
  thumbnail?: string;
  course_text?: string;
  watched?: Figure;
};

/** Opens a lesson that is at hand. The course has another player than the lessons outside it. */
export function showLesson(lesson: Lesson, player: 'KivoVideoPlayer' | 'CourseVideoPlayer' = 'KivoVideoPlayer') {
  if (Number(lesson.videotype) === 2) openRoute(player, {info: lesson});
  else openRoute(Number(lesson.videotype) === 3 ? 'CourseText' : 'CourseVideo', {courseinfo: lesson});
}

/**
 * Asks for the training lesson of this name and opens it, unless the person has gone on meanwhile: `there` tells, from the
 * press on. For `useAction`, which says when there's none.
 */
export async function openLesson(name: string, there = presence()) {
  const answer = await main<MainApiAnswer & {courseTutorialData?: Lesson}>('url', {FreelencerCourseTutorial: name});
  const lesson = answer.courseTutorialData;
  if (!succeeded(answer) || !lesson) throw new Refusal('দুঃখিত! এই ভিডিওটি এখনো আপডেট করা হয়নি।');
  if (there()) showLesson(lesson);
}
