/*
 * Describes the form by which a member sends a notice with a title, and a text or a photo, to
 * customers nearby. The description goes through transfer and then moneyScreen, which make the
 * screen of it. What is typed must pass the checks, and send turns the status that notifyMember
 * answers with into an outcome.
 */
import {notifyMember} from '../core/messages/notifyMember';
import {moneyScreen} from '../core/money/MoneyForm';
import type {Outcome} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {ask} from '../core/ui/ask';
import {toast} from '../core/ui/toast';

/** Why a notice reaches nobody, by the answer's status. */
// prettier-ignore
const refusals = (withPhoto: boolean): Partial<Record<number, Outcome>> => ({
  226: {done: false, title: 'Limit notification ', message: withPhoto ? 'You have limit every day 2 notification' : 'You have limit 2 notification for every day'},
  204: {done: false, title: 'No Customers!', message: 'At this moment have no any customer nearable 1000 meter in your area! you can try a few moment leter.'},
});

/** Writes to the customers near the member's outlet, whose phones show it. */
export const LocalOutletPushNotification = moneyScreen(
  transfer({
    title: 'Outlet Notification',
    movesNothing: true,
    fields: [
      {name: 'title', label: 'Type Title here'},
      {name: 'description', label: 'Type Message here....', kind: 'long'},
      {name: 'photo', label: 'ছবি', kind: 'photo'},
    ],
    close: null,
    submit: 'Send',
    // A photo alone is enough, and so is a description alone, but the title can't be left out.
    checks: ({title, description, photo}) => [
      [!!title, 'Write Title..'],
      [!!(description || photo), 'Details or Photo select.'],
    ],
    question: () =>
      ask({
        title: 'Send Notification',
        text: 'Are you sure want to send Outlet notification to your nearable users?',
        yes: 'YES',
        no: 'NO',
      }),
    // The photo travels as the second argument of notifyMember, beside a record whose own
    // uploadFile stays null.
    async send({title, description, photo}, {id}) {
      const status = await notifyMember(
        {
          type: 0,
          notificationFor: 'post',
          notificationType: 'outletNotification',
          title,
          description,
          uploadFile: null,
          date: new Date().toUTCString(),
          user: {id},
        },
        photo,
      );
      // Just 200 counts as sent. The refusals 204 and 226 are in the 200s as well, so a test for
      // the whole range would report them as a success. A status without an entry fails with no
      // text of its own.
      return status === 200 ? {done: true} : (refusals(!!photo)[status] ?? {done: false});
    },
    done: () => toast.done('Send successfull.', {title: 'Success!', hideAfter: 4000}),
  }),
  {keeps: true},
);
