/*
 * Answers a screen's request for its tutorial by looking for a known screen name among the query's
 * keys, and gives success 0 when there is none.
 */
import type {Answers} from './answers';

/** The screens that have a tutorial; the others have none. */
const titles: Record<string, string> = {
  mobileRechargeTutorials: 'মোবাইল রিচার্জ করার নিয়ম',
  driveOfferTutorials: 'ড্রাইভ অফার বিক্রির নিয়ম',
  resellerUserTutorials: 'কিভো শপে কেনাকাটার নিয়ম',
  outletUserTutorials: 'কাছের আউটলেট থেকে কেনার নিয়ম',
  voucherTutorials: 'ভাউচার পয়েন্টস ব্যবহারের নিয়ম',
  businessTutorials: 'কিভোতে ব্যবসা শুরু করার নিয়ম',
};

export const tutorials: Answers = {
  'GET tutorial': ({query}) => {
    // With several known names, the first in the query's own order wins.
    const key = Object.keys(query).find(name => name in titles);
    return key ? {success: 1, data: {title: titles[key], date: '2026-09-04 20:30:00', link: key}} : {success: 0};
  },
};
