import {useEffect, useState} from 'react';
import {plain} from '../core/device/store';
import {useLoad} from '../core/servers/queries';
import {useReturn} from '../core/ui/inView';
import {askPictures, type ShopVideo} from './requests';

/** Where the picker leaves the products that belong to the video. */
export const CHOSEN = 'liveproducts';
export const forgetChoice = () => plain.remove(CHOSEN);

/** The products that were chosen in the picker, as the server takes them, and their pictures; until then those that the video has. */
export function useChoice(video?: ShopVideo) {
  const [products, setProducts] = useState<string>();
  // What is left there was chosen for another video.
  useEffect(() => void forgetChoice(), []);
  useReturn(async () => setProducts((await plain.get(CHOSEN)) || products));
  const {data = []} = useLoad(['vendor', 'chosen', products], () => askPictures(products!), {enabled: products !== undefined});
  return {products, pictures: products === undefined ? ((video?.products ?? []) as string[]) : data};
}
