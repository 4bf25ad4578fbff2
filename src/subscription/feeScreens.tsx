/*
 * Builds the screens that take a one-time fee, either at a gateway or from subscription points.
 * `choice` and `byPoints` each turn a `Fee` into a component, so registration and outlet
 * subscription share all the logic and differ in data alone. The first opens a web page and checks
 * on return how that payment ended; the second runs a transfer and covers the app with the paid
 * page. Both are called once, at module level: called while rendering, they would make a new
 * component type each time and lose its state.
 */
import {useRef} from 'react';
import {Modal, Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {OutcomePage} from '../core/money/GatewayResult';
import {Mark} from '../core/money/Mark';
import {endOf} from '../core/money/payments';
import {outcomeIn} from '../core/money/points';
import {transfer, useTransfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {main, mainPost, otherwise, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {present} from '../core/ui/present';
import {StrayTaps} from '../core/ui/StrayTaps';
import {colors, radius, space, type} from '../core/ui/tokens';
import {settings} from '../settings';
import {outletSubscription, registration, type Fee} from './fees';

const gateways = [
  ['bkash', 'বিকাশ'],
  ['nagad', 'নগদ'],
] as const;

/** What it costs, and the ways to pay it. */
const choice = ({Frame, head, about, ask, gateway, pages, byPoints, onward}: Fee) =>
  function FeeChoice() {
    const {id} = useUser()!;
    // The request's name is also the cache key, as in `other?getAccountFee=1`. No member id is
    // sent, so none is in the key.
    const {data} = useLoad([ask], () => main<MainApiAnswer & {accountfee?: number | string}>(`other?${ask}=1`));
    // A ref, since the link must outlast redraws but changes nothing on the screen.
    const begun = useRef<string>(undefined);
    // For registration, `nagad` and member 1001 the link ends in
    // `/shop/pages/register_nagad_api_n.php?userid=1001`. It carries no amount, so the fee shown
    // here doesn't set what is charged.
    const pay = (paytype: keyof typeof pages) => {
      const link = `${settings.web}/shop/pages/${pages[paytype]}.php?userid=${id}`;
      begun.current = link;
      openRoute(gateway, {paytype, link});
    };
    // The link is forgotten however the payment ended, so a later return doesn't act on it again.
    useReturn(() => {
      const paid = endOf(begun.current) === 'paid';
      begun.current = undefined;
      // Here they would pay once more.
      if (paid) void onward.onPress();
    });
    // A fee of 0 becomes the string '0', which is truthy, and is shown. An answer without a fee
    // falls back to 50.
    return (
      <Frame {...head}>
        {about((succeeded(data) && String(data?.accountfee ?? '')) || 50)}
        <Text style={[type.title, styles.centred]}>পেমেন্ট মেথড নির্বাচন করুন</Text>
        <View style={styles.ways}>
          {gateways.map(([paytype, caption]) => (
            <Pressable
              key={paytype}
              role="button"
              onPress={() => pay(paytype)}
              style={({pressed}) => [styles.way, pressed && styles.pressed]}>
              <Mark of={paytype} />
              <Text style={type.title}>{caption}</Text>
            </Pressable>
          ))}
        </View>
        <Text style={[type.body, styles.centred]}>আপনার বিকাশ / নগদ একাউন্ট না থাকলে</Text>
        <Button caption="সাবস্ক্রিপশন পয়েন্টস" onPress={() => openRoute(byPoints)} />
      </Frame>
    );
  };

/**
 * Throws when the server reports no success, so a failed request can't pass for a balance. The
 * value may come as a string, which is why callers that compare it use `Number`.
 */
async function askPoints(uid: number) {
  const answer = await main<MainApiAnswer & {subscription?: number | string}>('other?getSubscriptionBalance=1', {uid});
  if (!succeeded(answer)) throw unusable('No balance');
  return answer.subscription;
}

/** Covers the app, so that nobody pays again; the way back is the way on, too. */
const showPaid = ({paid, onward: {caption, onPress}}: Fee, invoice?: string) =>
  present<void>(close => {
    // Serves the button and the system's back request alike, and closes first so that the modal
    // doesn't stay above the page that follows.
    const leave = () => {
      close();
      return onPress();
    };
    return (
      <Modal onRequestClose={leave}>
        <OutcomePage outcome="paid" lines={[...paid, ...(invoice ? [`ইনভয়েস : ${invoice}`] : [])]} button={{caption, onPress: leave}} />
        <StrayTaps />
      </Modal>
    );
  });

/** Pays it from subscription points. */
function byPoints(fee: Fee) {
  const {Frame, buys, onPaid} = fee;
  // Made once for each fee, outside the component, so every render hands `useTransfer` the same
  // object.
  const pay = transfer({
    title: 'সাবস্ক্রিপশন',
    id: buys,
    from: 'balanceCoupon',
    fields: [],
    // The server knows what it costs.
    checks: () => [],
    renews: ['subscription points'],
    // The balance is needed only where the phone notes the payment. Should it be missing, `Number`
    // gives NaN, no comparison with it holds, and `send` notes nothing after a failure.
    prepare: async (_, {id}) => (onPaid ? {before: Number(await askPoints(id))} : undefined),
    // With 100 points before and 50 after a lost answer, 50 < 100 notes the payment for `uid`. An
    // unchanged 100 notes nothing.
    async send({before = 0}: {before?: number}, {id: uid}) {
      try {
        const outcome = outcomeIn(await mainPost('otherpost', {uid, [buys]: 1, paytype: 'subscription'}));
        // Whoever has the phone by then.
        if (outcome.done) await onPaid?.(uid);
        return outcome;
      } catch (failure) {
        // The phone alone knows who has paid. If the points have gone, they have, though the answer got lost.
        if (onPaid) void otherwise(before, askPoints(uid)).then(now => Number(now) < before && onPaid(uid));
        // Thrown on without waiting for the second reading, so a noted payment still counts as a
        // failed request here.
        throw failure;
      }
    },
    done: (_, {answer}) => void showPaid(fee, answer?.invoice),
  });
  return function FeeByPoints() {
    const {id} = useUser()!;
    // The key starts with the name listed in `renews` and ends with the id, which keeps members'
    // balances apart.
    const {data, busy, reload} = useLoad(['subscription points', id], () => askPoints(id));
    const {busy: paying, start} = useTransfer(pay);
    useReturn(reload);
    return (
      <Frame title={pay.title} refresh={{busy: busy && data !== undefined, reload}}>
        <Text style={[type.title, styles.centred]}>আপনার বর্তমান সাবস্ক্রিপশন পয়েন্টস</Text>
        <Text style={[type.money, styles.centred]}>{showAmount(data)}</Text>
        <Button caption="সাবস্ক্রাইব করুন" busy={paying} onPress={() => void start(pay, {})} />
        <Text style={[type.quiet, styles.centred]}>
          ( যদি আপনার পর্যাপ্ত সাবস্ক্রিপশন পয়েন্টস না থাকে, তবে আপনার পরিচিত কিভো বিজনেস অ্যাসোসিয়েট এর সহযোগিতা নিন। )
        </Text>
      </Frame>
    );
  };
}

/**
 * These names are looked up as strings by the routes and used in `fees`, so renaming one means
 * changing it there too.
 */
export const RegistrationPaymentScreen = choice(registration);
export const RegistrationSubscriptionScreen = byPoints(registration);
export const OutletPaymentScreen = choice(outletSubscription);
export const OutletSubscriptionScreen = byPoints(outletSubscription);

const styles = StyleSheet.create({
  centred: {textAlign: 'center'},
  ways: {flexDirection: 'row', gap: space.m},
  way: {flex: 1, alignItems: 'center', gap: space.s, padding: space.l, borderWidth: 1, borderRadius: radius.m, borderColor: colors.border},
  pressed: {opacity: 0.6},
});
