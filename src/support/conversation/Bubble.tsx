import {Pressable, StyleSheet, Text, View} from 'react-native';
import {copy} from '../../core/device/links';
import {Portrait} from '../../core/member/Portrait';
import {briefTime} from '../../core/ui/days';
import {Image} from '../../core/ui/Image';
import {LinkedText} from '../../core/ui/LinkedText';
import {showPictures} from '../../core/ui/showPictures';
import {beginningOf} from '../../core/ui/texts';
import {toast} from '../../core/ui/toast';
import {colors, radius, space, type} from '../../core/ui/tokens';

/** What somebody has said, as a conversation shows it. */
export type Said = {
  id: string | number;
  text: string;
  /** A picture stands in the text's place. */
  image?: string;
  /** In milliseconds, as a number: rows that say the same are then drawn once. */
  at: number;
  /** Stands at the right. */
  own: boolean;
  name?: string;
  /** The face beside what others say. */
  face?: string;
};

const copyText = async (text: string) => {
  await copy(text, '');
  toast.done('বিবরণ কপি হয়েছে', {title: 'সফল'});
};

type Props = Omit<Said, 'id'> & {
  /** How far it is, if it hasn't arrived yet. */
  state?: string;
  /** Sends it once more. */
  again?: () => unknown;
  /** Its picture can't be saved. */
  noSaving?: boolean;
};

export const Bubble = ({text, image, at, own, name, face, state, again, noSaving}: Props) => (
  <View style={[styles.line, own && styles.ownLine]}>
    {own ? null : <Portrait uri={face} size={32} />}
    <View style={[styles.said, own && styles.ownSaid]}>
      {name ? <Text style={type.quiet}>{beginningOf(name, 60)}</Text> : null}
      {image ? (
        <Pressable role="button" aria-label="ছবি বড় করুন" onPress={() => void showPictures([image], {noSaving})}>
          <Image source={{uri: image}} style={styles.picture} />
        </Pressable>
      ) : (
        <View style={[styles.bubble, own && styles.own]}>
          <LinkedText selectable onLongPress={() => void copyText(text)} style={type.body}>
            {text}
          </LinkedText>
        </View>
      )}
      {again ? (
        <Pressable role="button" hitSlop={space.s} onPress={() => void again()}>
          <Text style={[type.quiet, styles.unsent]}>{state}</Text>
        </Pressable>
      ) : (
        <Text style={type.quiet}>{state ?? briefTime(at)}</Text>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'flex-end', gap: space.s},
  ownLine: {justifyContent: 'flex-end'},
  said: {maxWidth: '80%', gap: 2, alignItems: 'flex-start'},
  ownSaid: {alignItems: 'flex-end'},
  bubble: {paddingHorizontal: space.m, paddingVertical: space.s, borderRadius: radius.m, backgroundColor: colors.white},
  own: {backgroundColor: colors.own},
  unsent: {color: colors.danger},
  picture: {width: 200, height: 200, borderRadius: radius.m, backgroundColor: colors.blank},
});
