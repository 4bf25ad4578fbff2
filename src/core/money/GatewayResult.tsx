import Ionicons from '@expo/vector-icons/Ionicons';
import {useNavigation, useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState, type ReactElement} from 'react';
import {ActivityIndicator, ScrollView, StyleSheet, Text, View} from 'react-native';
import {currentUser} from '../member/session';
import {dropRoutes, navigation, openRoute, type PlainRoute} from '../routes/openRoute';
import {Button, Buttons} from '../ui/Button';
import {Card} from '../ui/Card';
import {Page} from '../ui/Page';
import {colors, radius, space, type} from '../ui/tokens';
import {useAction} from '../ui/useAction';
import {WebPage} from '../ui/WebPage';
import {isPaymentPage, noteEnd, noteStart, outcomeOf, redirectValues, traceOf, type Outcome, type Paying} from './payments';
import {askUnheard, dropUnheard, keepUnheard, type Unheard} from './unheardPayments';
import {askOnLeaving, EARLIER, earlierPayment, renewPaid, unknownPayment} from './askIfPaid';

/** What a payment's pages have said of it, by key. */
export type Told = Partial<Record<string, string>>;

type Onward = {caption: string; onPress: () => unknown};

/** How one route reads its payment pages and what it says of the outcome. */
export type Gateway<Params = object> = {
  /** What it reads besides `status` and `order_id`. */
  keys?: readonly string[];
  /** Words for "paid" beside the usual one. */
  words?: readonly string[];
  /** What stands below "অভিনন্দন !" and below "দুঃখিত!". */
  paid: (told: Told, params: Params) => readonly string[];
  notPaid: (told: Told, params: Params) => readonly string[];
  /** In place of the tick. */
  picture?: (told: Told) => ReactElement;
  /** Where the last button leads. */
  home?: PlainRoute;
  /** Another last button, where there's more to do than to go home. */
  onward?: Partial<Record<Outcome, Onward>>;
  /** Opens the place that tells whether it's paid, where the form that led here names none. */
  outcomeAt?: (params: Params) => unknown;
  /** What follows a payment. */
  onPaid?: (told: Told, params: Params) => unknown;
  /** In place of the page that tells of a payment, where that isn't the end. */
  goesOn?: (told: Told, params: Params) => ReactElement;
};

/** Does something when the person has left the screen for good. Behind another tab it stays, and a sign-out ends all that was open. */
function useLeaving(action: () => void) {
  const latest = useRef(action);
  useEffect(() => {
    latest.current = action;
  });
  useEffect(() => {
    const who = currentUser()?.id;
    return () => {
      if (navigation.isReady() && currentUser()?.id === who) latest.current();
    };
  }, []);
}

type PageProps<Params> = {gateway: Gateway<Params>; params: Params};
/**
 * Once it has ended, the route knows how: in a browser that loads the app anew nobody is asked to pay again, while
 * another payment on the same page opens without it.
 */
type Ended = {told?: Told};

/** A gateway's payment page. After a payment of which nobody has heard, also one behind another tab or from before the app was closed, it waits for the person's word. */
export function GatewayResult<Params extends Paying & Ended>({gateway, params}: PageProps<Params>) {
  const {told} = params;
  const [before, setBefore] = useState<Unheard | null>();
  useEffect(() => void askUnheard().then(setBefore), []);
  if (told) return <Result gateway={gateway} params={params} told={told} />;
  // No payment can begin there, so none is asked about later.
  if (!/^https?:/i.test(params.link)) return <WebPage url={params.link} />;
  if (before === undefined) return <ActivityIndicator size="large" color={colors.accent} />;
  if (!before) return <PaymentPage gateway={gateway} params={params} />;
  const goOn = async () => {
    // A guest's would be asked about for ever: the next payment takes the place of a member's own alone.
    await dropUnheard(before.link, before.by);
    setBefore(null);
  };
  return <LookFirst title={EARLIER} unknown={earlierPayment(before, params.link, outcomeAt({gateway, params}))} goOn={goOn} />;
}

const outcomeAt = <Params,>({gateway, params}: PageProps<Params>) => gateway.outcomeAt && (() => gateway.outcomeAt!(params));
const outcomeFor = ({words = []}: Pick<Gateway, 'words'>, status = '') => (words.includes(status) ? 'paid' : outcomeOf(status));

type Unknown = {title: string; unknown: ReturnType<typeof unknownPayment>; goOn: () => unknown};

