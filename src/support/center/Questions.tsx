/*
 * Shows the categories until one is chosen, then the ready questions of that category, each with
 * its answer on a tap. The choice lives with the caller, which hears of it through `choose` and
 * takes it back through `unchoose`; only the answer being read is kept here. From the answers the
 * way leads back to the categories or, by `goOn`, to writing.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, Text} from 'react-native';
import {Button} from '../../core/ui/Button';
import {Card} from '../../core/ui/Card';
import {MenuRow} from '../../core/ui/MenuRow';
import {space, type} from '../../core/ui/tokens';
import type {Category, Question} from './requests';

type Props = {
  categories: readonly Category[];
  questions: readonly Question[];
  category?: Category;
  choose: (category: Category) => void;
  /** Back to the categories. */
  unchoose: () => void;
  /** On to somebody who answers. */
  goOn: () => void;
};

/** What a problem can be about, and the ready answers to it. */
export function Questions({categories, questions, category, choose, unchoose, goOn}: Props) {
  const [answer, setAnswer] = useState('');
  // The hook stands above this early return, since React needs the same hooks in the same order at
  // each render.
  if (!category) {
    return (
      <>
        <Text style={type.title}>আপনার সমস্যা বা জিজ্ঞাসা টি কোন বিষয়ে তা নির্বাচন করুন</Text>
        {categories.map(one => (
          <MenuRow key={one.id} title={one.problem_type} onPress={() => choose(one)} />
        ))}
      </>
    );
  }
  // The component stays mounted when the categories return, so without clearing it the old answer
  // would show under the next category.
  const back = () => {
    setAnswer('');
    unchoose();
  };
  // Both ids are compared as strings, so 2 and '2' belong together.
  return (
    <>
      <Text style={type.title}>কিছু সাধারণ প্রশ্ন ও তার উত্তর :</Text>
      <ScrollView horizontal style={styles.row} contentContainerStyle={styles.questions}>
        {questions
          .filter(({problem_id}) => String(problem_id) === String(category.id))
          .map(({question, answare}) => (
            <MenuRow key={question} icon="help-circle-outline" title={question} onPress={() => setAnswer(answare)} />
          ))}
      </ScrollView>
      <Card>
        {answer ? (
          <Text selectable style={type.body}>
            {answer}
          </Text>
        ) : null}
        <Button small caption="পূর্ববর্তী ধাপে ফিরে যান" onPress={back} />
      </Card>
      <MenuRow icon="headset-outline" title="সরাসরি কাস্টমার কেয়ার প্রতিনিধির সাথে কথা বলতে এখানে ক্লিক করুন" onPress={goOn} />
    </>
  );
}

/**
 * A ScrollView grows by default; without `flexGrow: 0` the row of questions would take the free
 * height of the page.
 */
const styles = StyleSheet.create({row: {flexGrow: 0}, questions: {gap: space.s, paddingVertical: space.xs}});
