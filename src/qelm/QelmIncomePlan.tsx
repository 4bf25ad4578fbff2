/*
 * Shows three tabs on how commission is shared out, each with a list of its own. askPlan turns one
 * answer into a flat list in which titles, shares and a closing note are mixed, and `row` tells
 * them apart again by which field is set.
 */
import type {Row} from '../core/servers/lists';
import {main, type MainApiAnswer} from '../core/servers/servers';
import {Bar} from '../core/ui/Banner';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {PagedList, usePagedList} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {colors} from '../core/ui/tokens';
import {accepted} from '../core/ui/useAction';

/** For how many points sold a section tells who gets what. */
const sections = [
  'প্রতি ১০০ পয়েন্ট বিক্রয়ের জন্য ডিস্ট্রিবিউশন ',
  'প্রতি ৩০০ পয়েন্ট বিক্রয়ের জন্য ডিস্ট্রিবিউশন ',
  'প্রতি ১০০০ পয়েন্ট বিক্রয়ের জন্য ডিস্ট্রিবিউশন ',
];

type Plan = {gen?: Record<number, Row[]>; note?: string};

/** The sections one below the other, each with its title, and the note behind them. */
async function askPlan(type: number): Promise<Row[]> {
  // `gen` counts from 1 but the sections from 0: the title at place 0 is followed by gen[1], the
  // one at place 2 by gen[3]. A group that's no array leaves its title standing alone. The ids are
  // given last, over the whole list, and replace those of the server, so no two rows share one.
  const {gen, note} = accepted(await main<MainApiAnswer & Plan>('qelmapi/getincome', {type}));
  const rows = sections.flatMap((title, place) => [{title}, ...(Array.isArray(gen?.[place + 1]) ? gen[place + 1] : [])]);
  return [...rows, {note: note ?? ''}].map((row, id) => ({...row, id}));
}

/**
 * Title and note are checked against undefined, so an empty note is still known as the note row
 * and draws nothing, rather than an empty share card.
 */
const row = ({title, channel, comm, note}: Row) => {
  if (title !== undefined) return <Bar title={title} />;
  if (note !== undefined) return note ? <Message text={note} /> : null;
  // Number(null) would be 0 and read as a share of nothing, so a missing value becomes NaN and is
  // shown as a dash. A share of 12.6 is shown as 13.
  const share = Number(comm ?? NaN);
  return (
    <Card title={channel}>
      <DetailRows rows={[['কমিশন বন্টন', Number.isNaN(share) ? '–' : `${Math.round(share)} টাকা`, {color: colors.primary}]]} />
    </Card>
  );
};

/** For whoever buys that many points at once. */
function Shares({type, text}: {type: number; text: string}) {
  // askPlan takes no page number and brings all rows at once; Infinity is a count that no page can
  // reach.
  const list = usePagedList<Row>({key: ['qelmPlan', type], page: () => askPlan(type), rowsToGoOn: Infinity});
  return (
    <Page title="কেল্ম ইনকাম ডিস্ট্রিবিউশন প্ল্যান" notes={[text]} still>
      <PagedList list={list} row={row} empty={<></>} />
    </Page>
  );
}

/**
 * The place decides the type that is asked for, 1 for the first tab and 3 for the last, so moving
 * a tab changes what it loads.
 */
const tabs = [
  {title: 'পার্সোনাল', text: 'একসাথে ১০০ পয়েন্ট ক্রয়কারীদের জন্য'},
  {title: 'ফ্যামিলি', text: 'একসাথে ৩০০ পয়েন্ট ক্রয়কারীদের জন্য'},
  {title: 'বিজনেস', text: 'একসাথে ১০০০ পয়েন্ট ক্রয়কারীদের জন্য'},
].map(({title, text}, place) => ({title, draw: () => <Shares type={place + 1} text={text} />}));

/** How the commission on the own goods is shared out. */
export const QelmIncomePlan = () => <Tabs tabs={tabs} />;
