/*
 * Shows what a dealer point has asked for as a small table, and lets the dealer confirm that the
 * goods have come. The same details are drawn in both cases: in a plain sheet for looking, and
 * inside a question for confirming. The caller chooses between them, and receive also takes the
 * function that renews the caller's list.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {parse} from '../../core/device/store';
import {askAndSend} from '../../core/ui/askAndSend';
import {Button} from '../../core/ui/Button';
import {DetailRows} from '../../core/ui/DetailRows';
import {present} from '../../core/ui/present';
import {Sheet} from '../../core/ui/Sheet';
import {colors, space, type} from '../../core/ui/tokens';
import {accepted} from '../../core/ui/useAction';
import {askQelm} from '../requests';

type Amount = number | string;

/** What a dealer point has asked for, with the prices that the company has named since. */
export type PurchaseRequest = {
  id: number;
  invoice: string;
  date: string;
  status: Amount;
  statustext: string;
  /** Its lines, as JSON. */ cart: string;
} & Partial<Record<'totalqnty' | 'totalprice' | 'totalsum', Amount>>;
/**
 * Prices may be missing, as the company names them only later; the table then shows a dash.
 */
type Line = {name: string; quantity: Amount; price?: Amount; tprice?: Amount};

/** The goods are on their way, or have come. */
export const isSent = ({status}: PurchaseRequest) => Number(status) === 2;

/** A broken text costs the lines alone. */
function linesOf({cart}: PurchaseRequest) {
  // A cart such as "[{" can't be read, and other JSON may hold something that isn't a list. Both
  // give no lines, and the rest of the request still shows.
  const lines = parse<Line[]>(cart);
  return Array.isArray(lines) ? lines : [];
}

/**
 * The first entry is the name, and the others become figures in their order. Only a missing figure
 * turns into a dash; a 0 is shown as 0.
 */
const Cells = ({of: [name, ...figures], strong}: {of: readonly (Amount | undefined)[]; strong?: boolean}) => (
  <View style={styles.line}>
    <Text style={[styles.name, strong && styles.strong]}>{name}</Text>
    {figures.map((figure, place) => (
      <Text key={place} style={[styles.figure, strong && styles.strong]}>
        {figure ?? '–'}
      </Text>
    ))}
  </View>
);

function Details({request}: {request: PurchaseRequest}) {
  const {invoice, date, statustext, totalqnty, totalprice, totalsum} = request;
  return (
    <>
      <DetailRows
        rows={[
          ['ইনভয়েস', invoice],
          ['তারিখ', date],
          ['স্টেটাস', statustext],
        ]}
      />
      <View>
        <Cells strong of={['প্রোডাক্ট', 'পরিমাণ', 'দর', 'মূল্য']} />
        {linesOf(request).map(({name, quantity, price, tprice}, place) => (
          <Cells key={place} of={[name, `${quantity} Pcs`, price, tprice]} />
        ))}
        <Cells strong of={['Total', totalqnty, totalprice, totalsum]} />
      </View>
    </>
  );
}

/**
 * Nothing is asked here, so both the button and closing the sheet just end it without a result.
 */
export const showRequest = (request: PurchaseRequest) =>
  present<void>(close => (
    <Sheet open centred onClose={close}>
      <ScrollView>
        <Details request={request} />
      </ScrollView>
      <Button caption="Close" color={colors.quiet} onPress={close} />
    </Sheet>
  ));

/** Shows a request whose goods were sent, and has the dealer confirm that they're there. Whatever the answer, the list tells. */
export async function receive(request: PurchaseRequest, renew: () => unknown) {
  await askAndSend({
    text: () => <Details request={request} />,
    yes: 'প্রোডাক্ট পেয়েছি ',
    no: 'Close',
    // The list is renewed after a failure, too, because the server may have booked the goods
    // although its answer got lost. The void keeps the confirmation from waiting for the list, and
    // a refusal is still passed on.
    send: () =>
      askQelm('ReceiveQelmProduct', {requestid: request.id})
        .then(accepted)
        .finally(() => void renew()),
  });
}

/**
 * Each row is laid out by itself. The columns line up because the shares are the same everywhere:
 * two for the name and one for each of the three figures.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: space.s,
    paddingVertical: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  name: {...type.body, flex: 2},
  figure: {...type.body, flex: 1, textAlign: 'right'},
  strong: {fontWeight: 'bold'},
});
