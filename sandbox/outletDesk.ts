/*
 * Takes orders at outlets and settles them, and lets owners look after products, sales figures and
 * cash point applications. An order is filed as pending by its customer or by the owner; accepting
 * it pays the customer's cashback out of the owner's voucher points, cancelling it moves nothing.
 * The order pages, the sales report and the badge all read the same `outletOrders`. A cash point
 * takes three requests in order: upload the photos, apply, get approved.
 */
import {nearbyBox} from '../src/core/device/position';
import {isoDay} from '../src/core/ui/days';
import {done, refused, status, withToken, type Answers, type Ask} from './answers';
import {ownedBy, within, type Order, type Shop} from './outlets';
import {LATE, memberById, nextId, pageOf, takeStep, taka, type Step} from './records';
import {move, type State} from './state';

const [PENDING, ACCEPTED, CANCELLED] = [0, 1, 2] as const;

const shopOf = ({outlets}: State, order: Order) => outlets.find(({id}) => id === order.outlet)!;

/** What an order brings its customer, out of the owner's voucher points. */
const cashbackOf = ({discount}: Shop, amount: unknown) => taka((Number(amount) * discount) / 100);
/**
 * With a discount of 5, an amount of 2000 needs 100 voucher points. An owner who isn't found
 * counts as having 0.
 */
const covers = (state: State, shop: Shop, amount: unknown) =>
  (memberById(state, shop.uid)?.points.balancePayout ?? 0) >= cashbackOf(shop, amount);

const SHORT = 'short';
/**
 * Keyed by the status a request asks for. Both steps start from pending, so neither leads out of
 * an accepted or cancelled order.
 */
const settling: Record<number, Step<Order>> = {
  [ACCEPTED]: {
    from: PENDING,
    to: ACCEPTED,
    also(state, order) {
      const shop = shopOf(state, order);
      // The transfer itself decides whether the points suffice: orders filed by customers weren't
      // checked against them, and an owner's may have been spent since.
      const paid = move(state, {
        from: [order.vuid, 'balancePayout'],
        to: [order.uid, 'balance'],
        amount: cashbackOf(shop, order.amount),
        kind: 'আউটলেট ক্যাশব্যাক',
      });
      return paid ? undefined : SHORT;
    },
  },
  [CANCELLED]: {from: PENDING, to: CANCELLED},
};

const orderPage =
  (side: 'uid' | 'vuid'): Answers[string] =>
  ({state, body: {uid, types, fetchId}}) =>
    pageOf(
      state.outletOrders.filter(order => order[side] === Number(uid) && types.includes(order.status)),
      fetchId,
    ).map(order => ({
      ...order,
      user: memberById(state, order.uid)?.user,
      outlet: shopOf(state, order),
    }));

/**
 * `refusal` runs once the outlet and the amount have passed; a status from it ends the request
 * before anything is stored.
 */
function take({state, body}: Ask, customer: unknown, refusal: (shop: Shop) => number | undefined = () => undefined) {
  const {vuid, outlet, amount} = body;
  const shop = state.outlets.find(({id, status}) => id === outlet?.id && status === 1);
  // Owners can't be their own customers. The negated comparison also catches amounts that aren't
  // numbers: "abc" becomes NaN, which `<= 0` would let through.
  if (!shop || shop.uid !== vuid || vuid === customer || !(Number(amount) > 0)) return status(204);
  const refused = refusal(shop);
  if (refused) return status(refused);
  const {outletOrders} = state;
  outletOrders.push({
    id: nextId(outletOrders),
    uid: Number(customer),
    vuid,
    outlet: shop.id,
    amount,
    status: PENDING,
    date: new Date().toISOString(),
  });
  return status(200);
}

/** What an outlet has sold. Accepted orders alone count as sales. */
function salesOf({outletOrders}: State, uid: number) {
  const own = outletOrders.filter(({vuid}) => vuid === uid);
  const sum = (orders: Order[]) => taka(orders.reduce((total, {amount}) => total + Number(amount), 0));
  // The spans roll back from now instead of following the calendar, and Infinity puts no limit on
  // an order's age.
  const sold = (days: number) =>
    sum(own.filter(({status, date}) => status === ACCEPTED && Date.now() - Date.parse(date) < days * 86_400_000));
  const counted = [
    ['success', ACCEPTED],
    ['pending', PENDING],
    ['cancel', CANCELLED],
  ].flatMap(([name, status]) => {
    const orders = own.filter(order => order.status === status);
    return [
      [`${name}_count`, orders.length],
      [`${name}_amount`, sum(orders)],
    ];
  });
  // The first three sums hold accepted orders only, the two totals after them all of the outlet
  // owner's orders. With 300 accepted, 200 pending and 100 cancelled, `total` is 300 and
  // `total_amount` 600.
  return {
    total: sold(Infinity),
    this_week: sold(7),
    this_month: sold(30),
    total_number: own.length,
    total_amount: sum(own),
    ...Object.fromEntries(counted),
  };
}

