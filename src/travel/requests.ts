import {currentUser, useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {EndpointTable} from '../core/servers/endpoints';
import {rowsOf, type Row} from '../core/servers/lists';
import {queryClient, useLoad} from '../core/servers/queries';
import {main, mainPost, type MainApiAnswer} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';
import {useDraft} from '../core/ui/useDraft';
import type {Kind} from './kinds';

/** What the platform tells travellers. */
export type Told = {title: string; text: string};
export type TravelPost = Told & {image: string; date: string; time: string};
type Pilgrims = 'omrah' | 'hajj';

export const postPicture = ({image}: TravelPost) => ({uri: `${EndpointTable.imageurl}airticket/${encodeURIComponent(image)}`});

type DeskAnswer = MainApiAnswer & {
  cities?: {name: string; airport: string}[];
  posts?: TravelPost[];
  tips?: Told[];
  packages?: Partial<Record<Pilgrims, Told[]>>[];
};

const listOf = <Item,>(items: Item[] | null | undefined) => (Array.isArray(items) ? items : []);
/** A strip tells its cards apart by an id, which the server doesn't give these. */
const numbered = <Item,>(items: Item[] | undefined) => listOf(items).map((item, id) => ({...item, id}));

async function askDesk() {
  const {cities, posts, tips, packages} = accepted(await main<DeskAnswer>('airticket', {getCities: 1, getPosts: 1, getTips: 1, getPackages: 1}));
  const [omrah, hajj] = listOf(packages);
  return {cities: listOf(cities), posts: numbered(posts), tips: numbered(tips), packages: {omrah: listOf(omrah?.omrah), hajj: listOf(hajj?.hajj)}};
}

const DESK = ['travelDesk'];
/** Airports, packages, and what there is to read. */
export const useTravelDesk = (more?: {once: boolean}) => useLoad(DESK, askDesk, more);

/** The platform's text with these words. It's asked for only if the phone doesn't have it yet. */
export function useTold(kind: 'posts' | 'tips', words: Told | null) {
  const texts: Told[] | undefined = queryClient.getQueryData<Awaited<ReturnType<typeof askDesk>>>(DESK)?.[kind];
  const found = texts?.find(({title, text}) => title === words?.title && text === words.text);
  return {...useTravelDesk({once: !!found}), found};
}

/** A page of everybody's requests, for the agents. */
export async function askRequests({query}: Kind, last?: Row) {
  const answer = await main<MainApiAnswer & {data?: Row[]}>(`airticket?${query}=${last?.id ?? 0}`);
  return rowsOf(answer.data, answer);
}

/** All that a member has asked for. */
export async function askOwnRequests({query}: Kind, uid: number) {
  const answer = await main<MainApiAnswer & {data?: Row[]}>(`airticket?${query}User=${uid}`);
  return rowsOf(answer.data, answer);
}

type Question = Omit<Parameters<typeof askAndSend>[0], 'send'>;

/**
 * Asks, then posts a record, whose keys alone tell the server what is wanted. Guests are led to the sign-in in its place.
 * Gives how it ended; null when nothing went out.
 */
export async function submit(question: Question, record: (typed: Record<string, any>) => object) {
  let sent = false;
  let answer: MainApiAnswer & {message2?: string} = {};
  const ending = await askAndSend({
    ...question,
    async send(typed) {
      const body = record(typed);
      const user = currentUser();
      if (!user) return;
      sent = true;
      answer = accepted(await mainPost<typeof answer>('airticket', {...body, uid: user.id}));
    },
  });
  if (!sent) {
    if (ending === 'done') openRoute('SignIn');
    return null;
  }
  const {message, message2} = answer;
  if (ending === 'done') toast.done(message2 ?? message, {title: message2 && message, hideAfter: message2 ? 8000 : 4000});
  return ending;
}

/** What somebody has entered into a form. Guests find it again when they have signed in; another member doesn't. */
export function useEntered<Values>(form: string, empty: Values) {
  const [guests] = useDraft(`${form} guest`, empty);
  return useDraft(`${form} ${useUser()?.id ?? 'guest'}`, guests);
}
