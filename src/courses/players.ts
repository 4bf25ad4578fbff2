import type {Lesson} from '../core/lessons/openLesson';
import {queryText} from '../core/servers/servers';
import {socialPlayerOf} from '../core/ui/VideoFrame';
import {settings} from '../settings';

/** A video file for the phone's own player, a page that is one, one that wants to stand in a frame, or a text. */
type Source = readonly [kind: 'file' | 'page' | 'frame' | 'text', of: string | undefined];

export type Player = {
  /** Nothing for a lesson that it can't show. */
  find: (lesson: Lesson) => Source | undefined;
  /** After how many seconds a lesson counts as watched. */
  watchedAfter: (lesson: Lesson) => number;
  /** Whether pictures of the screen are kept from being taken. */
  guarded?: boolean;
};

/** Where each player finds its lessons. */
// prettier-ignore
export const players = {
  CourseVideo: {
    find: ({videotype, link = '', course_text}) =>
      ([
        ['frame', socialPlayerOf({autoplay: 'true', href: `${settings.courseVideos}/videos/${encodeURIComponent(link)}/`, show_text: 'false', muted: 0, appId: settings.socialApp})],
        ['frame', `${settings.videoEmbed}${encodeURIComponent(link)}?${queryText({rel: 0, autoplay: 1, mute: 1, enablejsapi: 1})}`],
        undefined,
        ['text', course_text],
      ] as const)[Number(videotype)],
    watchedAfter: () => 120,
  },
  CourseVideoPlayer: {
    find: ({linktype = '', link, link2, newlink}) => ({shopapp: ['file', link2], oldlink: ['file', link], shoptest: ['page', newlink]} as const)[linktype],
    watchedAfter: ({time}) => Number(time ?? 0),
    guarded: true,
  },
  KivoVideoPlayer: {
    find: ({videotype, link}) => (Number(videotype) === 1 ? ['file', link] : ['page', `${settings.web}/shopapp/video.php?${queryText({videoid: link})}`]),
    watchedAfter: () => 120,
    guarded: true,
  },
} satisfies Record<string, Player>;
