/*
 * Shows the products that vendors have attached to a wish, and gives vendors a button to attach
 * more. Market asks once for the member's price role and vendorship and shares them through a
 * context, so that a long list of cards doesn't ask again for each. Every card then loads its own
 * products under offersKey, the key that OndemandProductSelect invalidates after adding some.
 * Coming back to the screen renews what is known of the member.
 */
import {createContext, useContext, type ReactNode} from 'react';
import {Pressable, StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {Strip} from '../core/posts/PinnedStrip';
import type {FeedPost} from '../core/posts/posts';
import {openRoute} from '../core/routes/openRoute';
import {queryClient, useLoad} from '../core/servers/queries';
import {main, unusable, type MainApiAnswer} from '../core/servers/servers';
import {PriceLine, productPicture, type Product} from '../core/shop/ProductCard';
import {Stars} from '../core/shop/Stars';
import {useShopRole} from '../core/shop/usePriceRole';
import {Button} from '../core/ui/Button';
import {Image} from '../core/ui/Image';
import {useReturn} from '../core/ui/inView';
import {beginningOf} from '../core/ui/texts';
import {colors, depth, font, radius, space, type} from '../core/ui/tokens';

/** At which prices the member buys, and whether they sell. */
const Buyer = createContext({role: 0, vendor: false});

/**
 * Number treats 1 and "1" alike. Any other message, or a missing one, which becomes NaN, means
 * that the member isn't a vendor.
 */
const checkVendorship = async (uid: number) => Number((await main<MainApiAnswer>('url', {checkVendorship: uid})).message) === 1;

/** Finds out for all cards at once what they have to know of the member. */
export function Market({children}: {children: ReactNode}) {
  const uid = useUser()!.id;
  const role = useShopRole(0);
  // Until the answer is there, vendor is false and the button in Offers stays hidden.
  const {data: vendor = false, reload} = useLoad(['vendorship', uid], () => checkVendorship(uid));
  // The role is held under a key of its own and has no reload here, so its queries are marked
  // stale by key, for this member only.
  useReturn(() => Promise.all([reload(), queryClient.invalidateQueries({queryKey: ['priceRole', uid]})]));
  return <Buyer value={{role, vendor}}>{children}</Buyer>;
}

/** What vendors offer for a wish, and the way for others to add to it. */
export function Offers({post}: {post: FeedPost}) {
  // Without a Market around it, the context's default applies: role 0 and no button.
  const {vendor} = useContext(Buyer);
  return (
    <>
      <AddedProducts postid={post.id} />
      {vendor ? (
        <Button
          small
          caption="কোনো ভেন্ডর এর কাছে প্রোডাক্ট টি থাকলে এখানে যুক্ত করুন"
          color={colors.primary}
          onPress={() => openRoute('OndemandProductSelect', {postid: post.id, reciverid: post.user!.id})}
        />
      ) : null}
    </>
  );
}

type Offer = Product & {image?: string; rating?: number | string | null};

/**
 * A postid that comes as "12" gives the same key as 12. Without Number, invalidating with the one
 * would miss what was loaded under the other.
 */
export const offersKey = (postid: number) => ['wishOffers', Number(postid)];

async function askOffers(postid: number) {
  const {products} = await main<{products?: Offer[]}>('url', {AddedProducts: postid});
  // An empty array is a valid answer, a wish without offers. An answer with no array at all
  // becomes an error, so that it isn't mistaken for one.
  if (!Array.isArray(products)) throw unusable('No products');
  return products;
}

function AddedProducts({postid}: {postid: number}) {
  const {role} = useContext(Buyer);
  const {data = []} = useLoad(offersKey(postid), () => askOffers(postid));
  // Stars are drawn for ratings that are whole numbers: "4" passes, while 4.5 and a missing
  // rating, which becomes NaN, don't. The role from Market goes to PriceLine with each product.
  return (
    <Strip
      items={data}
      card={product => (
        <Pressable role="link" onPress={() => openRoute('KivoShopProductDetailsScreen', {item: product.id})} style={styles.product}>
          <Text style={styles.caption}>প্রোডাক্ট টি এখান থেকে অর্ডার করুন</Text>
          <Image source={productPicture(product.image ?? '')} style={styles.picture} />
          <Text numberOfLines={1} style={type.body}>
            {beginningOf(product.name)}
          </Text>
          {Number.isInteger(Number(product.rating)) ? <Stars stars={product.rating} size={10} /> : null}
          <PriceLine product={product} role={role} />
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  product: {width: 170, gap: space.xs, padding: space.s, borderRadius: radius.s, backgroundColor: colors.white, ...depth.card},
  caption: {fontSize: font.tiny, color: colors.quiet},
  picture: {height: 110, borderRadius: radius.s, backgroundColor: colors.blank},
});
