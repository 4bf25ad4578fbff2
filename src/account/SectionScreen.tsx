/*
 * Builds one screen component per profile section, which switches between reading and editing. The
 * stored record with the typed changes laid over it gives `values`, and the rows, the inputs, the
 * check and the saving all work from that. Saving checks, asks, delivers and then keeps the user
 * record from the answer, from which the screen renders anew. Pictures take a separate way: they
 * are sent as soon as they are chosen and don't wait for Save.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {Photo} from '../core/device/photos';
import {filled, profileVerified, sectionRecord, type ProfileSection} from '../core/member/profile';
import {currentUser, keepUser, useUser} from '../core/member/session';
import {refreshUser} from '../core/member/user';
import {openRoute} from '../core/routes/openRoute';
import {Refusal} from '../core/servers/servers';
import {ask} from '../core/ui/ask';
import {Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {choosePhoto} from '../core/ui/choosePhoto';
import {Page} from '../core/ui/Page';
import {catchStrayTap} from '../core/ui/StrayTaps';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {useDraft} from '../core/ui/useDraft';
import {Complete} from './Complete';
import {isVerified, MemberHead} from './MemberHead';
import {sendPicture, type SaveAnswer} from './requests';
import {Inputs, Rows, type GoingUp} from './SectionFields';
import {sections, type Section, type Values} from './sections';

/**
 * The order of the table's keys is also the way that Skip takes through the sections.
 */
const order = Object.keys(sections) as ProfileSection[];
/**
 * One shared object, so that the draft starts from the same identity on every render.
 */
const untouched: Values = {};

/**
 * Both saving and pictures end here. An answer without a user record becomes an error, so it can't
 * replace the one that is kept.
 */
async function keep(answer: SaveAnswer) {
  if (!answer?.user) throw new Refusal();
  await keepUser(answer.user);
}

/** Whether enough is filled in to be saved. What was stored before and isn't touched passes as it is. */
function sufficient(name: ProfileSection, {fields, needs}: Section, values: Values, changes: Values) {
  // Fixed fields can't be typed and pictures are sent on their own, so neither may hold up saving.
  const asked = fields.filter(({fixed, kind}) => !fixed && kind !== 'photo');
  const good = (field: (typeof asked)[number]) => {
    const value = values[field.name];
    const rule = 'rule' in field && field.name in changes ? field.rule : undefined;
    // Only the first test trims, so a text of blanks counts as empty, while the rule gets the
    // value untrimmed. No rule counts as passed.
    return filled(name, field.name, typeof value === 'string' ? value.trim() : value) && (rule?.(String(value), values) ?? true);
  };
  // With three fields asked for, one good one is enough unless the section needs all.
  return needs === 'all' ? asked.every(good) : asked.some(good);
}

