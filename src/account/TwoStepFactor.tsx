/*
 * Asks the server which PIN view the member needs and carries the sign-in to its end. awaitingPin
 * supplies the user and token left by the first step; without them there is just a way back.
 * Setting a PIN leads to a fresh status, and entering the right one calls signIn, the point at
 * which the session begins. The member's own moves to or from recovery override what the server
 * asked for.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useEffect, useState} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text} from 'react-native';
import {signIn} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DigitBoxes} from '../core/ui/DigitBoxes';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {agreed, askPinStatus, awaitingPin, postPin, refuse, type Entrant} from './pin';
import {PinRecovery} from './PinRecovery';

/** The second step of signing in: the member's own PIN, which is set here the first time. */
export function TwoStepFactor() {
  const entrant = awaitingPin.use();
  // Runs when the screen is left, so the token doesn't outlive it; coming back means giving number
  // and password again.
  useEffect(() => () => awaitingPin.set(null), []);
  const start = <Message text="প্রথমে মোবাইল নাম্বার এবং পাসওয়ার্ড দিন।" action="লগইন করুন" onPress={() => openRoute('SignInScreen')} />;
  return <Page>{entrant ? <PinStep entrant={entrant} /> : start}</Page>;
}

/** The views, by the numbers with which the server asks for them. */
const SET = 1,
  ENTER = 2,
  RECOVER = 3,
  RENEW = 4;

function PinStep({entrant}: {entrant: Entrant}) {
  const {user, token} = entrant;
  const status = useLoad(['pinStatus', user.id], () => askPinStatus(user.id));
  // Where the person went from the view that the server had asked for.
  const [gone, setGone] = useState<number>();
  // The member's own move comes first. A failed status yields undefined and a status that is no
  // number yields NaN; both miss the four views and end in the message with its retry.
  const view = gone ?? (status.failed ? undefined : status.data);
  const [pin, setPin] = useState('');
  const [refused, setRefused] = useState<string>();
  const [send, busy] = useAction(async () => {
    if (view === ENTER) {
      // agreed has already told a refusal by the time it returns false, so here the refused PIN is
      // merely kept for the boxes.
      if (await agreed(await postPin('securitypincheck', entrant, {securitypin: pin}))) return signIn(user, token);
      return setRefused(pin);
    }
    if (pin.length < 4) return refuse('৪ ডিজিটের পিন সেট করুন');
    // Taking the string apart keeps a leading zero: '0471' gives '0', '4', '7' and '1'. The check
    // above ensures that pin4 isn't undefined.
    const [pin1, pin2, pin3, pin4] = pin;
    if (await agreed(await postPin('setsecuritypin', entrant, {pin1, pin2, pin3, pin4}), 'সফল হয়েছে')) await status.reload();
  });

  // Comes after the hooks, which React needs in the same order on each render. Closing recovery
  // sets ENTER, whatever view the server's last status named.
  if (view === RECOVER || view === RENEW) {
    return <PinRecovery entrant={entrant} first={view === RENEW ? 'pin' : 'number'} close={() => setGone(ENTER)} />;
  }
  if (view !== SET && view !== ENTER) {
    if (status.busy) return <ActivityIndicator size="large" color={colors.accent} style={styles.waiting} />;
    return <Message text="এখন পিন দেওয়া যাচ্ছে না।" retry={status.reload} />;
  }
  const entering = view === ENTER;
  return (
    <Card style={styles.card}>
      <Ionicons name="shield-checkmark" size={90} color={colors.accent} />
      <Text style={[type.title, styles.text, styles.lead]}>
        {entering ? 'আপনার ৪ ডিজিটের গোপন পিন টি লিখুন' : 'আপনার একাউন্ট এর নিরাপত্তার স্বার্থে ৪ ডিজিটের একটি গোপন পিন সেট করুন'}
      </Text>
      <DigitBoxes label="পিন" length={4} value={pin} onChange={setPin} secret refused={refused} />
      <Text style={[type.quiet, styles.text, styles.note]}>(পিন নম্বরটি নিজের কাছে সংরক্ষন করুন এবং কারো সাথে শেয়ার করা থেকে বিরত থাকুন)</Text>
      <Button caption={entering ? 'প্রবেশ করুন' : 'পিন সেট করুন'} busy={busy} onPress={send} style={styles.button} />
      {entering ? (
        <Pressable role="link" hitSlop={space.m} onPress={() => setGone(RECOVER)}>
          <Text style={[type.body, styles.link]}>পিন ভুলে গিয়েছেন?</Text>
        </Pressable>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  waiting: {padding: space.xxl},
  card: {alignItems: 'center', gap: space.l, paddingVertical: space.xl},
  text: {textAlign: 'center'},
  lead: {color: colors.primary},
  note: {color: colors.danger},
  button: {alignSelf: 'stretch'},
  link: {color: colors.accent},
});
