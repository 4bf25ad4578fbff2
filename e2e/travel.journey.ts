/*
 * Walks a travel request from both sides: a member asks for a ticket's price, and an agent answers
 * a request that is already there. They don't build on each other, as each has its own sandbox.
 * Each ends by looking for the typed values in the stored requests.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

/**
 * Next year, so the dates lie ahead on whatever day this runs: in December 2030 the flight would
 * be on 2031-02-10.
 */
const year = new Date().getFullYear() + 1;

journey(
  'a member asks for the price of a ticket and finds the request in the history',
  'customer',
  '/AirTicketScreen',
  async (page, sandbox) => {
    // The notice of the day.
    await page.getByRole('button', {name: 'বন্ধ', exact: true}).click();
    await page.getByLabel('ভ্রমণ এর তারিখ').fill(`${year}-02-10`);
    await page.getByRole('combobox', {name: 'কোন এয়ারপোর্টে'}).click();
    await page.getByRole('option', {name: /Jeddah/}).click();
    await page.getByRole('combobox', {name: 'ভ্রমণকারীর সংখ্যা'}).click();
    await page.getByRole('option', {name: '2 জন'}).click();
    await page.getByRole('button', {name: 'সাবমিট করুন'}).click();
    await page.getByRole('button', {name: 'আবেদন করুন'}).click();
    await page.getByRole('button', {name: 'OK'}).last().click();
    await page.getByRole('button', {name: 'আপনার রিকোয়েস্ট সমূহ দেখুন'}).click();
    await page
      .getByText(/^To : JED/)
      .first()
      .click();
    await page.getByText('2 জন').last().waitFor();
    // `days` holds the date of the journey as the field gave it, not a number of days.
    assert.equal(sandbox.state.travelRequests.at(-1)!.days, `${year}-02-10`);
  },
);

journey(
  'a travel agent answers a request, whose row then says so',
  'staff',
  '/AirticketAgentScreen?tab=hajjrequest',
  async (page, sandbox) => {
    await page.getByRole('button', {name: 'বিস্তারিত'}).first().click();
    await page.getByLabel('যাত্রীর নাম').fill('Nadia');
    await page.getByLabel('প্যাকেজের মূল্য').fill('150000');
    await page.getByLabel('যাত্রার সম্ভাব্য তারিখ').fill(`${year}-03-05`);
    await page.getByRole('button', {name: 'গ্রহণ করুন'}).click();
    await page.getByRole('button', {name: 'OK'}).last().click();
    await page.getByText('গৃহীত').first().waitFor();
    // The answered request is found by what was typed, since the first row on the screen needn't
    // be first in the state. Just one may carry the answer, with the price kept as text and the
    // status now 1.
    assert.deepEqual(
      sandbox.state.travelRequests
        .filter(({answer}) => answer.ticketprice === '150000' && answer.passengername === 'Nadia')
        .map(({kind, status}) => [kind, status]),
      [['omrah', 1]],
    );
  },
);
