/*
 * Opens the cart as a sheet where goods can be taken out, and from which the member goes on to
 * more products or to the checkout. showCart puts the sheet up through `present`, and each way out
 * calls the `close` it is given. The lines are worked out at each render from the cart and the
 * seller's products, so the sheet keeps no copy of its own.
 */
import {StyleSheet} from 'react-native';
import {Buttons} from '../core/ui/Button';
import {ItemRow} from '../core/ui/ItemRow';
import {List} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {once, present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {catchStrayTap} from '../core/ui/StrayTaps';
import {colors} from '../core/ui/tokens';
import {linesOf, takeOut, useCart} from './cart';
import {useSeller} from './goods';
import {toCheckout} from './placeOrder';
import {goodPicture} from './requests';

type Props = {vendorid: number | string; /** What "more products" does besides closing it. */ onMore?: () => unknown; close: () => void};

/** Shows what is in the cart, and leads to the checkout. */
export const showCart = once((vendorid: Props['vendorid'], onMore?: Props['onMore']) =>
  present<void>(close => <CartSheet vendorid={vendorid} onMore={onMore} close={close} />),
);

function CartSheet({vendorid, onMore, close}: Props) {
  const {data} = useSeller(vendorid);
  // Until the seller's list is there, the cart is matched against an empty one. Ordering is
  // disabled as long as this gives no lines.
  const lines = linesOf(useCart(vendorid), data?.products ?? []);
  // Closes first, so that the sheet does not stay over the checkout.
  const order = () => {
    close();
    void toCheckout(vendorid);
  };
  // Without `onMore` this only closes the sheet. GoodFacts passes goBack, which then leaves the
  // page of the good as well.
  const more = () => {
    close();
    onMore?.();
  };
  return (
    <Sheet open title="Qelm শপিং কার্ট" onClose={close}>
      <List
        data={lines}
        keyExtractor={({good}) => String(good.id)}
        renderItem={({
          item: {
            good: {id, img1, name, price, points},
          },
        }) => (
          <ItemRow
            picture={img1 ? goodPicture(img1) : undefined}
            name={name}
            lines={[`৳ ${price}`, `${points} Pts`]}
            actions={[{caption: 'বাদ দিন', color: colors.quiet, onPress: () => (catchStrayTap(), takeOut(vendorid, id))}]}
          />
        )}
        ListEmptyComponent={<Message text="আপনার কার্টে কোনো পণ্য নেই।" />}
        style={styles.list}
      />
      <Buttons
        row={[
          {caption: 'আরও প্রোডাক্ট', color: colors.quiet, onPress: more},
          {caption: 'অর্ডার করুন', disabled: !lines.length, onPress: order},
        ]}
      />
    </Sheet>
  );
}

/**
 * The list is no taller than its rows and shrinks when they are many, so the buttons below keep
 * their room.
 */
const styles = StyleSheet.create({list: {flexGrow: 0, flexShrink: 1}});
