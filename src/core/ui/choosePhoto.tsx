import {ActivityIndicator, Modal, StyleSheet} from 'react-native';
import {takePhoto, takePhotos, type PhotoKind} from '../device/photos';
import {Button} from './Button';
import {whileAway} from './drafts';
import {once, present} from './present';
import {Sheet} from './Sheet';
import {toast} from './toast';
import {colors} from './tokens';

export type PhotoSource = 'camera' | 'gallery';

export type PhotoChoice = PhotoKind & {
  /** Where it comes from, if that's clear: a screenshot lies in the gallery. */
  from?: PhotoSource;
  /** Of what it is, where several are asked for with one title: a photo that a closed app left behind is no other's. */
  of?: string;
  /** The form that wants it, by its name. */
  formName?: string;
};

const whereFrom = once((title: string) =>
  present<PhotoSource | null>(close => (
    <Sheet open onClose={() => close(null)} title={title}>
      <Button caption="ক্যামেরা" onPress={() => close('camera')} />
      <Button caption="গ্যালারি" onPress={() => close('gallery')} />
    </Sheet>
  )),
);

/** Lies over the whole screen until the photo is there, which takes seconds on a slow phone: sent meanwhile, a form would go without it. */
const covering = <Wanted extends unknown[], Taken>(get: (...wanted: Wanted) => Promise<Taken>) =>
  once((...wanted: Wanted) =>
    present<Promise<Taken>>(close => {
      const taken = get(...wanted);
      const end = () => close(taken);
      taken.then(end, end);
      return (
        <Modal transparent>
          <ActivityIndicator size="large" color={colors.accent} accessibilityLabel="ছবিটি তৈরি হচ্ছে" style={StyleSheet.absoluteFill} />
        </Modal>
      );
    }),
  );
const take = covering((from: PhotoSource, use: string, kind: PhotoKind, formName?: string) =>
  whileAway(formName, text => takePhoto(from, use + text, kind)),
);
const takeSeveral = covering((use: string, formName?: string) => whileAway(formName, text => takePhotos(use + text)));

const tellFailure = () => (toast.fail('ছবিটি নেওয়া যায়নি। আবার চেষ্টা করুন, অথবা অন্য একটি ছবি দিন।'), null);

/** Asks where a photo is to come from, unless that's clear, and gets it; null when there's none. */
export async function choosePhoto(title: string, {from, of = '', formName, ...kind}: PhotoChoice = {}) {
  const source = from ?? (await whereFrom(title));
  return source && take(source, title + of, kind, formName).catch(tellFailure);
}

/** Several photos from the gallery; null when there are none. */
export const choosePhotos = async (title: string, formName?: string) => {
  const photos = await takeSeveral(title, formName).catch(tellFailure);
  return photos?.length ? photos : null;
};
