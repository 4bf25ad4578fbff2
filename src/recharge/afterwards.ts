import {addFavourite} from '../core/member/favourites';
import {pickNumber, type Picked} from '../core/member/pickNumber';
import {showDone} from '../core/money/Receipt';
import {openRoute} from '../core/routes/openRoute';
import {heed, Refusal} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {askAndSend} from '../core/ui/askAndSend';
import {buyers, nameOf, operatorOf, type Buyer, type Order} from './requests';

/** What has been recharged. */
export const recharges = ['MobileRecharge', {tab: 'history'}] as const;

/** Opens the form with a number that has been picked outside it. */
export const fillForm = (buyer: Buyer, {number, operator, type}: Picked) =>
  openRoute(buyers[buyer].route, {number, operator, opType: type});

/** Keeps a number under a name, and shows the favourites: the next one may be among them. */
async function keepNumber({number, operator, type}: Order) {
  const ending = await askAndSend<{name: string}>({
    title: 'Save to Fevorite Number',
    text: number,
    fields: [{name: 'name', label: 'Enter Contact Name'}],
    yes: 'SAVE',
    no: 'CLOSE',
    async send({name}) {
      if (name.trim().length < 2) throw new Refusal('Minimum 2 digit.');
      await addFavourite({fevname: name.trim(), number, operator, operatortype: type}).catch(problem => {
        heed(problem);
        throw new Refusal('নাম্বারটি সেভ করা যায়নি।');
      });
    },
  });
  if (ending !== 'done') return null;
  await tell({title: 'Saved!', text: 'Number Successfully Saved!'});
  return pickNumber(true);
}

/** Tells that a recharge is done, and offers to keep the number for the next time. */
export async function tellRecharged(buyer: Buyer, order: Order, trxId?: string | number) {
  const keeps = await showDone({
    title: 'রিচার্জ সফল হয়েছে',
    rows: [
      ['রিচার্জ নাম্বার', order.number],
      ['রিচার্জের পরিমাণ', `${order.amount} টাকা`],
      ['ট্রান্জেকশন আইডি', trxId],
      ['ধরণ', order.type],
      ['অপারেটর', nameOf(operatorOf(order))],
    ],
    ok: 'ওকে',
    more: 'প্রিয় নাম্বার করে রাখুন',
  });
  const next = keeps && (await keepNumber(order));
  if (next) fillForm(buyer, next);
}
