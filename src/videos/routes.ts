import {toCome} from '../core/routes/routes';

/** Videos that sell products. */
export const videoRoutes = {
  ...toCome([
    'AllLiveScreen', 'SingleLiveScreen', 'KivoShopVendorAllLive', 'KivoShopAddLive', 'KivoShopEditLive',
    'KivoShopLiveProductSelect', 'KivoShopLiveProductSelectEdit',
  ], {also: ['business']}),
};
