/*
 * Draws the club's blog for readers and for staff from the same pieces: a card for lists and a
 * page for a whole entry. `from` on the card and `staff` on the page add the Update and Delete
 * buttons, and `from` also decides which details page the card's link opens. The pages receive
 * just an id and get the entry through `Found`. Deleting goes through `askAndDrop`, as the
 * decisions on applicants do.
 */
import {Pressable, StyleSheet, Text, type StyleProp, type ViewStyle} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {PagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {tell} from '../core/ui/ask';
import {Image} from '../core/ui/Image';
import {beginningOf} from '../core/ui/texts';
import {colors, radius, space, type} from '../core/ui/tokens';
import {ClubHead} from './ClubHead';
import {askAndDrop, Found, useClubList} from './records';
import {clubPicture, deleteBlog, type ClubBlog} from './requests';

/** How much of an entry its card shows. */
const SHORT = 130;

/** What staff can do with an entry. */
const BlogButtons = ({blog, onDeleted}: {blog: ClubBlog; onDeleted?: () => void}) => {
  // A falsy answer from `askAndDrop` ends it here, with no message and no change of page.
  const remove = async () => {
    if (!(await askAndDrop('blogs', blog.id, {title: blog.title, text: 'আপনি কি ব্লগটি ডিলেট করতে আগ্রহি?', send: () => deleteBlog(blog)})))
      return;
    // This runs before the message, so the page of a deleted entry is left without waiting for the
    // reader to close the message. Cards in a list pass no `onDeleted` and stay where they are.
    onDeleted?.();
    await tell({title: 'successfully delete !'});
  };
  return (
    <Buttons
      row={[
        {caption: 'Update', color: colors.good, onPress: () => openRoute('AddBlog', {from: 'update', data: {id: blog.id}})},
        {caption: 'Delete', color: colors.danger, onPress: () => void remove()},
      ]}
    />
  );
};

/** An entry in a list: for members, or with what staff can do. */
export const EventBlog = ({blog, from, style}: {blog: ClubBlog; from?: 'admin'; style?: StyleProp<ViewStyle>}) => {
  const {id, pic, title} = blog;
  // A missing description counts as empty, so the length check below works and no link appears.
  // The cut and the check must use the same limit: 130 characters show without a link, 131 bring
  // it.
  const text = blog.description ?? '';
  return (
    <Card style={style}>
      <Image source={{uri: clubPicture(pic)}} resizeMode="cover" style={styles.picture} />
      {from ? <BlogButtons blog={blog} /> : null}
      <Text style={styles.title}>{title}</Text>
      <Text style={type.body}>{beginningOf(text, SHORT)}</Text>
      {text.length > SHORT ? (
        <Pressable role="link" hitSlop={space.s} onPress={() => openRoute(from ? 'BlogDetailsAdmin' : 'blogdetails', {id})}>
          <Text style={styles.more}>{'   আরো পডুন....'}</Text>
        </Pressable>
      ) : null}
    </Card>
  );
};

const card = (blog: ClubBlog) => <EventBlog blog={blog} style={styles.card} />;

/** The club's blog, which tells of its events. */
export const ClubEvents = () => (
  <Page still>
    <PagedList
      list={useClubList('blogs')}
      row={card}
      empty="এখনো কোনো ব্লগ নেই।"
      contentContainerStyle={styles.list}
      ListHeaderComponent={<ClubHead heading="ইভেন্ট ব্লগ" />}
    />
  </Page>
);

/**
 * Called twice when the module loads, which gives two lasting components. Called during a render,
 * it would make a new component type each time, and React would mount the page afresh.
 */
const blogPage = (staff: boolean) =>
  function BlogPage({id}: {id: number}) {
    // After a deletion the staff page moves to BlogAdmin, since its own entry is gone.
    return (
      <Found list="blogs" about={{id}}>
        {blog => (
          <Page style={styles.page}>
            <ClubHead picture={blog.pic} />
            <Card style={styles.card}>
              {staff ? <BlogButtons blog={blog} onDeleted={() => openRoute('BlogAdmin')} /> : null}
              <Text role="heading" numberOfLines={2} style={styles.heading}>
                {blog.title}
              </Text>
              <Text selectable style={styles.text}>
                {blog.description}
              </Text>
            </Card>
          </Page>
        )}
      </Found>
    );
  };
export const BlogDetails = blogPage(false);
export const BlogDetailsAdmin = blogPage(true);

/**
 * The page has no padding, so the head's picture can reach the edges; the cards bring their own
 * side margin.
 */
const styles = StyleSheet.create({
  page: {padding: 0},
  list: {flexGrow: 1, gap: space.m, paddingBottom: space.m},
  card: {marginHorizontal: space.m},
  picture: {height: 150, borderRadius: radius.m, backgroundColor: colors.blank},
  title: {...type.title, textAlign: 'center'},
  heading: {...type.heading, color: colors.primary},
  text: {...type.body, textAlign: 'justify'},
  more: {...type.body, color: colors.accent},
});
