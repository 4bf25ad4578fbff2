import {useEffect, useMemo, useState} from 'react';
import {useUser} from '../core/member/session';
import {openRoute, type PlainRoute} from '../core/routes/openRoute';
import {queryClient, useLoad} from '../core/servers/queries';
import {useInView, useReturn} from '../core/ui/inView';
import {catchStrayTap} from '../core/ui/StrayTaps';
import {toast} from '../core/ui/toast';
import {countCart} from './cart';
import {beginCheckout, handOver} from './checkoutProduct';
import {askProduct, type ProductPage} from './requests';

/** By `previewtype`: whose video a product's first picture stands for. */
const videos: Record<number, string> = {1: 'youtube', 2: 'facebook'};

/** A product's page, whatever its layout: the product, the picture on display, and the way to the checkout. */
export function useProduct(item: number | string) {
  const uid = useUser()?.id;
  const [id, setId] = useState(item);
  const open = (other: typeof item) => {
    catchStrayTap();
    setId(other);
  };
  const key = ['product', uid, String(id)];
  const {data, busy, failed, reload} = useLoad(key, () => askProduct(id));
  const cart = useLoad(['shopcart'], countCart);
  // Whoever opens it anew may order for somebody else.
  const page = useMemo(() => ({id}), [id]);
  // Another product may have been opened in its place.
  useReturn(() => {
    void cart.reload();
    if (id === item) void reload();
    else open(item);
  });

  const product = data?.singleproduct;
  const usertype = data?.usertype;
  const inView = useInView();
  useEffect(() => {
    // Once the page is left, a late answer mustn't take the place of what is being ordered.
    if (inView) void handOver(product, usertype);
  }, [inView, product, usertype]);
  const pictures = [1, 2, 3, 4].map(place => String(product?.[`image${place}`] || '')).filter(Boolean);
  const [shown, setShown] = useState({of: id, place: 0});
  const place = shown.of === id ? shown.place : 0;

  const order = async (route: PlainRoute) => {
    if (!product) return;
    await handOver({...product, currentImage: pictures[place]}, usertype);
    if (route === 'KivoShopCheckoutScreen' && Number(product.status) === 0)
      return toast.warn('এই পণ্য টি বর্তমানে সক্রিয় নেই', {title: '', hideAfter: 4000});
    await beginCheckout(id, page);
    openRoute(route);
  };
  const kind = Number(product?.previewtype);
  const videotype = videos[kind];
  return {
    id,
    open,
    data,
    product,
    busy,
    failed,
    reload,
    order,
    inCart: cart.data ?? 0,
    recount: cart.reload,
    pictures,
    place,
    show: (next: number) => setShown({of: id, place: next}),
    // Of a kind that nobody knows only the small ones are shown.
    large: kind === 0 || !!videotype,
    play: videotype ? () => openRoute('KivoShopVideoScreen', {data: product!.youtube, videotype}) : undefined,
    /** Notes what the member has changed about it. */
    change: (changes: Partial<ProductPage>) => queryClient.setQueryData<ProductPage>(key, known => known && {...known, ...changes}),
  };
}
export type OpenProduct = ReturnType<typeof useProduct>;
