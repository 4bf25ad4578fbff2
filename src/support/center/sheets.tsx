/*
 * Shows a support room in a sheet, either to read the customer's review or to decide on a waiting
 * problem. The review only displays and closes with no value. The decision sheet closes with the
 * name of the chosen step, which then goes to `takeStep` with the room and the supporter.
 */
import {ScrollView, StyleSheet} from 'react-native';
import type {SupportRoom, SupportUser} from '../../core/messages/support';
import {Stars} from '../../core/shop/Stars';
import {Buttons} from '../../core/ui/Button';
import {LongText} from '../../core/ui/LongText';
import {once, present} from '../../core/ui/present';
import {Sheet} from '../../core/ui/Sheet';
import {colors, type} from '../../core/ui/tokens';
import {tellProblem} from '../../core/ui/useAction';
import {takeStep} from './steps';

/** What a customer thought of it. */
export const showReview = once(({name, review, comments}: SupportRoom) =>
  present<void>(close => (
    <Sheet open centred title={name} onClose={close}>
      <Stars stars={review} size={20} />
      <ScrollView style={styles.text}>
        <LongText style={type.body}>{comments}</LongText>
      </ScrollView>
    </Sheet>
  )),
);

/**
 * The first entries also form the type of the sheet's answer, so a new row needs a step that
 * `takeStep` accepts.
 */
const choices = [
  ['accept', 'Accept', colors.good],
  ['forward', 'ফরওয়ার্ড', colors.accent],
  ['reject', 'বাতিল', colors.danger],
] as const;

/** A problem that waits for a supporter, and what can be done with it. */
export const showPending = once(async (room: SupportRoom, me: SupportUser) => {
  // Pressing "Accept" resolves to 'accept'; closing without a choice resolves to null.
  const step = await present<(typeof choices)[number][0] | null>(close => (
    <Sheet open centred title={room.name} onClose={() => close(null)}>
      <ScrollView style={styles.text}>
        <LongText selectable style={type.body}>
          {room.problem_text}
        </LongText>
      </ScrollView>
      <Buttons row={choices.map(([name, caption, color]) => ({caption, color, onPress: () => close(name)}))} />
    </Sheet>
  ));
  // Null changes nothing. A failed step is told to the user here, so the caller sees no rejection
  // from it.
  if (step) await takeStep(step, room, me).catch(tellProblem);
});

/**
 * A ScrollView grows to fill its parent by default; 0 keeps short texts from stretching it.
 */
const styles = StyleSheet.create({text: {flexGrow: 0}});
