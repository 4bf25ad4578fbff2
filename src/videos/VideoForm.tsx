import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import type {Photo} from '../core/device/photos';
import {navigation, openRoute} from '../core/routes/openRoute';
import {Refusal} from '../core/servers/servers';
import {postPhotos} from '../core/shop/postPhotos';
import {productPicture} from '../core/shop/ProductCard';
import {screenshot, type ShopVideo} from '../core/shop/shopVideos';
import {Button} from '../core/ui/Button';
import {Form, useForm, type FormField} from '../core/ui/Form';
import {Image} from '../core/ui/Image';
import {List} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, radius, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {askOwnVideos, saveVideo} from './requests';
import {choice, useChoice} from './useChoice';

type Values = {title: string; link: string; photo: Photo | null};

const texts: readonly FormField<Values>[] = [
  {name: 'title', label: 'ভিডিওর টাইটেল বা নাম লিখুন', quietLabel: true},
  {name: 'link', label: 'ভিডিওর লিংক দিন', quietLabel: true},
];
const picture: readonly FormField<Values>[] = [{name: 'photo', label: 'ভিডিওর একটি স্ক্রিনশট যুক্ত করুন', kind: 'photo', from: 'gallery'}];

/** The screenshot goes up again with each change, also when it's still the same one. */
const begin = ({title, url, image}: ShopVideo): Values => ({
  title: title ?? '',
  link: url ?? '',
  photo: {uri: screenshot(image), name: image, type: 'image/jpeg'},
});

const thumbnail = ({item}: {item: string}) => <Image source={productPicture(item)} style={styles.picture} />;
const Thumbnails = ({names}: {names: string[]}) => (
  <List
    horizontal
    data={names}
    keyExtractor={(name, place) => name + place}
    renderItem={thumbnail}
    style={styles.pictures}
    contentContainerStyle={styles.row}
  />
);

type Props = {
  title: string;
  /** The one that is changed. */
  video?: ShopVideo;
  /** Opens the picker. */
  choose: () => unknown;
  onSent?: () => void;
};

/** What a vendor says of a video. */
export function VideoForm({title, video, choose, onSent}: Props) {
  const {values, set} = useForm<Values>({title: '', link: '', photo: null}, video && begin(video));
  const {products, pictures} = useChoice(video);
  /** The screenshots of attempts, some of which may have had no answer. */
  const sent = useRef<string[]>([]);
  const [submit, busy] = useAction(async () => {
    const from = navigation.getCurrentRoute()?.key;
    const {title: videoTitle, link: videiLink, photo} = values;
    if (!videoTitle.trim() || !videiLink.trim() || !photo) throw new Refusal('Please enter all field data!');
    // It may be there already: sent as a new one, it would stand in the list twice.
    const there = video ?? (sent.current.length ? (await askOwnVideos()).find(({image}) => sent.current.includes(image)) : undefined);
    const {
      names: {image1},
    } = await postPhotos('homeurl?uploadvideoimage=1', [photo]);
    sent.current.push(image1);
    await saveVideo({videoTitle, videiLink, image1, products, edit: there?.id});
    await choice.forget();
    onSent?.();
    toast.done('আপলোড সফল হয়েছে', {title: 'Successful', hideAfter: 4000});
    // A photo takes its time over a poor network: who has gone on meanwhile stays there.
    if (navigation.getCurrentRoute()?.key === from) openRoute('KivoShopVendorAllLive');
  });
  const lock = (fields: readonly FormField<Values>[]) => fields.map(field => ({...field, disabled: busy}));
  return (
    <Page title={title}>
      <Form fields={lock(texts)} values={values} set={set} />
      <Button caption="ভিডিও সংশ্লিষ্ট প্রোডাক্ট যুক্ত করুন" disabled={busy} onPress={choose} />
      {pictures.length ? <Thumbnails names={pictures} /> : null}
      <Form fields={lock(picture)} values={values} set={set} />
      <Button caption="সাবমিট করুন" color={colors.primary} busy={busy} onPress={submit} />
    </Page>
  );
}

const styles = StyleSheet.create({
  pictures: {flexGrow: 0},
  row: {gap: space.s},
  picture: {width: 50, height: 50, borderRadius: radius.s, backgroundColor: colors.blank},
});