/** Stands before a payment page for whoever may have paid already. */
function LookFirst({title, unknown: {text, caption, onPress}, goOn}: Unknown) {
  const [look, busy] = useAction(async () => onPress());
  return (
    <Page>
      <Card title={title}>
        <Text role="alert" style={type.body}>
          {text}
        </Text>
        <Buttons
          row={[
            {caption: 'পেমেন্ট পেজে যান', color: colors.quiet, onPress: goOn},
            {caption, busy, onPress: look},
          ]}
        />
      </Card>
    </Page>
  );
}

/** It stays until it has told the outcome. */
function PaymentPage<Params extends Paying>({gateway, params}: PageProps<Params>) {
  const {setParams} = useNavigation<{setParams: (params: Ended) => void}>();
  const told = useRef<Told>({});
  const look = outcomeAt({gateway, params});
  // Its payer has read a code in another app, and the phone needed the memory. They know then what to look for.
  const [gone, setGone] = useState(false);
  useLeaving(() => void (told.current.status || gone || askOnLeaving(params, look)));
  const {link, invoice} = params;
  useEffect(() => {
    noteStart(link);
    const {mark, shownAt} = traceOf(link) ?? {};
    void keepUnheard({link, invoice, by: currentUser()?.id, mark, shownAt});
  }, [link, invoice]);
  const read = useCallback(
    (address: string) => {
      const {keys = [], onPaid} = gateway;
      // The first outcome is final, and a phone tells each address more than once.
      if (told.current.status || !isPaymentPage(address)) return;
      // Some gateways say a part on one page and the rest on the next. Of what an address says twice the first counts.
      for (const {key, value} of redirectValues(address, ['status', 'order_id', ...keys]).reverse()) if (value) told.current[key] = value;
      const {status} = told.current;
      if (!status) return;
      const now = outcomeFor(gateway, status);
      setParams({told: told.current});
      noteEnd(params.link, now);
      void dropUnheard(params.link);
      if (now !== 'not paid') renewPaid(params.link);
      if (now === 'paid') void onPaid?.(told.current, params);
    },
    [gateway, params, setParams],
  );
  if (gone) return <LookFirst title="পেমেন্টের ফলাফল জানা যায়নি" unknown={unknownPayment(params, look)} goOn={() => setGone(false)} />;
  return <WebPage url={params.link} onAddress={read} onGone={() => setGone(true)} />;
}

function Result<Params extends Paying>({gateway, params, told}: PageProps<Params> & {told: Told}) {
  const route = useRoute();
  const outcome = outcomeFor(gateway, told.status);
  if (outcome === 'paid' && gateway.goesOn) return gateway.goesOn(told, params);
  const {picture, home = 'Home', onward} = gateway;
  const goHome = async () => {
    openRoute(home);
    // A tab would open on it again and again, and tell of a payment long past.
    await dropRoutes(route);
  };
  const unknown = outcome === 'unclear' && unknownPayment(params, outcomeAt({gateway, params}));
  const lines = unknown ? [`পেমেন্টের ফলাফল জানা যায়নি। ${unknown.text}`] : gateway[outcome === 'paid' ? 'paid' : 'notPaid'](told, params);
  const button = onward?.[outcome] ?? (unknown || {caption: 'হোম এ যান', onPress: goHome});
  return <OutcomePage outcome={outcome} lines={lines} picture={outcome === 'paid' && picture?.(told)} button={button} />;
}

type Props = {outcome: Outcome; title?: string; lines: readonly string[]; picture?: ReactElement | false; button: Onward};

/** Says how a payment has ended, and leads on. */
export function OutcomePage({outcome, title, lines, picture, button}: Props) {
  const paid = outcome === 'paid';
  const [go, busy] = useAction(async () => button.onPress());
  return (
    <View style={styles.page}>
      <ScrollView persistentScrollbar style={styles.above} contentContainerStyle={styles.top}>
        {picture || (
          <Ionicons
            name={paid ? 'checkmark-circle' : outcome === 'unclear' ? 'help-circle' : 'close-circle'}
            size={120}
            color={colors.white}
          />
        )}
        {outcome === 'unclear' ? null : <Text style={[type.heading, styles.white]}>{title ?? (paid ? 'অভিনন্দন !' : 'দুঃখিত!')}</Text>}
        {lines.map(line => (
          <Text key={line} style={[type.title, styles.white]}>
            {line}
          </Text>
        ))}
      </ScrollView>
      <Button {...button} busy={busy} onPress={go} color={colors.primary} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {flex: 1, gap: space.xl, paddingBottom: space.xl, backgroundColor: colors.white},
  above: {flex: 1, backgroundColor: colors.primary},
  top: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.xl},
  white: {textAlign: 'center', color: colors.white},
  button: {alignSelf: 'center', width: '80%', borderRadius: radius.l},
});
