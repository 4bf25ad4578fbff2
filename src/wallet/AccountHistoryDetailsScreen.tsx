import {balancesOf} from '../core/money/AccountHistory';
import {showAmount, showChange} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';

/** One movement in full. */
export const AccountHistoryDetailsScreen = ({userpm: row}: {userpm: Row}) => (
  <Page>
    <Card title={row.description}>
      <DetailRows
        rows={[
          ['Name:', row.username],
          ['Number:', row.number],
          ['Amount:', showChange(row.amount, ...balancesOf(row))],
          ['Old Balance:', showAmount(balancesOf(row)[0])],
          ['New Balance:', showAmount(balancesOf(row)[1])],
          ['Date :', row.date ?? row.dateF],
          ['Time :', row.time],
        ]}
      />
    </Card>
  </Page>
);
