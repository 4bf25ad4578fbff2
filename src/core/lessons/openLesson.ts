import {openRoute, presence} from '../routes/openRoute';
import {main, Refusal, succeeded, type MainApiAnswer} from '../servers/servers';

/** A lesson of the training course: 2 is a video with a player of its own, 3 a text. */
export type Lesson = {videotype: number | string} & Record<string, unknown>;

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
