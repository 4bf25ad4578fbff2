/*
 * Lists an operator's regular offers by kind and opens the recharge form with the one whose price
 * is pressed. The chosen operator and kind are one state, which is part of the list's key, so each
 * choice has pages of its own. The row's press hands the offer on as route parameters, which
 * `filledBy` turns into the form's values.
 */
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {showAmount} from '../core/money/amounts';
import {offering, operators} from '../core/money/gateways';
import {OperatorBar, type Offering, type PackKind} from '../core/money/OperatorBar';
import {openRoute} from '../core/routes/openRoute';
import {getRechargeRegularOffer, type Row} from '../core/servers/lists';
import {IconBanner} from '../core/ui/IconBanner';
import {PagedList, usePagedList} from '../core/ui/List';
import {space} from '../core/ui/tokens';
import {OfferRow} from './OfferRow';

const kinds = ['voice', 'internet', 'bundle'] as const;

/** What the operators offer all the year; a tap on a price takes it over into the form. */
export function RechargeRegularOfferScreen() {
  const [{operator, kind}, choose] = useState<{operator: Offering; kind: PackKind}>({operator: 'rb', kind: 'voice'});
  const list = usePagedList({
    key: ['regularOffers', operator, kind],
    // The first page is asked for with 0 and an empty direction, later ones with the last row's id
    // and 'after'. The server gets the operator's name for offers, such as 'Robi' for rb, not the
    // code.
    page: last => getRechargeRegularOffer.ask(last?.id ?? 0, last ? 'after' : '', operators[operator].offers!, kind),
  });
  const row = useCallback((offer: Row) => <RegularOffer offer={offer} of={operator} />, [operator]);
  // Another operator starts at voice again: from Robi's internet offers, a press on Airtel leads
  // to Airtel's voice offers.
  const change = (next: Offering, nextKind: PackKind) => choose({operator: next, kind: next === operator ? nextKind : 'voice'});
  return (
    <PagedList
      list={list}
      row={row}
      empty="এই মুহূর্তে কোনো অফার নেই"
      ListHeaderComponent={
        <View style={styles.head}>
          <IconBanner icon="pricetags-outline" title="নিয়মিত অফার" />
          <OperatorBar operator={operator} kind={kind} kinds={kinds} onChange={change} />
        </View>
      }
    />
  );
}

function RegularOffer({offer: {details, duration, amount, operator, type}, of}: {offer: Row; of: Offering}) {
  // `logoicon` is a place in `offering`, and `filledBy` looks the mark up in the same list, so
  // both must go by the same order.
  const take = () =>
    openRoute('MobileRecharge', {
      mamount: amount,
      opName: operator,
      opType: type,
      opMiniTe: details,
      logoicon: offering.indexOf(of),
      duration,
    });
  return <OfferRow mark={of} title={details} duration={duration} price={showAmount(amount)} kind={type} onPress={take} />;
}

const styles = StyleSheet.create({head: {gap: space.s}});
