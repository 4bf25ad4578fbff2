import {useEffect, type ReactElement} from 'react';
import {goBack} from '../routes/openRoute';
import {useLoad} from '../servers/queries';
import {useInView, useReturn} from '../ui/inView';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {Skeleton} from '../ui/Skeleton';
import {useUser, type UserRecord} from './session';

type Props<Answer> = {
  /** Begins the answer's key in the query cache. */
  of: string;
  ask: (user: UserRecord) => Promise<Answer>;
  /** True opens the desk. A text says why it stays shut, and what is to be done leaves the page first, such as for an application. */
  judge: (answer: Answer) => boolean | string | (() => unknown);
  /** Above all that is shown until the desk opens, with a way back; the desk has a bar of its own. */
  title?: string;
  children: (answer: Answer) => ReactElement;
};

/** A desk at which a member may work if a server says so. It's asked again at each return; an open desk stays meanwhile, and if that fails. */
export function Granted<Answer>({of, ask, judge, title, children}: Props<Answer>) {
  const user = useUser()!;
  const {data, busy, failed, reload} = useLoad([of, user.id], () => ask(user));
  useReturn(reload);
  const inView = useInView();
  const verdict = data !== undefined && judge(data);
  // An earlier "no" may have changed. Whoever has gone on meanwhile isn't led away from there.
  const leave = typeof verdict === 'function' && !busy && !failed && inView ? verdict : undefined;
  useEffect(() => {
    if (!leave) return;
    goBack();
    leave();
  }, [leave]);
  if (verdict === true) return children(data!);
  return (
    <Page title={title}>
      {busy || leave ? (
        <Skeleton
          lines={[
            [330, 60],
            [330, 120],
            [330, 120],
            [330, 120],
          ]}
        />
      ) : failed ? (
        <Message text="এই পেজটি এখন দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        <Message text={typeof verdict === 'string' ? verdict : 'এই পেজটি দেখার অনুমতি আপনার নেই।'} />
      )}
    </Page>
  );
}
