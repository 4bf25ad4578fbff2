/*
 * Answers the shop's asks by looking up products, vendors or orders through the helpers and
 * wrapping what they give as success or refusal. Handlers that need a member are wrapped in
 * `withToken` or `withEither` and get the user from there; browsing works without one. Orders
 * start in three ways, with points, through a gateway or by a new customer with a code, and all of
 * them go through `placeOrder`, which returns a text in place of an order when it refuses.
 * Favourites, resellers, sent codes and reports live in the shared state, so one ask changes what
 * later ones see.
 */
import {OTP} from './appStart';
import {done, memberOf, refused, withEither, withToken, type Answers, type Ask} from './answers';
import {
  cardOf,
  cardPage,
  detailsOf,
  favour,
  favouritesOf,
  findProducts,
  productOf,
  ratingsOf,
  shelf,
  suggestions,
  vendorOf,
  words,
} from './shopProducts';
import type {ShopProduct} from './shopGoods';
import {orderBadges, orderDetails, orderOf, orderRows, payOrder, placeOrder, reviewOrder, salesOf, stepOrder} from './shopOrders';
import {payPage, toPay} from './payments';
import {districtRows} from './places';
import {LATE, listed, told} from './records';
import type {State} from './state';
import {findVendors, vendorRating} from './vendorRecords';

/** What this area's answers remember. */
export const seedStore = () => ({
  /** Phone numbers to which the shop has sent a code. */
  shopCodes: [] as string[],
  productReports: [] as {uid: number; pid: number; reason: string}[],
});

/** The tabs of a buyer's orders. */
const tabs = ['UProcessingOrder', 'Order1', 'Order2', 'Order3'];

/** The products of a section, a subcategory or a category. Resellers find what they may resell. */
function section({state, query}: Ask) {
  // Two routes share this handler, and the section's name comes under the key of whichever was
  // asked. The default steps in only when `sectioned` is absent, not when it is empty.
  const {sectioned = query.sectionedmore, subcatid = '', ptype} = query;
  // Any `ptype` but 'resell' lets the whole shelf through. By the rule that makes products, number
  // 8 has `resell` 0 and drops out for resellers, while 9 stays. The filter comes before the
  // paging, so `lastid` refers to the list the asker really sees.
  const products = shelf(state, sectioned, subcatid).filter(({resell}) => ptype !== 'resell' || resell);
  return done({products: cardPage(state, products, query.lastid)});
}
/** One key for 0, the last row's id or a search. */
const pageOf = ({state}: Ask, products: ShopProduct[], key: string) => listed(products, key, words).map(product => cardOf(state, product));

/** What lies in a phone's cart: the products' ids stand there as `item`, or beside their number as `pid`. */
function cart(state: State, text: string) {
  // An empty or absent text means an empty cart; `JSON.parse` would throw on it.
  const entries = (text ? JSON.parse(text) : []) as {item?: number; pid?: number}[];
  // An entry whose product isn't found gives an empty list, which `flatMap` drops, so the rest of
  // the cart still shows. `[{"item":5},{"pid":7}]` gives products 5 and 7 in that order, and an id
  // that stands there twice gives two rows.
  const products = entries.flatMap(({item, pid}) => productOf(state, item ?? pid) ?? []);
  return done({
    products: products.map(product => {
      // The last argument asks for a reseller's details. It is fixed here because a cart's text
      // doesn't say whose it is, whereas the product page works it out from `uid`.
      const {discountedPrice, price, size, color} = detailsOf(state, product, true);
      return {id: product.id, name: product.productname, img1: product.img1, discountedPrice, price, inputprice: price, size, color};
    }),
  });
}

/**
 * With a value in the query the number is from 1 to 300, since the floor gives 0 to 299. It is
 * never the 0 that the main screen uses for its own suggestions.
 */
const suggested: Answers[string] = ({state, query}) => ({
  justforyou: suggestions(state, query.justforyoumorenew ? 1 + Math.floor(Math.random() * 300) : 0),
});

