import type {Lesson} from '../core/lessons/openLesson';
import {paymentRoute} from '../core/money/payments';
import {route, stack} from '../core/routes/routes';
import type {Level} from './levels';
import type {players} from './players';
import type {Session} from './study';

/** The offer stands in the earning tab, too, with all that it leads to. */
const also = ['course', 'earning'] as const;
const level = (number: Level['number']) => route({screen: () => require('./CourseLeadership').levelScreen(number), who: 'member', also});
const player = (name: keyof typeof players) => () => require('./LessonPlayer').playerScreen(name);

/** The course with its lessons, and the levels of leadership that are built on it. */
// prettier-ignore
export const courseRoutes = {
  CourseDashboard: route({screen: () => require('./CourseDashboard').CourseDashboard, who: 'member', also}),
  CoursePurchase: route({screen: () => require('./CoursePurchase').CoursePurchase, who: 'member', also}),
  CoursePreview: route({screen: () => require('./purchase').CoursePreview, who: 'member', also}),
  CourseNagadGatewayScreen: paymentRoute(() => require('./paymentPages').CourseNagadGatewayScreen, {also}),
  BkashGatewayCoursePurchase: paymentRoute(() => require('./paymentPages').BkashGatewayCoursePurchase, {also}),
  CourseSuccess: route<{invoice?: number | string}>({screen: () => require('./paymentPages').CourseSuccess, who: 'member', also}),
  CourseView: route<{course: Session; step: number}>({screen: () => require('./CourseView').CourseView, who: 'member', needs: ['course'], also}),
  CourseText: route<{courseinfo: Lesson}>({screen: () => require('./CourseText').CourseText, who: 'member', needs: ['courseinfo'], also}),
  CourseVideoPlayer: route<{info: Lesson}>({screen: player('CourseVideoPlayer'), who: 'member', needs: ['info'], also}),
  CourseLeadershipOne: level(1),
  CourseLeadershipTwo: level(2),
  CourseLeadershipThree: level(3),
  CourseLeadershipFour: level(4),
  CourseLeadershipPerformance: route({screen: () => require('./CourseLeadershipPerformance').CourseLeadershipPerformance, who: 'member', also}),
  CourseUsersList: route<{type: number; place?: number | null}>({screen: () => require('./CourseUsersList').CourseUsersList, who: 'member', needs: ['type'], also}),
  LeadershipApplicationForm: route({screen: () => require('./LeadershipApplicationForm').LeadershipApplicationForm, who: 'member', also: ['business']}),
};

/** The players of lessons outside the course, and of videos that stand in a page, in the members' drawer. */
export const courseDrawers = {
  members: {
    /** The course for whom a withdrawal asks for it: back leads there. */
    WithdrawalCourse: stack('CourseDashboard', courseRoutes),
    CourseVideo: route<{courseinfo: Lesson}>({screen: player('CourseVideo'), header: 'none', needs: ['courseinfo']}),
    KivoVideoPlayer: route<{info: Lesson}>({screen: player('KivoVideoPlayer'), header: 'none', needs: ['info']}),
  },
};