/** A section of the profile: to read, and to change while the profile isn't verified. */
export const sectionScreen = (name: ProfileSection) =>
  function SectionScreen() {
    const user = useUser()!;
    const section = sections[name];
    const stored = sectionRecord(user, name);
    // What was typed over other texts than those that the server has by now isn't there again.
    const below = section.fields.map(field => field.kind !== 'photo' && stored[field.name]);
    // Undefined while reading, otherwise the draft's name from the moment when editing began.
    // Keeping it in state holds the draft to that name even if a reload changes the stored texts
    // meanwhile.
    const [editing, edit] = useState<string>();
    // Pictures enter the name as false, so sending one doesn't lead to another draft.
    const formName = editing ?? `profile ${name} ${JSON.stringify(below)}`;
    const [typed, keepTyped, {sending: saving, send: deliver}] = useDraft(formName, untouched);
    // The form comes up below the finger, and goes from there.
    useEffect(catchStrayTap, [editing]);
    // Null while the section is only read.
    const changes = editing || saving ? typed : null;
    // Cancel leaves the form and also drops what was typed; leaving by `edit` alone wouldn't touch
    // the draft.
    const finish = () => {
      edit(undefined);
      keepTyped(undefined);
    };
    const [reload, reloading] = useAction(refreshUser);
    // Typed values win over stored ones. While reading, `changes` is null and spreading it adds
    // nothing.
    const values = {...stored, ...changes};

    // `changes!` holds because the Save button is only there while there are changes to show.
    const [save] = useAction(async () => {
      if (!sufficient(name, section, values, changes!)) return toast.warn(section.refusal.text, section.refusal);
      // Any answer but yes leaves the form open with its entries.
      if (!(await ask({title: 'Edit Profile', text: section.question, yes: 'YES', no: 'NO'}))) return;
      // Saving, accepting and keeping run inside the delivered function, so an error in any of
      // them counts as a failed delivery.
      await deliver(async () => keep(accepted(await section.save(user, values))));
      edit(undefined);
      toast.done(section.saved);
    });
    // Says which picture is under way, which `sending` alone can't: the inputs need its side and
    // the photo itself.
    const [goingUp, setGoingUp] = useState<GoingUp | null>(null);
    // Without a side it's the profile picture. The upload's mark is cleared on success and on
    // failure alike.
    const [send, sending] = useAction(async (photo: Photo, side?: 'front' | 'back') => {
      setGoingUp({photo, side});
      await sendPicture(photo, user.id, side)
        .then(keep)
        .finally(() => setGoingUp(null));
      // Another member may have signed in during the upload, and the message isn't meant for them.
      if (currentUser()?.id === user.id) toast.done(side ? 'Edited your documents.' : 'Edited your Profile Picture.');
    });
    const changePicture = async () => {
      const photo = await choosePhoto('Profile Picture', {suffix: '_MyProfile'});
      if (photo) await send(photo);
    };

    // The pencil, the camera and the button for filling gaps all depend on this, so none of them
    // shows for a verified profile or during editing.
    const editable = !isVerified(user) && !changes;
    // Undefined after the last section, from where Skip leads to the profile's overview.
    const next = order[order.indexOf(name) + 1];
    const skip = {caption: 'Skip', color: colors.quiet, onPress: () => openRoute(next ? sections[next].route : 'MyProfile')};
    // Photos count as gaps here, though `sufficient` leaves them out: a missing one invites the
    // member to edit but doesn't prevent saving.
    const gaps = editable && section.fields.some(field => !field.fixed && !filled(name, field.name, values[field.name]));
    return (
      <Page refresh={{busy: reloading, reload}} style={styles.page}>
        <MemberHead user={user} busy={reloading || sending} onCamera={name === 'basic' && editable ? changePicture : undefined} />
        <View style={styles.content}>
          <Complete text="Information Complete" percent={profileVerified(user, name)} />
          <Card>
            <View style={styles.title}>
              <Text role="heading" style={[type.heading, styles.fill]}>
                {section.title}
              </Text>
              {editable ? (
                <Pressable role="button" aria-label="Edit" hitSlop={space.m} onPress={() => edit(formName)}>
                  <Ionicons name="pencil" size={22} color={colors.accent} />
                </Pressable>
              ) : null}
            </View>
            {changes ? (
              <Inputs
                section={section}
                user={user}
                values={values}
                set={more => keepTyped(old => ({...old, ...more}))}
                send={send}
                sending={goingUp}
                disabled={saving}
                formName={formName}
              />
            ) : (
              <Rows section={section} user={user} values={values} />
            )}
          </Card>
          {changes ? (
            <Buttons
              row={[
                {caption: 'Cancel', color: colors.danger, disabled: saving, onPress: finish},
                {caption: 'Save', busy: saving, disabled: sending, onPress: save},
              ]}
            />
          ) : (
            <Buttons row={gaps ? [{caption: 'তথ্য পূরণ করুন', onPress: () => edit(formName)}, skip] : [skip]} />
          )}
        </View>
      </Page>
    );
  };

const styles = StyleSheet.create({
  page: {gap: 0, padding: 0},
  content: {gap: space.m, padding: space.m},
  title: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  fill: {flex: 1},
});
