import {permissions} from '../core/member/member';
import {useUser} from '../core/member/session';
import {MenuRow, type MenuRowProps} from '../core/ui/MenuRow';
import {SheetPage} from '../core/ui/SheetPage';

/** What staff can be permitted, by the number in their record. What has no route yet is shown and leads nowhere. */
const menu: Partial<Record<number, Pick<MenuRowProps, 'title' | 'to'>>> = {
  1: {title: 'Push Message', to: 'PushNotification'},
  2: {title: 'Bussiness Feed', to: 'ApproveNewsFeed'},
  3: {title: 'Local Outlet'},
  4: {title: 'Online Shopping'},
  5: {title: 'Jobs'},
  6: {title: 'Tuition'},
  7: {title: 'Property'},
  8: {title: 'Buy-Sell', to: 'ApproveBuySale'},
  9: {title: ' On Demand Market ', to: 'ApproveOnDemand'},
  10: {title: ' Chat Support ', to: 'ChatMain'},
  11: {title: ' Survey '},
  12: {title: ' Feedback '},
  13: {title: ' Reward Point ', to: 'RewardPoints'},
  14: {title: ' Qelm Club ', to: 'QelmClubDash'},
};

/** What a member of staff may do, in the order of their permissions. */
export const AdminPanel = () => (
  <SheetPage title="Admin Panel">
    {permissions(useUser()!).map((number, place) => (menu[number] ? <MenuRow key={place} icon="paper-plane" {...menu[number]} /> : null))}
  </SheetPage>
);
