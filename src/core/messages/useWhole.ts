import {useLoad} from '../servers/queries';

type Message = {id?: number; title?: string; description?: string};

const isCut = ({title, description}: Message) => [title, description].some(text => String(text ?? '').endsWith('…'));

/** A message as a push brought it. Texts that were too long for that come from the `list` in which the servers hold it, if it's there. */
export function useWhole<Pushed extends Message>(pushed: Pushed, list: () => Promise<Message[]>): Pushed {
  const load = async () => (await list()).find(({id}) => String(id) === String(pushed.id)) ?? null;
  const {data} = useLoad(['whole message', pushed.id, pushed.title], load, {enabled: isCut(pushed)});
  return data ? {...pushed, title: data.title, description: data.description} : pushed;
}
