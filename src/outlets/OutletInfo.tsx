/*
 * Shows the member their own outlet, with its name above the facts that OutletFacts draws. The
 * outlet is loaded by the member's id, and the page tells apart loading, a failed load and having
 * no outlet.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {askOwnOutlet} from '../core/places/outlets';
import {useLoad} from '../core/servers/queries';
import {Stars} from '../core/shop/Stars';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, space, type} from '../core/ui/tokens';
import {banner} from './heads';
import {OutletFacts} from './OutletFacts';

/** The owner's outlet as customers see it. */
export function OutletInfo() {
  // Needs a member who is logged in, as there is no id to ask by otherwise.
  const {id} = useUser()!;
  const {data: outlet, busy, failed, reload} = useLoad(['ownOutlet', id], () => askOwnOutlet(id));
  // The order of the cases matters. An outlet at hand is shown even while it reloads or after a
  // reload has failed, and the absence of one is told just when nothing is loading and nothing has
  // failed.
  return (
    <Page title="আমার আউটলেট এর তথ্যসমূহ">
      {banner}
      {outlet ? (
        <>
          <View style={styles.name}>
            <Ionicons name="storefront" size={48} color={colors.accent} />
            <Text style={type.heading}>{outlet.shopName}</Text>
            <View style={styles.rating}>
              <Stars stars={4} size={16} />
              <Text style={type.quiet}>(4.5%)</Text>
            </View>
          </View>
          <OutletFacts outlet={outlet} />
        </>
      ) : busy ? (
        <Skeleton
          lines={[
            [330, 60],
            [330, 120],
            [330, 120],
          ]}
        />
      ) : failed ? (
        <Message text="আউটলেটের তথ্য দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        <Message text="আপনার কোনো আউটলেট নেই।" />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  name: {alignItems: 'center', gap: space.xs},
  rating: {flexDirection: 'row', alignItems: 'center', gap: space.s},
});
