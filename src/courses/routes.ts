import {route, toCome} from '../core/routes/routes';
import type {Level} from './levels';

/** The offer stands in the earning tab, too, with all that it leads to. */
const also = ['course', 'earning'] as const;
const level = (number: Level['number']) => route({screen: () => require('./CourseLeadership').levelScreen(number), who: 'member', also});

/** The course with its lessons, and the levels of leadership that are built on it. */
export const courseRoutes = {
  ...toCome(['LeadershipApplicationForm'], {also: ['business']}),
  ...toCome(['CourseDashboard', 'CoursePurchase', 'CoursePreview', 'CourseSuccess', 'CourseNagadGatewayScreen', 'CourseView', 'CourseText', 'CourseVideoPlayer'], {also}),
  CourseLeadershipDashboard: route({screen: () => require('./CourseLeadershipDashboard').CourseLeadershipDashboard, who: 'member', also}),
  CourseLeadershipOne: level(1),
  CourseLeadershipTwo: level(2),
  CourseLeadershipThree: level(3),
  CourseLeadershipFour: level(4),
  CourseLeadershipPerformance: route({screen: () => require('./CourseLeadershipPerformance').CourseLeadershipPerformance, who: 'member', also}),
  CourseUsersList: route<{type: number; place?: number | null}>({screen: () => require('./CourseUsersList').CourseUsersList, who: 'member', needs: ['type'], also}),
};

/** The players, in the members' drawer. */
export const courseDrawers = {members: toCome(['CourseVideo', 'KivoVideoPlayer'], {header: 'none'})};
