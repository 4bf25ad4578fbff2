import {StyleSheet, View} from 'react-native';
import {currentUser} from '../core/member/session';
import {notifyMember} from '../core/messages/notifyMember';
import {bookmark, openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {otherwise} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';
import {productChoice} from '../core/shop/productChoice';
import {VendorProductRow, VendorProducts, type VendorProduct} from '../core/shop/VendorProducts';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {offersKey} from './Offers';

const choice = productChoice('ondemandproducts');

/** Tells a member that somebody has what they're looking for. */
function tellSeeker(id: number) {
  const {id: uid, pic} = currentUser()!;
  return notifyMember({
    type: 0,
    notificationFor: 'post',
    notificationType: 'onDemandNotification',
    title: 'চাহিদা পূরণ',
    description: 'আপনার চাহিদা পূরণ পোস্টে একটি পণ্য যুক্ত হয়েছে।',
    uploadFile: null,
    date: new Date().toUTCString(),
    user: {id: uid, pic},
    reciver: {id},
    profilepic: pic,
  });
}

/** Where vendors add products of their own to a wish. */
export function OndemandProductSelect({postid, reciverid}: {postid: number; reciverid: number}) {
  const [add, busy] = useAction(async () => {
    const back = bookmark();
    accepted(await askShop({postid, addProductOndemand: (await choice.read()) ?? 'null'}));
    void queryClient.invalidateQueries({queryKey: offersKey(postid)});
    // The products are there, whether the member hears of them or not.
    await otherwise(null, tellSeeker(reciverid));
    // Whoever has gone on meanwhile stays there.
    void back().then(() => openRoute('OnDemandFeed'));
  });
  return (
    <Page still>
      <VendorProducts list={choice.list} />
      <View style={styles.foot}>
        <Button caption="প্রোডাক্ট যুক্ত করুন" busy={busy} onPress={add} />
      </View>
    </Page>
  );
}

/** One of these products by itself. */
export const OndemandProductSelectList = ({item}: {item: VendorProduct}) => (
  <Page>
    <VendorProductRow product={item} list={choice.list} />
  </Page>
);

const styles = StyleSheet.create({foot: {padding: space.m}});
