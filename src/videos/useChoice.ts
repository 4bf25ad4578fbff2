import {useEffect, useState} from 'react';
import {useLoad} from '../core/servers/queries';
import {productChoice} from '../core/shop/productChoice';
import type {ShopVideo} from '../core/shop/shopVideos';
import {useReturn} from '../core/ui/inView';
import {askPictures} from './requests';

/** What the picker has left for the form. */
export const choice = productChoice('liveproducts');

/** The products that were chosen in the picker, as the server takes them, and their pictures; until then those that the video has. */
export function useChoice(video?: ShopVideo) {
  const [products, setProducts] = useState<string>();
  // What is left there was chosen for another video.
  useEffect(() => void choice.forget(), []);
  useReturn(async () => setProducts((await choice.read()) || products));
  const {data = []} = useLoad(['vendor', 'chosen', products], () => askPictures(products!), {enabled: products !== undefined});
  return {products, pictures: products === undefined ? ((video?.products ?? []) as string[]) : data};
}
