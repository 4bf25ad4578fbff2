/*
 * Checks the sandbox's record functions directly, without requests, on a state that is seeded anew
 * before each test. A function that succeeds mostly hands back the record it changed, while a
 * refusal is a text such as `LATE` or `SHORT`, so tests tell the two apart by type or identity.
 * Many steps are taken twice in a row to show that the second time is refused. Afterwards `gains`
 * compares the members' points with those of a fresh seed, beside the status and the stock.
 */
import type {Pocket} from './demoMembers';
import {detailsOf, productOf, shelf, suggestions, vendorOf} from './shopProducts';
import {priceOf} from './shopGoods';
import {
  keepSlip,
  orderBadges,
  orderDetails,
  orderRows,
  payAcceptance,
  payOrder,
  placeOrder,
  reviewOrder,
  stepOrder,
  type ShopOrder,
} from './shopOrders';
import {orderPack, packOf, packOrderPage, payPack, savePack, stepPackOrder, switchPacks, type PackOrder} from './packRecords';
import {pinnedPosts, pinPost, postOf, postPage, publishPost, reactTo, removePost, writeComment, writePost} from './feedRecords';
import {LATE, SHORT} from './records';
import {acceptRequest, saveRequest, type PointRequest} from './sellerRecords';
import {seed, type State} from './state';
import {approveProduct, saveProduct, shelfOf, vendorRows, vendorStep} from './vendorRecords';

/**
 * The first three members of the seed, in this order: some tests reach them as `state.members[0]`
 * to `[2]`.
 */
const [CUSTOMER, RESELLER, VENDOR] = [1001, 1002, 1003];
let state: State;
// Helpers and tables read `state` when they're called, so they see the new one. `void` keeps the
// hook from returning it.
beforeEach(() => void (state = seed()));

const points = (id: number, pocket: Pocket) => state.members.find(({user}) => user.id === id)!.points[pocket];
/** What has been given to each member since the beginning, all pockets together. */
const gains = () => {
  // Needs a seed that gives the same points every time; otherwise differences would show that no
  // step has made.
  const now = seed();
  // Adds up the pockets, so a move between two pockets of one member would count as 0.
  const sum = (all: State, id: number) =>
    Object.values(all.members.find(({user}) => user.id === id)!.points).reduce((total, one) => total + one, 0);
  // Expected values are listed in this order: customer, reseller, vendor.
  return [CUSTOMER, RESELLER, VENDOR].map(id => sum(state, id) - sum(now, id));
};

