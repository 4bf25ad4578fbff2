import type {ReactElement} from 'react';
import {useLoad} from '../core/servers/queries';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';

type Props<Found> = {
  /** What tells it from all others, whatever their kind: a notice that passed for a message of the staff would stand beside their logo. */
  of: readonly unknown[];
  ask: () => Promise<Found | null>;
  children: (found: Found) => ReactElement;
};

/** A message as the servers hold it. What a push brings only says which one: any phone can send it, with words in the platform's or somebody else's name. */
export function ServerMessage<Found>({of, ask, children}: Props<Found>) {
  const {data, failed, reload} = useLoad(['pushed', ...of], ask);
  if (data) return children(data);
  return (
    <Page>
      {data === null ? (
        <Message text="ম্যাসেজটি আর নেই।" />
      ) : failed ? (
        <Message text="ম্যাসেজটি দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        <Loader width={330} height={240} />
      )}
    </Page>
  );
}
