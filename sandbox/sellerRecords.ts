import type {Ask} from './answers';
import {hoursAgo, LATE, memberById, nextId, pageOf, SHORT, stamp, takeStep, type Step} from './records';
import {give, type State} from './state';

/** A member who sells voucher points, and where buyers pay to. */
export type Seller = {
  user: {id: number};
  /** 1 while others can buy from them. */
  status: 0 | 1;
  bKashNumber: string;
  nagadNumber: string;
  bankName: string;
  accountName: string;
  accountNumber: string;
  branch: string;
};
/** What a buyer asks of a seller, with the slip that proves the payment. */
export type PointRequest = {
  id: number;
  userId: number;
  agentId: number;
  amount: number;
  trnxNumber: string;
  account: string;
  type: string;
  image: string;
  /** 0 waiting, 1 accepted, 2 rejected. */
  status: number;
  /** What both had before and after. */
  aOldBalance: number | '';
  aNewBalance: number | '';
  uOldBalance: number | '';
  uNewBalance: number | '';
  at: string;
};

/** The staff member sells by every way, the associate by the wallets alone. */
export function seedSellers([customer, associate, staff]: readonly {id: number; number: string}[]) {
  const wallets = ({id, number}: typeof staff): Seller => ({
    user: {id},
    status: 1,
    bKashNumber: number,
    nagadNumber: number,
    bankName: '',
    accountName: '',
    accountNumber: '',
    branch: '',
  });
  const requests = Array.from({length: 48}, (_, row): PointRequest => ({
    id: row + 1,
    userId: [customer, associate][row % 2].id,
    agentId: staff.id,
    amount: 500 + 100 * (row % 6),
    trnxNumber: `DEMO${10_000 + row}`,
    account: '01711000000',
    type: ['bkash', 'nagad', 'bkash_any'][row % 3],
    image: `slip-${row + 1}.jpg`,
    status: row < 24 ? 1 + (row % 2) : 0,
    aOldBalance: '',
    aNewBalance: '',
    uOldBalance: '',
    uNewBalance: '',
    at: hoursAgo(4 * (48 - row)),
  }));
  const bank = {bankName: 'Demo Bank', accountName: 'Demo Staff', accountNumber: '1234567890', branch: 'Gulshan'};
  return {desks: [{...wallets(staff), ...bank}, wallets(associate)], requests};
}

/** Who sells points just now. */
export const sellersNow = (state: State) =>
  state.sellers.desks
    .filter(({status}) => status)
    .map(desk => {
      const {id, userName, number, pic} = memberById(state, desk.user.id)!.user;
      return {...desk, user: {id, userName, number, pic}};
    });
/** A member's own record; nothing until they have saved one. */
export const sellerOf = ({sellers}: State, uid: unknown) => sellers.desks.find(({user}) => user.id === Number(uid));
export function saveSeller(state: State, body: Ask['body']) {
  const id = Number(body.user?.id);
  const right = [body.bKashNumber, body.nagadNumber].every(number => /^01[3-9]\d{8}$/.test(number));
  if (!memberById(state, id) || !right) return 'Bkash Number Invalid!';
  const {status, bKashNumber, nagadNumber, bankName, accountName, accountNumber, branch} = body;
  const desk: Seller = {user: {id}, status: Number(status) ? 1 : 0, bKashNumber, nagadNumber, bankName, accountName, accountNumber, branch};
  state.sellers.desks = [...state.sellers.desks.filter(({user}) => user.id !== id), desk];
  return desk;
}

const steps: Record<'accept' | 'reject', Step<PointRequest>> = {
  accept: {
    from: 0,
    to: 1,
    also(state, request) {
      const [seller, buyer] = [memberById(state, request.agentId)!.points, memberById(state, request.userId)!.points];
      const [aOldBalance, uOldBalance] = [seller.balancePayout, buyer.balancePayout];
      if (!give(state, request.agentId, 'balancePayout', -request.amount, 'ভাউচার পয়েন্টস বিক্রয়')) return SHORT;
      give(state, request.userId, 'balancePayout', request.amount, 'ভাউচার পয়েন্টস ক্রয়');
      Object.assign(request, {aOldBalance, uOldBalance, aNewBalance: seller.balancePayout, uNewBalance: buyer.balancePayout});
    },
  },
  reject: {from: 0, to: 2},
};
const requestOf = ({sellers}: State, id: unknown) => sellers.requests.find(request => request.id === Number(id));
/** The seller has the payment: the points go to the buyer. `SHORT` when the seller hasn't as many. */
export const acceptRequest = (state: State, id: unknown) => takeStep(state, requestOf(state, id), steps.accept);

/** Takes a buyer's new request, or the seller's "no" to one, which comes as the whole row with status 2. */
export function saveRequest(state: State, body: Ask['body']): PointRequest | string {
  if (body.id) return Number(body.status) === 2 ? takeStep(state, requestOf(state, body.id), steps.reject) : LATE;
  const [userId, agentId, amount] = [body.userId, body.agentId, body.amount].map(Number);
  const {requests} = state.sellers;
  if (!memberById(state, userId) || !sellerOf(state, agentId)?.status || userId === agentId) return LATE;
  if (!(amount > 0) || !body.account || !body.trnxNumber || !body.image) return 'সকল তথ্য প্রয়োজন';
  // A bank's slip names the account, which may pay more than once.
  const wallet = /^(bkash|nagad)/.test(body.type);
  if (requests.some(({image, trnxNumber}) => image === body.image || (wallet && trnxNumber === body.trnxNumber)))
    return 'This transaction was sent before';
  const request: PointRequest = {
    id: nextId(requests),
    userId,
    agentId,
    amount,
    trnxNumber: body.trnxNumber,
    account: body.account,
    type: body.type,
    image: body.image,
    status: 0,
    aOldBalance: '',
    aNewBalance: '',
    uOldBalance: '',
    uNewBalance: '',
    at: new Date().toISOString(),
  };
  requests.push(request);
  return request;
}

/** A seller's page of requests with one of the statuses in `types`. */
export const requestPage = (state: State, {uid, types, fetchId}: Ask['body']) =>
  pageOf(
    state.sellers.requests.filter(({agentId, status}) => agentId === Number(uid) && types.includes(status)),
    fetchId,
  ).map(({at, ...request}) => {
    const [buyer, seller] = [memberById(state, request.userId)!.user, memberById(state, request.agentId)!.user];
    return {
      ...request,
      userName: buyer.userName,
      userNumber: buyer.number,
      agentName: seller.userName,
      agentNumber: seller.number,
      date: at,
      dateF: stamp(at).dateF,
    };
  });
