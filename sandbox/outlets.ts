/*
 * Seeds the outlets with their products and orders, and answers searches for them and applications
 * to open one. Much hangs on an outlet's status: `apply` adds one as pending, approval makes it
 * active, and the nearby searches, the lookups by number and the cash point list go through
 * `open`, which passes active ones only. The nearby searches filter by edges first, then by
 * category, then cut a page. `ownedBy` finds an outlet by its owner's member id, whatever its
 * status.
 */
import {knownPlaces} from '../src/core/device/places.web';
import type {Outlet} from '../src/core/places/outlets';
import {done, refused, status, type Answers, type Ask} from './answers';
import {addressLists} from './places';
import {hoursAgo, memberById, nextId, pageOf} from './records';
import type {State} from './state';

/** An outlet as the second API server keeps it; a cash point also pays out cash. */
export type Shop = Outlet & {shopCat: {id: number; name: string}; cashPoint?: 'pending' | 'active'};

/**
 * `uid` is the owner and `outlet` the outlet's id. `shopCat` is a category of goods here, with
 * other numbers than an outlet's own: a pharmacy is 1, its seeded products are 47.
 */
type Product = {
  id: number;
  uid: number;
  outlet: number;
  name: string;
  details: string;
  price: number;
  stock: number;
  shopCat: {id: number};
  deliveryMethod: string;
  image: string;
};
/**
 * `uid` is the customer, `vuid` the outlet's owner. A status of 0 is pending, 1 accepted, 2
 * cancelled.
 */
export type Order = {id: number; uid: number; vuid: number; outlet: number; amount: string; status: 0 | 1 | 2; date: string};

/** What outlets can be, with a name for each, what they sell, and the products' category. */
const kinds = (
  [
    ['Pharmacy', 'ফার্মেসি', 'ওষুধ ও প্রসাধনী', ['Face Wash', 'Honey', 'Hair Oil'], 47],
    ['Telecom', 'টেলিকম', 'মোবাইল ও এক্সেসরিজ', ['Mobile Phone', 'Charger', 'Headphone'], 31],
    ['Grocery', 'স্টোর', 'চাল, ডাল, তেল ও মশলা', ['Miniket Rice', 'Ghee', 'Honey'], 46],
    ['Restaurant', 'রেস্টুরেন্ট', 'সকালের নাস্তা ও দুপুরের খাবার', ['Rice Bowl', 'Cup of Tea'], 44],
    ['Fashion', 'ফ্যাশন', 'শাড়ি, থ্রি পিস ও শার্ট', ['Sharee', 'Three Piece', 'Shirt'], 39],
    ['Electronics', 'ইলেকট্রনিক্স', 'ফ্যান, লাইট ও ব্যাটারি', ['Ceiling Fan', 'Table Lamp', 'Battery'], 37],
  ] as const
).map(([name, word, about, goods, goodsOf], index) => ({id: index + 1, name, word, about, goods, goodsOf}));
const categories = kinds.map(({id, name}) => ({id, name}));
/**
 * Five first words against six kinds repeat a shop name only after 30 rows, so the 28 at the
 * crowded place all differ.
 */
const firstWords = ['নিউ', 'মডার্ন', 'সিটি', 'গ্রিন', 'রয়েল'];

const [ACTIVE, PENDING] = [1, 0];
const standings = ['pending', 'active', 'suspend'];

/** The names of the area around a union or ward, or around an upazila alone, as the server adds them. */
function areaOf(upazilaid: number, unionid?: number) {
  const {divisions, districts, upazials, unions} = addressLists;
  // Climbs from upazila to district to division. The upazila has to be in the lists, since its
  // `districtId` is read without a check; a union that isn't found becomes null.
  const upazila = upazials.find(({id}) => id === upazilaid)!;
  const district = districts.find(({id}) => id === upazila.districtId)!;
  return {
    union: unions.find(({id}) => id === unionid) ?? null,
    upazila,
    district,
    division: divisions.find(({id}) => id === district.divisionId),
  };
}
const centreOf = (city: string) => addressLists.upazials.find(({name}) => name === `${city} Sadar`)!.id;

/** More than one page of them lies within reach of where a browser finds itself here. */
const crowded = 'Mohakhali';

