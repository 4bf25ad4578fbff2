/** A gateway's page, before anybody has paid. */
const payment = {link: 'http://localhost:4100/shop/pages/bkash_voucher.php?invoice=S500S1001S67S1'};

const pack = {
  id: 112, uid: 1003, operator: 'Robi', pack: 'bundle', details: '5 GB + 100 Min, 7 দিন', amount: 49, cashBack: 2, type: 'Prepaid', location: 'Dhaka',
  code: '4111', status: 1, adminblcok: 0, date: '2026-03-09', dateF: '2026-03-09 14:07',
};
const reacted = {id: 123, react: '1002#love,1001#like'};
const purchase = {
  pid: 1, qnty: 1, size: '', color: '', inputprice: 0, currentImage: 'three-piece-1.jpg', totalproductprice: 1100, orderamount: 1100, totalincome: 0, cashback: 11,
};

const video = {
  id: 3, title: 'পণ্য হাতে নিয়ে দেখাচ্ছি', image: 'live-3.jpg', link: 7003, url: 'https://social.kivo.example/shop/videos/7003/', status: 1, products: ['sari-1.jpg'],
};

const slipOffer = {item: {id: 62, pamount: 750, bonus: 75, total: 825, type: 'rechargepoint_bank'}};
/** The staff member sells points by every way. */
const seller = {userparm: {user: {id: 1003}}};
const voucherMove = {
  userpm: {
    id: 1, amount: 300, bonus: 15, total: 315, charge: 6, rec_amount: 294, bank_name: 'City Bank', account_name: 'Demo', account_number: '1234567890',
    branch_name: 'Gulshan', status: 2, date: '2026-03-09', time: '14:07',
  },
  type: 'Bank',
} as const;
const pointRoutes = {
  VoucherWithdrawHistoryDetailsScreen: voucherMove,
  VoucherBuyHistoryDetailsScreen: voucherMove,
  BankVoucherRequestFormScreen: {userparm: 8},
  RechargePointVoucherBankRequestForm: slipOffer,
  RechargeMerchantBankVoucherRequestForm: slipOffer,
  Voucher: seller,
  BkashVoucher: seller,
  NagadVoucher: seller,
  BankVoucherPoint: seller,
} as const;

/** What the routes that need parameters open with where all are opened: in the sweeps, and for pictures of every screen. */
export const examples = {
  ...pointRoutes,
  AllLiveScreen: {link: 3},
  SingleLiveScreen: {videoinfo: video},
  KivoShopEditLive: {videoid: video},
  KivoShopLiveProductSelectEdit: {videoid: video},
  BkashGatewayActivation: payment,
  BkashGatewayCoursePurchase: payment,
  BkashGateWayDoctor: payment,
  BkashGatewayShop: payment,
  BkashGatewayVoucher: payment,
  NagadGetway: payment,
  NagadGetwayShop: payment,
  NagadRechargeGetway: {...payment, invoice: 7},
  OutletRequestFormProcessing: {
    userprm: {
      id: 1, uid: 1001, status: 0, shopName: 'নিউ মার্কেট টেলিকম', shopNumber: '50002', shopCat: {name: 'Telecom'}, address: 'House 12, Station Road',
      union: {name: 'Ward 1'}, upazila: {name: 'Dhaka Sadar'}, district: {name: 'Dhaka'}, discount: 5, details: 'মোবাইল ও এক্সেসরিজ', yourPic: 'owner.jpg',
      nidPic: 'card.jpg',
    },
  },
  RechargeNagadGateway: payment,
  SpecialPackHistoryDetailsScreen: {item: {...pack, number: '01811000000', oldBl: 3000, newBl: 2951, status: 0, time: '14:07'}},
  SpecialPackSellerOrderScreen: {item: pack},
  SpecialPackVendorEditForm: {item: pack},
  RegistrationPaymentGateway: payment,
  EarningHistoryScreen: {tableName: {table: 'accounts_earning', title: 'আপনার উপার্জনের হিস্ট্রি'}},
  'History Details': {
    userpm: {
      id: 1, description: 'রেফার কমিশন', amount: 25, username: 'Demo Customer', number: '01711111111', old_bl: 4975, new_bl: 5000,
      date: '2026-03-09', dateF: '2026-03-09', time: '14:07',
    },
  },
  EarningWithKivoDetails: {paramiter: 'mobile'},
  IncentivePlan: {rank: 2},
  IncomePlan: {type: 1, title: 'লোকাল আউটলেট', note: '(100% কমিশন বন্টন)'},
  IncomeReport: {type: 3, parameter: 'report'},
  MyChannel: {type: 5},
  MyChannelProfile: {
    userpm: {id: 1, userName: 'Demo Member', number: '01711111111', status: 1, jDate: '2026-03-09', jTime: '14:07', aDate: '2026-03-10', aTime: '09:30'},
  },
  TourPlan: {tourLocation: 'coxbazar'},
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
    link: 'http://localhost:4100/java/aamarpay/aamarpay_vendorpay.php?invoice=KS2600068&amount=100.00', data: {orderID: 68, paytype: 'bkash', takebackamount: '100.00'},
  },
  KivoShopVendorRatingScreen: {productid: 1},
  CommentsScreen: {viewid: 71},
  CommentsBuySaleScreen: {viewid: 223},
  CommentsOnDemandScreen: {viewid: 323},
  PostView: {viewid: 71},
  ViewBuySale: {viewid: 223},
  ViewOnDemand: {viewid: 323},
  ReactScreen: {item: reacted},
  ReactBuySaleScreen: {item: reacted},
  ReactOnDemandScreen: {item: reacted},
  OndemandProductSelect: {postid: 323, reciverid: 1001},
  OndemandProductSelectList: {item: {id: 1, name: 'Cotton Three Piece 1', code: 'KS-10001', img1: 'sharee-1.jpg', stock: 30}},
  MyKivoView: {link: 'https://example.com'},
  MyTVView: {link: 'live-1'},
  KivoShopAddressScreen: purchase,
  KivoShopDiscountedProducts: {percent: 20},
  KivoShopOrderDetails: {orderid: 61},
  KivoShopPreviewScreen: {...purchase, formname: 'Demo Receiver', formaddress: 'House 12', district: 'Dhaka', formcontact: '01744444444', formcontact2: '01755555555'},
  KivoShopProductDetailsScreen: {item: 1},
  KivoShopProductDetailsScreenNew: {item: 1},
  KivoShopProductSearchScreen: {searchitem: 'watch'},
  KivoShopRatingScreen: {productid: 1},
  KivoShopSectioned: {pagetype: 'newarrival', name: 'নতুন পণ্য'},
  KivoShopVendorsProduct: {vendorid: 1003},
  KivoShopVideoScreen: {data: 'demo-5', videotype: 'youtube'},
  RechargePaymentScreen: {recharge: 100, operator: 'gp', operatortype: 'Prepaid', number: '01711111111'},
  'Withdraw Details': {
    userpm: {
      id: 1, amount: 300, charge: 6, rec_amount: 294, account_name: 'Demo', account_number: '1234567890', branch_name: 'Gulshan',
      bank_name: 'City Bank', status: 2, msg: 'একাউন্ট নাম্বার সঠিক নয়', date: '2026-03-09', dateF: '2026-03-09', time: '14:07',
    },
    type: 'Bank',
  },
} satisfies Partial<ReactNavigation.RootParamList>;
