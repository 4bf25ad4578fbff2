/*
 * Builds the two pages that show one text in full, a post or a tip. textPage makes both from a
 * title, the list to search and a way to draw. The words from the route serve only as a search key
 * for useTold: what is drawn is the copy found in the desk answer.
 */
import type {ReactElement} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Image} from '../core/ui/Image';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {postPicture, useTold, type Told, type TravelPost} from './requests';

/** A text of the platform's. Whoever opens it only says which one: any phone can send a notification with words of its own. */
const textPage = (title: string, kind: 'posts' | 'tips', draw: (text: any) => ReactElement) =>
  function TextPage({data}: {data: Told | null}) {
    // Title and text must both match exactly, so a text that has been reworded since counts as not
    // found.
    const {found, busy, failed, reload} = useTold(kind, data);
    // The order matters: while the answer is on its way, neither message may show. After that, a
    // failure offers another try, and an answer without the text says that it's gone.
    const nothing = () => {
      if (busy)
        return (
          <Skeleton
            lines={[
              [330, 180],
              [330, 30],
              [330, 120],
            ]}
          />
        );
      return failed ? <Message text="লেখাটি এখন দেখানো যাচ্ছে না।" retry={reload} /> : <Message text="লেখাটি আর নেই।" />;
    };
    // A text that was found is drawn even if busy or failed is set.
    return <Page title={title}>{found ? draw(found) : nothing()}</Page>;
  };

export const BlogPostScreen = textPage('ব্লগ পোস্ট', 'posts', (post: TravelPost) => (
  <>
    <Image source={postPicture(post)} resizeMode="cover" style={styles.picture} />
    <Text selectable style={type.heading}>
      {post.title}
    </Text>
    <Text style={[type.quiet, styles.date]}>
      {post.date} {post.time}
    </Text>
    <Text selectable style={type.body}>
      {post.text}
    </Text>
  </>
));

export const TipsScreen = textPage('ওমরাহ ও হজ বিষয়ক তথ্য', 'tips', (tip: Told) => (
  <>
    <Text selectable style={styles.tip}>
      {tip.title}
    </Text>
    <Text selectable style={[type.body, styles.text]}>
      {tip.text}
    </Text>
  </>
));

const styles = StyleSheet.create({
  picture: {width: '100%', height: 180, borderRadius: radius.m, backgroundColor: colors.blank},
  date: {paddingBottom: space.m, borderBottomWidth: 1, borderBottomColor: colors.border},
  tip: {fontSize: font.large, fontWeight: 'bold', textAlign: 'justify', color: colors.primary},
  text: {textAlign: 'justify'},
});
