/*
 * Answers requests about drive-offer packs: finding and buying them, moving an order through its
 * steps, switching an agent's packs on and off, and applying to sell. Handlers leave the work on
 * packs and orders to packRecords and turn the outcome into an answer. A gateway purchase makes
 * the order first and then keeps a payment of kind 'pack'; success at the gateway comes back as
 * 'paid pack' with the same invoice. Applications are kept in the shared state, under packs.agents
 * and packSellers.
 */
import {done, refused, status, withToken, type Answers} from './answers';
import {
  agentsPacks,
  cancelReasons,
  deletePack,
  findPacks,
  orderPack,
  packBadges,
  packLocations,
  packOf,
  packOrderOf,
  packOrderPage,
  packPage,
  payPack,
  savePack,
  stepPackOrder,
  switchPacks,
} from './packRecords';
import {payPage, toPay} from './payments';
import {relayToken} from './platform';
import {told} from './records';

/** What this area's answers remember. */
export const seedPackDesk = () => ({});

/** The second server's "no" has no words. */
const spoken = <Row extends object>(outcome: Row | string, more?: (row: Row) => object) =>
  typeof outcome === 'string' ? status(406) : {...outcome, ...more?.(outcome)};

/**
 * The name goes to stepPackOrder as the move to make, so it must stay spelt as that function knows
 * it. Success sends the row back with a relay token for its uid, whereas the save route makes one
 * for vid.
 */
const step =
  (name: string): Answers[string] =>
  ({state, body}) =>
    spoken(stepPackOrder(state, body.id, name), ({uid}) => ({expotoken: relayToken({id: uid})}));

/** An order that a gateway is to be paid for. */
const atGateway =
  (nagad: boolean): Answers[string] =>
  ({state, body}) => {
    // The order comes before the payment because it supplies the invoice, uid and price. A string
    // is the reason for a refusal, and then no payment is kept.
    const order = orderPack(state, body);
    if (typeof order === 'string') return refused(order);
    // The kind picks the handler that books the money, here 'paid pack'. The fallback to amount
    // applies when customeramount is null or undefined; a customeramount of 0 stays 0, and the
    // gateway page then offers no way to pay.
    const payment = toPay(state, {
      kind: 'pack',
      invoice: order.invoice,
      nagad,
      uid: order.uid,
      amount: order.customeramount ?? order.amount,
    });
    // Nagad's caller gets the finished address. The other gets the invoice, by which the web
    // server's drivepack page can find this payment again, as it uses the same kind.
    return nagad ? done({geturl: payPage(payment)}) : done({invoice: order.invoice});
  };

/**
 * The key names the list in the answer, while active is the value to filter by, 1 or 0; the two
 * have to agree.
 */
const shelf =
  (key: 'activeData' | 'InactiveData', active: number): Answers[string] =>
  ({state, query}) =>
    done({[key]: agentsPacks(state, Number(query.uid), active, query.last_id)});

/** Moves selected packs, which come as [{"pid": 7}]. */
const selected =
  (key: 'activeid' | 'inactiveid', to: 0 | 1): Answers[string] =>
  ({state, query}) => {
    // [{"pid": 7}, {"pid": 9}] becomes [7, 9]. The text "null" becomes an empty list, which is
    // refused below.
    const ids = (JSON.parse(query[key]) as {pid: number}[] | null)?.map(({pid}) => pid) ?? [];
    // The owner is read from the first id that belongs to a known pack, since switchPacks needs a
    // uid and this handler takes none from the query.
    const pack = ids.map(id => packOf(state, id)).find(Boolean);
    if (!pack) return refused('কোনো প্যাকেজ সিলেক্ট করা হয়নি');
    switchPacks(state, pack.uid, to, ids);
    return done({message: `${ids.length} Packages Updated`});
  };

