import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react-native';
import {accounts} from '../sandbox/demoMembers';
import {createSandbox, type Sandbox} from '../sandbox/sandbox';
import {restoreSession, signIn, signOut, type UserRecord} from '../src/core/member/session';
import {navigation, openRoute} from '../src/core/routes/openRoute';
import {queryClient} from '../src/core/servers/queries';
import {forget} from '../src/core/ui/drafts';
import {App} from '../src/shell/App';
// The app loads it when it starts. Here that comes before the first test, whose time it would take up on a busy machine.
import '../src/shell/AppFrame';
import {mainRoutes} from '../src/shell/table';
import {step} from './step';

mainRoutes.Home.screen();

/** The servers of the running test. */
export let sandbox: Sandbox;
/** How many of its requests wait for their answer. */
let waiting: () => number;

const faked = () => 'clock' in setTimeout;
const pass = (ms: number) => (faked() ? jest.advanceTimersByTimeAsync(ms) : new Promise<void>(resolve => setTimeout(resolve, ms)));

/** The time that `settle` has let pass, and what answers at which. A busy machine takes longer for a step than an answer is late. */
let time = 0;
let late: {at: number; answer: () => void}[] = [];
const wait = (ms: number) => new Promise<void>(answer => void (faked() ? setTimeout(answer, ms) : late.push({at: time + ms, answer})));
function bringLate() {
  const due = late.filter(({at}) => at <= time);
  late = late.filter(({at}) => at > time);
  for (const {answer} of due.toSorted((one, other) => one.at - other.at)) answer();
}

beforeEach(async () => {
  await AsyncStorage.clear();
  late = [];
  const servers = createSandbox(wait);
  let underWay = 0;
  sandbox = servers;
  waiting = () => underWay;
  globalThis.fetch = async (input, init) => {
    underWay++;
    const response = await servers.fetch(new Request(input as string, init));
    underWay--;
    if (response.type === 'error') throw new TypeError('Network request failed');
    return response;
  };
});

/** Mistakes in the code that the app took for a failed request, as it logs them. */
export const mishaps: unknown[][] = [];
const {error} = console;
console.error = (...told: unknown[]) => (String(told[0]).includes('mishap') ? void mishaps.push(told) : error(...told));

afterEach(async () => {
  cleanup();
  signOut();
  queryClient.clear();
  forget('');
  // Whatever a test drove the app to ask, the servers must know it.
  expect(sandbox.unknown).toEqual([]);
  expect(mishaps.splice(0)).toEqual([]);
});

export type Role = 'guest' | keyof typeof accounts;

/** Signs a member in without drawing anything. */
export async function beMember(as: keyof typeof accounts) {
  const {user, token} = sandbox.state.members.find(member => member.user.id === accounts[as].id)!;
  await signIn(user as UserRecord, token);
}

/** Starts the app for a guest or a signed-in member, past its splash screen, and opens a route. */
export async function openApp(as: Role = 'guest', ...route: Parameters<typeof openRoute> | []) {
  await restoreSession();
  if (as !== 'guest') await beMember(as);
  render(<App />);
  await settle();
  if (route.length) await go(...(route as Parameters<typeof openRoute>));
}

/** Lets `ms` pass, requests be answered and the screen follow. What is told to answer late doesn't hold it up. */
export const settle = (ms = 0) =>
  step(cut =>
    act(async () => {
      await Promise.race([pass(ms), cut.moment]);
      time += ms;
      bringLate();
      // An answer may lead to the next request, some steps later.
      for (let round = 0, quiet = 0; round < 30 && quiet < 5 && !cut.made; round++, quiet = waiting() ? 0 : quiet + 1) await pass(0);
    }),
  );

export async function go(...route: Parameters<typeof openRoute>) {
  await act(async () => openRoute(...route));
  await settle();
}

/** The next member takes up the phone. */
export async function hand(to: keyof typeof accounts, ...route: Parameters<typeof openRoute>) {
  await act(async () => signOut());
  await act(() => beMember(to));
  await settle();
  await go(...route);
}

/** Presses what has the caption or the label, one after the other; of several the one on top. */
export async function press(...captions: (string | RegExp)[]) {
  for (const caption of captions) {
    const labelled = screen.queryAllByLabelText(caption).at(-1);
    fireEvent.press(labelled ?? screen.getAllByText(caption).at(-1)!);
    await settle();
  }
}

/** Types texts into the inputs with these labels, and leaves them. */
export async function type(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) {
    const input = screen.getAllByLabelText(label).at(-1)!;
    fireEvent.changeText(input, text);
    fireEvent(input, 'blur');
    await settle();
  }
}

/** Walks through a gateway's pages as a person would, and gives the address where they end. */
export async function payAt(page: string, outcome: 'Success' | 'Failed' | 'Aborted' = 'Success') {
  const open = (address: string) => sandbox.fetch(new Request(new URL(address, page)));
  let response = await open(page);
  while (response.status === 302) response = await open(response.headers.get('location')!);
  const [, next] = (await response.text()).match(`href="([^"]+=${outcome})"`)!;
  return (await open(next.replaceAll('&#38;', '&'))).headers.get('location')!;
}

/** Ends the payment page in view. */
export async function pay(outcome?: Parameters<typeof payAt>[1]) {
  const {source, onNavigationStateChange} = screen.UNSAFE_getByType('WebView' as never).props;
  const url = await payAt(source.uri, outcome);
  act(() => onNavigationStateChange({url}));
  await settle();
}

/** What the app has asked of the servers whose action holds this. */
export const asked = (part: string) => sandbox.seen.filter(({action}) => action.includes(part));

/** The name of the route in view. */
export const here = () => navigation.getCurrentRoute()?.name;

export const shown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

export {screen};
