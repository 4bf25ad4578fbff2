import type {useLoad} from '../core/servers/queries';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';

type Props = Pick<ReturnType<typeof useLoad>, 'busy' | 'failed' | 'reload'> & {
  /** What is to come. */
  of: string;
};

/** In a page's place until the servers have answered: nobody is told that nothing is bought or reached. */
export const Waiting = ({of, busy, failed, reload}: Props) =>
  failed && !busy ? (
    <Page>
      <Message text={`${of} দেখানো যাচ্ছে না।`} retry={reload} />
    </Page>
  ) : (
    <Skeleton
      lines={[
        [330, 180],
        [330, 130],
        [330, 130],
        [330, 130],
      ]}
    />
  );
