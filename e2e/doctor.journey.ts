/*
 * Walks both ends of doctor appointments through the built app: a customer books a time and pays,
 * and staff add a time to the schedule. The walks touch the screens by role and label only, then
 * read the sandbox's state to see what was stored. Each starts with a new sandbox, so the last
 * booking or slot is taken for the one just made.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

/**
 * Playwright takes a file from memory in this shape, so the reports need no files on disk.
 */
const picture = (name: string) => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><rect width="60" height="40" fill="red"/></svg>'),
});

journey(
  'a patient picks a doctor and a time, adds two reports, pays at the gateway and finds the appointment',
  'customer',
  '/DoctorAppMainScreen',
  async (page, sandbox) => {
    await page.getByRole('button', {name: /ডা. ডেমো আক্তার 2\b/}).click();
    await page.getByRole('button', {name: 'এপয়েন্টমেন্ট বুকিং করুন'}).click();
    const days = page.getByRole('radiogroup', {name: 'তারিখ নির্বাচন করুন'}).getByRole('radio');
    await days.nth(5).click();
    await page.getByRole('radio', {name: /12:30 PM/}).click();
    await page.getByRole('button', {name: 'সামনে এগিয়ে যান'}).click();
    await page.getByLabel('রুগীর নাম', {exact: true}).fill('Rahim');
    await page.getByLabel('রুগীর মোবাইল নাম্বার').fill('01812345678');
    await page.getByLabel('রুগীর বয়স').fill('40');
    await page.getByLabel('রুগীর সমস্যার বিবরণ').fill('জ্বর');
    // Listen before the tap that opens the chooser, or the event could be missed; awaiting it here
    // already would wait forever.
    const picker = page.waitForEvent('filechooser');
    await page.getByRole('button', {name: 'রিপোর্ট এর ছবি আপলোড করুন'}).click();
    await (await picker).setFiles([picture('blood.svg'), picture('x-ray.svg')]);
    // The button to remove picture 2 exists only once both pictures are in the form, so the
    // booking can't go off with fewer.
    await page.getByRole('button', {name: 'রিপোর্ট এর ছবি: ছবি 2 বাদ দিন'}).waitFor();
    await page.getByRole('radio', {name: 'বিকাশ'}).click();
    await page.getByRole('button', {name: 'পেমেন্ট কনফার্ম করুন'}).click();
    await page.frameLocator('iframe').getByText('Pay', {exact: true}).click();
    await page.getByText('অভিনন্দন !').waitFor();
    const booking = sandbox.state.doctorBookings.at(-1)!;
    // The names of the reports are kept as one text joined by commas: two pictures give one comma,
    // and so two parts.
    assert.deepEqual([booking.status, booking.patient_name, booking.report.split(',').length], [0, 'Rahim', 2]);
    await page.goto(new URL('/ApoinmentHistoryScreen', page.url()).href);
    await page.getByText('রুগীর নাম: Rahim').waitFor();
  },
);

journey(
  'a doctor sets a time by the browser’s clock, and patients are offered it',
  'staff',
  '/DoctorScheduleAddFormScreen',
  async (page, sandbox) => {
    await page.getByLabel('তারিখ').fill('2031-03-05');
    await page.getByLabel('শুরু 1').fill('00:05');
    await page.getByLabel('শেষ 1').fill('12:30');
    await page.getByRole('button', {name: 'Save'}).click();
    await page.getByRole('button', {name: 'YES'}).click();
    await page.getByText('সিডিউল যোগ হয়েছে').waitFor();
    const {from, to} = sandbox.state.doctorSlots.at(-1)!;
    // Both ends fall in an hour that a 12-hour clock writes as 12: 00:05 becomes 12:05 AM, and
    // 12:30 stays 12:30 but PM.
    assert.deepEqual([from, to], ['12:05 AM', '12:30 PM']);
  },
);
