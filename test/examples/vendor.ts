export const vendor = {
  KivoShopAlbumProducts: {albumid: 1},
  KivoShopCustomerReview: {vendorid: 1003},
  KivoShopEditOldProduct: {productid: 3977},
  KivoShopEditProduct: {productid: 1},
  KivoShopHistoryDetails: {
    userpm: {id: 1, description: '-অর্ডার গ্রহণ', amount: '-250', old_bl: 3000, new_bl: 2750, date: '2026-03-09', time: '14:07'},
  },
  KivoShopVendorFevoriteCustomer: {productid: 1},
  KivoShopVendorOrderDetails: {orderid: 67},
  KivoShopVendorPayGatewayScreen: {
    link: 'http://localhost:4100/java/aamarpay/aamarpay_vendorpay.php?invoice=KS2600068&amount=100.00',
    data: {orderID: 68, paytype: 'bkash', takebackamount: '100.00'},
  },
  KivoShopVendorRatingScreen: {productid: 1},
} satisfies Partial<ReactNavigation.RootParamList>;
