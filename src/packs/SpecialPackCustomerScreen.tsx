/*
 * Lets a customer search the packs on sale and start an order. Two sources meet here: the list of
 * packs, and the switch 'sppack', which tells whether the sale is open, what to say when it isn't,
 * and whether a trial runs. Rows show only once the switch has answered, and then only those not
 * blocked. Pressing a price makes `Pack` ask the server for the pack's present state before the
 * order page opens, because the list may be older than that.
 */
import {useContext, useEffect, useRef, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {showAmount} from '../core/money/amounts';
import {operators} from '../core/money/gateways';
import {OperatorBar, type Offering, type PackKind} from '../core/money/OperatorBar';
import {useSwitch} from '../core/money/rechargeSwitch';
import {openRoute, presence} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {Refusal} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Field} from '../core/ui/Field';
import {IconBanner} from '../core/ui/IconBanner';
import {TabOpen} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {useSearch} from '../core/ui/useSearch';
import {cashbackOf, PackRow, whereOf} from './PackRow';
import {askPacks, packNow} from './requests';

/** The packs that agents sell, by operator and kind. */
export function SpecialPackCustomerScreen() {
  const {data: sale, ...switched} = useSwitch('sppack');
  const [[operator, kind], choose] = useState<[Offering, PackKind]>(['rb', 'bundle']);
  const {asked, box} = useSearch();
  const name = operators[operator].offers!;
  // A change of operator, kind or search makes another key and so another list, each with its own
  // pages.
  const list = usePagedList({
    key: ['packs', name, kind, asked],
    page: last => askPacks(name, kind, asked, last),
    rowsToGoOn: asked ? Infinity : 20,
  });
  // The next page follows the last row that came, be it one that isn't shown.
  const rows = sale && list.rows?.filter(({adminblcok}) => sale.open && Number(adminblcok) === 0);
  const trial = Number(sale?.answer.trail) === 1;
  // Both sources are asked again, since either may be what failed, and the reload ends when both
  // have answered.
  const reload = async () => void (await Promise.all([list.reload(), switched.reload()]));
  // A list that shows nothing is always at its end.
  const more = () => void (sale?.open && list.more());
  // Where all that has come is blocked, nobody can scroll on.
  useEffect(() => {
    // Runs after each drawing, as another page may bring nothing but blocked packs again. If 20
    // rows came and all are blocked, `rows` is empty and the next page is asked for. Before the
    // switch or the list has answered, `rows` is undefined and nothing happens; with a closed sale
    // `more` itself does nothing.
    if (rows?.length === 0) more();
  });
  // The list gets the filtered rows in place of its own. A failure of the switch counts only while
  // there's no answer from it at all; an earlier answer still serves.
  return (
    <PagedList
      list={{...list, rows, failed: list.failed || (!sale && switched.failed), reload, more}}
      row={pack}
      empty={sale?.open === false ? sale.title : 'কোনো অফার পাওয়া যায়নি'}
      ListHeaderComponent={
        <View style={styles.head}>
          <IconBanner icon="cube-outline" title="ড্রাইভ প্যাক" />
          {trial ? (
            <Card>
              <Text style={type.title}>{`ফ্রি ট্রায়াল মেয়াদ ${sale?.answer.timer ?? ''}`}</Text>
            </Card>
          ) : null}
          <Field label="প্যাকেজ সার্চ করুন" {...box} />
          <OperatorBar operator={operator} kind={kind} kinds={['bundle', 'internet', 'voice']} onChange={(...chosen) => choose(chosen)} />
        </View>
      }
    />
  );
}

const pack = (row: Row) => <Pack pack={row} />;

function Pack({pack}: {pack: Row}) {
  const tabOpen = useContext(TabOpen);
  // The action below goes on after a wait with the values of the drawing it began in. The ref
  // tells it whether the tab is open by then.
  const inView = useRef(tabOpen);
  useEffect(() => {
    inView.current = tabOpen;
  }, [tabOpen]);
  const [order, busy] = useAction(async () => {
    // Taken before the wait, so that it can tell afterwards whether the person has stayed on this
    // page.
    const there = presence();
    const now = await packNow(pack);
    if (!now) throw new Refusal('This package has been delete. reload screen please.');
    // Either mark is enough to refuse: a pack with `status` 1 and `adminblcok` 1 can't be ordered.
    // A missing `adminblcok` counts as 0, not blocked.
    if (Number(now.status) === 0 || Number(now.adminblcok ?? 0) !== 0)
      throw new Refusal('This pack has been blocked. A few moment leter will be open.');
    // A slow answer mustn't pull someone to the order page who has meanwhile left the route or
    // changed to another tab.
    if (there() && inView.current) openRoute('SpecialPackSellerOrderScreen', {item: pack});
  });
  return (
    <PackRow
      of={pack}
      name={pack.details}
      copied="Copied"
      lines={[`ক্যাশব্যাক: ${cashbackOf(pack)} টাকা`, whereOf(pack)]}
      price={<Button small caption={showAmount(pack.amount)} busy={busy} onPress={order} />}
      end={<Text style={type.quiet}>{pack.type}</Text>}
    />
  );
}

const styles = StyleSheet.create({head: {gap: space.s}});
