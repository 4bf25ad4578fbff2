/*
 * Plays one video, with the vendor's details laid over its top and a button below that opens the
 * sheet of products. The link and products that came with `videoinfo` are used at once, while
 * askVideo brings the banner, name, views and products under the key that AllLiveScreen reads as
 * well. Whether the sheet is open is kept here; VideoProducts also gets the state of the load, so
 * that it can tell waiting, failure and emptiness apart.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useEffect, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {useLoad} from '../core/servers/queries';
import {productPicture} from '../core/shop/ProductCard';
import {videoKey, type ShopVideo} from '../core/shop/shopVideos';
import {useShopRole} from '../core/shop/usePriceRole';
import {Button} from '../core/ui/Button';
import {Image} from '../core/ui/Image';
import {useInView} from '../core/ui/inView';
import {colors, font, radius, space, type} from '../core/ui/tokens';
import {socialPlayerOf} from '../core/ui/VideoFrame';
import {WebPage} from '../core/ui/WebPage';
import {settings} from '../settings';
import {askVideo, countView} from './requests';
import {VideoProducts} from './VideoProducts';

/**
 * Encoding keeps the link a single part of the path: "a/b" becomes "a%2Fb" instead of adding a
 * level to the address.
 */
const playerOf = (link: number | string) =>
  socialPlayerOf({href: `${settings.shopVideos}/videos/${encodeURIComponent(link)}/`, show_text: 'false', t: 0, autoplay: 1});

/** The day on which somebody watches it: "5-3-2024". */
const today = () => new Date().toISOString().slice(0, 10).split('-').map(Number).reverse().join('-');

/** One video, over the whole screen, and the way to its products. */
export function SingleLiveScreen({videoinfo: {id, link, products}}: {videoinfo: ShopVideo}) {
  // A failed load doesn't stop a video whose link is already known; it leaves the head without its
  // details and gives the sheet a way to try again.
  const {data: info, busy, failed, reload} = useLoad(videoKey(id), () => askVideo(id));
  const role = useShopRole(0);
  // Counts a view when the page opens and again only if the id changes, so opening the sheet or
  // getting the answer adds none. `void` drops the promise, since an effect may return nothing but
  // a cleanup function.
  useEffect(() => void countView(id), [id]);
  const [open, setOpen] = useState(false);
  // The link from `videoinfo` goes first, so the player needn't wait and its address stays the
  // same when the answer arrives. Without one this is undefined until the load is done, and no
  // player is drawn.
  const played = link ?? info?.link;
  // Behind a product's page it would go on talking.
  const inView = useInView();
  // Out of view the player is taken away altogether, not just paused, so coming back loads it
  // anew.
  return (
    <View style={styles.page}>
      <View style={styles.player}>{inView && played !== undefined ? <WebPage framed url={playerOf(played)} /> : null}</View>
      <View style={styles.head}>
        <View style={styles.banner}>
          {info?.banner ? <Image source={productPicture(info.banner)} style={StyleSheet.absoluteFill} /> : null}
        </View>
        <View style={styles.vendor}>
          <Text numberOfLines={1} style={styles.name}>
            {info?.vendorname}
          </Text>
          <Text style={styles.small}>
            <Ionicons name="time-outline" size={font.tiny} /> {today()}
          </Text>
        </View>
        {info ? (
          <View style={styles.views}>
            <Ionicons name="eye" size={16} color={colors.white} />
            <Text style={styles.small}>{info.views}</Text>
          </View>
        ) : null}
      </View>
      <Button caption="প্রোডাক্ট অর্ডার করতে এখানে ক্লিক করুন" color={colors.primary} onPress={() => setOpen(true)} style={styles.order} />
      <VideoProducts
        products={info?.products ?? products ?? []}
        role={role}
        open={open}
        onClose={() => setOpen(false)}
        busy={busy}
        retry={failed ? reload : undefined}
      />
    </View>
  );
}

/**
 * The head is outside the flow, so the player keeps all the height that the order button leaves.
 * The half-black ground keeps white text readable over a bright picture.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: 'black'},
  player: {flex: 1},
  head: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  banner: {width: 30, height: 30, overflow: 'hidden', borderRadius: 15, backgroundColor: colors.quiet},
  vendor: {flex: 1},
  name: {...type.title, color: colors.white},
  small: {fontSize: font.tiny, color: colors.white},
  views: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    backgroundColor: colors.primary,
  },
  order: {margin: space.s},
});
