/*
 * Collects a star rating, a designation and a text in a form, posts them for the given member, and
 * confirms with the server's own message.
 */
import {mainPost} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {StarField} from '../core/ui/StarField';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';

/** Asks whoever has finished the course for an opinion, which is shown with the offer. */
export async function reviewCourse(uid: number) {
  // The form's ending carries no message, so send leaves the server's words here for the toast
  // that follows.
  let told: string | undefined;
  const ending = await askAndSend<{rated: number; text: string; designation: string}>({
    title: 'কোর্স সম্পর্কে আপনার মূল্যবান মতামত দিন',
    fields: [
      {name: 'rated', label: 'আপনি কত ষ্টার দিতে চান', kind: 'own', value: 0, draw: StarField},
      {name: 'designation', label: 'আপনার পদবি / পেশা'},
      {name: 'text', label: 'আপনার মতামত লিখুন', kind: 'long'},
    ],
    yes: 'সাবমিট করুন',
    no: '',
    formName: `course review ${uid}`,
    async send({rated, text, designation}) {
      told = accepted(await mainPost('courseapipost', {SubmitReview: 1, rated, text, designation, uid})).message;
    },
  });
  // With another ending no toast is shown and told isn't used.
  if (ending === 'done') toast.done(told, {title: 'Success'});
}
