import {seedOutlets} from '../../sandbox/outlets';

const {
  outlets: [shop],
  outletProducts: [product],
} = seedOutlets();

export const outlets = {
  myQRCode: {userprm: '113234', title1: 'কাস্টমার আইডি নাম্বার এর জন্য QR কোডটি স্ক্যান করুন।', title2: 'কাস্টমার নাম্বারটি (113234) টাইপ করুন।'},
  ProductDetails: {item: {...product, shop}},
  OutletFestoon: {shopinfo: shop},
  OutletEditProduct: {item: {...product, shop}},
} satisfies Partial<ReactNavigation.RootParamList>;
