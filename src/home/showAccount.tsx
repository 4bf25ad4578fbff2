/*
 * Shows a member how their account is rated and handles what follows. The first sheet closes with
 * the person's choice, and only then does the next one open: the policy, or a form for an appeal.
 * The form closes with true once the appeal has been accepted, and that is what makes the caller's
 * reload run, so the new appeal can appear the next time.
 */
import {ScrollView, StyleSheet, Text} from 'react-native';
import {showBusinessPolicy} from '../core/member/businessPolicy';
import {currentUser} from '../core/member/session';
import {Button, Buttons} from '../core/ui/Button';
import {Field} from '../core/ui/Field';
import {Doubt} from '../core/ui/drafts';
import {Image} from '../core/ui/Image';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {useDraft} from '../core/ui/useDraft';
import {settings} from '../settings';
import {getAppealSubmit, type AccountRegulation} from './requests';

/**
 * Undefined stands for a sheet that was closed without a choice, after which nothing more happens.
 */
type Next = 'policy' | 'appeal' | undefined;

/** Explains how the platform rates the account, and leads on to its rules or to an appeal. */
export async function showAccount(account: AccountRegulation, reload: () => unknown) {
  const next = await present<Next>(close => <Account account={account} close={close} />);
  if (next === 'policy') await showBusinessPolicy();
  // The user is read when the form opens and must still be signed in then. Cancelling gives false
  // and skips the reload.
  if (next === 'appeal' && (await present<boolean>(close => <Appeal uid={currentUser()!.id} close={close} />))) await reload();
}

/**
 * A rating of 1 shows the praise and leads to the policy. Any other shows the remarks, with a
 * picture if there is one, and then either the appeal already made or the button to make one,
 * never both.
 */
function Account({account: {regulation, remarks, file, appeal}, close}: {account: AccountRegulation; close: (next?: Next) => void}) {
  // The rating may come as a number or as text, so "1" has to count like 1.
  const safe = Number(regulation) === 1;
  return (
    <Sheet open centred title={safe ? 'অভিনন্দন!' : 'আপনার কিভো একাউন্ট কোয়ালিটি'} onClose={() => close()}>
      <ScrollView contentContainerStyle={styles.body}>
        <Text style={[type.body, styles.text]}>
          {safe
            ? 'আপনার একাউন্টে এখনো পর্যন্ত কিভো এর বিজনেস সাবস্ক্রিপশন নীতিমালা বিরোধী কোনো কার্যক্রম পাওয়া যায়নি। ভবিষ্যতের জন্য আপনার একাউন্ট টি নিরাপদ রাখতে কিভো এর সকল বিজনেস নীতিমালা মেনে চলুন। ধন্যবাদ।'
            : remarks}
        </Text>
        {!safe && file ? (
          <Image source={{uri: `${settings.web}/images/regulation/${encodeURIComponent(file)}`}} style={styles.picture} />
        ) : null}
        {!safe && appeal ? (
          <>
            <Text style={[type.title, {color: colors.primary}]}>আপনার আপিল!</Text>
            <Text style={[type.body, styles.text]}>{appeal}</Text>
          </>
        ) : null}
      </ScrollView>
      {safe ? <Button caption="বিজনেস নীতিমালা পড়ুন" onPress={() => close('policy')} /> : null}
      {!safe && !appeal ? <Button caption="আপিল করুন" onPress={() => close('appeal')} /> : null}
    </Sheet>
  );
}

function Appeal({uid, close}: {uid: number; close: (sent: boolean) => void}) {
  const [text, keep, {sending, unsure, agree, send}] = useDraft('appeal', '');
  const [submit] = useAction(async () => {
    // Without agreement nothing is sent, and the sheet stays open with its text.
    if (!(await agree())) return;
    // The check of the answer runs inside send, so an error it throws reaches send as well and the
    // sheet isn't closed as if the appeal had gone through.
    const {message} = await send(async () => accepted(await getAppealSubmit(uid, text)));
    close(true);
    toast.done(message, {title: 'Successful'});
  });
  return (
    <Sheet open centred title="আপিল করুন" onClose={() => close(false)}>
      <Field kind="long" quietLabel label="আপনার সমস্যার বিবরণ লিখুন" value={text} onChange={keep} disabled={sending} />
      <Doubt unsure={unsure} />
      <Buttons
        row={[
          {caption: 'বাতিল করুন', color: colors.quiet, onPress: () => close(false)},
          {caption: 'সাবমিট করুন', busy: sending, onPress: submit},
        ]}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: {gap: space.m},
  text: {color: colors.accent},
  picture: {width: '100%', height: 200, borderRadius: radius.m, backgroundColor: colors.blank},
});
