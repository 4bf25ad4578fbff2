import type {Row} from '../servers/lists';
import {heed, second, unusable} from '../servers/servers';
import {tell} from '../ui/ask';

/** Called, it says why there's no answer and gives "done"; `ask` fails then. */
function levels<Args extends unknown[]>(request: (...args: Args) => Promise<{data: Row[]}>) {
  const ask = async (...args: Args) => {
    const {data} = await request(...args);
    if (!Array.isArray(data)) throw unusable('No levels');
    return data;
  };
  const told = (...args: Args) =>
    ask(...args).catch(async (failure: Error) => {
      heed(failure);
      await tell({title: 'Error!', text: failure.message, yes: 'Okay'});
      return 'done' as const;
    });
  return Object.assign(told, {ask});
}
/** The levels of a member's target bonus. */
export const getBonus = levels((userId: number) => second.get<Row[]>(`/api/mytargetbonus/${userId}`));
/** Claims a level's bonus, and gives all levels as they are then. */
export const setBonusClaim = levels((level: Row) => second.post<Row[]>('/api/setBonusClaim', {userId: level.uid, uid: level.id}));
