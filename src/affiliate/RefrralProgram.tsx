/*
 * Shows the ways to earn by referring as rows of steps, and below them an invitation with the
 * member's refer code that can be changed before it goes out. The ways are fixed data; the only
 * state is the message. The field writes each change into it, and the button hands its current
 * value to share, so an untouched text goes out as it was composed.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Fragment, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {share} from '../core/device/links';
import {referId} from '../core/member/referId';
import {useUser} from '../core/member/session';
import {Button} from '../core/ui/Button';
import {Field, type IconName} from '../core/ui/Field';
import {SheetPage} from '../core/ui/SheetPage';
import {colors, space, type} from '../core/ui/tokens';
import {settings} from '../settings';

type Step = readonly [icon: IconName, text: string];
/**
 * Titles serve as keys of the ways, and texts as keys of the steps within a way, so neither may
 * repeat there.
 */
const ways: readonly {title: string; steps: readonly Step[]}[] = [
  {
    title: 'Refer Free User',
    steps: [
      ['people-outline', 'Refer Free Users'],
      ['cart-outline', 'Users will Take Services'],
      ['cash-outline', 'You will get Commission'],
    ],
  },
  {
    title: 'Refer Business User',
    steps: [
      ['people-outline', 'Refer Business Account & get instant Commission'],
      ['megaphone-outline', 'Business Users will Refer & you will get Commission'],
      ['cart-outline', 'All Users will take services & You will get Commission'],
    ],
  },
];

/** Hands out the member's refer code. */
export function RefrralProgram() {
  const user = useUser()!;
  // The text is composed on the first render only; later renders keep what the person has typed.
  const [message, setMessage] = useState(`Hi Friend! This is My Refer Code ${referId(user)} Download: ${settings.storePage}`);
  // An arrow stands before each step but the first, whose place is 0: three steps get two arrows.
  // The explicit null matters, since a bare 0 outside Text makes React Native fail.
  return (
    <SheetPage title="Invite Your Friends & Earn Money">
      {ways.map(({title, steps}) => (
        <View key={title} style={styles.way}>
          <Text role="heading" style={type.heading}>
            {title}
          </Text>
          <Text style={type.quiet}>Earn Money Unlimited Upto 15 Channel</Text>
          <View style={styles.steps}>
            {steps.map(([icon, text], place) => (
              <Fragment key={text}>
                {place ? <Ionicons name="chevron-forward" size={20} color={colors.quiet} style={styles.arrow} /> : null}
                <View style={styles.step}>
                  <View style={styles.disc}>
                    <Ionicons name={icon} size={30} color={colors.white} />
                  </View>
                  <Text style={styles.text}>{text}</Text>
                </View>
              </Fragment>
            ))}
          </View>
        </View>
      ))}
      <Field label="Some Text Hare" quietLabel kind="long" value={message} onChange={setMessage} />
      <Button caption="Invite & Earn" onPress={() => void share(message)} />
    </SheetPage>
  );
}

/**
 * The arrow's margin centres it beside the disc: (60 - 20) / 2 = 20.
 */
const styles = StyleSheet.create({
  way: {paddingBottom: space.l, borderBottomWidth: 1, borderBottomColor: colors.border},
  steps: {flexDirection: 'row', marginTop: space.m},
  step: {flex: 1, alignItems: 'center', gap: space.xs},
  disc: {width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 30, backgroundColor: colors.primary},
  arrow: {marginTop: 20},
  text: {...type.quiet, textAlign: 'center'},
});
