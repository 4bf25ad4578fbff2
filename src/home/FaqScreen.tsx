/*
 * Shows a paged list of questions whose answers fold out in place. The screen owns both the list
 * and the single entry that is open, and each row only draws what it is handed. A press travels
 * from the row up to the screen, which changes the open entry and so redraws the rows.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useReturn} from '../core/ui/inView';
import {LinkedText} from '../core/ui/LinkedText';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, depth, radius, space, type} from '../core/ui/tokens';
import {getFaqs, type FaqEntry} from './requests';

/** Questions about the platform; a tap opens one's answer and closes the others. */
export function FaqScreen() {
  // The same list object feeds the rows below, and its reload goes to useReturn.
  const list = usePagedList({key: ['faqs'], page: getFaqs, rowsToGoOn: Infinity});
  useReturn(list.reload);
  // Holds the entry object itself, not an index or an id, so one answer at most can be open. Rows
  // compare by identity: if a reload brings new objects for the same questions, none of them
  // matches and all are closed.
  const [open, setOpen] = useState<FaqEntry>();
  return (
    <Page still title="আপনার জিজ্ঞাসা এবং তার উত্তর">
      <PagedList
        list={list}
        empty="এখনো কোনো প্রশ্ন নেই"
        row={entry => <Question entry={entry} open={open === entry} onPress={() => setOpen(open === entry ? undefined : entry)} />}
        ListHeaderComponent={
          <View style={styles.head}>
            <Text style={[type.heading, styles.text]}>কিভো সম্পর্কে আপনার প্রয়োজনীয় প্রশ্নের উত্তর জেনে নিন</Text>
            <Ionicons name="chatbubbles-outline" size={88} color={colors.primary} />
          </View>
        }
      />
    </Page>
  );
}

/**
 * Keeps no state of its own, so it can't disagree with the screen about what is open. An entry
 * without an answer still opens, to an empty text.
 */
const Question = ({entry, open, onPress}: {entry: FaqEntry; open: boolean; onPress: () => void}) => (
  <View style={styles.card}>
    <Pressable role="button" aria-expanded={open} onPress={onPress} style={styles.question}>
      <Ionicons name="help-circle-outline" size={24} color={colors.accent} />
      <Text style={[type.title, styles.text]}>{entry.question}</Text>
      <Ionicons name={open ? 'chevron-up' : 'chevron-down'} size={20} color={colors.quiet} />
    </Pressable>
    {open ? <LinkedText style={[type.body, styles.answer]}>{entry.answer ?? ''}</LinkedText> : null}
  </View>
);

/**
 * The hidden overflow on the card clips the answer's square background to the rounded corners.
 */
const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m},
  text: {flex: 1},
  card: {overflow: 'hidden', borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
  question: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l},
  answer: {padding: space.l, backgroundColor: colors.line},
});
