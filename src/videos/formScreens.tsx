import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import type {ShopVideo} from '../core/shop/shopVideos';
import {VendorProducts} from '../core/shop/VendorProducts';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {space} from '../core/ui/tokens';
import {choice} from './useChoice';
import {VideoForm} from './VideoForm';

type Changed = {videoid: ShopVideo};

export function KivoShopAddLive() {
  // The form may stay open behind another tab. What is entered there next is another video: it mustn't take the place of the one that went out.
  const [sent, setSent] = useState(0);
  return (
    <VideoForm
      key={sent}
      title="ফেসবুক লাইভ / ভিডিও সংযুক্ত করুন"
      choose={() => openRoute('KivoShopLiveProductSelect')}
      onSent={() => setSent(sent + 1)}
    />
  );
}
export const KivoShopEditLive = ({videoid}: Changed) => (
  <VideoForm title="লাইভ ভিডিও এডিট করুন" video={videoid} choose={() => openRoute('KivoShopLiveProductSelectEdit', {videoid})} />
);

/** The vendor's products, and the way back to the form for which they're chosen. */
const Picker = ({caption, onDone}: {caption: string; onDone: () => unknown}) => (
  <Page still>
    <VendorProducts list={choice.list} />
    <View style={styles.foot}>
      <Button caption={caption} onPress={onDone} />
    </View>
  </Page>
);

export const KivoShopLiveProductSelect = () => <Picker caption="প্রোডাক্ট যুক্ত করুন" onDone={() => openRoute('KivoShopAddLive')} />;
export const KivoShopVendorInactiveProductEdit = ({videoid}: Changed) => (
  <Picker caption="পরবর্তী ধাপে যান" onDone={() => openRoute('KivoShopEditLive', {videoid})} />
);

const styles = StyleSheet.create({foot: {padding: space.m}});
