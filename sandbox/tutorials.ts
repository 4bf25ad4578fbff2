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

/** Training lessons by their key: 2 is a film, 3 a text. */
const lessons: Record<string, object> = {
  vendorship: {id: 1, title: 'ভেন্ডরশিপ ট্রেনিং', videotype: 2, link: 'vendorship', description: 'প্রোডাক্ট আপলোড ও অর্ডার গ্রহণের নিয়ম'},
};

export const tutorials: Answers = {
  'GET url?FreelencerCourseTutorial': ({query}) => {
    const courseTutorialData = lessons[query.FreelencerCourseTutorial];
    return courseTutorialData ? {success: 1, courseTutorialData} : {success: 0};
  },
  'GET tutorial': ({query}) => {
    const key = Object.keys(query).find(name => name in titles);
    return key ? {success: 1, data: {title: titles[key], date: '2026-09-04 20:30:00', link: key}} : {success: 0};
  },
};
