import {toCome} from '../core/routes/routes';

/** The course with its lessons, and the levels of leadership that are built on it. */
export const courseRoutes = {
  ...toCome(['LeadershipApplicationForm'], {also: ['business']}),
  // The offer stands in the earning tab, too, with all that it leads to.
  ...toCome(
    [
      'CourseDashboard', 'CoursePurchase', 'CoursePreview', 'CourseSuccess', 'CourseNagadGatewayScreen', 'CourseView', 'CourseText', 'CourseVideoPlayer',
      'CourseLeadershipOne', 'CourseLeadershipTwo', 'CourseLeadershipThree', 'CourseLeadershipFour', 'CourseLeadershipPerformance', 'CourseUsersList',
    ],
    {also: ['course', 'earning']},
  ),
};

/** The players, in the members' drawer. */
export const courseDrawers = {members: toCome(['CourseVideo', 'KivoVideoPlayer'], {header: 'none'})};
