/*
 * Makes the screens on which doctors read and change their profile, from one factory that takes
 * title, fields, question and next route out of `parts`. What is typed lives in a draft apart from
 * the loaded record; both are merged for the form and for saving. A save checks, asks, sends,
 * loads the record again and then drops the draft. A photo is sent on its own and leaves the draft
 * as it is.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {photoForm, type Photo} from '../core/device/photos';
import {postSigned} from '../core/member/asMember';
import {IN_DIGITS} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import {Refusal} from '../core/servers/servers';
import {ask} from '../core/ui/ask';
import {Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {choosePhoto} from '../core/ui/choosePhoto';
import {Form} from '../core/ui/Form';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {catchStrayTap} from '../core/ui/StrayTaps';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {useDraft} from '../core/ui/useDraft';
import {DoctorHead, useDocInfo} from './docInfo';
import {isFee, parts, type Part, type Values} from './profileParts';
import {isWritten} from './records';

/**
 * Years get their unit: 1 gives '1 Year', 5 gives '5 Years', and a value that isn't written a
 * dash. Other fields show null as an empty text.
 */
function shownOf(name: string, value: unknown) {
  if (name !== 'experience_year') return String(value ?? '');
  return isWritten(value) ? `${value} Year${Number(value) > 1 ? 's' : ''}` : '–';
}

/**
 * One shared object, because `typed !== nothing` tells by identity whether there is a draft. A new
 * `{}` at each render would look like something typed and keep the form open.
 */
const nothing: Values = {};

/** A part of the doctor's record: to read, and to change. */
const editorScreen = (name: keyof typeof parts) =>
  function EditorScreen() {
    const {title, question, fields, next}: Part = parts[name];
    const info = useDocInfo();
    const {data: record, failed, reload} = info;
    // A load leaves what was typed alone, and whoever comes back goes on there, once the rest of the record is there to be saved with it.
    const [typed, keep, {formName, sending: saving, send: deliver}] = useDraft(`doctor's ${name}`, nothing);
    const [changing, setChanging] = useState(false);
    // The form is open after a press on Edit, during a save, or when a draft was found, but not
    // without a record to merge it with. Null means reading, and the rendering below goes by that.
    const changes = (changing || saving || typed !== nothing) && record ? typed : null;
    const end = () => {
      // Skip takes the place of Cancel and Save in the same row, where a second tap meant for them
      // would open the next screen.
      catchStrayTap();
      keep(undefined);
      setChanging(false);
    };
    const [save] = useAction(async () => {
      // Looks at the changed fields alone, so an amount already in the record can't block a save.
      // `changes` is there because Save is drawn only while the form is open.
      if (name === 'fees' && !Object.values(changes!).every(isFee)) throw new Refusal(IN_DIGITS);
      // Merged first, so that a new fee is also compared with a discount nobody touched: with 100
      // in the record, a fee of 80 is refused. An emptied discount counts as 0.
      const {discount, new_patient_fees} = {...record!, ...changes};
      if (name === 'fees' && Number(discount) > Number(new_patient_fees))
        throw new Refusal('New Patient Discount আপনার New Patient Fees এর চেয়ে বেশি হতে পারে না।');
      // A no leaves the form open with all that was typed.
      if (!(await ask({title: 'Edit Profile', text: question, yes: 'YES', no: 'NO'}))) return;
      // The server keeps what it gets, and nothing else.
      await deliver(async () => {
        accepted(await postSigned('doctor', {DoctorBasicProfilUpdate: 'edit'}, {...record, ...changes}));
        // Loaded before the form closes, or the old values would be shown for a moment after the
        // save.
        await reload();
      });
      end();
      toast.done('Successfully Updated!', {title: 'Successful', hideAfter: 4000});
    });
    // Sends the picture without the draft; the reload then brings its new name to the head.
    const [send, sending] = useAction(async (photo: Photo) => {
      const {message} = accepted(await postSigned('doctor', {DoctorPhotoUpdate: 'edit'}, await photoForm({photo})));
      toast.done(message, {title: 'Successful', hideAfter: 4000});
      await reload();
    });
    const changePicture = async () => {
      const photo = await choosePhoto('Profile Picture', {from: 'gallery', formName, prefix: 'update', suffix: '_MyProfile'});
      if (photo) await send(photo);
    };
    return (
      <Page refresh={info.refresh} style={styles.page}>
        <DoctorHead info={info} busy={sending} onCamera={name === 'basic' && record && !saving ? changePicture : undefined} />
        <View style={styles.content}>
          <Card>
            <View style={styles.title}>
              <Text role="heading" style={[type.heading, styles.fill]}>
                {title}
              </Text>
              {record && !changes ? (
                <Pressable role="button" aria-label="Edit" hitSlop={space.m} onPress={() => setChanging(true)}>
                  <Ionicons name="pencil" size={22} color={colors.accent} />
                </Pressable>
              ) : null}
            </View>
            {failed && !record ? <Message text="আপনার প্রোফাইল দেখানো যাচ্ছে না।" retry={reload} /> : null}
            {changes ? (
              <Form
                fields={fields.map(field => ({...field, disabled: saving}))}
                values={{...record, ...changes}}
                set={more => keep(old => ({...old, ...more}))}
              />
            ) : (
              fields.map(({name: field, label}) => (
                <View key={field}>
                  <Text style={type.title}>{label}</Text>
                  <Text selectable style={type.body}>
                    {record ? shownOf(field, record[field]) : ''}
                  </Text>
                </View>
              ))
            )}
          </Card>
          <Buttons
            row={
              changes
                ? [
                    {caption: 'Cancel', color: colors.danger, disabled: saving, onPress: () => (end(), void reload())},
                    {caption: 'Save', busy: saving, onPress: save},
                  ]
                : [{caption: 'Skip', color: colors.quiet, onPress: () => openRoute(next)}]
            }
          />
        </View>
      </Page>
    );
  };

/**
 * Made once, when the module loads: a component made during a render would be a new one each time
 * and lose its state.
 */
export const DoctorBasicInfoScreen = editorScreen('basic');
export const DoctorExperienceInfoScreen = editorScreen('experience');
export const DoctorMySelfInfoScreen = editorScreen('myself');
export const DoctorFeesInfoScreen = editorScreen('fees');

const styles = StyleSheet.create({
  page: {gap: 0, padding: 0},
  content: {gap: space.m, padding: space.m},
  title: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  fill: {flex: 1},
});
