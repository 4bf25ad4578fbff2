/*
 * Shows one history row in full, with a button that leads back. The old and new balance come from
 * `balancesOf`, and the same pair goes into the amount's default text.
 */
import {goBack} from '../routes/openRoute';
import type {Row} from '../servers/lists';
import {Button} from '../ui/Button';
import {Card} from '../ui/Card';
import {DetailRows} from '../ui/DetailRows';
import {Page} from '../ui/Page';
import {balancesOf} from './AccountHistory';
import {showAmount, showChange} from './amounts';

type Props = {
  /**
   * Its `dateF` is shown only where `date` is null or undefined.
   */
  row: Row;
  /**
   * The card's title; left out, it's the row's description.
   */
  text?: string;
  /** How the amount is shown, if not with the sign that the balances tell. */
  amount?: string;
};

/** One movement in full. */
export const MovementDetails = ({row, text = row.description, amount = showChange(row.amount, ...balancesOf(row))}: Props) => (
  <Page>
    <Card title={text}>
      <DetailRows
        rows={[
          ['Name:', row.username],
          ['Number:', row.number],
          ['Amount:', amount],
          ['Old Balance:', showAmount(balancesOf(row)[0])],
          ['New Balance:', showAmount(balancesOf(row)[1])],
          ['Date :', row.date ?? row.dateF],
          ['Time :', row.time],
        ]}
      />
    </Card>
    <Button caption="Go Back" onPress={goBack} />
  </Page>
);
