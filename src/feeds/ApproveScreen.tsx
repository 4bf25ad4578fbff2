/*
 * Makes the page on which the staff let a feed's waiting posts through or decline them.
 * approveScreen settles the feed's kind and gives back a component, so it has to be called outside
 * rendering: each call makes a new component type, which React would mount afresh. The page loads
 * posts bit by bit and draws each as a card, whose buttons hand the post to the functions in
 * ./approval.
 */
import {StyleSheet, Text, View} from 'react-native';
import {openChat} from '../core/messages/openChat';
import type {Feed, FeedPost} from '../core/posts/posts';
import {Buttons} from '../core/ui/Button';
import {PagedList, usePagedList} from '../core/ui/List';
import {LongText} from '../core/ui/LongText';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {beginningOf, withoutLinks} from '../core/ui/texts';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {approve, decline} from './approval';
import {kinds, placeOf, type Kind} from './kinds';
import {MetaPreview} from './MetaPreview';
import {Author, PostPicture} from './PostParts';
import {askPosts, postsKey} from './requests';

/** The posts that wait for the staff. */
export const approveScreen = (path: Feed) => {
  const kind = kinds[path];
  // Made once per feed, outside the component, so the list gets the same function at each render.
  const row = (post: FeedPost) => <Waiting kind={kind} post={post} />;

  return function ApproveScreen() {
    // The kind and the 0 stand in both the key and the request. They have to change together, or
    // posts of one sort would be kept under the key of another.
    const list = usePagedList<FeedPost>({key: postsKey(kind, 0), page: last => askPosts(kind, 0, last)});
    return (
      <Page title={kind.waiting} still>
        <PagedList list={list} row={row} empty={<View />} contentContainerStyle={styles.list} />
      </Page>
    );
  };
};

function Waiting({kind, post}: {kind: Kind; post: FeedPost}) {
  // The author is read only when the button is pressed, so a post without a user doesn't break the
  // card while it is drawn.
  const [chat, calling] = useAction(() => openChat(post.user!.id, 'এই গ্রাহকের এর চ্যাট অপশন এখনো সক্রিয় নয়  '));
  // Links are taken out of the shown text only; MetaPreview gets the whole description. A post
  // that is nothing but a link leaves an empty text, and no paragraph is drawn.
  const text = withoutLinks(post.description).trim();
  // Lines that don't apply are false and are skipped below. The others keep their places, which is
  // why the place can serve as the key. A price of 0 is shown as 0; only a missing one becomes a
  // dash.
  const facts = kind.headed
    ? [
        post.head,
        placeOf(post),
        kind.priced && `Product: ${post.sCat?.name ?? ''}, ${post.cCat?.name ?? ''}`,
        `Condition: ${post.conditions ?? ''}`,
        kind.priced && `Price: ${post.price ?? '–'} TK.`,
      ]
    : [];
  return (
    <View style={styles.card}>
      <Author user={post.user} words={` posted in ${kind.word}`} date={post.date} />
      {facts.map((fact, place) =>
        fact ? (
          <Text key={place} selectable style={type.title}>
            {beginningOf(fact)}
          </Text>
        ) : null,
      )}
      {text ? (
        <LongText selectable style={type.body}>
          {text}
        </LongText>
      ) : null}
      <MetaPreview text={post.description} />
      <PostPicture kind={kind} post={post} height={320} whole onPress={uri => showPictures([uri])} />
      <Buttons
        row={[
          ...(kind.headed ? [] : [{caption: 'Chat', color: colors.quiet, busy: calling, onPress: chat}]),
          {caption: 'Approved', onPress: () => void approve(kind, post)},
          {caption: 'Remove', color: colors.danger, onPress: () => void decline(kind, post)},
        ]}
      />
    </View>
  );
}

/**
 * flexGrow lets the content fill the page even when there are few posts or none.
 */
const styles = StyleSheet.create({
  list: {flexGrow: 1, gap: space.s, paddingBottom: space.xl},
  card: {gap: space.s, padding: space.m, backgroundColor: colors.white},
});