describe('the catalogue', () => {
  test('goes on for ever, and what it suggests can be ordered', () => {
    // Page 5000 stands for a list without an end. The four pages together have to bring exactly 40
    // different products.
    const pages = [0, 1, 299, 5000].map(page => suggestions(state, page));
    for (const row of pages.flat()) expect(productOf(state, row.id)).toMatchObject({status: 1, paused: 0});
    expect(new Set(pages.flat().map(({id}) => id)).size).toBe(40);
  });

  test('shows a product at one price in lists and on its page', () => {
    for (const product of shelf(state, 'featured').slice(0, 40)) {
      for (const reseller of [true, false]) {
        const {regularPrice, discountAmount, discountedPrice, resellPrice} = detailsOf(state, product, reseller);
        // The discount has to account for the whole difference between the two prices, and the
        // resell price has to leave the reseller a margin.
        expect([regularPrice - discountAmount, resellPrice > discountedPrice]).toEqual([discountedPrice, true]);
        // Lists take their price from `priceOf` and the page from `detailsOf`; this holds the two
        // together.
        expect(priceOf(product, reseller).now).toBe(discountedPrice);
      }
    }
  });

  // An object in the third place means that the step succeeds and the product then has these
  // fields; a text is the refusal expected. The 150 of a promotion buys 7 days.
  const steps: [step: string, given: object, then: object | string][] = [
    ['poseproduct', {}, {paused: 1}],
    ['stockupdate', {newstock: '-1'}, 'স্টক এর সঠিক পরিমাণ লিখুন'],
    ['AddFlashSale', {flashdiscount: '20', flashstock: '5'}, {flash: 20, instock: 5}],
    ['AddFlashSale', {flashdiscount: '95', flashstock: '5'}, 'সঠিক ডিসকাউন্ট লিখুন'],
    ['AddFlashSale', {flashdiscount: null, flashstock: '5'}, 'সঠিক ডিসকাউন্ট লিখুন'],
    ['AddPromoted', {amount: '150'}, {promoted: 7}],
    ['AddPromoted', {amount: '0'}, 'কত দিন এর জন্য প্রমোট করতে চান তা নির্বাচন করুন'],
    ['RemoveTranding', {}, LATE],
  ];
  test.each(steps)('lets the vendor alone take %s with %j, and once: %j', (step, given, then) => {
    // The step's own name is the key that carries the product's id, so product 1 is the one
    // changed throughout.
    const take = (uid: number) => vendorStep(state, uid, step, {[step]: '1', ...given});
    const done = typeof then === 'object';
    // Somebody else is tried first, while the step is still open. After the vendor's turn `LATE`
    // would prove nothing about whose product it is.
    expect(take(CUSTOMER)).toBe(LATE);
    expect(take(VENDOR)).toEqual(done ? expect.objectContaining(then) : then);
    // A step taken can't be repeated, but a refused one has changed nothing and gets the same text
    // again.
    expect(take(VENDOR)).toBe(done ? LATE : then);
    // Of these steps, pausing is the one that takes product 1 off the list of new arrivals.
    expect(shelf(state, 'newarrival').some(({id}) => id === 1)).toBe(step !== 'poseproduct');
    expect(gains()).toEqual([0, 0, step === 'AddPromoted' && done ? -150 : 0]);
  });

  test('holds a new product once it’s approved, and takes a renewed one back', () => {
    // Valid as it stands; each refusal below spoils one field of it, or sends it for somebody who
    // isn't the vendor.
    const body = {
      productname: 'কাঁচের চুড়ি',
      category: 39,
      subcategory: '126',
      cocategory: '349',
      image1: 'pimage1.jpg',
      customer_price: '200',
      vendor_sale_price: '250',
      sales_commission: '10',
      stock: '4',
      delivery_charge: '60',
      delivery_charge_o: '0',
      delivery_duration: '3',
    };
    expect(saveProduct(state, CUSTOMER, body)).toBe(LATE);
    expect(saveProduct(state, VENDOR, {...body, cocategory: '324'})).toBe('ক্যাটাগরি, সাব ক্যাটাগরি এবং কো ক্যাটাগরি মিলছে না');
    // Equal prices are refused too: the sale price has to be above the 200 of `customer_price`.
    expect(saveProduct(state, VENDOR, {...body, vendor_sale_price: '200'})).toBe('ভেন্ডর মূল্য থেকে রিসেলার মূল্য বড় হতে হবে');
    // The filter leaves the saved product alone in the list and tells the compiler so. If saving
    // were refused, `saved` would be undefined and the next lines would fail.
    const [saved] = [saveProduct(state, VENDOR, body)].filter(one => typeof one !== 'string');
    const first = () => shelf(state, 'vendor', VENDOR).at(-1)!.id === saved.id;
    // The entries are worked out from left to right, so the shelf is asked before and after the
    // approval.
    expect([first(), approveProduct(state, saved.id), first()]).toEqual([false, expect.anything(), true]);

    const old = shelfOf(state, VENDOR, 'vendoroldproducts')[0];
    // With an id, saving changes the product in place: it keeps its id and picture, but falls back
    // to status 0 and has to be approved again.
    expect(saveProduct(state, VENDOR, {...old, stock: 9}, old.id)).toMatchObject({id: old.id, img1: old.img1, status: 0, stock: 9});
    expect(vendorRows(state, VENDOR, 'vendorActiveProducts', 'চুড়ি')).toHaveLength(1);
  });
});

