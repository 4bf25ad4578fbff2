import {knownPlaces} from '../src/core/device/places.web';
import {done, refused, type Answers} from './answers';
import {within} from './outlets';
import {found, memberById} from './records';

type Dealer = {uid: number; shop_name: string; shop_number: string; bannar_pic: string | null; locationGeo: string; status: 0 | 1};

/** Dealer points and their stock. The staff member has one; the associate has applied for one. */
export const seedDealers = () => ({
  dealers: knownPlaces.flatMap(([name, , latitude, longitude], place) =>
    [0, 1, 2].map((row): Dealer => {
      const number = place * 3 + row + 1;
      return {
        uid: {7: 1003, 8: 1002}[number] ?? 4000 + number, shop_name: `${name} Dealer Point ${row + 1}`, shop_number: String(7000 + number),
        bannar_pic: row ? `dealer-${number}.jpg` : null, locationGeo: JSON.stringify({latitude: latitude + row * 0.001, longitude: longitude - row * 0.001}),
        status: number === 8 ? 0 : 1,
      };
    }),
  ),
});

const open = (dealers: Dealer[]) => dealers.filter(({status}) => status === 1);
const rowOf = ({uid, shop_name, shop_number, bannar_pic}: Dealer) => ({uid, shop_name, shop_number, bannar_pic});

export const dealers: Answers = {
  'GET qelmapi/getQelmNearestOutlet': ({state, query}) =>
    done({outlets: within(open(state.dealers), [query.latitude1, query.longitude1, query.latitude2, query.longitude2]).map(rowOf)}),
  'GET qelmapi/getQelmNearestOutletID': ({state, query}) => {
    const outlets = query.id ? found(open(state.dealers), query.id, ({shop_number}) => [shop_number]) : [];
    return outlets.length ? done({outlets: outlets.map(rowOf)}) : refused('এই আইডির কোনো ডিলার পয়েন্ট নেই');
  },
  'GET /approve?dealer': ({state, query}) => {
    const dealer = state.dealers.find(({uid}) => uid === Number(query.dealer));
    if (dealer?.status !== 0 || !memberById(state, dealer.uid)) return refused('No such application');
    dealer.status = 1;
    return done();
  },
};
