/** A gateway's page, before anybody has paid. */
export const payment = {link: 'http://localhost:4100/shop/pages/bkash_voucher.php?invoice=S500S1001S67S1'};

// prettier-ignore
export const payments = {
  BkashGatewayActivation: payment,
  BkashGatewayShop: payment,
  BkashGatewayVoucher: payment,
  NagadGetway: payment,
  NagadGetwayShop: payment,
  NagadRechargeGetway: {...payment, invoice: 7},
  OutletPaymentGateway: payment,
  OutletRequestFormProcessing: {
    userprm: {
      id: 1, uid: 1001, status: 0, shopName: 'নিউ মার্কেট টেলিকম', shopNumber: '50002', shopCat: {name: 'Telecom'}, address: 'House 12, Station Road',
      union: {name: 'Ward 1'}, upazila: {name: 'Dhaka Sadar'}, district: {name: 'Dhaka'}, discount: 5, details: 'মোবাইল ও এক্সেসরিজ', yourPic: 'owner.jpg',
      nidPic: 'card.jpg',
    },
  },
  RechargeNagadGateway: payment,
  RegistrationPaymentGateway: payment,
} satisfies Partial<ReactNavigation.RootParamList>;
