/*
 * Shows a video's products in a sheet, two in a row, and leads to the page of the one that is
 * pressed. It keeps no state: the page above owns `open` and the load, and hears of closing
 * through onClose.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import type {PriceRole} from '../core/shop/prices';
import {ProductCard, type Product} from '../core/shop/ProductCard';
import type {ShopVideo} from '../core/shop/shopVideos';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Sheet} from '../core/ui/Sheet';
import {colors, space} from '../core/ui/tokens';

type Props = {
  /** Those that are known only by their pictures have to wait. */
  products: NonNullable<ShopVideo['products']>;
  role: PriceRole;
  open: boolean;
  onClose: () => void;
  busy: boolean;
  retry?: () => unknown;
};

/** What a video sells. */
export function VideoProducts({products, role, open, onClose, busy, retry}: Props) {
  // Closes the sheet first, so that it isn't still open when the user comes back from the product.
  const show = ({id}: Product) => {
    onClose();
    openRoute('KivoShopProductDetailsScreen', {item: id});
  };
  // Drawn when no card is left, also when `products` holds nothing but picture names. `busy` is
  // asked first, so neither a failure nor "none found" is told while an answer may still come.
  const nothing = () => {
    if (busy) return <ActivityIndicator size="large" color={colors.accent} />;
    return retry ? <Message text="পণ্যগুলো দেখানো যাচ্ছে না।" retry={retry} /> : <Message text="কোনো পণ্য পাওয়া যায়নি" />;
  };
  // Keys are places in the list, so a product that stands there twice causes no clash.
  return (
    <Sheet open={open} onClose={onClose}>
      <View style={styles.products}>
        <List
          data={products.filter((product): product is Product => typeof product === 'object')}
          numColumns={2}
          keyExtractor={(_, place) => String(place)}
          renderItem={({item}) => <ProductCard product={item} role={role} onOpen={show} />}
          columnWrapperStyle={styles.pair}
          ListEmptyComponent={nothing()}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({products: {height: 400}, pair: {gap: space.s}});
