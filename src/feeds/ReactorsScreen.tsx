/*
 * Lists the members who reacted to a post, each with a face and the sign of the reaction. The
 * post's react value yields pairs of id and reaction; names and pictures are asked for by id and
 * then joined with the reactions again.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Face} from '../core/posts/Face';
import {authorOf, type FeedPost} from '../core/posts/posts';
import {getReactUsers} from '../core/servers/lists';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, space, type} from '../core/ui/tokens';
import {ReactionSign} from './FBReaction';
import {entriesOf} from './reactions';

type Reactor = {id: number | string; name: string; pic?: string; reaction?: string};

async function askReactors(react: FeedPost['react']): Promise<Reactor[]> {
  // Without entries no request is made, and the list is simply empty.
  const entries = entriesOf(react);
  // Each comes as a list: who, the name, the picture.
  const rows = entries.length ? ((await getReactUsers.ask(entries.map(([id]) => id))) as unknown as [number, string, string?][]) : [];
  // The ids arrive as numbers but are text in the entries: 17 finds its entry only as "17".
  return rows.map(([id, name, pic]) => ({id, name, pic, reaction: entries.find(([who]) => who === String(id))?.[1]}));
}

/** Who has reacted to a post, and how. */
export function ReactorsScreen({item: {react}}: {item: FeedPost}) {
  // With react in the key, changed reactions are loaded anew. One answer holds the whole list, and
  // no answer reaches Infinity rows.
  const list = usePagedList<Reactor>({key: ['reactors', react ?? ''], page: () => askReactors(react), rowsToGoOn: Infinity});
  return (
    <Page still>
      <PagedList list={list} row={drawReactor} empty={<View />} />
    </Page>
  );
}

const drawReactor = ({name, pic, reaction}: Reactor) => (
  <View style={styles.row}>
    <View>
      <Face pic={pic} size={44} />
      <View style={styles.sign}>
        <ReactionSign of={reaction} size={20} />
      </View>
    </View>
    <Text style={type.title}>{authorOf({user: {userName: name}})}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.s, backgroundColor: colors.white},
  sign: {position: 'absolute', right: -4, bottom: -4},
});
