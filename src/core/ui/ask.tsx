import {Modal, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {wordsIn} from '../servers/servers';
import {present} from './present';
import {StrayTaps} from './StrayTaps';
import {A_PAGE, beginningOf} from './texts';
import {colors, depth, font, radius, space, type} from './tokens';

type Question = {title: string; text?: string; yes?: string; no?: string};

/** Shows a dialog and tells whether `yes` was chosen; nothing when the back key has closed it. */
export const ask = (question: Question & {no: string}) => present<boolean | undefined>(close => <Dialog {...question} close={close} />);

/** Shows a notice; done when it's closed. */
export const tell = (notice: Omit<Question, 'no'>) => present<boolean | undefined>(close => <Dialog {...notice} close={close} />);

const Dialog = ({title, text, yes = 'OK', no, close}: Question & {close: (yes?: boolean) => void}) => (
  <Modal transparent animationType="fade" onRequestClose={() => close(undefined)}>
    <View style={styles.shade}>
      <View style={styles.box} role="alertdialog" aria-label={title}>
        {/* However long a name in it is, the buttons stay in reach. */}
        <ScrollView style={styles.told} contentContainerStyle={styles.texts}>
          <Text style={type.heading}>{title}</Text>
          {wordsIn(text) ? <Text style={type.body}>{beginningOf(wordsIn(text), A_PAGE)}</Text> : null}
        </ScrollView>
        <View style={styles.buttons}>
          {no ? <Choice caption={no} onPress={() => close(false)} /> : null}
          <Choice main caption={yes} onPress={() => close(true)} />
        </View>
      </View>
      <StrayTaps />
    </View>
  </Modal>
);

const Choice = ({caption, main, onPress}: {caption: string; main?: boolean; onPress: () => void}) => (
  <Pressable role="button" onPress={onPress} style={styles.choice}>
    <Text style={[styles.caption, main && styles.main]}>{caption}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  shade: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl, backgroundColor: colors.dim},
  box: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.white,
    ...depth.floating,
  },
  told: {flexGrow: 0, flexShrink: 1},
  texts: {gap: space.m},
  buttons: {flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap'},
  choice: {minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.m},
  caption: {fontSize: font.title, color: colors.quiet},
  main: {fontWeight: '600', color: colors.accent},
});
