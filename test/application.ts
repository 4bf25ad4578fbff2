import {fireEvent} from '@testing-library/react-native';
import {press, screen, settle, type} from './app';

/** The photos that an application for a place of business wants. */
const photos = ['আপনার একটি স্পষ্ট ছবি দিন', 'আপনার প্রতিষ্ঠান এর ছবি দিন', 'জাতীয় পরিচয় পত্রের ছবি দিন', 'ট্রেড লাইসেন্স এর ছবি দিন'];

/** Fills in what all such applications ask for, the texts also by their labels in `more`. */
export async function fillIn(more: Record<string, string> = {}) {
  await type({
    'আপনার নাম': 'Rahim',
    'আপনার দোকান বা ব্যবসা প্রতিষ্ঠান এর নাম': 'রহিম স্টোর',
    ...more,
    'কাস্টমার যাতে সহজে খুঁজে পায় এমনভাবে আপনার দোকান বা ব্যবসা প্রতিষ্ঠান ঠিক কোন জায়গায় তা উল্লেখ করুন।': 'মসজিদের পাশে',
  });
  await press('ব্যবসার ধরন', 'Grocery');
  await press(
    'শহর বা বিভাগ নির্বাচন করুন:',
    'Division',
    'আপনার বিভাগ নির্বাচন করুন:',
    /^Sylhet /,
    'আপনার জেলা নির্বাচন করুন:',
    /^Habiganj /,
    'আপনার থানা নির্বাচন করুন:',
    /^Habiganj East/,
  );
  await press('ম্যাপে দেখান');
  fireEvent.changeText(screen.getByLabelText('Search Location'), 'zindabazar');
  fireEvent(screen.getByLabelText('Search Location'), 'submitEditing');
  await settle();
  await settle();
  await press('এই জায়গাটি নির্বাচন করুন');
  for (const photo of photos) await press(photo, 'গ্যালারি');
}
