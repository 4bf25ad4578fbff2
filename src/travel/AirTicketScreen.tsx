/*
 * Draws three tabs, for flights, omrah and hajj, each of them a page with a banner on top, its own
 * form or packages in the middle and the posts at the end. The screen calls `useTravelDesk`
 * without `once`, while the form and the packages below call the same hook with it.
 */
import type {ReactNode} from 'react';
import {useUser} from '../core/member/session';
import {SupportRow} from '../core/messages/SupportRow';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {Banner} from '../core/ui/Banner';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {FlightForm} from './FlightForm';
import {Packages} from './Packages';
import {useTravelDesk} from './requests';
import {Posts, Tips} from './strips';

const pictures = {
  flight: {label: 'এয়ার টিকেট', picture: require('../../assets/home/flight.webp')},
  pilgrims: {label: 'হজ ও ওমরাহ', picture: require('../../assets/travel/hajj.webp')},
};

const Part = ({of, children}: {of: keyof typeof pictures; children: ReactNode}) => (
  <Page>
    <Banner {...pictures[of]} height={150} />
    {children}
    <Posts />
  </Page>
);

const tabs = [
  {
    title: 'ফ্লাইট',
    draw: () => (
      <Part of="flight">
        <FlightForm />
        <SupportRow />
      </Part>
    ),
  },
  {
    title: 'ওমরাহ',
    draw: () => (
      <Part of="pilgrims">
        <Packages of="omrah" />
        <Tips />
      </Part>
    ),
  },
  {
    title: 'হজ',
    draw: () => (
      <Part of="pilgrims">
        <Packages of="hajj" />
      </Part>
    ),
  },
];

/** Where travellers ask for the price of a ticket or a pilgrimage. */
export function AirTicketScreen() {
  // Asked at each opening; all that stands below shares it.
  useTravelDesk();
  // Without a signed-in user the notice board stays disabled. The hook itself still runs at each
  // render, as hooks must.
  useNoticeBoard('airTicket', {enabled: !!useUser(), audience: [0, 1, 2]});
  return <Tabs tabs={tabs} />;
}
