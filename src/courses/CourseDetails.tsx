/*
 * Draws the offer from one request, `askIntro`, mixed with parts that are fixed here: the struck
 * price, the title and the list of subjects. The fixed parts and the order button don't depend on
 * the answer, so the page can be used even when loading fails. What the server leaves out is left
 * out of the page as well: without a link there's no video, and without a title no text block.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {VideoPicture} from '../core/lessons/VideoRow';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, space, type} from '../core/ui/tokens';
import {askIntro} from './offer';

/**
 * Each text is also the React key of its row, so no two may be the same.
 */
const subjects = [' মার্কেটপ্লেস পরিচিতি', ' ডিজিটাল মার্কেটিং', ' প্রাক্টিক্যাল আর্নিং', ' লিডারশীপ'];

/** What the course teaches and costs, and the way to order it. */
export function CourseDetails() {
  const {id} = useUser()!;
  const intro = useLoad(['courseIntro', id], () => askIntro(id));
  // The skeleton stands only for a load that has brought nothing so far. With data at hand, a
  // refresh keeps the page in place; a load that ended without data goes on below, to the message
  // with its retry.
  if (!intro.data && intro.busy)
    return (
      <Skeleton
        lines={[
          [330, 70],
          [330, 200],
          [330, 150],
        ]}
      />
    );
  // The empty object lets the names be taken apart without an answer. All are undefined then, and
  // the fee is drawn as a dash.
  const {fee, introtitle, introlink, introthumbnail, texts} = intro.data ?? {};
  const {onetitle, onetext, twotitle, twotext, threetitle, threetext} = texts ?? {};
  // A text may be a single string or a list of them: below, `[texts ?? []].flat()` makes one
  // paragraph of 'a', two of ['a', 'b'] and none of a missing text. The title alone decides
  // whether the card is drawn.
  const blocks = [
    [onetitle, onetext],
    [twotitle, twotext],
    [threetitle, threetext],
  ] as const;
  return (
    <Page refresh={intro}>
      <Card style={styles.price}>
        <View>
          <Text style={[type.quiet, styles.struck]}>5000 টাকা</Text>
          <Text style={[type.money, {color: colors.primary}]}>
            {fee ?? '–'} <Text style={type.body}>টাকা</Text>
          </Text>
        </View>
        <Button caption=" অর্ডার করুন" color={colors.primary} onPress={() => openRoute('CoursePreview')} />
      </Card>
      {introlink ? (
        <Pressable
          role="button"
          aria-label={introtitle}
          onPress={() => openRoute('KivoVideoPlayer', {info: {title: introtitle, link: introlink}})}>
          <VideoPicture name={introthumbnail} />
        </Pressable>
      ) : null}
      <Card title="কিভো প্রফেশনাল আর্নিং কোর্স">
        {subjects.map(subject => (
          <View key={subject} style={styles.subject}>
            <Ionicons name="ellipse" size={10} color={colors.primary} />
            <Text style={type.body}>{subject}</Text>
          </View>
        ))}
      </Card>
      {intro.data ? null : <Message text="কোর্সের বিস্তারিত দেখানো যাচ্ছে না।" retry={intro.reload} />}
      {blocks.map(([title, texts], place) =>
        title ? (
          <Card key={place} title={title}>
            {[texts ?? []].flat().map((text, line) => (
              <Text key={line} style={[type.body, styles.text]}>
                {text}
              </Text>
            ))}
          </Card>
        ) : null,
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  price: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  struck: {textDecorationLine: 'line-through'},
  subject: {flexDirection: 'row', alignItems: 'center', gap: space.s},
  text: {textAlign: 'justify'},
});
