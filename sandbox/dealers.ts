/*
 * Seeds dealer points around the known places and answers the app's requests about them. A point
 * begins as an application with status 0, and the approval route turns it to 1, which the outlet
 * searches require. An application's photos come in a request of their own and wait in
 * `state.files`, where `apply` looks for them, so the upload has to come first. The handlers share
 * the dealer list in `state` and leave stock, sales and order counts to imported helpers.
 */
import {knownPlaces} from '../src/core/device/places.web';
import {done, refused, withDeviceCode, withToken, type Answers} from './answers';
import {grouped} from './shopProducts';
import {askForStock, catalogue, packagesOf, quotationRows, receiveStock, seedQuotations, sendStock} from './dealerStock';
import {byPeriod} from './shopOrders';
import {within} from './outlets';
import {dealerOf, offersOf} from './qelmGoods';
import {countQelm, dealerSales, qelmReviews} from './qelmOrders';
import {found, LATE, listed, memberById, pageOf, stamp, taka, told} from './records';
import type {State} from './state';

/**
 * `uid` is the member who runs the point; `apply` lets a member have one at most. `locationGeo`
 * holds JSON text in the seeds and is kept just as it comes with an application.
 */
type Dealer = {uid: number; shop_name: string; shop_number: string; bannar_pic: string | null; locationGeo: string; status: 0 | 1};

/** Dealer points and their stock. The staff member has one; the associate has applied for one. */
export const seedDealers = () => ({
  dealers: knownPlaces.flatMap(([name, , latitude, longitude], place) =>
    [0, 1, 2].map((row): Dealer => {
      // Counts from 1 through all places, three points to each: the third place (2) gives 2 * 3 +
      // 0 + 1 = 7 and then 8. Those two belong to the members 1003 and 1002, and only number 8
      // still waits with status 0.
      const number = place * 3 + row + 1;
      return {
        uid: {7: 1003, 8: 1002}[number] ?? 4000 + number,
        shop_name: `${name} Dealer Point ${row + 1}`,
        shop_number: String(7000 + number),
        bannar_pic: row ? `dealer-${number}.jpg` : null,
        locationGeo: JSON.stringify({latitude: latitude + row * 0.001, longitude: longitude - row * 0.001}),
        status: number === 8 ? 0 : 1,
      };
    }),
  ),
  quotations: seedQuotations(1003),
});

const open = (dealers: Dealer[]) => dealers.filter(({status}) => status === 1);
const rowOf = ({uid, shop_name, shop_number, bannar_pic}: Dealer) => ({uid, shop_name, shop_number, bannar_pic});

/** An application, whose photos have come before it. */
function apply(state: State, uid: number, {businessName, geoLocation, ...body}: Record<string, any>) {
  // A waiting application counts as much as an open point, so nobody can apply twice.
  if (state.dealers.some(dealer => dealer.uid === uid)) return 'আপনি আগেই আবেদন করেছেন';
  // These keys must match what the photo upload writes, `uploadFor/name`; a photo sent under
  // another folder isn't found here.
  const arrived = ['photo', 'photo1', 'nidPhoto', 'licensePhoto'].every(name => state.files[`outlet_application/${body[name]}`]);
  // A missing place turns into NaN, which isn't above 0, so it's refused just like a 0.
  const placed =
    ['sCat', 'geoid', 'divisionid', 'districtid', 'upazilaid'].every(name => Number(body[name]) > 0) && typeof geoLocation === 'string';
  if (!memberById(state, uid) || !arrived || !placed || !body.name?.trim() || !businessName?.trim() || !body.address?.trim())
    return 'আপনার সকল তথ্য প্রয়োজন';
  // The shop number goes on from the seeds, which end at 7000 plus their count: after 30 points
  // the last is 7030, and the next gets 7001 + 30 = 7031. It has to be worked out before the push.
  const dealer: Dealer = {
    uid,
    shop_name: businessName,
    shop_number: String(7001 + state.dealers.length),
    bannar_pic: null,
    locationGeo: geoLocation,
    status: 0,
  };
  state.dealers.push(dealer);
  return dealer;
}

const regulations = [
  'পণ্য কোম্পানির নির্ধারিত মূল্যে বিক্রি করতে হবে।',
  'গ্রাহক অর্ডারের পণ্য নিতে এলে ইনভয়েস মিলিয়ে পণ্য বুঝিয়ে দিতে হবে।',
  'কুরিয়ারে পাঠানো পণ্যের ডেলিভারি স্লিপ অ্যাপে যুক্ত করতে হবে।',
  'মেয়াদোত্তীর্ণ বা নষ্ট পণ্য গ্রাহককে দেওয়া যাবে না।',
];
/**
 * The completed orders stay out because the two answers that spread this name them differently,
 * `complete` and `completed`.
 */
const counts = (state: State, uid: number) => ({
  pending: countQelm(state, uid, 'PendingOrder'),
  processing: countQelm(state, uid, 'ProcessingOrder'),
  canceled: countQelm(state, uid, 'CanceledOrder'),
});

/** What a dealer point earns by handing out an order. */
const COMMISSION = 0.05;