describe('shop orders', () => {
  // prettier-ignore
  const wish = {
    id: 1, qnty: 2, size: '0', color: 'লাল', district: 'Dhaka ', formname: 'Demo Receiver', formaddress: 'House 12',
    formcontact: '01744444444', formcontact2: '01755555555',
    totalproductprice: 2200, orderamount: 2200, totalincome: 0, deliverycharge: 60, cashback: 22, inputprice: 0, paytype: 'voucher', currentImage: 'a.jpg',
  };
  // The same two pieces through a reseller: 2 * 1300 = 2600 is asked of the receiver, 2090 is the
  // reseller's price, and 510 is left as income.
  const resold = {...wish, totalproductprice: 2090, orderamount: 2600, totalincome: 510, cashback: 20, inputprice: '1300'};
  // The cast hides a refusal: a text would come back as if it were an order, and show up in the
  // checks that follow.
  const order = (buyer: number | undefined, body: object) => placeOrder(state, buyer, body) as ShopOrder;

  // The third entry spoils the state, as a function because the state doesn't exist yet when the
  // table is built. The advance is the delivery charge of 60, so 59 points are one too few.
  const refusals: [why: string, body: object, before: () => unknown][] = [
    ['the product’s price has changed', {totalproductprice: 2000, orderamount: 2000}, () => {}],
    ['the delivery charge is another district’s', {district: 'Gazipur'}, () => {}],
    ['there are fewer pieces', {}, () => vendorStep(state, VENDOR, 'stockupdate', {stockupdate: 1, newstock: '1'})],
    ['the product is paused', {}, () => vendorStep(state, VENDOR, 'poseproduct', {poseproduct: 1})],
    ['the vendor is on holiday', {}, () => (vendorOf(state, VENDOR)!.holiday = true)],
    ['the points don’t cover the advance', {}, () => (state.members[0].points.balancePayout = 59)],
    ['the number is no mobile phone’s', {formcontact: '01211111111'}, () => {}],
  ];
  test.each(refusals)('are refused if %s', (_, body, before) => {
    before();
    // Counted after `before`, since one of the cases changes the stock itself.
    const [count, stock] = [state.shopOrders.length, productOf(state, 1)!.stock];
    expect(placeOrder(state, CUSTOMER, {...wish, ...body})).toEqual(expect.any(String));
    // An empty list of movements is stricter than equal balances: points taken and given back
    // would show in it.
    expect([state.shopOrders.length, productOf(state, 1)!.stock, state.movements]).toEqual([count, stock, []]);
  });

  /** The steps that an order has seen, and what they have brought its buyer and its vendor in the end. */
  const paths: [buyer: number, steps: string[], status: number, buyers: number, vendors: number, stock: number][] = [
    [CUSTOMER, [], 0, -60, 0, 29],
    [CUSTOMER, ['cancel_customer'], 2, 0, 0, 31],
    [CUSTOMER, ['cancel_vendor'], 3, 0, 0, 31],
    [CUSTOMER, ['accept_vendor', 'send_courier', 'receive_customer', 'complete_order'], 6, -60 + 22, 60 - 220, 29],
    [CUSTOMER, ['accept_vendor', 'send_courier', 'buyer_ignor_courier'], 9, -60, 60, 31],
    [CUSTOMER, ['accept_vendor', 'send_courier', 'return_customer', 'accept_return'], 10, 0, 0, 29],
    [RESELLER, ['accept_vendor', 'send_courier', 'receive_customer', 'complete_order'], 6, -60 + 510 + 20, 60 - 110 - 510, 29],
    [RESELLER, ['accept_vendor', 'send_courier', 'buyer_ignor_courier'], 9, -60, 60, 31],
    [RESELLER, ['accept_vendor', 'send_courier', 'return_customer', 'cancel_return'], 7, -60 + 510 + 20, 60 - 110 - 510, 29],
  ];
  // Two of 31 pieces leave 29. They come back when an order is cancelled or the parcel ignored,
  // but not when a return is accepted. A reseller's finished order brings the buyer -60 + 510 + 20
  // = 470 and the vendor 60 - 110 - 510 = -560.
  test.each(paths)('of %s that went through %j end at %s', (buyer, steps, status, buyers, vendors, stock) => {
    const placed = order(buyer, buyer === RESELLER ? resold : wish);
    for (const actionType of steps) {
      const body = {orderID: String(placed.id), actionType, couriername: 'Demo Courier', deliverydate: '12'};
      // Steps whose names end in "_customer" are the buyer's, the others the vendor's. `mine` may
      // take the step and `theirs` may not.
      const [mine, theirs] = /_customer$/.test(actionType) ? [buyer, VENDOR] : [VENDOR, buyer];
      if (actionType === 'send_courier') {
        // Without a slip the courier's name and date aren't enough, so the slip is kept before the
        // step is tried again.
        expect(stepOrder(state, mine, body)).toMatch('স্লিপ');
        keepSlip(state, VENDOR, placed.id, 'slip.jpg');
      }
      // The wrong side goes first, while the status still allows the step, so that `LATE` is about
      // the person and not about the time.
      expect(stepOrder(state, theirs, body)).toBe(LATE);
      expect(stepOrder(state, mine, body)).toBe(placed);
      expect(stepOrder(state, mine, body)).toBe(LATE);
    }
    expect([placed.status, productOf(state, 1)!.stock]).toEqual([status, stock]);
    // The third of the three, who has no part in the order, must have gained nothing.
    expect(gains()).toEqual(buyer === RESELLER ? [0, buyers, vendors] : [buyers, 0, vendors]);
  });

  // prettier-ignore
  const allowed: Record<number, string[]> = {
    0: ['cancel_customer', 'accept_vendor', 'cancel_vendor'], 1: ['send_courier'], 8: ['receive_customer', 'return_customer', 'buyer_ignor_courier'],
    4: ['complete_order'],
    5: ['accept_return', 'cancel_return'], 2: [], 3: [], 6: [], 7: [], 9: [], 10: [], 12: [],
  };
  test('take the steps of their status alone', () => {
    // Whole numbers as keys come in rising order, however the table is written. `filter` keeps
    // that order, so the lists can be compared as they are.
    const every = Object.values(allowed).flat();
    for (const [status, steps] of Object.entries(allowed)) {
      const taken = every.filter(actionType => {
        // A step that succeeds changes the order, so each try needs a new seed.
        state = seed();
        const one = state.shopOrders.find(row => row.status === Number(status))!;
        // Otherwise `send_courier` would be refused for the missing slip, and not for the status.
        if (one.status === 1) one.courierinfo = {image: 'slip.jpg'};
        const body = {orderID: one.id, actionType, couriername: 'Demo Courier', deliverydate: '12'};
        // Tries the step as the buyer and then as the vendor: here it matters whether anybody can
        // take it, not who.
        return [one.userid, one.vendorid].some(uid => typeof stepOrder(state, uid, body) !== 'string');
      });
      expect([status, taken]).toEqual([status, steps]);
    }
  });

  test('paid at a gateway count once they’re paid, and once', () => {
    // Nobody is logged in, so the order makes a member out of the receiver's number. The price
    // comes under another name, `totalproductprice1`.
    const placed = order(undefined, {
      ...wish,
      paytype: 'online',
      totalproductprice: undefined,
      totalproductprice1: 2200,
      formcontact: '01799999999',
    });
    const guest = state.members.at(-1)!.user;
    // Until it's paid, the order is in none of the guest's rows under this tab.
    expect([guest.number, orderRows(state, guest.id, 'UProcessingOrder')]).toEqual(['01799999999', []]);
    expect([payOrder(state, placed.Invoice), payOrder(state, placed.Invoice)]).toEqual([placed, LATE]);
    expect(orderRows(state, guest.id, 'UProcessingOrder')).toHaveLength(1);
    // The gateway took the money, so no points have moved, yet the two pieces are gone from the
    // stock.
    expect([orderBadges(state, guest.id).shoptotal, productOf(state, 1)!.stock, gains()]).toEqual([1, 29, [0, 0, 0]]);
  });

  test('that a vendor has paid for at a gateway cost no points, and the payment isn’t lost', () => {
    // One of these will be accepted and the other cancelled, to follow the payment down both ways.
    const [placed, other] = [order(RESELLER, resold), order(RESELLER, resold)];
    const accept = {orderID: placed.id, actionType: 'accept_vendor', trxid: 'T1'};
    // Naming a transaction isn't enough: the step is refused until `payAcceptance` has heard of
    // the money.
    expect(stepOrder(state, VENDOR, accept)).toMatch('পেমেন্ট');
    // Cash 2600; due 2090 + 60 - 110 for the commission, less the reseller's margin of 510.
    expect(payAcceptance(state, placed.Invoice, '560.00')).toMatch('পেমেন্ট');
    // 2600 - (2090 + 60 - 110 - 510) = 1070. The 560 refused above is what comes out if the margin
    // of 510 is left in.
    for (const {Invoice} of [placed, other]) expect(payAcceptance(state, Invoice, '1070.00')).toMatchObject({takeback: 1070});
    expect(payAcceptance(state, placed.Invoice, '1070.00')).toBe(LATE);
    expect(stepOrder(state, VENDOR, accept)).toBe(placed);
    // Still the 3000 of the seed, since the acceptance was paid outside.
    expect(points(VENDOR, 'balancePayout')).toBe(3000);
    stepOrder(state, RESELLER, {orderID: other.id, actionType: 'cancel_customer', otherparams: ''});
    // The buyer cancels the second order before it's accepted, and the vendor's payment for it
    // comes back as points: 3000 + 1070.
    expect(points(VENDOR, 'balancePayout')).toBe(4070);
  });

  test('are refused by a vendor whose points don’t cover them', () => {
    // One less than the 560 that a reseller's order costs the vendor in the paths above: 510 + 110
    // - 60.
    state.members[2].points.balancePayout = 559;
    const placed = order(RESELLER, resold);
    expect([stepOrder(state, VENDOR, {orderID: placed.id, actionType: 'accept_vendor'}), placed.status]).toEqual([SHORT, 0]);
  });

  test('are reviewed once, by those who have them', () => {
    const arrived = state.shopOrders.find(({userid, status}) => userid === CUSTOMER && status === 4)!;
    const before = detailsOf(state, productOf(state, arrived.pid)!, false).rating.total;
    // A review names the product and not the order, so other orders of the same product are put
    // out of the way.
    state.shopOrders = [arrived];
    const review = {id: arrived.pid, rated: 5, reviewcomment: 'ভালো'};
    // Somebody who hasn't bought it, then the buyer, then the buyer again.
    expect([RESELLER, CUSTOMER, CUSTOMER].map(uid => reviewOrder(state, uid, review))).toEqual([LATE, arrived, LATE]);
    expect(detailsOf(state, productOf(state, arrived.pid)!, false).rating.total).toBe(before + 1);
    expect(orderDetails(state, arrived).alreadyrated).toBe(1);
  });
});

