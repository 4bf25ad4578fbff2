import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, TextInput, View} from 'react-native';
import type {Photo} from '../../core/device/photos';
import {Button} from '../../core/ui/Button';
import {choosePhoto, type PhotoSource} from '../../core/ui/choosePhoto';
import type {IconName} from '../../core/ui/Field';
import {Image} from '../../core/ui/Image';
import {present} from '../../core/ui/present';
import {Sheet} from '../../core/ui/Sheet';
import {colors, font, radius, space} from '../../core/ui/tokens';
import {useDraft} from '../../core/ui/useDraft';

/** Shows a photo before it goes. */
const preview = (photo: Photo) =>
  present<boolean>(close => (
    <Sheet open onClose={() => close(false)}>
      <Image source={{uri: photo.uri}} resizeMode="contain" style={styles.photo} />
      <Button caption="Send" onPress={() => close(true)} />
    </Sheet>
  ));

const sources: [PhotoSource, IconName, string][] = [
  ['camera', 'camera-outline', 'ক্যামেরা'],
  ['gallery', 'attach', 'গ্যালারি'],
];

type Props = {
  /** What stands in the box stays with its room. */
  room: string;
  placeholder: string;
  onSend: (message: {text: string; photo?: Photo}) => void;
};

/** Where a message is written. */
export function Composer({room, placeholder, onSend}: Props) {
  const [text, keep, {formName}] = useDraft(`message ${room}`, '');
  // A second tap may come before the box has emptied.
  const send = () =>
    keep(now => {
      if (now) onSend({text: now});
      return undefined;
    });
  const sendPhoto = async (from: PhotoSource) => {
    const photo = await choosePhoto('ছবি পাঠান', {from, formName, suffix: '_chat'});
    if (photo && (await preview(photo))) onSend({text: '', photo});
  };
  return (
    <View style={styles.box}>
      <TextInput
        multiline
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.quiet}
        value={text}
        onChangeText={keep}
        style={styles.input}
      />
      {sources.map(([from, icon, label]) => (
        <Pressable key={from} role="button" aria-label={label} hitSlop={space.xs} onPress={() => void sendPhoto(from)}>
          <Ionicons name={icon} size={26} color={colors.quiet} />
        </Pressable>
      ))}
      <Pressable role="button" aria-label="পাঠান" disabled={!text} onPress={send} style={[styles.send, !text && styles.idle]}>
        <Ionicons name="send" size={20} color={colors.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.m,
    padding: space.s,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderRadius: radius.l,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontSize: font.title,
    color: colors.text,
    backgroundColor: colors.screen,
  },
  send: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: colors.accent},
  idle: {opacity: 0.3},
  photo: {width: '100%', height: 250},
});
