import {openRoute} from '../core/routes/openRoute';
import {ReceiverPage} from '../core/shop/ReceiverPage';
import {RECEIVER} from './cart';
import {WithCart} from './WithCart';

/** Who gets the goods. */
export const QelmAddressScreen = ({vendorid}: {vendorid: number | string}) => (
  <WithCart vendorid={vendorid} title="গ্রাহকের ডেলিভারি এড্রেস দিন ">
    {() => <ReceiverPage formName={RECEIVER} onDone={receiver => openRoute('QelmMultiCartPreview', {vendorid, ...receiver})} />}
  </WithCart>
);
