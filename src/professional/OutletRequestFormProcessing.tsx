/*
 * Shows an application without letting it be changed: a table of the outlet's details, then a card
 * for each picture that it has. All the data comes from the outlet passed in. The `pictures` table
 * drives both the addresses and the cards, so one index means the same picture in both.
 */
import {Pressable, StyleSheet} from 'react-native';
import type {Outlet} from '../core/places/outlets';
import {fileAddress} from '../core/servers/servers';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Image} from '../core/ui/Image';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';

/**
 * The order here is also the order in the viewer. `as const` keeps the field names literal, so
 * that outlet[field] passes the type check.
 */
const pictures = [
  ['yourPic', 'মালিকের ছবি'],
  ['bannarPic', 'ব্যানার'],
  ['nidPic', 'জাতীয় পরিচয়পত্র'],
  ['tradePic', 'ট্রেড লাইসেন্স'],
] as const;

/** An owner's application for an outlet while the platform looks at it. */
export function OutletRequestFormProcessing({userprm: outlet}: {userprm: Outlet}) {
  const {shopName, shopNumber, shopCat, address, union, upazila, district, discount, details} = outlet;
  // An address is made for a missing picture too, since leaving it out would shift the indexes. If
  // only nidPic and tradePic are there, they still stand at 2 and 3.
  const addresses = pictures.map(([field]) => fileAddress('outlet_application', outlet[field] ?? ''));
  return (
    <Page title="Your Application is Under Review">
      <Card>
        <DetailRows
          rows={[
            ['Outlet Name:', shopName],
            ['Outlet Number:', shopNumber],
            ['Outlet Cetagory:', shopCat?.name],
            ['Outlet Address:', [address, union?.name, upazila?.name, district?.name].filter(Boolean).join(', ')],
            ['Discount:', `${discount ?? ''}%`],
            ['Product/Services:', details],
          ]}
        />
      </Card>
      {pictures.map(([field, label], place) =>
        outlet[field] ? (
          // Each keeps its place in the viewer, whichever of them there are.
          <Pressable key={field} role="button" aria-label={label} onPress={() => showPictures(addresses, {first: place})}>
            <Card>
              <Image source={{uri: addresses[place]}} resizeMode="contain" style={styles.picture} />
            </Card>
          </Pressable>
        ) : null,
      )}
    </Page>
  );
}

const styles = StyleSheet.create({picture: {width: '100%', height: 190}});
