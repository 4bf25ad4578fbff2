/*
 * Makes the screens that consist of one product list under a title. The lists themselves, with
 * their rows and buttons, come from elsewhere.
 */
import {VendorProducts, type VendorList} from '../core/shop/VendorProducts';
import {Page} from '../core/ui/Page';
import {favouriteProducts, oldProducts} from './lists';
import {flashProducts, promotedProducts, trendingProducts} from './placements';

/**
 * Called once for each screen as the module loads, so every screen keeps the same component.
 * Calling it while rendering would yield a new component each time and have React mount the list
 * afresh.
 */
const listScreen = (title: string, list: VendorList) =>
  function ListScreen() {
    return (
      <Page title={title} still>
        <VendorProducts list={list} />
      </Page>
    );
  };

/** The routes that are nothing but one list of the vendor's products. */
export const KivoShopOldProducts = listScreen('OLD PRODUCTS', oldProducts);
export const KivoShopVendorFavorite = listScreen('গ্রাহকের ফেভারিট প্রোডাক্ট লিস্ট', favouriteProducts);
export const KivoShopVendorFlash = listScreen('ফ্ল্যাশ সেল প্রোডাক্ট', flashProducts);
export const KivoShopVendorTranding = listScreen('ট্রেন্ডিং প্রোডাক্ট', trendingProducts);
export const KivoShopVendorPromotion = listScreen('প্রোডাক্ট প্রমোশন', promotedProducts);
