import {parse, plain} from '../core/device/store';

const MOST = 10;
let last: Promise<unknown> = Promise.resolve();

/** Remembers what somebody has searched for or looked at, the last ten; suggestions follow it. One at a time: each begins with what the one before has stored. */
export const storeKeyword = (text: string) => (last = last.then(() => add(text)));

async function add(text: string) {
  const words = parse<Record<number, string>>(await plain.get('keywords')) ?? {};
  if (!text || Object.values(words).includes(text)) return;
  const places = Object.keys(words).map(Number);
  words[Math.max(-1, ...places) + 1] = text;
  if (places.length >= MOST) delete words[Math.min(...places)];
  await plain.set('keywords', JSON.stringify(words));
}
