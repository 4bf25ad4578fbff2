/*
 * Shows the catalogue as two lists side by side: the categories as tabs, and the subcategories of
 * the chosen one as a grid. The chosen category is the only state; pressing a tab replaces it and
 * both lists follow. The catalogue is imported, so nothing has to load first. A subcategory opens
 * the sectioned page with its number.
 */
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {Image} from '../core/ui/Image';
import {List} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, font, radius, space} from '../core/ui/tokens';
import {catalogue} from './catalogue';

/** The whole catalogue: a category on the left, and what belongs to it. */
export function KivoShopAllCategory() {
  // Holds the catalogue's own object, which is why `item === chosen` finds the selected tab. The
  // catalogue must have at least one category, as the first render already reads from it.
  const [chosen, setChosen] = useState(catalogue[0]);
  // The left list's data stays the same, so `extraData` is what makes its rows redraw when another
  // tab is chosen. The right list's `key` starts a new list for each category, which then begins
  // at the top instead of where the last one was scrolled to. Ids are keys of `below` and thus
  // text, so '12' is turned into 12 for the route.
  return (
    <Page title="সকল ক্যাটাগরি" still style={styles.page}>
      <List
        style={styles.categories}
        contentContainerStyle={null}
        data={catalogue}
        initialNumToRender={catalogue.length}
        extraData={chosen}
        keyExtractor={({catid}) => String(catid)}
        renderItem={({item}) => (
          <Pressable
            role="tab"
            aria-selected={item === chosen}
            onPress={() => setChosen(item)}
            style={[styles.category, item === chosen && styles.chosen]}>
            <Image source={require('../../assets/KivoShopWork/caticon.png')} style={styles.icon} />
            <Text style={styles.name}>{item.name}</Text>
          </Pressable>
        )}
      />
      <List
        key={chosen.catid}
        style={styles.subcategories}
        contentContainerStyle={styles.grid}
        columnWrapperStyle={styles.pair}
        numColumns={2}
        data={Object.entries(chosen.below)}
        keyExtractor={([id]) => id}
        renderItem={({item: [id, name]}) => (
          <Pressable
            role="button"
            onPress={() => openRoute('KivoShopSectioned', {pagetype: 'subcatwise', subcatid: Number(id)})}
            style={styles.subcategory}>
            <View style={styles.disc}>
              <Image source={require('../../assets/KivoShopWork/subcat.png')} style={styles.sign} />
            </View>
            <Text numberOfLines={2} style={styles.caption}>
              {name.toUpperCase()}
            </Text>
          </Pressable>
        )}
      />
    </Page>
  );
}

/**
 * The left list grows by 1 and the right by 2 from nothing, so 360 points split into 120 and 240.
 * Each category has the wide left border, chosen or not, so choosing changes colors without
 * shifting the content. The `maxWidth` keeps a lone subcategory in the last row from stretching
 * over both columns.
 */
const styles = StyleSheet.create({
  page: {flexDirection: 'row'},
  categories: {flex: 1},
  category: {
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderLeftWidth: 5,
    borderLeftColor: '#004BD1',
    backgroundColor: colors.white,
  },
  chosen: {borderLeftColor: colors.primary, backgroundColor: colors.line},
  icon: {width: 40, height: 40},
  name: {textAlign: 'center', fontSize: font.tiny, color: colors.quiet},
  // A list's own flexGrow outdoes `flex`.
  subcategories: {flexGrow: 2, flexBasis: 0},
  grid: {gap: space.s, padding: space.s},
  pair: {gap: space.s},
  subcategory: {
    flex: 1,
    maxWidth: '49%',
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderRadius: radius.s,
    backgroundColor: '#137C6D',
  },
  disc: {width: 45, height: 45, alignItems: 'center', justifyContent: 'center', borderRadius: 23, backgroundColor: '#1EBDA5'},
  sign: {width: 20, height: 20},
  caption: {paddingHorizontal: space.xs, textAlign: 'center', fontSize: font.tiny, color: colors.white},
});
