import {onlineManager} from '@tanstack/react-query';
import {useMemo} from 'react';
import type {Photo} from '../../core/device/photos';
import {randomId} from '../../core/device/random';
import {getLocalStorageData, parse, setLocalStorageData} from '../../core/device/store';
import {currentUser, useUser} from '../../core/member/session';
import {loadOnce, queryClient, useLoad} from '../../core/servers/queries';
import {heed, Refusal} from '../../core/servers/servers';

/** A message that hasn't arrived yet, as far as the phone knows. */
export type Outgoing<To = unknown> = {
  id: string;
  room: string;
  /** What its sending has to know beside the room. */
  to: To;
  text: string;
  /** It goes up before the message does, and is `image` then. */
  photo?: Photo;
  image?: string;
  at: number;
  /** It has been sent before, and may have arrived: its answer got lost, or the app was closed. Holds what `mark` told then. */
  tried?: true | string | number;
  /** Why it isn't sent, until the next try. */
  problem?: string;
};

type Ways<To> = {
  /** Done when the message has arrived. Whether one that goes `again` has arrived already is for this to find out. */
  send: (message: Outgoing<To>, again: boolean) => Promise<unknown>;
  /** For servers that keep no id of the phone's: what stands in the room right before a message first goes. It's found by that. */
  mark?: (message: Outgoing<To>) => Promise<string | number>;
  /** Stores a photo, and gives its address. */
  store: (photo: Photo) => Promise<string>;
};

/** Phones that say they have a network may still reach nobody. */
const AGAIN = 30_000;

// Nobody may be looking when the network comes back.
queryClient.setQueryDefaults(['outbox'], {gcTime: Infinity});

/**
 * Keeps what members send until it has arrived, whatever they do meanwhile: by room one text at a time, in order; photos go up
 * beside them. It tries again by itself. Texts also outlive the app, each member's apart. `name` tells one outbox from another.
 */
export function makeOutbox<To>(name: string, {send, mark, store}: Ways<To>) {
  type Message = Outgoing<To>;
  type Box = readonly ['outbox', string, number | undefined];
  const boxOf = (member = currentUser()?.id): Box => ['outbox', name, member];
  const read = async (box: Box) => parse<Message[]>(await getLocalStorageData(box.join(' '))) ?? [];
  const open = (box: Box) => loadOnce(box, () => read(box));
  /** Empty too once the member has signed out: the phone keeps the texts for their return. */
  const held = (box: Box) => queryClient.getQueryData<Message[]>(box) ?? [];

  const goesUp = ({photo, image}: Message) => !!photo && !image;

  function change(box: Box, next: (messages: Message[]) => Message[]) {
    if (!queryClient.getQueryData(box)) return;
    const messages = next(held(box));
    queryClient.setQueryData(box, messages);
    const lasting = messages.filter(message => !goesUp(message)).map(({photo, ...message}) => message);
    void setLocalStorageData(box.join(' '), JSON.stringify(lasting));
  }
  const amend = (box: Box, which: (message: Message) => boolean, changes: Partial<Message>) =>
    change(box, messages => messages.map(message => (which(message) ? {...message, ...changes} : message)));

  const underWay = new Set<string>();
  let timer: ReturnType<typeof setTimeout>;

  /** Has `go` deal with these messages, one after the other where their `mark` is the same, and says by them how it failed. */
  async function work(box: Box, mark: string, which: (message: Message) => boolean, go: () => Promise<void>): Promise<void> {
    const running = [...box, mark].join(' ');
    if (underWay.has(running)) return;
    underWay.add(running);
    try {
      amend(box, which, {problem: undefined});
      await go();
    } catch (problem) {
      heed(problem);
      amend(box, which, {problem: problem instanceof Refusal ? problem.message : 'পাঠানো যায়নি।'});
      clearTimeout(timer);
      if (!(problem instanceof Refusal)) timer = setTimeout(wake, AGAIN);
    }
    underWay.delete(running);
    // One may have come in the last moment.
    if (held(box).some(message => which(message) && !message.problem)) return work(box, mark, which, go);
  }

  const sendTexts = (box: Box, room: string) => {
    const ready = (message: Message) => message.room === room && !goesUp(message);
    return work(box, room, ready, async () => {
      for (let next; (next = held(box).find(message => ready(message) && !message.problem));) {
        const {id, tried = (await mark?.(next)) ?? true} = next;
        const isIt = (message: Message) => message.id === id;
        amend(box, isIt, {tried});
        try {
          await send({...next, tried}, next.tried !== undefined);
          change(box, messages => messages.filter(message => !isIt(message)));
        } catch (problem) {
          if (!(problem instanceof Refusal)) throw problem;
          // What was written after it still goes. It hasn't arrived, so the next try is its first.
          amend(box, isIt, {tried: undefined, problem: problem.message});
        }
      }
    });
  };

  const sendPhoto = (box: Box, photo: Message) =>
    work(
      box,
      photo.id,
      message => message.id === photo.id && goesUp(message),
      async () => {
        const image = await store(photo.photo!);
        // From here on it's a message like the others, and the last of them.
        change(box, messages => [...messages.filter(({id}) => id !== photo.id), {...photo, image, problem: undefined}]);
        void sendTexts(box, photo.room);
      },
    );

  function sendAll(box: Box, messages: Message[]) {
    for (const message of messages) if (goesUp(message)) void sendPhoto(box, message);
    for (const room of new Set(messages.map(message => message.room))) void sendTexts(box, room);
  }

  /** Sends what is still there from before. */
  async function wake() {
    const box = boxOf();
    sendAll(box, await open(box));
  }
  onlineManager.subscribe(online => online && void wake());

  return {
    wake,
    /** All that waits, over all rooms. */
    waiting: () => open(boxOf()),
    async add(message: Pick<Message, 'room' | 'to' | 'text' | 'photo'>) {
      const box = boxOf();
      await open(box);
      change(box, messages => [...messages, {...message, id: randomId(), at: Date.now()}]);
      sendAll(
        box,
        held(box).filter(({room}) => room === message.room),
      );
    },
    /** What waits in a room, the oldest first. */
    useRoom(room: string) {
      const box = boxOf(useUser()?.id);
      const {data} = useLoad(box, () => read(box), {once: true});
      return useMemo(() => (data ?? []).filter(message => message.room === room), [data, room]);
    },
  };
}
export type Outbox<To> = ReturnType<typeof makeOutbox<To>>;
