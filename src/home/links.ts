/*
 * Builds the tiles of a row of links. Two of them pass through the caller's guard before they open
 * an address, the questions tile runs what the caller hands in, and the income review waits for
 * its address first.
 */
import {openLink} from '../core/device/links';
import {once} from '../core/ui/present';
import type {Tile} from '../core/ui/Tiles';
import {settings} from '../settings';
import {incomeReview, known} from './tileQueries';

/** The row of links below the banner. `guarded` may keep guests from the pages of the community. */
export const links = (guarded: (action: () => unknown) => () => unknown, questions: () => unknown): Tile[] => [
  {title: 'গ্রুপে যুক্ত হোন', icon: 'people', look: 'sky', press: guarded(() => openLink(settings.contact.familyPage))},
  {title: 'ভিডিও দেখুন', icon: 'videocam', look: 'red', press: guarded(() => openLink(settings.contact.videoChannel))},
  {title: 'প্রশ্ন এবং উত্তর', icon: 'chatbubbles', look: 'sun', press: questions},
  {title: 'ইনকাম রিভিউ', icon: '৳', look: 'amber', press: once(async () => openLink(await known(incomeReview)))},
];

/**
 * The module is imported within the action, so its code isn't loaded until someone asks for the
 * services.
 */
export const moreServices = once(async () => (await import('./showMoreServices')).showMoreServices());
