import {showAmount} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';

/** One movement in full. The two servers spell its balances and its date differently. */
export const AccountHistoryDetailsScreen = ({userpm: row}: {userpm: Row}) => (
  <Page>
    <Card title={row.description}>
      <DetailRows
        rows={[
          ['Name:', row.username],
          ['Number:', row.number],
          ['Amount:', showAmount(row.amount)],
          ['Old Balance:', showAmount(row.old_bl ?? row.oldBl)],
          ['New Balance:', showAmount(row.new_bl ?? row.newBl)],
          ['Date :', row.date ?? row.dateF],
          ['Time :', row.time],
        ]}
      />
    </Card>
  </Page>
);