/** Takes a new product, or a changed one by its id. Null is a "no". */
function saveProduct({state, body}: Ask) {
  const {id, uid, shop, name, details, price, stock, shopCat, deliveryMethod, image} = body;
  const {outletProducts: products} = state;
  const known = products.find(product => product.id === id);
  const outlet = openOf(state, uid);
  // A changed product may keep its picture without a new upload; any other picture must have
  // arrived in the files first.
  const shown = state.files[`outlet_product/${image}`] || (image && known?.image === image);
  if (!outlet || outlet.id !== shop?.id || !name || !(Number(price) > 0) || !(Number(stock) > 0) || !shown || (id && known?.uid !== uid))
    return new Response('null');
  const product = {
    id: id ?? nextId(products),
    uid,
    outlet: outlet.id,
    name,
    details,
    price: Number(price),
    stock: Number(stock),
    shopCat: {id: Number(shopCat?.id)},
    deliveryMethod,
    image,
  };
  if (known) Object.assign(known, product);
  else products.push(product);
  return product;
}

/**
 * Gives an owner's outlet only while its status is 1; one that is pending gives undefined, as does
 * having none.
 */
const openOf = (state: State, uid: unknown) => [ownedBy(state, uid)].find(outlet => outlet?.status === 1);

/** Members' phones are where a browser finds itself here. */
const phones = [{locationGeo: JSON.stringify({latitude: 23.78, longitude: 90.41})}];

/** Why a notice of an outlet goes to nobody, as a status; or what the server adds to it. */
export function outletNotice(state: State, uid: number) {
  const today = state.memberNotices.filter(
    ({user, uid: by, notificationType, date}) =>
      notificationType === 'outletNotification' && Number(by ?? user?.id) === uid && isoDay(date) === isoDay(new Date()),
  );
  if (today.length >= 2) return status(226);
  const outlet = openOf(state, uid);
  const {south, west, north, east} = nearbyBox(JSON.parse(outlet?.locationGeo || '{}'));
  // A status means nobody gets the notice: the owner has no open outlet, or no phone lies in the
  // box around it.
  return outlet && within(phones, [south, west, north, east]).length ? {profilepic: outlet.yourPic} : status(204);
}

/** Orders at outlets, for their customers and their owners, and what else owners do there. */
export const outletDesk: Answers = {
  'POST /api/getOutletOrderInfoForUser': orderPage('uid'),
  'POST /api/getOutletOrderInfoForVendor': orderPage('vuid'),
  'POST /api/outletRequestUser/save': ask => take(ask, ask.body.user?.id),
  'POST /api/outletRequestVendor/save'(ask) {
    const {
      state,
      body: {user, amount},
    } = ask;
    // An owner who files the order learns right away, by 208, that the points don't cover the
    // cashback; nothing is stored then.
    return memberById(state, user?.id) ? take(ask, user.id, shop => (covers(state, shop, amount) ? undefined : 208)) : status(204);
  },
  'POST /api/editOutletRequest'({state, body}) {
    const settled = takeStep(
      state,
      state.outletOrders.find(({id}) => id === body.id),
      settling[body.status],
    );
    // Comes before the general check, because `SHORT` is a string too and would end as 406.
    if (settled === SHORT) return status(208);
    return status(typeof settled === 'string' ? 406 : 200);
  },
  'GET notification?outletorder': () => done(),
  'GET notification?vendororder': () => done(),
  'GET other?getOutletSalesreport': ({state, query}) => done(salesOf(state, Number(query.uid))),

  'POST /api/getOutletProductsByUser': ({state, body}) =>
    pageOf(
      state.outletProducts.filter(({uid}) => uid === Number(body.uid)),
      body.fetchId,
    ).map(product => ({...product, shop: state.outlets.find(({id}) => id === product.outlet)})),
  'POST /api/outletProducts/save': saveProduct,
  'uploaded outlet_product': () => done(),

  'GET other?getCashpointApplicationStatus': ({state, query}) =>
    done({cashpointStatus: ownedBy(state, query.uid)?.cashPoint ?? 'notapplied'}),
  'POST otherpost?OutletCashPointFileUpload': withToken(({state, files}) => {
    // Stored under the names by which the application refers to them later; they stay even if the
    // count is refused.
    for (const file of files) state.files[`cashpoint/${file.name}`] = file;
    return files.length === 3 ? done() : refused('ছবিগুলো পাওয়া যায়নি');
  }),
  'POST otherpost?OutletCashPointApplication': withToken(({state, body}, {user}) => {
    const outlet = openOf(state, user.id);
    const arrived = [body.photo, body.nid_photo, body.license_photo].every(name => state.files[`cashpoint/${name}`]);
    // Refuses while an application waits as well as after approval, since either value of
    // `cashPoint` counts as set.
    if (!outlet || outlet.cashPoint || !arrived) return refused(LATE);
    outlet.cashPoint = 'pending';
    return done();
  }),
  'GET /approve?cashpoint'({state, query}) {
    const outlet = ownedBy(state, query.cashpoint);
    if (outlet?.cashPoint !== 'pending') return refused('No such application');
    outlet.cashPoint = 'active';
    return done();
  },

  'badges outlet': ({state, query}) => ({
    outletorder: state.outletOrders.filter(({vuid, status}) => vuid === Number(query.uid) && status === PENDING).length,
  }),
};
