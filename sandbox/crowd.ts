/*
 * Keeps the crowd funds of the sandbox: deposits with a term, the profit on them, and withdrawals
 * that wait to be settled. page and list build the history routes, which show one member's rows a
 * page at a time. To withdraw, a member asks for a code, remembered in crowdCodes; withdraw then
 * takes the amount out of the matured fund at once and records it as pending. /settle accepts it,
 * which moves no more money, or refuses it, which puts the amount back through refund.
 */
import {OTP} from './appStart';
import {done, memberOf, refused, type Answers, type Ask} from './answers';
import {LATE, memberById, nextId, pageOf, SHORT, stamp, taka, takeStep, told, type Step} from './records';
import type {State} from './state';

type Kind = 'regular' | 'entp' | 'merchant';

/** What was paid into a fund. `left` is what hasn't been withdrawn since. */
type Deposit = {id: number; uid: number; kind: Kind; at: string; amount: number; left: number; duration: number; branch: string};
type Profit = {id: number; uid: number; kind: Kind; at: string; amount: number; profit: number};
/**
 * fund is the id of the deposit that the money came from, needed to give it back. Seeded rows have
 * 0 there, which matches no deposit; none of them is pending, so no refund looks for it.
 */
type Withdrawal = {
  id: number;
  uid: number;
  fund: number;
  status: number;
  at: string;
  amount: number;
  way: string;
  receiver: string;
  account: string;
};

const [PENDING, DONE, REFUSED] = [0, 1, 2];
const members = [1001, 1002, 1003];
const kinds: Kind[] = ['regular', 'entp', 'merchant'];
const branches = ['Dhanmondi', 'Uttara', 'Mirpur', 'Sylhet'];
/** More than a page of any list. */
const ROWS = 26;

/** The middle of a month, counted from this one. */
function monthsAgo(months: number) {
  const now = new Date();
  // A negative month rolls back into earlier years. Day 15 exists in each month and falls in the
  // same month in any time zone.
  return new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - months, 15, 4, 7 * (months % 9))).toISOString();
}

/**
 * A deposit each month. Of the newest, the first hasn't matured, the second has, and the third is empty. All are a month
 * older than their terms need: on its last evening a month is over in one time zone and not in another.
 */
export function seedCrowd() {
  // months runs from 26 down to 1, so within one member and kind the later rows are newer and have
  // higher ids.
  const rows = members.flatMap(uid =>
    kinds.flatMap(kind => Array.from({length: ROWS}, (_, place) => ({uid, kind, months: ROWS - place, amount: 5000 + 500 * (place % 7)}))),
  );
  // With months 1 the deposit is two months old and its term is 36, so it hasn't matured. With
  // months 2 it is three months old with a term of 1, so it has. With months 3 nothing is left.
  // Each profit shares the id and amount of its deposit, is dated a month later and comes to 1.25
  // percent.
  return {
    crowdDeposits: rows.map(({months, ...row}, place): Deposit => ({
      ...row,
      id: place + 1,
      at: monthsAgo(months + 1),
      left: months % 5 === 3 ? 0 : row.amount,
      duration: months % 5 === 1 ? 36 : Math.min(months - 1, 12),
      branch: branches[place % 4],
    })),
    crowdProfits: rows.map(({months, ...row}, place): Profit => ({
      ...row,
      id: place + 1,
      at: monthsAgo(months),
      profit: taka(row.amount * 0.0125),
    })),
    crowdWithdrawals: members
      .flatMap(uid => Array.from({length: ROWS}, (_, place) => ({uid, place})))
      .map(({uid, place}, index): Withdrawal => ({
        id: index + 1,
        uid,
        fund: 0,
        status: [DONE, DONE, REFUSED, DONE][place % 4],
        at: monthsAgo(ROWS - place),
        amount: 1000 + 250 * (place % 5),
        ...(place % 3 ? {way: 'bkp', receiver: '01744444444', account: ''} : {way: 'bp', receiver: '', account: '1101234567890'}),
      })),
    /** Who has been sent a code for which way to be paid. */
    crowdCodes: [] as string[],
  };
}

