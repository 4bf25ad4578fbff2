/*
 * Picks at most one bar from the member's kind and reselling role. Associates can apply at role 0
 * and read the rules at role 1; other members are offered a trial at role 0 and see its remaining
 * term at role 1, but only where trial is set. Other roles show nothing.
 */
import {StyleSheet, Text} from 'react-native';
import {isAssociate, useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {offerTrial} from '../core/shop/offerTrial';
import type {useReselling} from '../core/shop/usePriceRole';
import {Button} from '../core/ui/Button';
import {colors, radius, space, type} from '../core/ui/tokens';
import {showResellerPolicy} from './resellerPolicy';

type Props = {reselling: ReturnType<typeof useReselling>; /** Customers may try it for a while. */ trial?: boolean};

/** How the member stands with reselling, and what follows from that: associates apply for it, or read its rules. */
export function ResellerBar({reselling: {role, timer}, trial}: Props) {
  const user = useUser();
  const bar = (caption: string, onPress: () => unknown) => (
    <Button arrow caption={caption} color={colors.primary} onPress={() => void onPress()} style={styles.bar} />
  );
  // An undefined role isn't the same as 0: it shows nothing, so no offer appears before the role
  // is known.
  if (!user || role === undefined) return null;
  // Associates are dealt with completely in here, so trial makes no difference to them.
  if (isAssociate(user)) {
    if (role === 0) return bar('রিসেলিং করতে আবেদন করুন', () => openRoute('KivoShopResellerApplication'));
    return role === 1 ? bar('রিসেলিং নীতিমালা ও শর্তাবলী', showResellerPolicy) : null;
  }
  if (!trial) return null;
  if (role === 0) return bar('৭ দিনের রিসেলিং ফ্রি ট্রায়াল নিন', () => offerTrial(user.id, 'shop'));
  // Without a timer the caption stands alone.
  return role === 1 ? <Text style={[type.title, styles.term]}>{`ফ্রি ট্রায়াল মেয়াদ ${timer ?? ''}`}</Text> : null;
}

const styles = StyleSheet.create({
  bar: {margin: space.s, marginTop: 0, borderRadius: radius.l},
  term: {
    margin: space.s,
    marginTop: 0,
    padding: space.m,
    borderRadius: radius.l,
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.good,
  },
});
