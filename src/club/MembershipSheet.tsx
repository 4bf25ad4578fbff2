/*
 * Chooses by the membership's standing between the application form and a page on an application
 * already made. A waiting one gets a short text; a rejected one gets the reason and a way to
 * correct it. Every way out calls `onClose`, since the home decides whether the sheet is shown.
 */
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';
import {useBackKey} from '../core/ui/useBackKey';
import {ApplicationForm, IN_PROGRESS, TITLE} from './memberForms';
import {useMembership} from './records';
import {atHome, REJECTED, standing, WAITING} from './requests';

/** In place of the club's home: the application for the membership, or what has become of it. */
export function MembershipSheet({onClose}: {onClose: () => void}) {
  const {data: mine} = useMembership(atHome.membership);
  // The comma closes the sheet and then returns true, which in React Native marks the press of the
  // back key as handled.
  useBackKey(() => (onClose(), true));
  const state = standing(mine);
  if (state !== WAITING && state !== REJECTED) return <ApplicationForm onBack={onClose} onDone={onClose} />;
  // The sheet closes first, so a reader who comes back from UpdateMember finds the home and not
  // the old rejection.
  const correct = () => {
    onClose();
    openRoute('UpdateMember');
  };
  return (
    <Page title={TITLE} onBack={onClose}>
      <View style={styles.state}>
        <Text style={styles.text}>{state === WAITING ? IN_PROGRESS : 'আপনার আবেদন টি বাতিল করা হয়েছে !'}</Text>
        {state === REJECTED ? (
          <>
            <Text selectable style={styles.reason}>
              {mine?.reason_to_reject}
            </Text>
            <Button caption="আবেদন টি আপডেট করুন" color={colors.primary} onPress={correct} />
          </>
        ) : null}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  state: {flexGrow: 1, justifyContent: 'center', alignItems: 'center', gap: space.l, padding: space.l},
  text: {...type.title, textAlign: 'center', color: colors.quiet},
  reason: {...type.body, textAlign: 'center', color: colors.danger},
});