const sum = (amounts: number[]) => taka(amounts.reduce((all, amount) => all + amount, 0));

function figures({crowdDeposits, crowdProfits, members: all}: State, uid: number) {
  // Counts what is still in the funds, so a withdrawal lowers it as soon as it is requested.
  const held = (kind: Kind) => sum(crowdDeposits.filter(row => row.uid === uid && row.kind === kind).map(({left}) => left));
  // Gives text with two decimals, where held gives a number. Withdrawals don't lower it, as they
  // leave crowdProfits alone.
  const earned = (kind: Kind) => sum(crowdProfits.filter(row => row.uid === uid && row.kind === kind).map(({profit}) => profit)).toFixed(2);
  return {
    balance: all.find(({user}) => user.id === uid)!.points.balance,
    balance_entp: held('entp'),
    entp_profit_amount: earned('entp'),
    balance_cf: held('regular'),
    cf_profit_amount: earned('regular'),
    marchent_amount: held('merchant'),
    merchant_profit_amount: earned('merchant'),
  };
}

/** A page of a member's rows. */
const page =
  <Row extends {id: number; uid: number; at: string}>(rows: (state: State) => Row[], draw: (row: Row) => object, size = 20) =>
  ({state, query}: Ask) => {
    // The member's rows are picked before paging, so those of others take no places on the page.
    const shown = pageOf(
      rows(state).filter(({uid}) => uid === Number(query.uid)),
      query.lastid,
      size,
    );
    return done({data: shown.map(row => ({id: row.id, date: stamp(row.at).date, time: stamp(row.at).time, ...draw(row)}))});
  };
/** Further pages have an action of their own. */
const list = (action: string, answer: Answers[string]): Answers => ({
  [`GET crowdfund/${action}`]: answer,
  [`GET crowdfund/${action}_more`]: answer,
});

/**
 * Shows what was paid in, whatever has been withdrawn since; funds shows what is left.
 */
const deposits = (kind: Kind) =>
  page(
    ({crowdDeposits}) => crowdDeposits.filter(row => row.kind === kind),
    ({amount, duration, branch}) => ({amount, duration, branch_name: branch}),
    10,
  );
/**
 * A size left out reaches page as undefined and so becomes its default of 20.
 */
const profits = (kind: Kind, size?: number) =>
  page(
    ({crowdProfits}) => crowdProfits.filter(row => row.kind === kind),
    ({amount, profit}) => ({amount, profit: profit.toFixed(2)}),
    size,
  );
/**
 * One route serves both lists and chooses by query.type; a type without an entry is answered with
 * undefined.
 */
const merchant: Partial<Record<string, Answers[string]>> = {profit: profits('merchant', 10), merchant: deposits('merchant')};
/**
 * Emptied funds stay in this list, with an amount of 0.
 */
const funds = page(
  ({crowdDeposits}) => crowdDeposits.filter(({kind}) => kind === 'regular'),
  ({left, duration}) => ({amount: left, duration}),
);
const withdrawals = page(
  ({crowdWithdrawals}) => crowdWithdrawals,
  ({status, amount, receiver, account}) => ({status, amount, receiver, account_number: account}),
);

/** The member's own regular fund if its term has run. */
function matured(state: State, uid: unknown, id: unknown) {
  const fund = state.crowdDeposits.find(row => row.id === Number(id) && row.uid === Number(uid) && row.kind === 'regular');
  // Without a fund the date is invalid and months becomes NaN, which is never greater than
  // anything.
  const [now, then] = [new Date(), new Date(fund?.at ?? NaN)];
  // Counts calendar months in UTC and leaves the day aside: from 31 January to 1 March makes 2.
  const months = 12 * (now.getUTCFullYear() - then.getUTCFullYear()) + now.getUTCMonth() - then.getUTCMonth();
  // The count must exceed the term: with a term of 1, a fund of 31 January hasn't matured on 28
  // February, when months is 1, but has on 1 March. An emptied fund doesn't qualify.
  return fund && fund.left > 0 && months > fund.duration ? fund : undefined;
}

