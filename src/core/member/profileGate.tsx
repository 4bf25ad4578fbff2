/*
 * Asks the server whether the signed-in member may go on to a money action, and holds the caller
 * until a refusal has been seen. A refusal with a message opens a sheet whose buttons follow from
 * its flag; without a message there's a toast. The sheet hands nothing back: submitting or opening
 * the profile still ends in false, so the caller has to ask again.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../routes/openRoute';
import {main, succeeded} from '../servers/servers';
import {Button} from '../ui/Button';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, type} from '../ui/tokens';
import {failureText, useAction} from '../ui/useAction';
import {profileVerified, ProfileVerifyStatus} from './profile';
import {currentUser} from './session';

/**
 * Stands before every action with money: true when the member's profile allows it. Otherwise the person has been told
 * why and shown the way, and starts the action anew.
 */
export async function profileGate() {
  const answer = await ProfileVerifyStatus();
  if (answer === true) return true;
  // Without an answer nobody knows whether the action is allowed, so it isn't.
  if (!answer?.[0]) toast.fail(failureText());
  else await present<void>(close => <ProfileVerifyModal message={answer[0]} flag={Number(answer[1])} close={close} />);
  return false;
}

type Offer = {caption: string; submits?: boolean};

/**
 * Keyed by the flag; one without an entry, NaN included, leaves the message without buttons. In a
 * pair the first button gets the primary colour and the second the accent.
 */
const offers: Record<number, Offer[]> = {
  1: [{caption: ' প্রোফাইল ১০০% কম্পলিট করুন'}],
  2: [{caption: ' প্রোফাইল সাবমিট করুন', submits: true}],
  4: [{caption: ' প্রোফাইল আপডেট করুন'}, {caption: ' পূণরায় সাবমিট করুন', submits: true}],
};

function ProfileVerifyModal({message, flag, close}: {message: string; flag: number; close: () => void}) {
  const [submit, busy] = useAction(async () => {
    const user = currentUser();
    if (!user) return close();
    // The percentage is worked out anew from the present record: five full sections and one at 75
    // make 575 / 6, rounded to 96.
    const query = {uid: user.id, persent: profileVerified(user, 'all')};
    const answer = await main('profileverify/profileVerifySubmit?profileVerifySubmit=1', query);
    close();
    if (succeeded(answer)) toast.done(answer.message, {hideAfter: 4000});
    else toast.fail(answer?.message ?? failureText());
  });
  // Closing ends the gate's wait, which then returns false.
  const openProfile = () => {
    close();
    openRoute('Profile');
  };
  return (
    <Sheet open centred onClose={close}>
      <View style={styles.icon}>
        <Ionicons name="warning" size={64} color={colors.warning} />
      </View>
      <ScrollView style={styles.scroll}>
        <Text style={[type.title, styles.message]}>{message}</Text>
      </ScrollView>
      {offers[flag]?.map(({caption, submits}, place) => (
        <Button
          key={caption}
          caption={caption}
          busy={submits && busy}
          disabled={busy}
          color={place ? colors.accent : colors.primary}
          onPress={submits ? submit : openProfile}
        />
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  icon: {alignItems: 'center'},
  scroll: {flexGrow: 0},
  message: {textAlign: 'center', lineHeight: 26, color: colors.primary},
});