describe('drive packs', () => {
  const code = '4110';
  const wish = (uid: number) => {
    // Takes out the fields that an order doesn't send along; the rest has to match the pack as
    // it's kept.
    const {id, status, adminblcok, ...pack} = state.packs.packs.find(one => one.code === code)!;
    return {
      ...pack,
      uid,
      vid: pack.uid,
      number: '01711000000',
      userLocation: 'Dhaka',
      paymentmethod: 'voucher',
      ...(uid === CUSTOMER && {customeramount: 48.8}),
    };
  };

  /** What the steps bring the customer or the associate, and the agent. */
  const paths: [buyer: number, steps: (string | number)[], status: number, buyers: number, agents: number][] = [
    [CUSTOMER, [], 0, -48.8, 0],
    [CUSTOMER, ['vendorCancelSpacialPack'], 2, 0, 0],
    [CUSTOMER, ['vendorAcceptSpacialPack', 'userAcceptSpacialPack'], 3, -48.8, 49],
    [RESELLER, ['vendorAcceptSpacialPack', 'userAcceptSpacialPack'], 3, -49 + 2, 49],
    [RESELLER, ['vendorAcceptSpacialPack', 'userCancelSpacialPack', 5], 5, -49 + 2, 49],
    [RESELLER, ['vendorAcceptSpacialPack', 'userCancelSpacialPack', 6], 6, 0, 0],
  ];
  test.each(paths)('of %s that went through %j end at %s', (buyer, steps, status, buyers, agents) => {
    const order = orderPack(state, wish(buyer)) as PackOrder;
    // Both calls are in one list and run in order: the first takes the step, the second finds it
    // taken.
    for (const step of steps) expect([stepPackOrder(state, order.id, step), stepPackOrder(state, order.id, step)]).toEqual([order, LATE]);
    // Sums with 48.8 leave tiny remainders in floating point, so gains are rounded to two places
    // before they're compared.
    expect([order.status, ...gains().map(gain => Math.round(gain * 100) / 100)]).toEqual([
      status,
      ...(buyer === CUSTOMER ? [buyers, 0] : [0, buyers]),
      agents,
    ]);
  });

  test.each<[string, object, () => unknown]>([
    ['it’s blocked', {}, () => switchPacks(state, VENDOR, 0)],
    ['it was deleted', {code: '4107'}, () => {}],
    ['its price is another one', {amount: 48}, () => {}],
    ['a customer would pay an associate’s price', {uid: CUSTOMER}, () => {}],
    ['the points don’t cover it', {}, () => (state.members[1].points.balancePayout = 48)],
  ])('can’t be ordered if %s', (_, body, before) => {
    before();
    // Taken after `before`, like the order itself, so that just the refused call is measured.
    const count = state.packs.orders.length;
    expect(orderPack(state, {...wish(RESELLER), ...body})).toEqual(expect.any(String));
    expect([state.packs.orders.length, state.movements]).toEqual([count, []]);
  });

  test('paid at a gateway are ordered once; new ones are for agents', () => {
    const order = orderPack(state, {...wish(RESELLER), paymentmethod: 'nagad'}) as PackOrder;
    const pending = () => packOrderPage(state, 'vid', {uid: VENDOR, types: [0], fetchId: 0})[0].id === order.id;
    // Runs from left to right: the agent doesn't see the order before it's paid, the second
    // payment is refused, and then it's first among the pending ones. No points move.
    expect([pending(), payPack(state, order.invoice), payPack(state, order.invoice), pending(), gains()]).toEqual([
      false,
      order,
      LATE,
      true,
      [0, 0, 0],
    ]);
    const pack = {
      uid: VENDOR,
      amount: '99',
      cashBack: '5',
      operator: 'Robi',
      type: 'Prepaid',
      location: 'Dhaka',
      details: '1 GB',
      pack: 'internet',
    };
    expect([savePack(state, {...pack, uid: CUSTOMER}), savePack(state, {...pack, amount: '8'})]).toEqual([LATE, expect.any(String)]);
    // The new pack gets the id 112, and what comes back is the very object that's kept, not a
    // copy.
    expect(savePack(state, pack)).toBe(packOf(state, 112));
  });
});

