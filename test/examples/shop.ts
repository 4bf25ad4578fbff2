// prettier-ignore
const purchase = {
  pid: 1, qnty: 1, size: '', color: '', inputprice: 0, currentImage: 'three-piece-1.jpg', totalproductprice: 1100, orderamount: 1100, totalincome: 0, cashback: 11,
};

export const shop = {
  KivoShopAddressScreen: purchase,
  KivoShopDiscountedProducts: {percent: 20},
  KivoShopOrderDetails: {orderid: 61},
  KivoShopPreviewScreen: {
    ...purchase,
    formname: 'Demo Receiver',
    formaddress: 'House 12',
    district: 'Dhaka',
    formcontact: '01744444444',
    formcontact2: '01755555555',
  },
  KivoShopProductDetailsScreen: {item: 1},
  KivoShopProductDetailsScreenNew: {item: 1},
  KivoShopProductSearchScreen: {searchitem: 'watch'},
  KivoShopRatingScreen: {productid: 1},
  KivoShopSectioned: {pagetype: 'newarrival', name: 'নতুন পণ্য'},
  KivoShopVendorsProduct: {vendorid: 1003},
  KivoShopVideoScreen: {data: 'demo-5', videotype: 'youtube'},
} satisfies Partial<ReactNavigation.RootParamList>;
