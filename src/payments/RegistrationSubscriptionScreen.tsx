/*
 * Pays the registration out of the member's subscription points. The balance is loaded under a key
 * that includes the member's id, and the button starts a transfer without fields, whose good
 * outcome is covered by a full-screen page that leads to signing in. The transfer names the same
 * 'subscription points' key for renewal, so both spellings must stay alike.
 */
import {Modal, StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {OutcomePage} from '../core/money/GatewayResult';
import {outcomeIn} from '../core/money/points';
import {transfer, useTransfer} from '../core/money/transfer';
import {useLoad} from '../core/servers/queries';
import {main, mainPost, succeeded, unusable, type MainApiAnswer} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {present} from '../core/ui/present';
import {type} from '../core/ui/tokens';
import {registered, toSignIn} from './gatewayScreens';
import {RegistrationFrame} from './RegistrationFrame';

async function askPoints(uid: number) {
  const answer = await main<MainApiAnswer & {subscription?: number | string}>('other?getSubscriptionBalance=1', {uid});
  // Throwing turns a refused answer into a failed load, so that it isn't taken for a balance.
  if (!succeeded(answer)) throw unusable('No balance');
  return answer.subscription;
}

/** Covers the app: a registered member begins anew by signing in. */
const showPaid = (invoice?: string) =>
  void present(() => (
    <Modal onRequestClose={toSignIn.onPress}>
      <OutcomePage outcome="paid" lines={[...registered, ...(invoice ? [`ইনভয়েস : ${invoice}`] : [])]} button={toSignIn} />
    </Modal>
  ));

/**
 * The empty field list is why the screen can start this with {} and needs no form.
 */
const pay = transfer({
  title: 'সাবস্ক্রিপশন',
  from: 'balanceCoupon',
  fields: [],
  // The server knows what the registration costs.
  checks: () => [],
  renews: ['subscription points'],
  // No amount is sent, only who pays and by what means.
  send: async (_, {id: uid}) => outcomeIn(await mainPost('otherpost', {uid, firstRegister: 1, paytype: 'subscription'})),
  // The invoice is optional, and the paid page leaves out its line when there is none.
  done: (_, {answer}) => showPaid(answer?.invoice),
});

/** Pays the registration from subscription points. */
export function RegistrationSubscriptionScreen() {
  const {id} = useUser()!;
  const {data, busy, reload} = useLoad(['subscription points', id], () => askPoints(id));
  const {busy: paying, start} = useTransfer(pay);
  useReturn(reload);
  // The refresh sign shows only while a balance already on the screen is loaded again, not during
  // the first load.
  return (
    <RegistrationFrame title={pay.title} refresh={{busy: busy && data !== undefined, reload}}>
      <Text style={[type.title, styles.centred]}>আপনার বর্তমান সাবস্ক্রিপশন পয়েন্টস</Text>
      <Text style={[type.money, styles.centred]}>{showAmount(data)}</Text>
      <Button caption="সাবস্ক্রাইব করুন" busy={paying} onPress={() => void start(pay, {})} />
      <Text style={[type.quiet, styles.centred]}>
        ( যদি আপনার পর্যাপ্ত সাবস্ক্রিপশন পয়েন্টস না থাকে, তবে আপনার পরিচিত কিভো বিজনেস অ্যাসোসিয়েট এর সহযোগিতা নিন। )
      </Text>
    </RegistrationFrame>
  );
}

const styles = StyleSheet.create({centred: {textAlign: 'center'}});
