import {settings} from '../../settings';
import {otherwise, restOf, unusable} from '../../core/servers/servers';
import type {Hear, SupportSocket} from './socket';

/** How often the stand-in server is asked for events. */
const EVERY = 2000;

type Send = {event: string; payload: unknown; sent: () => void};
type Connection = {id: string; sends: Send[]; standing: boolean; wake: () => void};

async function hand({id, sends}: Connection) {
  const going = sends.splice(0);
  const news = await restOf(settings.supportStandIn).post<Parameters<Hear>[]>('', {
    connection: id,
    sends: going.map(({event, payload}) => [event, payload]),
  });
  if (!Array.isArray(news)) throw unusable('No events');
  for (const {sent} of going) sent();
  return news;
}

/** Asks the stand-in server for what a real one would send by itself. */
export function standIn(hear: Hear): SupportSocket {
  let open: Connection | undefined;
  let timer: ReturnType<typeof setTimeout>;

  async function run(mine: Connection) {
    while (open === mine) {
      const news = await otherwise(null, hand(mine));
      if (open !== mine) return;
      if (!news) {
        // What was on its way is lost with a connection. The next one is new to the server.
        open = undefined;
        timer = setTimeout(connect, EVERY);
        if (mine.standing) hear('disconnect');
        return;
      }
      if (!mine.standing) {
        mine.standing = true;
        hear('connect');
      }
      for (const event of news) hear(...event);
      if (open === mine && !mine.sends.length)
        await new Promise<void>(resolve => {
          mine.wake = resolve;
          timer = setTimeout(resolve, EVERY);
        });
    }
  }
  function connect() {
    if (open) return;
    clearTimeout(timer);
    open = {id: `${Date.now()} ${Math.random()}`, sends: [], standing: false, wake: () => {}};
    void run(open);
  }
  return {
    connect,
    disconnect() {
      clearTimeout(timer);
      // What was said before still goes out.
      if (open?.sends.length) void hand(open).catch(() => {});
      open = undefined;
    },
    emit: (event, payload) =>
      new Promise(sent => {
        if (!open?.standing) return;
        open.sends.push({event, payload, sent});
        clearTimeout(timer);
        open.wake();
      }),
  };
}
