import {Modal, Pressable, StyleSheet, Text, View} from 'react-native';
import {shared} from '../shared';
import {colors, depth, font, radius, space} from './tokens';

type Question = {title: string; text?: string; yes?: string; no?: string};

const open = shared<(Question & {answer: (yes: boolean) => void})[]>([]);

/** Shows a dialog and tells whether `yes` was chosen. */
export const ask = (question: Question & {no: string}) => show(question);

/** Shows a notice; done when it's closed. */
export const tell = (notice: Omit<Question, 'no'>) => show(notice);

const show = (question: Question) => new Promise<boolean>(answer => open.set([...open.get(), {...question, answer}]));

/** Shows the questions of `ask` and `tell`, one after another. Stands once, beside the navigation. */
export function DialogHost() {
  const [question] = open.use();
  if (!question) return null;
  const close = (yes: boolean) => {
    // A second tap comes before the dialog is gone.
    if (open.get()[0] !== question) return;
    open.set(open.get().slice(1));
    question.answer(yes);
  };
  return (
    <Modal transparent animationType="fade" onRequestClose={() => close(false)}>
      <View style={styles.shade}>
        <View style={styles.box} role="alertdialog" aria-label={question.title}>
          <Text style={styles.title}>{question.title}</Text>
          {question.text ? <Text style={styles.text}>{question.text}</Text> : null}
          <View style={styles.buttons}>
            {question.no ? <Choice caption={question.no} onPress={() => close(false)} /> : null}
            <Choice main caption={question.yes ?? 'OK'} onPress={() => close(true)} />
          </View>
        </View>
      </View>
    </Modal>
  );
}

const Choice = ({caption, main, onPress}: {caption: string; main?: boolean; onPress: () => void}) => (
  <Pressable role="button" onPress={onPress} style={styles.choice}>
    <Text style={[styles.caption, main && styles.main]}>{caption}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  shade: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl, backgroundColor: colors.dim},
  box: {width: '100%', maxWidth: 400, gap: space.m, padding: space.l, borderRadius: radius.m, backgroundColor: colors.white, ...depth.floating},
  title: {fontSize: font.header, fontWeight: '600', color: colors.text},
  text: {fontSize: font.body, lineHeight: 22, color: colors.text},
  buttons: {flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap'},
  choice: {minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.m},
  caption: {fontSize: font.title, color: colors.quiet},
  main: {fontWeight: '600', color: colors.accent},
});