/**
 * Checks the code, the fund and the amount in turn and changes nothing before all have passed, so
 * a request refused for its amount leaves the code usable for another try.
 */
function withdraw({state, body}: Ask) {
  const {uid, req_id, p_type: way, w_type, otp, amount, rec_number, account_number} = body;
  // Must be put together just as the otp request does it. A code holds for one member and one way
  // to be paid.
  const code = `${uid} ${way}`;
  // The way cp needs no code.
  if (way !== 'cp' && (otp !== OTP || !state.crowdCodes.includes(code))) return refused('OTP is not matched');
  const fund = matured(state, uid, req_id);
  if (!fund || !['Partial', 'full'].includes(w_type)) return refused(LATE);
  // Put as a negation so that an amount that isn't a number is refused too: NaN fails both
  // comparisons.
  if (!(Number(amount) > 0 && Number(amount) <= fund.left)) return refused(SHORT);
  fund.left = taka(fund.left - Number(amount));
  // Uses the code up, along with the copies left by repeated requests.
  state.crowdCodes = state.crowdCodes.filter(other => other !== code);
  // bkp and np pay to a number, bp to an account. The field that doesn't apply is empty; for cp
  // both are.
  const [receiver, account] = [['bkp', 'np'].includes(way) ? rec_number : '', way === 'bp' ? account_number : ''];
  state.crowdWithdrawals.push({
    id: nextId(state.crowdWithdrawals),
    uid: Number(uid),
    fund: fund.id,
    status: PENDING,
    at: new Date().toISOString(),
    amount: Number(amount),
    way,
    receiver,
    account,
  });
  return done();
}

/** What is refused goes back into its fund. */
const refund: Step<Withdrawal>['also'] = ({crowdDeposits}, {fund, amount}) => {
  // Pending rows come from withdraw, which stores the id of a real fund, and no route here removes
  // deposits, so the search finds one.
  const from = crowdDeposits.find(({id}) => id === fund)!;
  from.left = taka(from.left + amount);
};

/** Crowd funds. */
export const crowd: Answers = {
  'GET crowdfund/getCrowdfundDashboard': ask =>
    memberOf(ask) ? done({getData: figures(ask.state, Number(ask.query.uid))}) : refused('No such member'),
  ...list('reguler_cf_history', deposits('regular')),
  ...list('entp_cf_history', deposits('entp')),
  ...list('reguler_cf_profit_history', profits('regular')),
  ...list('entp_cf_profit_history', profits('entp')),
  ...list('reguler_cf_withdraw', funds),
  ...list('reguler_cf_withdraw_history', withdrawals),
  'GET crowdfund/merchant_request': ask => merchant[ask.query.type]?.(ask),

  'POST crowdfund/cf_withdraw_request?request_type'(ask) {
    const {state, query, body} = ask;
    // Any request_type but otp is taken as the withdrawal itself.
    if (query.request_type !== 'otp') return withdraw(ask);
    const member = memberById(state, Number(body.uid));
    if (!member) return refused('No such member');
    state.crowdCodes.push(`${body.uid} ${body.p_type}`);
    console.log(`SMS to ${member.user.number} (crowd fund): ${OTP}`);
    return done();
  },
  'POST crowdfund/cf_Renew_request'({state, body}) {
    const fund = matured(state, body.uid, body.rid);
    if (!fund || !(Number(body.duration) > 0)) return refused(LATE);
    // The new term counts from now and what is left stays in the fund. Until that term has run,
    // matured turns down both a withdrawal and another renewal.
    Object.assign(fund, {at: new Date().toISOString(), duration: Number(body.duration)});
    return done();
  },
  'GET /settle?withdrawal&status': ({state, query}) => {
    // Any status but that of DONE counts as a refusal.
    const to = Number(query.status) === DONE ? DONE : REFUSED;
    // The step starts from PENDING, for a row refused twice would put its amount back twice.
    return told(
      takeStep(
        state,
        state.crowdWithdrawals.find(({id}) => id === Number(query.withdrawal)),
        {from: PENDING, to, also: to === REFUSED ? refund : undefined},
      ),
    );
  },
};
