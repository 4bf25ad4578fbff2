/*
 * Lays out an outlet's page: the front picture, the owner's picture beside the name, the facts
 * with directions, and a contact bar that stands outside the scrolled page. Both pictures come
 * from one list, which also feeds the viewer, so a tap on either opens the same pair at its own
 * place.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {Outlet} from '../core/places/outlets';
import {fileAddress} from '../core/servers/servers';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {colors, space, type} from '../core/ui/tokens';
import {ContactBar} from './ContactBar';
import {Directions} from './Directions';
import {OutletFacts} from './OutletFacts';

/** What an outlet tells of itself, and the ways to its owner. */
export function SingleShopDetails({outlet}: {outlet: Outlet}) {
  // The order counts: the code below takes index 0 for the outlet and 1 for the owner. A missing
  // name is passed on as an empty string.
  const pictures = [outlet.bannarPic, outlet.yourPic].map(name => fileAddress('outlet_application', name ?? ''));
  // Here first is the index, used both as the viewer's starting picture and as a yes or no: 0
  // picks the outlet's label and style, 1 the owner's.
  const [front, owner] = pictures.map((uri, first) => (
    <Pressable
      key={uri}
      role="button"
      aria-label={first ? 'মালিকের ছবি' : 'আউটলেটের ছবি'}
      onPress={() => showPictures(pictures, {first, noSaving: true})}>
      <Image source={{uri}} style={first ? styles.owner : styles.front} />
    </Pressable>
  ));
  return (
    <>
      <Page>
        {front}
        <View style={styles.name}>
          {owner}
          <Text numberOfLines={1} style={[type.heading, styles.fill]}>
            {outlet.shopName}
          </Text>
        </View>
        <OutletFacts outlet={outlet} way={<Directions to={outlet} />} />
      </Page>
      <ContactBar uid={outlet.uid} call=" Call " chat="Chat" />
    </>
  );
}

/**
 * The owner's picture is round because its radius of 44 is half its side of 88.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  front: {width: '100%', height: 170, backgroundColor: colors.blank},
  // Lies over the lower edge of the picture above.
  name: {flexDirection: 'row', alignItems: 'flex-end', gap: space.m, marginTop: -56, paddingHorizontal: space.m},
  owner: {width: 88, height: 88, borderWidth: 3, borderRadius: 44, borderColor: colors.white, backgroundColor: colors.blank},
});
