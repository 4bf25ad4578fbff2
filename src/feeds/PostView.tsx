/*
 * Builds the screen that shows one post in full. usePost finds the post from the route's
 * parameters, and until there is one the screen shows a loader or a message with a retry. After
 * that the kind decides which parts appear: headline, price, facts and link preview. The foot
 * stands outside the ScrollView, so its buttons stay in reach however long the text is.
 */
import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {ActivityIndicator, ScrollView, StyleSheet, Text, View} from 'react-native';
import {useTelling, type Feed} from '../core/posts/posts';
import {Loader} from '../core/ui/Loader';
import {LongText} from '../core/ui/LongText';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {beginningOf, withoutLinks} from '../core/ui/texts';
import {colors, font, space, type} from '../core/ui/tokens';
import {kinds, placeOf} from './kinds';
import {MetaPreview} from './MetaPreview';
import type {PostParams} from './postId';
import {Author, PostFoot, PostPicture} from './PostParts';
import {usePost} from './usePost';

/** One post, whole. */
export const postView = (path: Feed) => {
  const kind = kinds[path];

  return function PostView(params: PostParams) {
    const {post, busy, reload} = usePost(kind, params);
    const telling = useTelling();
    const navigation = useNavigation();
    // False for a kind without prices, and undefined until a post with a category is there. In
    // both cases the effect leaves the screen's title as it is.
    const title = kind.priced && post?.cCat?.name;
    // Setting options changes the navigator, another component, which React doesn't allow during a
    // render; hence the effect.
    useEffect(() => {
      if (title) navigation.setOptions({title});
    }, [navigation, title]);

    // All hooks have to stay above this return, since a later render with a post goes past it.
    if (!post) return <Page>{busy ? <Loader width={330} height={300} /> : <Message text="পোস্টটি দেখানো যাচ্ছে না।" retry={reload} />}</Page>;
    const text = withoutLinks(post.description).trim();
    // A kind that is both priced and headed gets category, condition and location; one that is
    // only headed gets the last two; one that is neither gets none. The lines serve as React keys
    // below, and their different labels keep them apart even when the values are equal or empty.
    const facts = [
      ...(kind.priced ? [`Category: ${post.cCat?.name ?? ''}`] : []),
      ...(kind.headed ? [`Condition: ${post.conditions ?? ''}`, `Location: ${placeOf(post)}`] : []),
    ];
    // The description's label depends on the text left after links are removed, so it never stands
    // alone. A tap on the picture opens it by itself, unlike in the feed, where it leads here.
    return (
      <Page still style={styles.page}>
        <ScrollView contentContainerStyle={styles.content}>
          {telling ? <ActivityIndicator color={colors.accent} /> : null}
          <Author user={post.user} words={` posted in ${kind.viewed}`} date={post.date} />
          {kind.headed ? (
            <LongText selectable style={styles.headline}>
              {post.head}
            </LongText>
          ) : null}
          {kind.priced ? (
            <Text selectable style={styles.price}>
              {beginningOf(`Price: ${post.price ?? '–'} TK.`)}
            </Text>
          ) : null}
          {facts.map(fact => (
            <Text key={fact} selectable style={styles.fact}>
              {beginningOf(fact)}
            </Text>
          ))}
          {kind.headed && text ? <Text style={type.title}>Description: </Text> : null}
          {text ? (
            <LongText selectable style={type.body}>
              {text}
            </LongText>
          ) : null}
          {kind.headed ? null : <MetaPreview text={post.description} />}
          <PostPicture kind={kind} post={post} height={350} whole onPress={uri => showPictures([uri])} />
        </ScrollView>
        <View style={styles.foot}>
          <PostFoot kind={kind} post={post} />
        </View>
      </Page>
    );
  };
};

/**
 * The line under each fact separates it from the next, and the one over the foot marks where the
 * scrolling part ends.
 */
const styles = StyleSheet.create({
  page: {backgroundColor: colors.white},
  content: {gap: space.m, padding: space.m},
  headline: {fontSize: font.large, fontWeight: 'bold', color: colors.primary},
  price: {fontSize: font.title, fontWeight: 'bold', color: colors.accent},
  fact: {...type.body, paddingBottom: space.s, borderBottomWidth: 1, borderBottomColor: colors.line},
  foot: {gap: space.s, padding: space.m, borderTopWidth: 1, borderTopColor: colors.line},
});