test('requests to a seller move points once, and a proof serves one of them', () => {
  const body = {
    userId: CUSTOMER,
    agentId: VENDOR,
    amount: '2000',
    account: '01711111111',
    trnxNumber: 'TRX12345',
    type: 'bkash_any',
    image: '1.jpg',
    status: 0,
  };
  // The same number is refused even with another picture. The last one goes to somebody who isn't
  // a seller and gets `LATE`, although its number is used as well.
  const [first, ...others] = [body, body, {...body, image: '2.jpg'}, {...body, agentId: CUSTOMER}].map(one => saveRequest(state, one));
  expect(others).toEqual(['This transaction was sent before', 'This transaction was sent before', LATE]);
  const second = saveRequest(state, {...body, trnxNumber: 'TRX12346', image: '3.jpg'}) as PointRequest;
  const {id} = first as PointRequest;
  // After the first 2000 the seller hasn't enough left for the second request, which stays open.
  expect([acceptRequest(state, id), acceptRequest(state, id), acceptRequest(state, second.id)]).toEqual([first, LATE, SHORT]);
  expect(gains()).toEqual([2000, 0, -2000]);
  // Saving a request again with status 2 works while it's open. The first has been accepted, so it
  // can't be changed any more.
  expect([saveRequest(state, {...second, status: 2}), saveRequest(state, {...(first as PointRequest), status: 2})]).toEqual([second, LATE]);
});

