/*
 * Asks for a name, saves the number under it among the favourites, and then lets the person pick
 * from them. The result is that pick, or null where nothing was saved.
 */
import {addFavourite} from '../core/member/favourites';
import {pickNumber} from '../core/member/pickNumber';
import {Refusal} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {askAndSend} from '../core/ui/askAndSend';

/** Keeps a number under a name, and shows the favourites: the next one may be among them. */
export async function keepNumber({number, operator, type}: Record<'number' | 'operator' | 'type', string>) {
  const ending = await askAndSend<{name: string}>({
    title: 'Save to Fevorite Number',
    text: number,
    fields: [{name: 'name', label: 'Enter Contact Name'}],
    yes: 'SAVE',
    no: 'CLOSE',
    async send({name}) {
      // Spaces around the name don't count: ' a ' is one character and is refused.
      if (name.trim().length < 2) throw new Refusal('Minimum 2 digit.');
      await addFavourite({fevname: name.trim(), number, operator, operatortype: type}).catch(() => {
        throw new Refusal('নাম্বারটি ফোনে রাখা যায়নি।');
      });
    },
  });
  if (ending !== 'done') return null;
  await tell({title: 'Saved!', text: 'Number Successfully Saved!'});
  return pickNumber(true);
}
