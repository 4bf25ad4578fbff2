/*
 * Answers shop requests by handing them to functions for orders, ratings, vendors and earnings,
 * and wrapping what comes back. The order tabs share one handler, made once for each tab: the
 * tab's name is part of the route and also the query field whose value is passed on. `seedStore`
 * adds no fields to the state.
 */
import {done, withEither, withToken, type Answers} from './answers';
import {ratingsOf} from './catalogue';
import {orderDetails, orderOf, orderRows, reviewOrder, salesOf, stepOrder} from './orders';
import {LATE, told} from './records';
import {findVendors} from './vendors';

/** What this area's answers remember. */
export const seedStore = () => ({});

/** The tabs of a buyer's orders. */
const tabs = ['UProcessingOrder', 'Order1', 'Order2', 'Order3'];

/** The shop for customers and resellers. Either side asks for its order in the same way, and takes its steps there. */
export const store: Answers = {
  ...Object.fromEntries(
    tabs.map(tab => [`GET url?${tab}`, withToken(({state, query}, {user}) => done({orders: orderRows(state, user.id, tab, query[tab])}))]),
  ),
  'GET url?VendorOrderDetails': withToken(({state, query}, {user}) => {
    const order = orderOf(state, user.id, query.VendorOrderDetails);
    // `order &&` keeps `orderDetails` from running without an order; `LATE` is then told with no
    // details.
    return told(order ?? LATE, order && {orderdetails: orderDetails(state, order)});
  }),
  'POST posturl?orderAction': withEither(({state, body}, {user}) => told(stepOrder(state, user.id, body))),
  'POST posturl?submitreview': withToken(({state, body}, {user}) => told(reviewOrder(state, user.id, body))),
  'GET url?getproductratings': ({state, query}) => {
    const ratings = ratingsOf(state, query.getproductratings);
    // Spreading undefined adds nothing, so without ratings the answer is just `success: 0`.
    return {success: ratings ? 1 : 0, ...ratings};
  },
  'GET url?vendorearnings&utype': withToken(({state}, {user}) => done({earnings: [salesOf(state, user.id, 'userid')]})),
  'GET url?searchedvendor': ({state, query}) => done({searchedvendor: findVendors(state, query.searchedvendor)}),

  'GET url?getResellerStatus': withToken(({state}, {user}) => ({
    ResellerStatus: state.resellers.includes(user.id) ? 1 : 0,
    ...(user.status !== 1 && {timer: '৬ দিন ২৩ ঘন্টা'}),
  })),

};