/** Drive-offer packs, for buyers and for the agents who sell them. */
export const packDesk: Answers = {
  'badges packs': ({state, query}) => packBadges(state, Number(query.uid)),
  'POST /api/getSpecialPack': ({state, body}) => packPage(state, body),
  'GET recharge?UserPanelRechargePackegeSearch': ({state, query: {operator, packeges, UserPanelRechargePackegeSearch: text}}) =>
    done({packegesearch: findPacks(state, text, row => row.operator === operator && row.pack === packeges)}),
  'GET /api/getSpecialPackById/:id': ({state, params}) => packOf(state, params.id) ?? null,

  'POST /api/specialPackRequest/save': ({state, body}) => spoken(orderPack(state, body), ({vid}) => ({expotoken: relayToken({id: vid})})),
  'POST rechargepostapi?drivepacknagad': atGateway(true),
  'POST rechargepostapi?drivepackaamarpay': atGateway(false),
  'paid pack': ({state, body}) => payPack(state, body.invoice),
  'GET notification?drivesell': () => done(),

  'POST /api/getSpecialPackHistory': ({state, body}) => packOrderPage(state, 'uid', body),
  'POST /api/getSpecialPackVendorHistory': ({state, body}) => packOrderPage(state, 'vid', body),
  'GET /api/getSpecialPackOrderById/:id': ({state, params}) => packOrderOf(state, params.id) ?? null,
  'POST /api/vendorAcceptSpacialPack/save': step('vendorAcceptSpacialPack'),
  'POST /api/vendorCancelSpacialPack/save': step('vendorCancelSpacialPack'),
  'POST /api/userAcceptSpacialPack/save': step('userAcceptSpacialPack'),
  'POST /api/userCancelSpacialPack/save': step('userCancelSpacialPack'),
  /** Ends a double check: 5 for the agent, 6 for the buyer. */
  'GET /settle?order': ({state, query}) => told(stepPackOrder(state, query.order, query.status ?? 5)),
  'GET recharge?SpecialPackSellerCount': () => done(),
  'GET recharge?getRechargeCancelReason': () => ({recharge_sp_cancel_reason: cancelReasons}),
  'GET recharge?CancelResonUpdate': ({state, query}) => {
    // An unknown id changes nothing and is still answered with done.
    const order = packOrderOf(state, query.id);
    if (order) order.msg = query.reson;
    return done();
  },

  'GET recharge?activeData': shelf('activeData', 1),
  'GET recharge?InactiveData': shelf('InactiveData', 0),
  'GET recharge?rechargePackegeSearch': ({state, query: {type, userid, rechargePackegeSearch: text}}) =>
    done({packegesearch: findPacks(state, text, ({uid, status: on}) => uid === Number(userid) && on === (type === 'active' ? 1 : 0))}),
  'GET recharge?rechargePackegeInActiveted': selected('activeid', 0),
  'GET recharge?rechargePackegeActiveted': selected('inactiveid', 1),
  'POST /api/BlockSpecialPack': ({state, body}) => {
    // The app sends whether to block, the records keep whether a pack is active, so the value is
    // turned round: status 1 becomes 0, and another status becomes 1.
    switchPacks(state, Number(body.uid), Number(body.status) === 1 ? 0 : 1, [body.id]);
    return done();
  },
  'GET /api/BlockAllSpecialPack/:uid/:flag': ({state, params}) => {
    // The flag is turned round as above, but it is compared as text because it comes from the
    // path. No ids are passed, just the member.
    switchPacks(state, Number(params.uid), params.flag === '1' ? 0 : 1);
    return done();
  },
  'POST /api/deleteSpacialPack/delete': ({state, body}) => (deletePack(state, body.id) ? done() : status(406)),
  'GET /api/getSpecialPackLocation': () => [{id: 0, name: 'Select'}, ...packLocations],
  'POST /api/specialPack/save': ({state, body}) => spoken(savePack(state, body)),

  'POST rechargepostapi?uploadApplicationimage': withToken(({files}) => (files.length === 3 ? done() : refused('সবগুলো ছবি দিন'))),
  'POST rechargepostapi?ApplicationInformation': withToken(({state, body}, {user}) => {
    // Both 'pending' and 'active' count as having applied, so a second application is refused in
    // either state.
    if (state.packs.agents[user.id]) return refused('আপনি আগেই আবেদন করেছেন');
    if (!body.photo?.startsWith('photo')) return refused('সবগুলো ছবি দিন');
    // Stays 'pending' until the approve route below sets the same entry to 'active'.
    state.packs.agents[user.id] = 'pending';
    return done();
  }),
  'GET /approve?packs': ({state, query}) => {
    state.packs.agents[Number(query.packs)] = 'active';
    return done();
  },
  'GET recharge?applyForSpecialPackSellar': withToken(({state}, {user}) => {
    if (state.packSellers[user.id] === 'active') return refused('আপনি আগেই আবেদন করেছেন');
    // Unlike packs.agents, this record has no waiting state here: applying makes the member active
    // at once.
    state.packSellers[user.id] = 'active';
    return done({message: 'আপনার আবেদনটি গ্রহণ করা হয়েছে'});
  }),
};
