import {StyleSheet, Switch, View} from 'react-native';
import {plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {notifyMember} from '../core/messages/notifyMember';
import {bookmark, openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {otherwise} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';
import {VendorProductRow, VendorProducts, type VendorList, type VendorProduct} from '../core/shop/VendorProducts';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {shared} from '../core/ui/shared';
import {space} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {offersKey} from './Offers';

const KEY = 'ondemandproducts';
/** What the vendor has switched on, in that order; null while nothing was touched since the list was loaded. */
const chosen = shared<{pid: number}[] | null>(null);
function choose(next: {pid: number}[] | null) {
  chosen.set(next);
  return next ? plain.set(KEY, JSON.stringify(next)) : plain.remove(KEY);
}

function ProductSwitch({id, name}: VendorProduct) {
  const on = chosen.use()?.some(({pid}) => pid === id) ?? false;
  const others = () => (chosen.get() ?? []).filter(({pid}) => pid !== id);
  return <Switch aria-label={name} value={on} onValueChange={next => void choose(next ? [...others(), {pid: id}] : others())} />;
}

const list: VendorList = {
  name: 'vendorActiveProducts',
  search: 'প্রোডাক্ট সার্চ...',
  end: product => <ProductSwitch {...product} />,
  onLoad: () => choose(null),
};

/** Tells a member that somebody has what they're looking for. */
function tellSeeker(id: number) {
  const {id: uid, pic} = currentUser()!;
  return notifyMember({
    type: 0, notificationFor: 'post', notificationType: 'onDemandNotification', title: 'চাহিদা পূরণ', description: 'আপনার চাহিদা পূরণ পোস্টে একটি পণ্য যুক্ত হয়েছে।',
    uploadFile: null, date: new Date().toUTCString(), user: {id: uid, pic}, reciver: {id}, profilepic: pic,
  });
}

/** Where vendors add products of their own to a wish. */
export function OndemandProductSelect({postid, reciverid}: {postid: number; reciverid: number}) {
  const [add, busy] = useAction(async () => {
    const back = bookmark();
    accepted(await askShop({postid, addProductOndemand: (await plain.get(KEY)) ?? 'null'}));
    void queryClient.invalidateQueries({queryKey: offersKey(postid)});
    // The products are there, whether the member hears of them or not.
    await otherwise(null, tellSeeker(reciverid));
    // Whoever has gone on meanwhile stays there.
    void back().then(() => openRoute('OnDemandFeed'));
  });
  return (
    <Page still>
      <VendorProducts list={list} />
      <View style={styles.foot}>
        <Button caption="প্রোডাক্ট যুক্ত করুন" busy={busy} onPress={add} />
      </View>
    </Page>
  );
}

/** One of these products by itself. */
export const OndemandProductSelectList = ({item}: {item: VendorProduct}) => (
  <Page>
    <VendorProductRow product={item} list={list} />
  </Page>
);

const styles = StyleSheet.create({foot: {padding: space.m}});
