import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';
import {DETAILS, orderDetails} from './orders';

/** A buyer's order in full, while it's under way. */
export const SpecialPackHistoryDetailsScreen = ({item}: {item: Row}) => (
  <Page title={DETAILS}>
    <Card>
      <DetailRows rows={orderDetails(item, 'buyer')} />
    </Card>
    <Button caption="Close" onPress={() => openRoute('RechargeSpecialPackTabScreen', {tab: 'pending'})} />
  </Page>
);
