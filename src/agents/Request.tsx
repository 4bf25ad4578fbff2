/*
 * Shows one request of a desk list and carries out what its buttons offer. list.look() turns the
 * row into either a gradient card or a plain item, and both hand the pressed offer to take(). That
 * opens the proof form through prove, or runs the offer and then brings the cached list, the
 * points and the open tab up to date.
 */
import {useNavigation} from '@react-navigation/native';
import {StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {Mark} from '../core/money/Mark';
import {PointCard} from '../core/money/PointCard';
import {renewPoints} from '../core/money/points';
import type {Transfer} from '../core/money/transfer';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import {ItemRow} from '../core/ui/ItemRow';
import {LinkedText} from '../core/ui/LinkedText';
import {changeRows} from '../core/ui/List';
import {space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import type {CardLook, DeskList, Look} from './desks';
import type {Offer} from './offers';

type Take = (offer: Offer) => Promise<void>;

/** One request. Whatever is done with it, the lists then load anew: its status tells what has happened. */
export function Request({list, request, prove}: {list: DeskList; request: Row; prove: (form: Transfer) => void}) {
  const uid = useUser()!.id;
  const {setParams} = useNavigation<{setParams: (params: object) => void}>();
  // Its notes name the amount.
  const look = list.look({...request, amount: request.amount ?? '–'});
  // The first of called, copies and name that isn't empty wins.
  const name = ('called' in look && look.called) || ('copies' in look && look.copies) || look.name;
  const take: Take = async offer => {
    // Nothing is renewed here, as the form has only been opened. It gets a way to look the request
    // up again, which searches just the page that list.page() gives without a last row and yields
    // undefined if the request isn't there.
    if ('form' in offer) return prove(offer.form(request, async () => (await list.page(uid)).find(({id}) => id === request.id)));
    // The text reads like "৳ 2,000, name"; an empty name leaves no comma behind.
    const outcome = await offer.run(request, [showAmount(list.amount(request)), name].filter(Boolean).join(', '));
    if (!outcome) return;
    // Has to equal the key in DeskList, or the changes below miss its rows.
    const key = ['desk', uid, list.key];
    // A request that is gone leaves the list at once, and the other rows stay in view while it
    // loads anew. Otherwise the cached rows are dropped and the list starts over.
    if (outcome.gone) {
      changeRows(key, row => (row.id === request.id ? null : row));
      void queryClient.invalidateQueries({queryKey: key});
    } else void queryClient.resetQueries({queryKey: key});
    renewPoints(uid);
    if (outcome.tab) setParams({tab: outcome.tab});
  };
  return 'card' in look ? (
    <Gradient {...look} amount={list.amount(request)} take={take} />
  ) : (
    <Plain {...look} request={request} list={list} take={take} />
  );
}

/**
 * What ItemRow isn't to get is taken out by name, since the rest of look is spread onto it.
 */
const Plain = ({list, request, note, offers = [], balances, take, ...look}: Look & {list: DeskList; request: Row; take: Take}) => (
  <ItemRow
    {...look}
    sign={
      <View style={styles.sign}>
        <Mark of={list.sign(request)} />
        <Text style={styles.amount}>{showAmount(list.amount(request))}</Text>
      </View>
    }
    actions={offers.map(offer => ({caption: offer.caption, color: offer.color, onPress: () => take(offer)}))}>
    {note ? (
      <LinkedText selectable style={type.body}>
        {note.trim()}
      </LinkedText>
    ) : null}
    {balances ? (
      <Text
        style={type.quiet}>{`Old Balance: ${showAmount(balances[0] as number)}   New Balance: ${showAmount(balances[1] as number)}`}</Text>
    ) : null}
    <Text style={type.quiet}>{list.at(request)}</Text>
  </ItemRow>
);

/**
 * Has room for two offers: the first is the press of the card itself, the second a button below
 * it. Further ones wouldn't show.
 */
function Gradient({
  card,
  name,
  badge,
  corner,
  offers: [first, second] = [],
  amount,
  take,
}: CardLook & {amount: number | string; take: Take}) {
  // One busy state serves both offers: while one runs, the card loses its press and the button is
  // told so.
  const [press, busy] = useAction(take);
  return (
    <View style={styles.card}>
      <PointCard
        look={card}
        title={name.toUpperCase()}
        text={showAmount(amount)}
        badge={badge}
        corner={corner}
        onPress={first && !busy ? () => void press(first) : undefined}
      />
      {second ? (
        <Button small caption={second.caption} color={second.color} busy={busy} onPress={() => void press(second)} style={styles.second} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  sign: {alignItems: 'center', gap: space.xs},
  amount: type.title,
  card: {gap: space.xs},
  // Clear of the next card, whose it isn't.
  second: {alignSelf: 'flex-end', marginBottom: space.l},
});
