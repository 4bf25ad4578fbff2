/*
 * Draws a heading over a sideways strip of outlet pictures. Whichever picture is pressed, the one
 * handler from the parent runs, so the entries differ only in what they show and in their labels.
 */
import {FlatList, Pressable, StyleSheet, View} from 'react-native';
import {Heading} from '../core/ui/Banner';
import {Image} from '../core/ui/Image';
import {colors, radius, space} from '../core/ui/tokens';

/**
 * The names serve as list keys and as labels for screen readers, so two entries mustn't share one.
 * Each require needs a literal path, because the bundler collects the pictures at build time.
 */
const outlets = [
  {name: 'মুদি দোকান', picture: require('../../assets/home/outlet1.webp')},
  {name: 'রেস্টুরেন্ট', picture: require('../../assets/home/outlet2.webp')},
  {name: 'ফার্মেসি', picture: require('../../assets/home/outlet3.webp')},
  {name: 'ফ্যাশন', picture: require('../../assets/home/outlet4.webp')},
];

/** The way to the outlets nearby. */
export const OutletPictures = ({onPress}: {onPress: () => unknown}) => (
  <View style={styles.box}>
    <Heading icon="location" title="কিভো লোকাল আউটলেট" line="(এবার প্রতিটি ব্যয় থেকে হবে আয়)" />
    <FlatList
      horizontal
      data={outlets}
      keyExtractor={({name}) => name}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
      renderItem={({item: {name, picture}}) => (
        <Pressable role="button" aria-label={name} onPress={onPress}>
          <Image source={picture} style={styles.picture} />
        </Pressable>
      )}
    />
  </View>
);

const styles = StyleSheet.create({
  box: {paddingBottom: space.m, backgroundColor: colors.white},
  row: {gap: space.s, paddingHorizontal: space.m},
  picture: {width: 250, height: 250, borderWidth: 1, borderRadius: radius.m, borderColor: colors.border},
});
