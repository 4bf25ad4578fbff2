import {payment} from './payments';

const seller = {vendorid: 1};

export const qelm = {
  QelmAddressScreen: seller,
  QelmBkashGateway: payment,
  QelmCheckoutScreenMultiple: seller,
  QelmMultiCartPreview: {
    ...seller,
    formname: 'Demo Receiver',
    formaddress: 'House 12',
    district: 'Dhaka',
    formcontact: '01744444444',
    formcontact2: '01755555555',
  },
  QelmNagadGateway: payment,
  QelmOrderDetails: {orderid: 47},
  QelmProductDetailsScreen: {item: 3, vid: 1},
  QelmProductDetailsScreenNew: {item: 1},
  QelmVendorsProduct: seller,
} satisfies Partial<ReactNavigation.RootParamList>;
