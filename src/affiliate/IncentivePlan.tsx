/*
 * Two pages drawn from one table of ranks: a ladder with the rewards, and a page for a single rank
 * with its picture and targets. The ladder passes a rank on as its place in the table counted from
 * 1, so reordering the table changes which rank a number opens. Neither page loads figures; they
 * come with the table.
 */
import {StyleSheet, Text} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Bar} from '../core/ui/Banner';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Image} from '../core/ui/Image';
import {MenuRow} from '../core/ui/MenuRow';
import {Page} from '../core/ui/Page';
import {SheetPage} from '../core/ui/SheetPage';
import {colors, radius} from '../core/ui/tokens';
import {settings} from '../settings';
import {ranks} from './ranks';

/** The ladder of ranks, each with its reward. */
export const IncentivePlanRootScreen = () => (
  <Page title="Incentive Plan" notes={['*Rank Achievement Must be One by One']}>
    {ranks.map(({label, reward}, place) => (
      <MenuRow
        key={label}
        icon="trophy-outline"
        title={label}
        end={<Text style={styles.reward}>{reward}</Text>}
        onPress={() => openRoute('IncentivePlan', {rank: place + 1})}
      />
    ))}
  </Page>
);

/** One rank: its reward, and what it takes. */
export function IncentivePlan({rank}: {rank: number | string}) {
  // Rank 3 reads ranks[2], and '3' does the same through Number(). With 0, a number past the end
  // or text that isn't a number, the lookup finds nothing and the first rank is shown. A rank
  // without a title of its own goes by its label.
  const {label, title = label, note, note2, picture, targets} = ranks[Number(rank) - 1] ?? ranks[0];
  return (
    <Page title={title} still>
      <SheetPage title={note} text={note2}>
        <Image source={{uri: `${settings.web}/img/${picture}`}} style={styles.picture} />
        <Bar title="Achievement Target" />
        {targets.map(({title: heading, rows}) => (
          <Card key={heading ?? ''} title={heading}>
            <DetailRows rows={rows} />
          </Card>
        ))}
      </SheetPage>
    </Page>
  );
}

const styles = StyleSheet.create({
  reward: {fontWeight: 'bold', color: colors.accent},
  picture: {height: 220, borderRadius: radius.m, backgroundColor: colors.blank},
});