function seedShops(): Shop[] {
  // Steps of 0.0008 degrees spread the shops around the place: row 9 lies 0.0016 north of it and 0
  // east. The cycles of 5 and 7 meet only after 35 rows, so no two of a place's shops share a
  // spot.
  const spots = knownPlaces.flatMap(([name, city, latitude, longitude]) =>
    Array.from({length: name === crowded ? 28 : 4}, (_, row) => ({
      name,
      city,
      at: {latitude: latitude + ((row % 5) - 2) * 0.0008, longitude: longitude + ((row % 7) - 2) * 0.0008},
      row,
    })),
  );
  // Those of the accounts stand where most of the others are.
  spots.sort((one, other) => Number(other.name === crowded) - Number(one.name === crowded));
  // Ids come after the sort, so the crowded place gets the lowest. Outlet 1 starts with owner 3001
  // and number 50001, and the seeded orders rely on owner 3002 for outlet 2.
  return spots.map(({name, city, at, row}, index) => {
    const {word, about, id: kind, name: kindName} = kinds[row % kinds.length];
    const id = index + 1;
    return {
      id,
      uid: 3000 + id,
      status: ACTIVE,
      shopName: `${firstWords[row % firstWords.length]} ${word}`,
      shopNumber: String(50_000 + id),
      shopCat: {id: kind, name: kindName},
      discount: 2 + (row % 6),
      details: about,
      address: `${name}, দোকান ${id}`,
      ...areaOf(centreOf(city)),
      yourPic: `owner-${id}.jpg`,
      bannarPic: `outlet-${id}.jpg`,
      nidPic: `card-${id}.jpg`,
      tradePic: `license-${id}.jpg`,
      locationGeo: JSON.stringify(at),
      ...(id < 3 && {cashPoint: 'active'}),
    };
  });
}

const seedProducts = (shops: readonly Shop[]) =>
  shops
    .flatMap(({id: outlet, uid, shopCat}) => {
      const {goods, goodsOf} = kinds[shopCat.id - 1];
      // One of them has as many as an outlet can have.
      const names = outlet === 2 ? Array.from({length: 20}, (_, place) => goods[place % goods.length]) : goods;
      // Prices differ by place and outlet: the fourth product of outlet 2 costs 150 + 270 + 2 =
      // 422. Product ids are given only after flattening, so they are unique across outlets.
      return names.map((name, place) => ({
        uid,
        outlet,
        name,
        details: `${name}। দোকানে এসে দেখে নিন।`,
        price: 150 + 90 * place + outlet,
        stock: 5 + place,
        shopCat: {id: goodsOf},
        deliveryMethod: place % 2 ? 'Home Delivery Availabe' : 'Delivery From Shop',
        image: `${name.toLowerCase().replaceAll(' ', '-')}-${outlet}.jpg`,
      }));
    })
    .map((product, index): Product => ({id: index + 1, ...product}));

/** What members have bought at the staff member's outlet and at others: many orders are done, some wait. */
const seedOrders = (): Order[] =>
  Array.from({length: 34}, (_, row) => {
    const outlet = row % 4 === 3 ? 2 : 1;
    // The last four rows wait. Of the others, rows 8, 17 and 26 are cancelled and 27 are accepted.
    const status = row > 29 ? 0 : row % 9 === 8 ? 2 : 1;
    return {
      id: row + 1,
      uid: row % 5 === 4 ? 1002 : 1001,
      vuid: outlet === 1 ? 1003 : 3002,
      outlet,
      amount: String(120 + 35 * row),
      status,
      date: hoursAgo(9 * (34 - row)),
    };
  });

/** Outlets nearby, their orders and products. The staff member has one; the associate has applied for one. */
export const seedOutlets = () => {
  const outlets = seedShops();
  // The new owners have to be set before the products are seeded, because each product copies its
  // outlet's `uid`; the orders already name 1003 as the owner of outlet 1.
  Object.assign(outlets[0], {uid: 1003, shopName: 'ডেমো স্টোর'});
  Object.assign(outlets[2], {uid: 1002, status: PENDING});
  return {outlets, outletProducts: seedProducts(outlets), outletOrders: seedOrders()};
};

/**
 * Takes ids from queries as text, too. The first match is enough as long as `apply` lets nobody
 * have a second outlet.
 */
export const ownedBy = ({outlets}: State, uid: unknown) => outlets.find(outlet => outlet.uid === Number(uid));

/** How far a member is with an outlet. */
export const outletStanding = (state: State, uid: number) => standings[ownedBy(state, uid)?.status ?? -1];
const open = ({outlets}: State) => outlets.filter(({status}) => status === ACTIVE);
export const cashPoints = (state: State) => open(state).filter(({cashPoint}) => cashPoint === 'active');

/** Those within the edges that are asked for. */
export const within = <Place extends {locationGeo?: string}>(places: readonly Place[], [south, west, north, east]: unknown[]) =>
  places.filter(({locationGeo}) => {
    // A place without a location gives undefined, which fails the comparisons, so it is left out
    // instead of causing an error. The edges themselves count as inside.
    const {latitude, longitude} = JSON.parse(locationGeo || '{}');
    return latitude >= Number(south) && latitude <= Number(north) && longitude >= Number(west) && longitude <= Number(east);
  });

