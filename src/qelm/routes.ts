/*
 * Lists the screens of this part of the app by route name, with what each needs to open. A
 * screen's module is required inside a function, so it's loaded when that function is called and
 * not when this table is read. `needs` names the parameters that a route can't do without, and
 * `who: 'member'` marks those for members. The checkout is open without that mark, while the
 * address and preview steps after it have it. The names are used as plain strings elsewhere, as in
 * `openRoute` and `dropRoutes`, so renaming one means changing those too.
 */
import {paymentRoute} from '../core/money/payments';
import {route} from '../core/routes/routes';
import type {Receiver} from '../core/shop/ReceiverPage';

/**
 * Ids come as numbers or as text; `keyOf` and `isCompany` convert them, so 1 and '1' mean the same
 * seller.
 */
type Id = number | string;
/** The steps of an order carry no goods: a link could bring its own prices. */
type Seller = {vendorid: Id};

/** The platform's own goods, and what members earn by them. */
// prettier-ignore
export const qelmRoutes = {
  QelmShopList: route({screen: () => require('./QelmShopList').QelmShopList}),
  QelmVendorsProduct: route<Seller>({screen: () => require('./QelmVendorsProduct').QelmVendorsProduct, needs: ['vendorid']}),
  QelmProductDetailsScreen: route<{item: Id; vid: Id}>({screen: () => require('./QelmProductDetailsScreen').QelmProductDetailsScreen, needs: ['item', 'vid']}),
  QelmCheckoutScreenMultiple: route<Seller>({screen: () => require('./QelmCheckoutScreenMultiple').QelmCheckoutScreenMultiple, needs: ['vendorid']}),
  QelmAddressScreen: route<Seller>({screen: () => require('./QelmAddressScreen').QelmAddressScreen, who: 'member', needs: ['vendorid']}),
  QelmMultiCartPreview: route<Seller & Receiver>({screen: () => require('./QelmMultiCartPreview').QelmMultiCartPreview, who: 'member', needs: ['vendorid', 'formname']}),
  QelmNagadGateway: paymentRoute(() => require('./paymentPages').QelmNagadGateway, {who: 'member'}),
  QelmBkashGateway: paymentRoute(() => require('./paymentPages').QelmBkashGateway, {who: 'member'}),
  QelmMyOrders: route({screen: () => require('./QelmMyOrders').QelmMyOrders, who: 'member'}),
  QelmOrderDetails: route<{orderid: Id}>({screen: () => require('./QelmOrderDetails').QelmOrderDetails, who: 'member', needs: ['orderid']}),
  QelmTabNavigation: route({screen: () => require('./QelmTabNavigation').QelmTabNavigation}),
  QelmIncomePlan: route({screen: () => require('./QelmIncomePlan').QelmIncomePlan}),
  QelmEarningHistory: route({screen: () => require('./histories').QelmEarningHistory, who: 'member'}),
  QelmTransectionHistory: route({screen: () => require('./histories').QelmTransectionHistory, who: 'member'}),
  IncentiveDashboard: route({screen: () => require('./histories').IncentiveDashboard, who: 'member'}),
};
