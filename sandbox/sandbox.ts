import {Hono, type Context} from 'hono';
import {cors} from 'hono/cors';
import {EndpointTable, type Family} from '../src/core/servers/endpoints';
import {settings} from '../src/settings';
import {account} from './appStart';
import {affiliate} from './affiliate';
import {agents} from './agents';
import {answering, checksToken, type Answers, type Seen} from './answers';
import {blood} from './blood';
import {business} from './sellersAndSubscription';
import {chat} from './chat';
import {club} from './club';
import {courses} from './courses';
import {crowd} from './crowd';
import {dealers} from './dealers';
import {doctor} from './doctor';
import {feeds} from './feeds';
import {files} from './files';
import {home} from './home';
import {media} from './media';
import {members} from './signIn';
import {outletDesk} from './outletDesk';
import {outlets} from './outlets';
import {packDesk} from './packs';
import {payers} from './payers';
import {payments} from './payments';
import {places} from './places';
import {platform} from './platform';
import {qelm} from './qelm';
import {recharge} from './recharge';
import {rewards} from './rewards';
import {sales} from './pointSales';
import {newestNotices, staff} from './staff';
import {seed, type State} from './state';
import {store} from './shop';
import {support} from './support';
import {travel} from './travel';
import {tutorials} from './tutorials';
import {vendorDesk} from './vendor';
import {videos} from './videos';
import {wallet} from './wallet';

/** How an answer can go wrong. "lost answer" is the worst: the server did what was asked, and nobody hears of it. */
export type Fault = 'no answer' | 'lost answer' | 'error status' | 'no JSON' | 'empty record' | {late: number};
type Trouble = {fault: Fault; when: string; times: number};

// prettier-ignore
const areas: Answers[] = [
  account, affiliate, agents, business, chat, feeds, files, home, media, members, packDesk, payers, payments, places, platform, recharge, sales, store, tutorials, vendorDesk, videos, wallet,
  outlets, outletDesk, courses, rewards, doctor, qelm, dealers, travel, crowd, blood, staff, club, support,
];

/** 'GET other/otpvalidate', 'POST /api/iam', 'GET /approve?product': a family's action, the second API server's, a page's. */
function addressOf(key: string) {
  const [method, address] = key.split(' ');
  const [path, actions] = address.split('?');
  const [family, ...rest] = path.split('/');
  const base = family ? new URL(EndpointTable[family as Family]).pathname : rest[0] === 'api' ? new URL(settings.secondApi).pathname : '';
  return {key, method, path: [base, ...rest].join('/'), actions: actions?.split('&') ?? []};
}

const answers: Answers = {};
for (const [key, answer] of areas.flatMap(area => Object.entries(area))) {
  if (key in answers) throw new Error(`Two areas answer ${key}`);
  answers[key] = answer;
}

/** 'GET tutorial?getWhatAppLink' comes before 'GET tutorial', which would answer in its place. */
const addresses = Object.keys(answers)
  .filter(key => /^[A-Z]+ /.test(key))
  .map(addressOf)
  .sort((one, other) => other.actions.length - one.actions.length);

const pass = (ms: number) => new Promise<unknown>(resolve => setTimeout(resolve, ms));

/**
 * The servers that the app speaks to, small and in memory. The same sandbox answers a browser over HTTP and a test
 * within its process, which may have a clock of its own for late answers.
 */
export function createSandbox(wait = pass) {
  const state: State = seed();
  // Tools that look at the servers from outside read the boards here.
  Object.defineProperty(state, 'notices', {get: () => newestNotices(state)});
  const seen: Seen[] = [];
  const unknown: string[] = [];
  let troubles: Trouble[] = [];

  const app = new Hono();
  app.use(cors());
  const unanswered = (c: Context, why: string) => {
    const {pathname, searchParams} = new URL(c.req.url);
    const message = `${why}: ${c.req.method} ${pathname} ${[...searchParams.keys()].join(' ')}`;
    unknown.push(message);
    console.error(`\x1b[31m${message}\x1b[0m`);
    return c.json({success: 0, message}, 404);
  };
  for (const {key, method, path, actions} of addresses) {
    app.on(method, path, async (c: Context, next) => {
      const query = c.req.query();
      if (!actions.every(action => action in query)) return next();
      if ('token' in query && !checksToken(answers[key])) return unanswered(c, "The sandbox doesn't check the token");
      return (await answering(c, key, answers, state, seen)) ?? next();
    });
  }
  app.notFound(c => unanswered(c, "The sandbox doesn't know"));

  function troubleOf(url: string) {
    const trouble = troubles.find(({when}) => url.includes(when));
    if (trouble && --trouble.times <= 0) troubles = troubles.filter(other => other !== trouble);
    return trouble?.fault;
  }

  /** Answers a request; an answer of type "error" stands for none at all. */
  async function fetch(request: Request): Promise<Response> {
    state.browser = request.headers.get('origin') ?? state.browser;
    const fault = request.method === 'OPTIONS' ? undefined : troubleOf(request.url);
    if (fault === 'no answer') return Response.error();
    const headers = {'Access-Control-Allow-Origin': '*'};
    if (fault === 'error status') return new Response('Server error', {status: 500, headers});
    if (fault === 'no JSON') return new Response('<html>Welcome to the free network</html>', {headers});
    if (fault === 'empty record') return new Response('null', {headers});
    const response = await app.fetch(request);
    if (fault === 'lost answer') return Response.error();
    if (fault) await wait(fault.late);
    return response;
  }

  return {
    state,
    /** Every request that was understood, oldest first. */
    seen,
    /** What the app asked and the sandbox doesn't know. */
    unknown,
    fetch,
    /** Plays the platform, on whose decision members wait: `play('approve', {product: 7})` is the page /approve?product=7. */
    async play(decision: 'approve' | 'settle' | 'suspend', about: Record<string, string | number>) {
      const query = new URLSearchParams(Object.entries(about).map(([key, value]) => [key, String(value)]));
      const {success, message} = await (await app.fetch(new Request(`${settings.mainApi}/${decision}?${query}`))).json();
      if (!success) throw new Error(message);
    },
    /** Makes answers go wrong: those whose address holds `when`, as often as `times` says. */
    trouble: (fault: Fault, when = '', times = Infinity) => void troubles.push({fault, when, times}),
    calm: () => void (troubles = []),
  };
}
export type Sandbox = ReturnType<typeof createSandbox>;