/** What dealers do at their desk. */
const desk: Answers = {
  'GET qelmapi/getoutletinfo': withToken(({state}, {user}) => {
    const dealer = dealerOf(state, user.id);
    if (!dealer) return refused(LATE);
    return done({
      ...counts(state, user.id),
      complete: countQelm(state, user.id, 'CompleteOrder'),
      regulations,
      banners: {shopinfo: {name: dealer.shop_name}, bannerimage: dealer.bannar_pic},
    });
  }),
  'POST qelmapi/uploadbanner': withToken(({state, files: [file]}, {user}) => {
    const dealer = dealerOf(state, user.id);
    if (!file || !dealer) return refused('ছবি দিন');
    // The key is the bare file name, without a folder, and the same name goes into the dealer's
    // record.
    state.files[file.name] = file;
    dealer.bannar_pic = file.name;
    return done({bannerimage: file.name, message: 'ব্যানার আপলোড হয়েছে'});
  }),
  'GET qelmapi/vendorActiveProducts': withToken(({state, query}, {user}) => {
    // Stock aside, whether an offer is paused follows from its id alone: 4, 12 and 20 are paused,
    // 5 is not.
    const products = offersOf(state, user.id).map(({id, img1, name, code, stock}) => ({
      id,
      img1,
      name,
      code,
      stock,
      paused: id % 8 === 4 ? 1 : 0,
    }));
    return done({products: listed(products, query.vendorActiveProducts, ({name, code}) => [name, code])});
  }),
  'GET qelmapi/vendorActivePackage': withToken(({state, query}, {user}) =>
    done({products: listed(packagesOf(state, user.id), query.vendorActivePackage, ({title, code}) => [title, code])}),
  ),

  'GET qelmapi/getProductsandpackages': withToken(() => done(catalogue)),
  'POST qelmapi/quotationrequest': withToken(({state, body}, {user}) => told(askForStock(state, user.id, body))),
  'GET qelmapi/PurchaseRequests': withToken(({state}, {user}) => done({requests: quotationRows(state, user.id)})),
  'GET qelmapi/ReceiveQelmProduct': withToken(({state, query}, {user}) => told(receiveStock(state, user.id, query.requestid))),
  'GET /settle?quotation': ({state, query}) => told(sendStock(state, query.quotation)),

  'GET qelmapi/getproductratings': ({state, query}) => {
    const reviews = qelmReviews(state, Number(query.uid));
    return reviews.length
      ? done(grouped(reviews, {mypic: memberById(state, Number(query.uid))?.user.pic ?? ''}))
      : refused('কোনো রিভিউ নেই');
  },
  'GET qelmapi/vendorearnings': withToken(({state}, {user}) =>
    done({
      earnings: [
        {
          shopName: dealerOf(state, user.id)?.shop_name,
          ...byPeriod(dealerSales(state, user.id), ({price}) => price),
          ...counts(state, user.id),
          completed: countQelm(state, user.id, 'CompleteOrder'),
        },
      ],
    }),
  ),
  'GET qelmapi/getearnings': withToken(({state, query}, {user}) => {
    // Runs along with the map below, so the sales must be gone through in order, each starting
    // from the balance that the last one left.
    let balance = 0;
    const rows = dealerSales(state, user.id).map(({id, Invoice, at, price}) => {
      // Both values are taken before the balance moves. Sales of 1000 and 500 earn 50 and 25: the
      // first row goes from 0 to 50, the second from 50 to 75.
      const [old_bl, amount] = [balance, taka(price * COMMISSION)];
      balance = taka(balance + amount);
      return {id, description: `অর্ডার হস্তান্তর ${Invoice}`, amount: String(amount), old_bl, new_bl: balance, ...stamp(at)};
    });
    // Pages are cut only after all rows exist; cutting the sales first would start the balance at
    // 0 on every page.
    return done({earnings: pageOf(rows, query.getearnings)});
  }),
};

/** Dealer points: where they are, how members become one, and their desk. */
export const dealers: Answers = {
  ...desk,
  'GET qelmapi/getQelmNearestOutlet'({state, query}) {
    const outlets = within(open(state.dealers), [query.latitude1, query.longitude1, query.latitude2, query.longitude2]);
    return outlets.length ? done({outlets: outlets.map(rowOf)}) : refused('No outlet found');
  },
  'GET qelmapi/getQelmNearestOutletID': ({state, query}) => {
    // Without an id nothing is searched, and the empty list leads to the same refusal as an
    // unknown number.
    const outlets = query.id ? found(open(state.dealers), query.id, ({shop_number}) => [shop_number]) : [];
    return outlets.length ? done({outlets: outlets.map(rowOf)}) : refused('এই আইডির কোনো ডিলার পয়েন্ট নেই');
  },
  // 0 is nobody's, 1 a dealer's, 2 an applicant's.
  'GET qelmapi/getdealerstatus': ({state, query}) =>
    done({message: [2, 1][state.dealers.find(({uid}) => uid === Number(query.uid))?.status ?? -1] ?? 0}),
  'POST qelmapi/handleUploadPhoto': withDeviceCode(({state, body, files}) => {
    // Files are kept before they are counted. Four are wanted because `apply` asks for four
    // photos.
    for (const file of files) state.files[`${body.uploadFor}/${file.name}`] = file;
    return files.length < 4 ? refused('ছবি দিন') : done();
  }),
  'POST qelmapi/saveFromData': ({state, query, body}) => told(apply(state, Number(query.uid), body)),
  'GET /approve?dealer': ({state, query}) => {
    const dealer = state.dealers.find(({uid}) => uid === Number(query.dealer));
    // An unknown dealer has an undefined status, so this one test refuses both those and points
    // that are open already.
    if (dealer?.status !== 0 || !memberById(state, dealer.uid)) return refused('No such application');
    dealer.status = 1;
    return done();
  },
};
