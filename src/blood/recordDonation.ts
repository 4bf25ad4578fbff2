/*
 * Refuses a donation that follows the last one too soon, otherwise asks for it in a form, sends it
 * and reloads the blood data. The receiver's name and address start with those of the last
 * donation, while the date starts empty.
 */
import {askAndSend} from '../core/ui/askAndSend';
import {isoDay} from '../core/ui/days';
import {toast} from '../core/ui/toast';
import {addDonation, renewBlood, type Profile} from './requests';
import {mayDonate} from './rules';

/**
 * The date is empty until one is picked; as it is required, sending works with a real date.
 */
type Values = {date: Date | ''; receiverName: string; receiverAddress: string};

/** Asks for a donation, unless the last one is too recent for another. */
export async function recordDonation({day, receiverName, receiverAddress}: Profile) {
  if (!mayDonate(day)) return toast.fail('আপনার ব্লাড দেওয়ার সময় ৩ মাস অতিক্রম করেনি', {title: 'Error'});
  const ending = await askAndSend<Values>({
    title: 'সর্বশেষ ব্লাড দানের তথ্য আপডেট করুন',
    fields: [
      {name: 'date', kind: 'date', label: 'সর্বশেষ ব্লাড দানের তারিখ', until: new Date(), required: 'Date is required*'},
      {
        name: 'receiverName',
        label: 'ব্লাড গ্রহিতার নাম',
        placeholder: 'Enter Receiver Name',
        value: receiverName,
        required: 'Receiver name is required*',
      },
      {
        name: 'receiverAddress',
        label: 'ব্লাড গ্রহিতার ঠিকানা',
        placeholder: 'Enter Receiver Location',
        value: receiverAddress,
        required: 'Receiver address is required*',
      },
    ],
    yes: 'Submit',
    formName: 'donation',
    send: values => addDonation({...values, date: isoDay(values.date)}),
  });
  // An unknown ending reloads too, since the donation may have been stored without an answer.
  if (ending === 'done' || ending === 'unknown') await renewBlood();
}
