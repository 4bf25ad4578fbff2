import {affiliate} from './examples/affiliate';
import {agents} from './examples/agents';
import {blood} from './examples/blood';
import {club} from './examples/club';
import {courses} from './examples/courses';
import {crowd} from './examples/crowd';
import {dealers} from './examples/dealers';
import {doctor} from './examples/doctor';
import {feeds} from './examples/feeds';
import {home} from './examples/home';
import {notifications} from './examples/notifications';
import {outlets} from './examples/outlets';
import {packs} from './examples/packs';
import {payments} from './examples/payments';
import {qelm} from './examples/qelm';
import {recharge} from './examples/recharge';
import {shop} from './examples/shop';
import {staff} from './examples/staff';
import {support} from './examples/support';
import {travel} from './examples/travel';
import {vendor} from './examples/vendor';
import {videos} from './examples/videos';
import {wallet} from './examples/wallet';

/** What the routes that need parameters open with where all are opened: in the sweeps, and for pictures of every screen. */
export const examples = {
  ...affiliate,
  ...agents,
  ...blood,
  ...club,
  ...courses,
  ...crowd,
  ...dealers,
  ...doctor,
  ...feeds,
  ...home,
  ...notifications,
  ...outlets,
  ...packs,
  ...payments,
  ...qelm,
  ...recharge,
  ...shop,
  ...staff,
  ...support,
  ...travel,
  ...vendor,
  ...videos,
  ...wallet,
};
