import {openRoute} from '../routes/openRoute';
import {main, Refusal, succeeded, type MainApiAnswer} from '../servers/servers';

type Lesson = {videotype: number | string} & Record<string, unknown>;

/** Asks for the training lesson of this name and opens it. For `useAction`, which tells when there's none. */
export async function openLesson(name: string) {
  const answer = await main<MainApiAnswer & {courseTutorialData?: Lesson}>('url', {FreelencerCourseTutorial: name});
  const lesson = answer.courseTutorialData;
  if (!succeeded(answer) || !lesson) throw new Refusal('দুঃখিত! এই ভিডিওটি এখনো আপডেট করা হয়নি।');
  if (Number(lesson.videotype) === 2) openRoute('KivoVideoPlayer', {info: lesson});
  else openRoute(Number(lesson.videotype) === 3 ? 'CourseText' : 'CourseVideo', {courseinfo: lesson});
}
