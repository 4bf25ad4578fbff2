import type {ReactNode} from 'react';
import type {SupportRoom, SupportUser} from '../../core/messages/support';
import {openRoute, presence} from '../../core/routes/openRoute';
import {Loader} from '../../core/ui/Loader';
import {Message} from '../../core/ui/Message';
import {offer, type Offered} from '../../core/ui/offer';
import {Page} from '../../core/ui/Page';
import {takeStep} from './steps';

type Props = {
  /** What can be done with the room. */
  options?: readonly Offered[];
  /** Asks for its messages anew. */
  renew?: () => unknown;
  children: ReactNode;
};

/** The frame of a room's conversation. */
export const RoomPage = ({options = [], renew, children}: Props) => (
  <Page
    still
    title="কিভো সাপোর্ট সেন্টার"
    buttons={[
      ...(options.length ? [{icon: 'ellipsis-vertical', label: 'মেনু', onPress: () => offer(options)} as const] : []),
      {icon: 'home-outline', label: 'হোম', onPress: () => openRoute('Home')},
      ...(renew ? [{icon: 'refresh', label: 'রিফ্রেশ', onPress: renew} as const] : []),
    ]}>
    {children}
  </Page>
);

/** The same until the room is known; `none` says that there's none to show. */
export const NoRoom = ({none, failed, reload}: {none: boolean; failed: boolean; reload: () => unknown}) => (
  <RoomPage>
    {none ? (
      <Message text="এই চ্যাটটি আপনার জন্য নয়, অথবা এটি আর নেই।" />
    ) : failed ? (
      <Message text="চ্যাট খোলা যাচ্ছে না।" retry={reload} />
    ) : (
      <Loader width={330} height={60} />
    )}
  </RoomPage>
);

/** Leaves a room in progress to another supporter. */
export const handOver = (room: SupportRoom, me: SupportUser): Offered => ({
  icon: 'people-outline',
  title: 'Assign Task to Others',
  text: 'You can assign this task to other one.',
  async run() {
    const there = presence();
    if ((await takeStep('handOver', room, me)) && there()) openRoute('SupportDashboard');
  },
});
