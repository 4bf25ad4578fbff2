/*
 * Loads the member's bonus levels and lays them out as a row of cards that snaps from one to the
 * next. The levels live in the query cache under bonusKey, where claim puts the fresh list after a
 * claim, so the cards change without a reload. Each card runs its own claim and draws a ring for
 * each target.
 */
import {StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {getBonus} from '../core/money/bonus';
import type {Row} from '../core/servers/lists';
import {useLoad} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {List} from '../core/ui/List';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Ring} from '../core/ui/Ring';
import {colors, screenWidth, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {bonusKey, claim, missing, targets} from './claim';
import {tellFailure} from './tellFailure';

/** The next level's edge shows that there's more. */
const WIDTH = screenWidth - 28;

/** The member's bonus levels, side by side. A level whose targets are all reached can be claimed, once. */
export function TargetBonus() {
  const {id} = useUser()!;
  const {data, busy, failed, reload} = useLoad(bonusKey(id), () => tellFailure(getBonus.ask(id)));
  const content = () => {
    // A failure is told only while there are no levels at all and no new try is under way; levels
    // loaded earlier stay on the page.
    if (!data)
      return failed && !busy ? <Message text="টার্গেট বোনাসের তথ্য দেখানো যাচ্ছে না।" retry={reload} /> : <Loader width={320} height={400} />;
    if (!data.length) return <Message text="No Content" />;
    // The snap interval has to equal the width of a level in the styles, or the cards would stop
    // off their edges.
    return (
      <List
        horizontal
        inverted
        snapToInterval={WIDTH}
        decelerationRate="fast"
        data={data}
        keyExtractor={level => String(level.id)}
        renderItem={({item}) => <Level level={item} />}
        contentContainerStyle={null}
      />
    );
  };
  // The refresh sign is kept for reloads; during the first load the Loader already shows the wait.
  return (
    <Page title="আমার টার্গেট বোনাস" refresh={{busy: busy && !!data, reload}} style={styles.page}>
      {content()}
    </Page>
  );
}

function Level({level}: {level: Row}) {
  // Called in each card, so that busy marks just the level being claimed.
  const [press, busy] = useAction(claim);
  // A bonusDate means claimed: the button is disabled and the amount goes. With a target missing
  // the button is only grey and can still be pressed, since claim then says which target is
  // lacking. At 100, 80, 100 and 100 percent that is the second.
  return (
    <View style={styles.level}>
      <Card title={`বোনাস ${level.bonusLevel ?? ''}`}>
        {level.bonusDate ? (
          <Button disabled caption="বোনাস ক্লেইম করুন" color={colors.quiet} />
        ) : (
          <>
            <Text style={type.money}>{level.bonusAmount ?? '–'} TK</Text>
            <Button
              caption="আপনার বোনাস"
              color={missing(level) ? colors.quiet : colors.primary}
              busy={busy}
              onPress={() => void press(level)}
            />
          </>
        )}
        {targets.map(([field, name]) => (
          <View key={field} style={styles.target}>
            <Ring percent={Number(level[field] ?? 0)} />
            <Text style={type.quiet}>{name}</Text>
          </View>
        ))}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {padding: 0},
  level: {width: WIDTH, paddingVertical: space.m, paddingHorizontal: space.xs},
  target: {alignItems: 'center', gap: space.xs, paddingTop: space.m, borderTopWidth: 1, borderTopColor: colors.border},
});
