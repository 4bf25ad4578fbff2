import {useEffect, useRef} from 'react';
import {Failure, heed} from '../../core/servers/servers';
import {useInFront} from '../../core/ui/inView';
import {settings} from '../../settings';

/** Hears each event of the connection, and also "connect" and "disconnect". */
export type Hear = (event: string, ...values: any[]) => void;

/** The event connection to the support server. One that breaks comes back by itself until `disconnect`. */
export interface SupportSocket {
  connect(): void;
  disconnect(): void;
  /**
   * Goes out only while the connection stands: held back, it might arrive twice after another try. Done once it's sent, and never where
   * the connection has broken: the next "connect" begins anew.
   */
  emit(event: string, payload: unknown): Promise<void>;
}

/** What somebody listens to, by the event's name. */
type Ears<Answer = unknown> = Record<string, (...values: any[]) => Answer>;

const listening = new Set<Hear>();
let standing = false;
const hear: Hear = (event, ...values) => {
  if (event === 'connect') standing = true;
  if (event === 'disconnect') standing = false;
  for (const listener of [...listening]) listener(event, ...values);
};

let socket: Promise<SupportSocket> | undefined;
/** The library for it is loaded when it's first needed. */
const theSocket = () =>
  (socket ??= (
    settings.supportStandIn
      ? import('./socketStandIn').then(({standIn}) => standIn(hear))
      : import('./socketHosted').then(({hosted}) => hosted(hear))
  ).catch(failure => {
    socket = undefined;
    throw failure;
  }));

/** Connects or disconnects, as it's wanted once the library is there. */
const follow = () =>
  theSocket().then(line => {
    if (listening.size) return line.connect();
    standing = false;
    line.disconnect();
  }, heed);

export const emit = (event: string, payload: unknown) => theSocket().then(line => line.emit(event, payload), heed);

/**
 * Listens to the support server, with which the phone is connected as long as somebody does; returns how to stop. "connect" is heard
 * at the beginning and after each break: what happened before that has to be asked for.
 */
function listen(listener: Hear) {
  listening.add(listener);
  void follow();
  if (standing) void Promise.resolve().then(() => standing && listening.has(listener) && listener('connect'));
  return () => {
    if (listening.delete(listener) && !listening.size) void follow();
  };
}

/** Listens while the screen is in view, and the app in front. */
export function useSupport(ears: Ears) {
  const latest = useRef(ears);
  useEffect(() => {
    latest.current = ears;
  });
  const front = useInFront();
  useEffect(() => (front ? listen((event, ...values) => latest.current[event]?.(...values)) : undefined), [front]);
}

/** How long the server may take. */
const PATIENCE = 20_000;
type Send = readonly [event: string, payload: unknown];

/**
 * Sends once the connection stands, and waits until one of `ears` makes something of an event, or fails by it. Without an answer, as
 * after a break, nobody knows whether it has arrived.
 */
export const exchange = <Answer>(sends: readonly Send[], ears: Ears<Answer | undefined>) =>
  new Promise<Answer>((resolve, reject) => {
    let sent = false;
    const end = (settle: () => void) => {
      clearTimeout(timer);
      stop();
      settle();
    };
    const fail = () => end(() => reject(new Failure('no answer', 'The support server gave no answer')));
    const timer = setTimeout(fail, PATIENCE);
    const stop = listen((event, ...values) => {
      if (sent && event === 'disconnect') return fail();
      if (!sent && event === 'connect') {
        sent = true;
        for (const send of sends) void emit(...send);
      }
      if (!sent) return;
      try {
        const answer = ears[event]?.(...values);
        if (answer !== undefined) end(() => resolve(answer));
      } catch (problem) {
        end(() => reject(problem));
      }
    });
  });

/** Sends what needs no answer once the connection stands. */
export function announce(event: string, payload: unknown) {
  const end = () => {
    clearTimeout(timer);
    stop();
  };
  const timer = setTimeout(end, PATIENCE);
  const stop = listen(heard => {
    if (heard !== 'connect') return;
    void emit(event, payload).then(end);
  });
}
