import {Text} from 'react-native';
import {Stars} from '../core/shop/Stars';
import {Card} from '../core/ui/Card';
import {Page} from '../core/ui/Page';
import {type} from '../core/ui/tokens';

/** What customers say of an outlet. No server keeps reviews of them yet, so that the summary is the same for all. */
export const OutletCustomerReviews = () => (
  <Page title="CUSTOMER REVIEWS">
    <Card style={{alignItems: 'center'}}>
      <Text style={type.money}>4.5%</Text>
      <Stars stars={4} size={24} />
      <Text style={type.quiet}>All Reviews from 20 Customer</Text>
    </Card>
  </Page>
);
