/*
 * Lets a member report a wallet payment that was not credited, with its transaction id, amount and
 * screenshot. Pressing the card's button opens a money sheet for the transfer definition, whose
 * checks must pass before its send step runs. Sending takes two posts, first the facts and then
 * the picture, and a module-level map remembers between tries how far each report has got. That
 * map lives in memory only, so a restart of the app forgets it.
 */
import {useState} from 'react';
import {Text} from 'react-native';
import {photoForm, photoName, type Photo} from '../core/device/photos';
import {deviceCode} from '../core/member/otp';
import {MoneySheet} from '../core/money/MoneyForm';
import {transfer} from '../core/money/transfer';
import {mainPost, otherwise, succeeded, withToken} from '../core/servers/servers';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {toast} from '../core/ui/toast';
import {type} from '../core/ui/tokens';

/** Reports by what they say: the name that their screenshot will have, and whether the server waits for it. */
const reports = new Map<string, {image: string; taken?: boolean}>();

/** Sends the report, then its screenshot. If only that fails, the next try of the same report sends it alone. */
async function send({photo, ...said}: {bKashNumber: string; trxId: string; bKashAmount: string; photo: Photo}, uid: number) {
  // The photo is left out of the key, so the same facts with another picture still count as the
  // same report. Changing AB12CD34EF to AB12CD34EG gives a new key and therefore a new report.
  const key = JSON.stringify([uid, said]);
  const report = reports.get(key) ?? {image: photoName()};
  // Stored before anything is sent, so that a retry after a lost answer posts the same image name
  // again.
  reports.set(key, report);
  if (!report.taken) {
    const token = await deviceCode();
    const {image} = report;
    const answer = await mainPost('cashpointpost?UddaktaBkashVoucherVerify=1', {...said, image}, {uid, token});
    if (!succeeded(answer)) return {done: false, message: answer.message} as const;
    report.taken = true;
  }
  const form = await photoForm({image: {...photo, name: report.image}});
  const answer = await otherwise(
    null,
    withToken(token => mainPost('cashpointpost?UddaktaBkashVoucherUpload=1', form, {uid, token})),
  );
  // Forgetting the finished report makes a later one with equal facts start over with both posts.
  if (succeeded(answer)) {
    reports.delete(key);
    return {done: true, message: answer!.message} as const;
  }
  return {
    done: false,
    message: answer?.message ?? 'আপনার তথ্য পৌঁছেছে, কিন্তু ছবিটি পাঠানো যায়নি। আবার সাবমিট করলে শুধু ছবিটি পাঠানো হবে।',
  } as const;
}

/** Reports a payment from a wallet that the gateway has missed. */
const manualCheck = transfer({
  title: 'বিকাশ/রকেটে আপনার পেমেন্ট ভেরিফাই না হয়ে থাকলে',
  movesNothing: true,
  fields: [
    {name: 'number', label: 'Sender bKash/Rocket Number*', kind: 'phone'},
    {name: 'trxId', label: 'bKash/Rocket TrxId*'},
    {name: 'amount', label: 'Amount*'},
    {name: 'photo', label: 'Attach Payment Screenshot', kind: 'photo', from: 'gallery'},
  ],
  limits: 'voucher_manual_send',
  // The order decides which message appears first: an id of 9 characters with an amount of 99 is
  // told about the amount, not the id.
  checks: (
    {number, trxId, photo, ...typed},
    {amount, limit: [floor, length], message: [noPhoto, wrongId, tooLittle, noId, wrongNumber, nothing]},
  ) => [
    [Boolean(number || trxId || typed.amount || photo), nothing],
    [number.length === 11, wrongNumber],
    [trxId !== '', noId],
    [amount > floor, tooLittle],
    [trxId.length === length, wrongId],
    [photo !== null, noPhoto],
  ],
  close: 'CLOSE',
  submit: 'SUBMIT',
  // The photo can't be null here, since the last check has refused that.
  send: ({number, trxId, amount, photo}, {id}) => send({bKashNumber: number, trxId, bKashAmount: amount, photo: photo!}, id),
  done: (_, {message}) => toast.done(message),
});

/** The way to report it. */
export function ManualCheck() {
  const [open, setOpen] = useState(false);
  return (
    <Card>
      <Text style={type.body}>{manualCheck.title}</Text>
      <Button caption="এখানে ক্লিক করুন" onPress={() => setOpen(true)} />
      <MoneySheet way={open ? manualCheck : undefined} onClose={() => setOpen(false)} />
    </Card>
  );
}
