/*
 * Shows one person's picture, contact data and identity card. `from` selects through `openers` the
 * list to look in, with 'members' when it has no entry there, and `Found` hands over the person.
 * The card's sides are gathered once, and both the small pictures and the large view are made from
 * that array.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {beginningOf} from '../core/ui/texts';
import {colors, depth, font, radius, space, type} from '../core/ui/tokens';
import {Found} from './records';
import {clubPicture, openers, type About, type Opener} from './requests';

/** All that is known of a member or an applicant. Staff decide by the identity card, which opens large. */
export const PersonDetails = ({data, from}: {data: About; from: Opener}) => (
  <Found list={openers[from] ?? 'members'} about={data}>
    {({image, name, number, email, address, nid_front, nid_back}) => {
      // Sides without a picture drop out, label included. With just a back side the array holds
      // one entry, at place 0.
      const sides = [
        ['Nid Front', nid_front],
        ['Nid Back', nid_back],
      ].filter(([, side]) => side);
      // `first` counts within `sides`, not front as 0 and back as 1, so it must come from the same
      // array as the pressed picture. A lone back side opens with 0.
      const open = (first: number) =>
        showPictures(
          sides.map(([, side]) => clubPicture(side)),
          {first, noSaving: true},
        );
      return (
        <Page style={styles.page}>
          <Image source={{uri: clubPicture(image)}} resizeMode="cover" style={styles.picture} />
          <View style={styles.sheet}>
            <Text role="heading" style={styles.name}>
              {beginningOf(name)}
            </Text>
            <View style={styles.pair}>
              <Box label="Number" value={number} />
              <Box label="Email" value={email} />
            </View>
            <View style={styles.pair}>
              <Box label="Address" value={address} />
            </View>
            <View style={styles.pair}>
              {sides.map(([label, side], place) => (
                <Pressable key={label} role="button" aria-label={label} onPress={() => void open(place)} style={styles.part}>
                  <Text style={type.quiet}>{label}</Text>
                  <Image source={{uri: clubPicture(side)}} resizeMode="contain" style={styles.card} />
                </Pressable>
              ))}
            </View>
          </View>
        </Page>
      );
    }}
  </Found>
);

/**
 * The value can be selected, so staff can copy a number or an address. Its minimum height keeps
 * the frame in shape when there is little or no text.
 */
const Box = ({label, value}: {label: string; value?: string}) => (
  <View style={styles.part}>
    <Text style={type.quiet}>{label}</Text>
    <Text selectable style={styles.value}>
      {beginningOf(value)}
    </Text>
  </View>
);

const frame = {borderWidth: 1, borderRadius: radius.s, borderColor: colors.border} as const;
/**
 * The sheet's negative margin pulls it 30 over the picture, which leaves 170 of its 200 in view.
 * `part` grows from a basis of 0: two parts share a row equally, and a lone one, such as the
 * address, fills it.
 */
const styles = StyleSheet.create({
  page: {padding: 0, gap: 0},
  picture: {height: 200, backgroundColor: colors.blank},
  sheet: {
    flexGrow: 1,
    gap: space.m,
    marginTop: -30,
    padding: space.l,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.white,
    ...depth.sheet,
  },
  name: {textAlign: 'center', fontSize: font.large, fontWeight: 'bold', color: colors.text},
  pair: {flexDirection: 'row', gap: space.m},
  part: {flexGrow: 1, flexBasis: 0, gap: space.xs},
  value: {...type.body, ...frame, minHeight: 44, padding: space.s},
  card: {...frame, height: 100},
});
