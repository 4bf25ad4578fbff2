/*
 * Draws a bar with a vendor's name in capitals that opens their products by `vendorid` alone. A
 * product without a `vendorname` still gets a bar that can be pressed, with the icons and no text.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text} from 'react-native';
import {openRoute} from '../routes/openRoute';
import {colors, space, type} from '../ui/tokens';

/** Whose product it is; leads to their shop. */
export const VendorBar = ({product: {vendorname, vendorid}}: {product: {vendorid: number | string; vendorname?: string}}) => (
  <Pressable role="button" onPress={() => openRoute('KivoShopVendorsProduct', {vendorid})} style={styles.vendor}>
    <Ionicons name="storefront" size={20} color={colors.white} />
    <Text style={[type.title, styles.name]}>{String(vendorname ?? '').toUpperCase()}</Text>
    <Ionicons name="chevron-forward" size={20} color={colors.white} />
  </Pressable>
);

/**
 * `flex: 1` gives the name all the width between the icons, which keeps the chevron at the far
 * end.
 */
const styles = StyleSheet.create({
  vendor: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    backgroundColor: colors.primary,
  },
  name: {flex: 1, color: colors.white},
});
