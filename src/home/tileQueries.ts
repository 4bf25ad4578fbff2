import {presence} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {tellProblem} from '../core/ui/useAction';
import {getincomereviewlink, getSpSellarInfo} from './requests';

/** What a tile has to know before it leads on: a home asks for it once it stands, and anew when it's pulled. */
export type TileQuery = {queryKey: readonly unknown[]; queryFn: () => Promise<string>};

export const incomeReview: TileQuery = {queryKey: ['home', 'incomeReview'], queryFn: getincomereviewlink};
export const packSeller = (uid: number): TileQuery => ({queryKey: ['home', 'packSeller', uid], queryFn: () => getSpSellarInfo(uid)});

/** The answer for a press. One that comes early waits for it, and leads nowhere once the person has gone on. */
export async function known(query: TileQuery) {
  const there = presence();
  try {
    const answer = await queryClient.ensureQueryData(query);
    if (there()) return answer;
  } catch (problem) {
    tellProblem(problem);
  }
  return '';
}
