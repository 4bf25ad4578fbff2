import {useEffect, useRef} from 'react';
import {Platform, Pressable, StyleSheet, Text} from 'react-native';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import type {Outcome} from '../core/money/points';
import {showPreview} from '../core/money/Preview';
import {transfer} from '../core/money/transfer';
import {presence} from '../core/routes/openRoute';
import {queryClient, useLoad} from '../core/servers/queries';
import {Failure, Refusal} from '../core/servers/servers';
import {DetailRows, type Detail} from '../core/ui/DetailRows';
import type {OwnField} from '../core/ui/Form';
import {Image} from '../core/ui/Image';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {ORDERS} from './orders';

/** A browser without a code reader of its own would load one from a foreign server: there people type. */
const mayScan = () => Platform.OS !== 'web' || 'BarcodeDetector' in globalThis;

/** What tells one side's report from the other's. */
type Report<Party> = {
  title: string;
  /** Begins the key under which the other side is kept. */
  of: string;
  /** The other side is known by a number, typed or scanned; its name follows. */
  number: string;
  name: string;
  scan: string;
  submit: string;
  /** Null when the number is nobody's. */
  look: (number: string) => Promise<Party | null>;
  nameOf: (party: Party) => string | null | undefined;
  ownerOf: (party: Party) => unknown;
  /** What is said of no number, a wrong one, and the person's own. */
  missing: string;
  wrong: string;
  own: string;
  preview: (party: Party, number: string) => {title: string; rows: readonly Detail[]; discount: number};
  send: (party: Party, uid: number, amount: string) => Promise<Outcome>;
  outcomeAt: () => unknown;
  done: (_: unknown, outcome: {message?: string}) => unknown;
};

/** What is typed, or why it went. */
type Sought = {number: string; refused?: string};

/** Some servers refuse to look up a number that is nobody's. Told as a failure of theirs, it would be tried again and again. */
function asNobody(failure: unknown) {
  if (failure instanceof Failure && !failure.spent && (failure.status === 404 || failure.status === 406)) return null;
  throw failure;
}

/** A purchase at an outlet, as its customer or its owner reports it. */
export function report<Party>({of, number, name, scan, look, nameOf, ownerOf, missing, wrong, own, preview, send, ...way}: Report<Party>) {
  const partyQuery = (typed: string) => ({queryKey: [of, typed], queryFn: () => look(typed).catch(asNobody)});

  /** Whose number it is, as soon as it's typed. */
  function PartyName({values}: OwnField<null, Sought>) {
    const typed = values.number.trim();
    const {queryKey, queryFn} = partyQuery(typed);
    const {data: party} = useLoad(queryKey, queryFn, {enabled: !!typed});
    const refused = !typed && values.refused;
    return (
      <DetailRows
        rows={[[name, refused || (party && nameOf(party)?.toUpperCase()) || '–', refused ? {color: colors.danger} : undefined]]}
      />
    );
  }

  async function find(typed: string, {id}: {id: number}): Promise<Party> {
    if (!typed) throw new Refusal(missing);
    const party = await queryClient.fetchQuery({...partyQuery(typed), staleTime: 60_000});
    if (!party) throw new Refusal(wrong);
    if (Number(ownerOf(party)) === id) throw new Refusal(own);
    return party;
  }

  /** Whoever reads a code has done with the number that stood there. */
  let scanning = false;

  /** A number that won't do makes room for another one at once. Without an answer it may well be right. */
  async function judge(typed: string, set: (changes: Sought) => boolean) {
    const user = currentUser();
    if (!typed.trim() || !user) return;
    const isHere = presence();
    const problem = await find(typed.trim(), user).then(
      () => null,
      problem => problem,
    );
    if (problem instanceof Refusal && !scanning && set({number: '', refused: problem.message}) && isHere())
      toast.warn(problem.message, {hideAfter: 4000});
  }

  /** Takes the number from a code before the camera. */
  function ScanTile({label, values, disabled, set}: OwnField<null, Sought>) {
    const held = useRef(values.number);
    useEffect(() => {
      held.current = values.number;
    });
    const [press, busy] = useAction(async () => {
      scanning = true;
      const scanned = await import('./scanCode').then(({scanCode}) => scanCode()).finally(() => (scanning = false));
      if (!scanned) return;
      held.current = scanned;
      set({number: scanned});
      await judge(scanned, changes => {
        const same = held.current === scanned;
        if (same) set(changes);
        return same;
      });
    });
    return (
      <Pressable role="button" aria-busy={busy} disabled={disabled || busy} onPress={press} style={styles.tile}>
        <Image source={require('../../assets/qricon.jpg')} style={styles.code} />
        <Text style={type.quiet}>{label}</Text>
      </Pressable>
    );
  }

  return transfer({
    ...way,
    // It needs neither balance nor token: points move once the owner accepts it.
    movesNothing: true,
    fields: [
      {
        name: 'number',
        label: number,
        kind: 'digits',
        onLeave: judge,
      },
      {name: 'scan', label: scan, kind: 'own', when: mayScan, draw: ScanTile},
      {name: 'party', label: name, kind: 'own', draw: PartyName},
      {name: 'amount', label: 'অর্ডারের পরিমাণ'},
    ],
    close: null,
    find: ({number}, user) => find(number, user),
    checks: (_, {amount}) => [[amount > 0, 'Amount is not valid!']],
    question(typed, {amount}, party) {
      const {title, rows, discount} = preview(party, typed.number);
      return showPreview({
        title,
        rows: [
          ...rows,
          ['অর্ডারের পরিমাণ', showAmount(amount), {large: true}],
          ['ক্যাশব্যাক', showAmount((amount * (discount ?? NaN)) / 100)],
        ],
        submit: 'অর্ডার করতে চেপে ধরুন',
        longPress: true,
      });
    },
    async send({amount}, {id}, party) {
      const outcome = await send(party, id, amount);
      // What the look-up told may be out of date.
      if (!outcome.done) void queryClient.invalidateQueries({queryKey: [of]});
      return outcome;
    },
    renews: [ORDERS, 'bubbles'],
  });
}

const styles = StyleSheet.create({
  tile: {alignItems: 'center', gap: space.xs},
  code: {width: 72, height: 72},
});
