/*
 * Shows one product of one seller above a bar that stays in place while the page scrolls. The
 * route's `item` and `vid` choose the product, and the `vendorid` in the answer then decides whom
 * a chat would be with. The bar doesn't wait for the product, so the way to the store is there
 * even when loading fails.
 */
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import {findChatUser} from '../core/messages/chat';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Buttons} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, space} from '../core/ui/tokens';
import {askGood} from './goods';
import {GoodFacts} from './GoodFacts';

type Params = {item: number | string; vid: number | string};

/** All about one of the own goods, and the ways to order it. */
export function QelmProductDetailsScreen({item, vid}: Params) {
  // The ids may be numbers or text; as text in the key, both forms share one entry.
  const {data, busy, failed, reload} = useLoad(['qelmGood', String(vid), String(item)], () => askGood(vid, item));
  useReturn(reload);
  const good = data?.singleproduct;
  // An answer without a product is a final word and offers no retry, unlike a request that has
  // failed. The placeholder stands for both the first try and a retry.
  const content = () => {
    if (good) return <GoodFacts good={good} reports={data.reports ?? []} item={item} vid={vid} />;
    if (data) return <Message text="পণ্যটি আর পাওয়া যাচ্ছে না।" />;
    return failed && !busy ? (
      <Message text="পণ্যটি দেখানো যাচ্ছে না।" retry={reload} />
    ) : (
      <Skeleton
        lines={[
          [330, 50],
          [250, 230],
          [60, 60, 4],
          [330, 40],
        ]}
      />
    );
  };
  return (
    <View style={styles.screen}>
      <Page refresh={{busy: busy && !!good, reload}} style={styles.page}>
        {content()}
      </Page>
      <FootBar vid={vid} vendorid={good?.vendorid} />
    </View>
  );
}

/** Stays at the foot. The chat is there for sellers who have one. */
function FootBar({vid, vendorid}: {vid: Params['vid']; vendorid?: number | string}) {
  const uid = useUser()?.id;
  // Waits for a login and for the product, which makes `vendorid!` hold, and isn't sent when the
  // member is the seller. Number() matters there: for a seller '7' and a member 7, a plain !==
  // would call them different. Without a partner the chat button is left out.
  const {data: partner} = useLoad(['chatPartner', String(vendorid)], () => findChatUser(vendorid!), {
    enabled: uid !== undefined && vendorid !== undefined && Number(vendorid) !== uid,
  });
  return (
    <View style={styles.foot}>
      <Buttons
        row={[
          {small: true, caption: 'স্টোর দেখুন', color: colors.primary, onPress: () => openRoute('QelmVendorsProduct', {vendorid: vid})},
          ...(partner ? [{small: true, caption: 'চ্যাট', onPress: () => openRoute('ChatMain', {perticipentUser: partner})}] : []),
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1},
  page: {padding: 0, gap: 0},
  foot: {padding: space.s, borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.white},
});
