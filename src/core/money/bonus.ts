import type {Row} from '../servers/lists';
import {second} from '../servers/servers';
import {tell} from '../ui/ask';

async function bonusFailed(failure: Error) {
  await tell({title: 'Error!', text: failure.message, yes: 'Okay'});
  return 'done' as const;
}
export const getBonus = (userId: number) => second.get<Row[]>(`/api/mytargetbonus/${userId}`).then(({data}) => data, bonusFailed);
export const setBonusClaim = (level: Row) =>
  second.post<Row[]>('/api/setBonusClaim', {userId: level.uid, uid: level.id}).then(({data}) => data, bonusFailed);
