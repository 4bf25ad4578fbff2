import {settings} from '../../settings';
import {otherwise, restOf, unusable} from '../../core/servers/servers';
import type {Hear, SupportSocket} from './socket';

/** How often the stand-in server is asked for events. */
const EVERY = 2000;

type Connection = {id: string; sends: [string, unknown][]; standing: boolean; wake: () => void};

async function hand({id, sends}: Connection) {
  const news = await restOf(settings.supportStandIn).post<Parameters<Hear>[]>('', {connection: id, sends: sends.splice(0)});
  if (!Array.isArray(news)) throw unusable('No events');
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
    emit(event, payload) {
      if (!open?.standing) return;
      open.sends.push([event, payload]);
      clearTimeout(timer);
      open.wake();
    },
  };
}
