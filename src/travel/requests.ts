import {EndpointTable} from '../core/servers/endpoints';
import {rowsOf, type Row} from '../core/servers/lists';
import {queryClient, useLoad} from '../core/servers/queries';
import {main, type MainApiAnswer} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';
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

const listOf = <Item>(items: Item[] | null | undefined) => (Array.isArray(items) ? items : []);
/** A strip tells its cards apart by an id, which the server doesn't give these. */
const numbered = <Item>(items: Item[] | undefined) => listOf(items).map((item, id) => ({...item, id}));

async function askDesk() {
  const {cities, posts, tips, packages} = accepted(
    await main<DeskAnswer>('airticket', {getCities: 1, getPosts: 1, getTips: 1, getPackages: 1}),
  );
  const [omrah, hajj] = listOf(packages);
  return {
    cities: listOf(cities),
    posts: numbered(posts),
    tips: numbered(tips),
    packages: {omrah: listOf(omrah?.omrah), hajj: listOf(hajj?.hajj)},
  };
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

/** An answer that says nothing of requests means that there are none. */
async function ask(action: `airticket?${string}`) {
  const answer = await main<MainApiAnswer & {data?: Row[] | null}>(action);
  return rowsOf(answer.data ?? null, answer);
}

/** A page of everybody's requests, for the agents. */
export const askRequests = ({query}: Kind, last?: Row) => ask(`airticket?${query}=${last?.id ?? 0}`);
/** All that a member has asked for. */
export const askOwnRequests = ({query}: Kind, uid: number) => ask(`airticket?${query}User=${uid}`);
