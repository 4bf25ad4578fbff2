import {payment} from './payments';

/** A lesson of the course that its own player shows. */
const lesson = {
  id: 1,
  sid: 1,
  title: 'কিভো পরিচিতি',
  videotype: 2,
  linktype: 'shopapp',
  link2: 'http://localhost:4100/shopapp/lesson.mp4',
  time: 8,
  views: 120,
  thumbnail: 'video-1.png',
  watched: 0,
};
const text = {
  id: 2,
  sid: 1,
  title: 'নিয়মাবলী',
  videotype: 3,
  course_text: 'প্রতিদিন একটু একটু করে এগিয়ে যান এবং যা শিখলেন তা লিখে রাখুন।\n\n'.repeat(20),
};

export const courses = {
  BkashGatewayCoursePurchase: payment,
  CourseNagadGatewayScreen: payment,
  CourseSuccess: {invoice: 71_001},
  CourseText: {courseinfo: text},
  CourseUsersList: {type: 1},
  CourseVideo: {courseinfo: {...lesson, videotype: 1, link: 'lesson-1'}},
  CourseVideoPlayer: {info: lesson},
  CourseView: {
    course: {id: 1, title: 'সেশন ১', content: 'এই সেশনে যা যা শিখবেন', contents: ['কিভো কী এবং কেন প্রয়োজন'], links: [lesson, text]},
    step: 0,
  },
  KivoVideoPlayer: {info: {title: 'কোর্স পরিচিতি', link: 'course-intro'}},
} satisfies Partial<ReactNavigation.RootParamList>;
