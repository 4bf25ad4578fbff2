import {Text} from 'react-native';
import {presence} from '../routes/openRoute';
import {Refusal} from '../servers/servers';
import {askAndSend} from '../ui/askAndSend';
import {Button} from '../ui/Button';
import {colors, type} from '../ui/tokens';
import {useOtp} from './useOtp';

type Question = {
  /** The request and the number to which its code goes: while these stay the same, the code that was sent will do. */
  about: string;
  text: string;
  label: string;
  /** How many digits the code has, if that's known. */
  length?: number;
  yes?: string;
  /** Has the server send a code. If this fails, nobody is asked for one. */
  sendCode: () => Promise<unknown>;
  /** Sends the request with the code in it. A wrong code is a `Refusal`: it shows in the dialog, where another can be typed. */
  send: (code: string) => Promise<unknown>;
};

/** When codes were sent that haven't been used, and how long the person needn't get another, in ms. */
const sent = new Map<string, number>();
const COUNTS = 300_000;

/** Asks for a code that travels with the request that it allows: the server judges both at once. */
export async function askWithCode({about, text, label, length, yes = 'কনফার্ম করুন', sendCode, send}: Question) {
  const request = async () => {
    await sendCode();
    sent.set(about, Date.now());
    return true;
  };
  const here = presence();
  if (Date.now() - (sent.get(about) ?? -Infinity) > COUNTS) await request();
  // The code still counts when they come back.
  if (!here()) return 'back';
  const ending = await askAndSend<{code: string}>({
    text: () => (
      <>
        <Text style={type.body}>{text}</Text>
        <Another send={request} />
      </>
    ),
    fields: [{name: 'code', label, kind: length ? 'digits' : 'text', maxLength: length, quietLabel: true}],
    yes,
    async send({code}) {
      if (length ? !new RegExp(`^\\d{${length}}$`).test(code) : !code.trim()) throw new Refusal(label);
      await send(code.trim());
    },
  });
  if (ending === 'done') sent.delete(about);
  return ending;
}

/** Another message, once the first has had its time. */
function Another({send}: {send: () => Promise<boolean>}) {
  const {again, sending, wait} = useOtp(send);
  if (wait) return <Text style={type.quiet}>ওটিপি আসেনি? অপেক্ষা করুন {wait}</Text>;
  return <Button small caption="আবার পাঠান" color={colors.action} busy={sending} onPress={again} />;
}
