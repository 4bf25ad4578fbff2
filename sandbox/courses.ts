import type {Answers} from './answers';

/** The course, who has it, and the levels of leadership. */
export const seedCourses = () => ({});

export const courses: Answers = {};