/** The shop for customers and resellers. Either side asks for its order in the same way, and takes its steps there. */
export const store: Answers = {
  ...Object.fromEntries(
    tabs.map(tab => [`GET url?${tab}`, withToken(({state, query}, {user}) => done({orders: orderRows(state, user.id, tab, query[tab])}))]),
  ),
  'GET url?VendorOrderDetails': withToken(({state, query}, {user}) => {
    const order = orderOf(state, user.id, query.VendorOrderDetails);
    // `order &&` keeps `orderDetails` from being called when no order was found; only `LATE` is
    // told then.
    return told(order ?? LATE, order && {orderdetails: orderDetails(state, order)});
  }),
  'POST posturl?orderAction': withEither(({state, body}, {user}) => told(stepOrder(state, user.id, body))),
  'POST posturl?submitreview': withToken(({state, body}, {user}) => told(reviewOrder(state, user.id, body))),
  'GET url?getproductratings': ({state, query}) => {
    const ratings = ratingsOf(state, query.getproductratings);
    return {success: ratings ? 1 : 0, ...ratings};
  },
  'GET url?vendorearnings&utype': withToken(({state}, {user}) => done({earnings: [salesOf(state, user.id, 'userid')]})),
  'GET url?getSingleProductDetails': ({state, query}) => {
    const product = productOf(state, query.getSingleProductDetails);
    // A visitor without `uid` becomes NaN, which equals no id, so they count as a customer with no
    // favourites.
    const uid = Number(query.uid);
    const usertype = state.resellers.includes(uid) ? 1 : 0;
    if (!product) return refused('এই পণ্য টি আর নেই');
    return done({
      singleproduct: detailsOf(state, product, usertype === 1),
      usertype,
      reports: ['ভুল তথ্য', 'নকল পণ্য', 'অন্যান্য'],
      fevoritestatus: state.shop.favourites.some(row => row.uid === uid && row.sid === product.id) ? 1 : 0,
    });
  },
  'GET url?addtofevorite': withToken(({state, query}, {user}) => told(favour(state, user.id, query.addtofevorite))),
  'GET url?UserFevorite': withToken(({state}, {user}) => done({fevorite: favouritesOf(state, user.id)})),
  'GET url?removefevorite': withToken(({state, query}, {user}) => {
    // The id is that of the favourite's row, not of the product, which is `sid`. The owner must
    // match too, so nobody removes another member's row.
    const there = state.shop.favourites.find(({id, uid}) => id === Number(query.removefevorite) && uid === user.id);
    // When nothing was found, `there` is undefined and differs from every row, so the list keeps
    // them all.
    state.shop.favourites = state.shop.favourites.filter(row => row !== there);
    return told(there ?? LATE);
  }),
  'GET url?reportadmin': withToken(({state, query}, {user}) => {
    // A reason of spaces alone counts as none.
    if (!query.reportadmin.trim()) return refused('অভিযোগের কারণ নির্বাচন করুন');
    state.productReports.push({uid: user.id, pid: Number(query.pid), reason: query.reportadmin});
    return done({message: 'আপনার রিপোর্ট গ্রহণ করা হয়েছে'});
  }),

  'GET url?sectioned': section,
  'GET url?sectionedmore': section,
  'GET url?varifiedproducts': ask => done({varifiedproducts: pageOf(ask, shelf(ask.state, 'verified'), ask.query.varifiedproducts)}),
  'GET url?resellProducts': ask => done({resellProducts: pageOf(ask, shelf(ask.state, 'resell'), ask.query.resellProducts)}),
  'GET url?discountedproducts': ({state, query}) =>
    done({
      products: shelf(state, 'discounted', query.discountedproducts)
        .slice(0, 40)
        .map(product => cardOf(state, product)),
    }),
  'GET url?searchedproduct': ({state, query}) => done({searchedproduct: cardPage(state, findProducts(state, query.searchedproduct))}),
  'GET url?searchedproductmore': ({state, query}) => ({
    varifiedproducts: cardPage(state, findProducts(state, query.searchedproductmore), query.lastitem),
  }),
  'GET url?searchproduct': ({state, query}) =>
    done({searchproduct: [...new Set(findProducts(state, query.searchproduct).map(({productname}) => productname))].slice(0, 12)}),
  'GET url?justforyoumorenew': suggested,
  'GET url?vendorsproduct': ask => {
    const vendor = vendorOf(ask.state, ask.query.vendorid);
    if (!vendor) return refused('এই ভেন্ডর আর নেই');
    return done({
      products: pageOf(ask, shelf(ask.state, 'vendor', vendor.uid), ask.query.vendorsproduct),
      vendorname: vendor.company,
      banner: vendor.banner,
      rating: vendorRating(ask.state, vendor.uid),
    });
  },
  'GET url?searchedvendor': ({state, query}) => done({searchedvendor: findVendors(state, query.searchedvendor)}),

  'GET url?ShopMainScreenContent': ({state, query}) => {
    // The count can only shorten what `cardPage` gives; a short shelf gives a short row.
    const few = (name: string, count: number) => cardPage(state, shelf(state, name)).slice(0, count);
    // Paired with the discounts by position: 10 gets the first colour, 20 the second. A further
    // discount needs a further colour.
    const colours = ['#C12424', '#154CCB', '#0B8457'];
    // All three parts are built on each ask, then the query picks one by its key, '2' giving the
    // new arrivals, the featured and the discounts.
    return done(
      {
        1: {flashitem: few('flashsell', 8)},
        2: {
          newarrival: few('newarrival', 10),
          featured: few('featured', 6),
          discountpercent: [10, 20, 30].map((discount, index) => ({id: index + 1, color1: colours[index], discount})),
        },
        3: {
          bestselling: few('bestselling', 8),
          fevorite: few('fevorite', 8),
          exclusive: few('exclusive', 6),
          popular: few('popular', 6),
          trending: few('trending', 6),
          justforyou: suggestions(state, 0),
        },
      }[query.ShopMainScreenContent],
    );
  },
  'GET url?taketrail&token': withToken(({state, answers}, {user}) =>
    answers['GET url?taketrail']({state, query: {taketrail: String(user.id)}} as unknown as Ask),
  ),
  'GET url?applyforreseller': withToken(({state}, {user}) => {
    // Status 1 is what the business subscription sets, so that has to come first.
    if (user.status !== 1) return refused('প্রথমে বিজনেস সাবস্ক্রিপশন করুন');
    // Applying again adds no second row and gets the same message. It takes effect at once: the
    // product page gives `usertype` 1 from the next ask.
    if (!state.resellers.includes(user.id)) state.resellers.push(user.id);
    return done({message: 'আপনার রিসেলিং আবেদন গ্রহণ করা হয়েছে'});
  }),
  'GET url?getResellerStatus': withToken(({state}, {user}) => ({
    ResellerStatus: state.resellers.includes(user.id) ? 1 : 0,
    ...(user.status !== 1 && {timer: '৬ দিন ২৩ ঘন্টা'}),
  })),

  'GET url?getcartproducts': ({state, query}) => cart(state, query.cartitem),
  'GET url?getcartpreviewdetails': ({state, query}) => cart(state, query.cartitem),
  'GET url?getdistricts': () => done({districts: districtRows}),
  'GET url?sendnumberverifyotp': ({state, query}) => {
    // Kept as typed, and compared as text when the customer is created, so both asks must write
    // the number alike.
    state.shopCodes.push(query.contact);
    console.log(`SMS to ${query.contact} (shop): ${OTP}`);
    return done();
  },
  // Points pay an order at once. It names no action.
  'POST posturl?token': withToken(({state, body}, {user}) => {
    // Without the price the body isn't an order, and this handler gives no answer. Only the key's
    // presence counts, so a price of 0 still goes on to `placeOrder`.
    if (!('totalproductprice' in body)) return undefined;
    const order = placeOrder(state, user.id, body);
    return typeof order === 'string' ? refused(order) : done({orderid: order.Invoice, productimage: order.image});
  }),
  'POST posturl?onlineorder': ask => {
    // The buyer may be unknown here, so the payment below takes its `uid` from the order and not
    // from the asker.
    const order = placeOrder(ask.state, memberOf(ask)?.user.id, ask.body);
    if (typeof order === 'string') return refused(order);
    // Only the delivery charge is paid through the gateway: an order with a charge of 60 asks for
    // 60, whatever its goods cost. The invoice ties the payment to the order, and `paid shop`
    // passes one to `payOrder`.
    const payment = toPay(ask.state, {
      kind: 'shop',
      nagad: ask.body.paytype === 'nagad',
      invoice: order.Invoice,
      uid: order.userid,
      amount: order.deliveryCharge,
    });
    return done({invoice: order.Invoice, geturl: payPage(payment)});
  },
  'POST posturl?createcustomer': ({state, body}) => {
    // The right code isn't enough, as it is the same for everyone; this number must also have been
    // sent one. Both are checked before an order is placed.
    if (body.otp !== OTP || !state.shopCodes.includes(body.formcontact)) return refused('ও টি পি সঠিক নয়');
    // There is no member id to give yet, so the answer takes `uid` from the order that comes back.
    const order = placeOrder(state, undefined, body);
    return typeof order === 'string' ? refused(order) : done({uid: order.userid, invoice: order.Invoice});
  },
  'paid shop': ({state, body}) => payOrder(state, body.invoice),
  'badges shop': ({state, query}) => orderBadges(state, Number(query.uid)),
};
