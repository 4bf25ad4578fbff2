import {openRoute} from '../core/routes/openRoute';
import {ReceiverPage, type Receiver} from '../core/shop/ReceiverPage';
import {useDraft} from '../core/ui/useDraft';
import {RECEIVER} from './cart';
import {WithCart} from './WithCart';

const nobody: Partial<Receiver> = {};

/** Who gets the goods. It's there again for whoever has gone back for more of them. */
export function QelmAddressScreen({vendorid}: {vendorid: number | string}) {
  const [begun, keep] = useDraft(RECEIVER, nobody);
  return (
    <WithCart vendorid={vendorid} title="গ্রাহকের ডেলিভারি এড্রেস দিন ">
      {() => (
        <ReceiverPage
          begun={begun}
          keep={changes => keep(now => ({...now, ...changes}))}
          onDone={receiver => openRoute('QelmMultiCartPreview', {vendorid, ...receiver})}
        />
      )}
    </WithCart>
  );
}