describe('posts', () => {
  // prettier-ignore
  const offer = {
    title: 'post', head: 'টেবিল', description: 'ভালো আছে', uploadFile: '1.jpg', price: '500', conditions: 'Used',
    geoid: '1', divisionid: 1, districtid: 2, upazilaid: 3, unionid: 0, mCat: 42, sCat: 146, cCat: 1146,
  };
  // Blank text, 0 as a number or a text, and null all count as missing. `unionid` isn't among
  // them: the offer has 0 there and is still taken below.
  test.each([
    ['head', ' '],
    ['conditions', '0'],
    ['geoid', '0'],
    ['upazilaid', 0],
    ['price', '0'],
    ['uploadFile', null],
    ['cCat', '0'],
  ])('that sell something need their %s', (key, none) => {
    expect(writePost(state, 'buySale', CUSTOMER, {...offer, [key]: none})).toBe('সকল তথ্য প্রয়োজন');
  });

  test('are published, pinned, commented and removed, each once', () => {
    const {id} = writePost(state, 'buySale', CUSTOMER, offer) as {id: number};
    const first = () => postPage(state, 'buySale', {notificationId: 0, status: 1})[0];
    // A post waits for approval before it's listed, and until then pinning it gives 204.
    expect([first().id === id, pinPost(state, 'buySale', id, true)]).toEqual([false, 204]);
    expect([publishPost(state, 'buySale', id), publishPost(state, 'buySale', id)]).toEqual([expect.objectContaining({id}), LATE]);
    // 200 means that something changed. Pinning twice gives 226, and unpinning what isn't pinned
    // gives 204.
    expect([true, true, false, false].map(pin => pinPost(state, 'buySale', id, pin))).toEqual([200, 226, 200, 204]);

    // `commentsId` says what is answered: the post's own id makes a comment, a comment's id a
    // reply to it.
    const comment = {user: {id: RESELLER}, postId: id, commentsId: id, title: 'comments', description: 'দাম কত?'};
    const said = writeComment(state, 'buySale', comment) as {id: number};
    const reply = writeComment(state, 'buySale', {...comment, commentsId: said.id}) as {id: number};
    // Threads are one level deep.
    expect(writeComment(state, 'buySale', {...comment, commentsId: reply.id})).toBe(LATE);
    // The reply isn't counted, so it's 1 and not 2.
    expect(first()).toMatchObject({id, comments: 1, user: {id: CUSTOMER}, cCat: {name: 'Home Furniture'}});
    removePost(state, 'buySale', id);
    // Removing the post takes its comment and the reply to that along.
    expect([id, said.id, reply.id].map(one => postOf(state, 'buySale', one))).toEqual([undefined, undefined, undefined]);
    expect(pinnedPosts(state, 'newsFeed').map(post => post.id)).toEqual([71, 72, 73]);
  });

  test.each([
    ['1003#wow', '1003#wow,1002#love,1001#like'],
    ['1002#sad', '1002#sad,1001#like'],
    ['love', LATE],
    ['1001#love', LATE],
    [undefined, '1001#like'],
  ])('with the reaction %s have %s', (react, kept) => {
    // The number before the "#" has to be the member's own, so '1001#love' from the reseller is
    // refused. A second reaction replaces the first, and none at all takes it away; a new one goes
    // in front.
    const userId = react === '1003#wow' ? VENDOR : RESELLER;
    const outcome = reactTo(state, 'newsFeed', {userId, newsFeedId: 100, react});
    expect(typeof outcome === 'string' ? outcome : outcome.react).toBe(kept);
  });
});