/** Those within the edges that a request tells, of the category that it names. */
const nearby = ({state, body}: Ask) => within(open(state), [body.latitude, body.longitude, body.latitude1, body.longitude1]);
/**
 * A category that is missing, 0 or not a number means no filter. For products the category is that
 * of the goods, not the outlet's.
 */
const ofKind = <Thing extends {id: number; shopCat: {id: number}}>({body}: Ask, things: Thing[]) =>
  things.filter(({shopCat}) => !Number(body.category) || shopCat.id === Number(body.category));

const byNumber = (outlets: Shop[], {params}: Ask) => outlets.find(({shopNumber}) => shopNumber === params.number) ?? status(204);

/** An application's fields have other names than those of the outlet that comes of it. Null is a "no", an empty answer a "yes". */
function apply({state, body}: Ask) {
  const {uid, businessName, price, description, address, geoLocation, unionid, upazilaid, sCat, photo, photo1, nidPhoto, licensePhoto} =
    body;
  const shopCat = categories.find(({id}) => id === Number(sCat));
  const arrived = [photo, photo1, nidPhoto, licensePhoto].every(name => state.files[`outlet_application/${name}`]);
  // An outlet that is pending also counts as owned, so a second application is refused while the
  // first waits. `price` is stored as the discount, in percent.
  if (!memberById(state, uid) || ownedBy(state, uid) || !shopCat || !arrived || !(Number(price) > 0)) return new Response('null');
  const id = nextId(state.outlets);
  state.outlets.push({
    id,
    uid,
    status: PENDING,
    shopName: businessName,
    shopNumber: String(50_000 + id),
    shopCat,
    discount: Number(price),
    details: description,
    address,
    ...areaOf(Number(upazilaid), Number(unionid)),
    yourPic: photo,
    bannarPic: photo1,
    nidPic: nidPhoto,
    tradePic: licensePhoto,
    locationGeo: geoLocation,
  });
  return new Response('');
}

export const outlets: Answers = {
  'GET /api/shopCategory': () => categories,
  'GET /api/getOutletShopInfo/:uid': ({state, params}) => ownedBy(state, params.uid) ?? status(204),
  'GET /api/getOutletShop/:number': ask => byNumber(open(ask.state), ask),
  'GET /api/getOutletShopWithCashPoint/:number': ask => byNumber(cashPoints(ask.state), ask),
  'GET other?getCashPointList': ({state}) =>
    done({
      cashpointData: cashPoints(state).map(({id, uid, shopName, shopNumber}) => ({
        id,
        uid,
        shop_name: shopName,
        shop_number: shopNumber,
        number: memberById(state, uid)?.user.number ?? `0170000${uid}`,
      })),
    }),
  'POST /api/getOutletNearbyShop': ask => pageOf(ofKind(ask, nearby(ask)), ask.body.fetchId),
  'POST /api/getOutletNearbyProducts': ask => {
    // Serves twice: to pick the products of shops within the edges, and to attach each one's shop
    // without another search.
    const shops = new Map(nearby(ask).map(shop => [shop.id, shop]));
    return pageOf(
      ofKind(
        ask,
        ask.state.outletProducts.filter(({outlet}) => shops.has(outlet)),
      ),
      ask.body.fetchId,
    ).map(product => ({...product, shop: shops.get(product.outlet)}));
  },
  'POST /api/getOutletProductsByShop': ask => {
    // Looks among all outlets, pending ones too. An unknown id leaves `shop` undefined, which
    // matches no product.
    const shop = ask.state.outlets.find(({id}) => id === Number(ask.body.shopId));
    return pageOf(
      ofKind(
        ask,
        ask.state.outletProducts.filter(({outlet}) => outlet === shop?.id),
      ),
      ask.body.fetchId,
    ).map(product => ({...product, shop}));
  },
  'POST /api/outletApplication/save': apply,
  'POST /api/outletApplication/update': ({state, body}) => {
    const outlet = state.outlets.find(({id}) => id === Number(body.id));
    return outlet ? Object.assign(outlet, body) : status(406);
  },
  'GET /approve?outlet': ({state, query}) => {
    // The query holds the owner's member id, not the outlet's.
    const [outlet, member] = [ownedBy(state, query.outlet), memberById(state, Number(query.outlet))];
    if (outlet?.status !== PENDING || !member) return refused('No such application');
    outlet.status = ACTIVE;
    // A new object takes the old one's place, so a `user` handed out earlier keeps its old values.
    member.user = {...member.user, tOutlet: 1};
    return done();
  },
};
