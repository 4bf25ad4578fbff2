/*
 * Declares the routes of the video screens as one table. Each `screen` is a function that calls
 * `require` only when it runs, so loading this table doesn't load the screens' modules. The
 * vendor's routes come from two small builders, while the two for watching are written out and set
 * no `who`.
 */
import {route, type Route} from '../core/routes/routes';
import type {ShopVideo} from '../core/shop/shopVideos';

const also = ['business'] as const;

const own = (screen: Route['screen']) => route({screen, who: 'member', also});
/** Another video is another page, whatever has become of it. */
const changing = (screen: Route['screen']) =>
  route<{videoid: ShopVideo}>({screen, who: 'member', also, needs: ['videoid'], mark: ({videoid}) => videoid?.id});

/** Videos that sell products. */
export const videoRoutes = {
  AllLiveScreen: route<{link: number | string}>({screen: () => require('./AllLiveScreen').AllLiveScreen, also, needs: ['link']}),
  SingleLiveScreen: route<{videoinfo: ShopVideo}>({
    screen: () => require('./SingleLiveScreen').SingleLiveScreen,
    also,
    needs: ['videoinfo'],
    // With `videoinfo` missing, the mark is undefined instead of an error.
    mark: ({videoinfo}) => videoinfo?.id,
  }),
  KivoShopVendorAllLive: own(() => require('./KivoShopVendorAllLive').KivoShopVendorAllLive),
  KivoShopAddLive: own(() => require('./formScreens').KivoShopAddLive),
  KivoShopEditLive: changing(() => require('./formScreens').KivoShopEditLive),
  KivoShopLiveProductSelect: own(() => require('./formScreens').KivoShopLiveProductSelect),
  KivoShopLiveProductSelectEdit: changing(() => require('./formScreens').KivoShopVendorInactiveProductEdit),
};
