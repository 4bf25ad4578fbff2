import {Text} from 'react-native';
import {Card} from '../core/ui/Card';
import {type} from '../core/ui/tokens';

/** How many of the phones have had their turn. */
export const SendingProgress = ({sent, total}: {sent: number; total: number}) => (
  <Card>
    <Text style={type.body}>Sending...: {sent}</Text>
    <Text style={type.body}>Total Notification: {total}</Text>
  </Card>
);
