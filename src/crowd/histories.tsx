/*
 * Builds the list pages of the crowd funds on one pattern: list takes a title, a server action and
 * a way to draw a row, and returns a component that leaves loading and paging to AccountHistory.
 * The page of funds to withdraw is also where the forms for withdrawal and renewal are opened.
 * Rows come from the server without a checked shape, so the drawing functions turn missing values
 * into empty text.
 */
import type {ReactElement} from 'react';
import {useUser} from '../core/member/session';
import {AccountHistory} from '../core/money/AccountHistory';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import type {State} from '../core/ui/State';
import {isMature, type RegularCrowdFund} from './maturity';
import {crowdList} from './requests';

type CrowdList = {
  title: string;
  /** The action that gives it, as the server spells it. */
  of: string;
  /**
   * Left out, it's made from the action's name. Only a list whose name in the cache differs from
   * its action has to bring its own.
   */
  page?: ReturnType<typeof crowdList>;
  /** As many as a full page has at least. */
  rowsToGoOn?: number;
  row: (row: Row) => ReactElement;
};

/**
 * To be called outside of rendering: each call makes a new component, and React would mount a new
 * one afresh and lose its state.
 */
const list = ({of, page = crowdList(of), ...props}: CrowdList) =>
  function CrowdHistory() {
    const uid = useUser()!.id;
    // The platform may have decided meanwhile. What a withdrawal or a renewal has had renewed is on its way already.
    useReturn(() => queryClient.invalidateQueries({queryKey: ['crowd', uid, of]}, {cancelRefetch: false}));
    return <AccountHistory name="crowd" of={of} page={page} {...props} />;
  };

/**
 * Only null and undefined become empty; an amount of 0 is still shown as 0.
 */
const shown = (value: unknown) => String(value ?? '');
const profit = (row: Row) => (
  <HistoryRow text={`Fund Amount : ৳${shown(row.amount)}`} amount={` Profit : ৳${shown(row.profit)}`} at={row.date} />
);

export const RegulerCrowdFundHistory = list({
  title: 'REGULAR CROWD FUND HISTORY',
  of: 'reguler_cf_history',
  rowsToGoOn: 9,
  row: row => <HistoryRow text={` Duration: ${shown(row.duration)} Month`} amount={`৳${shown(row.amount)}`} at={dateAndTime(row)} />,
});
export const EntrepreneurCrowdFundHistory = list({
  title: 'ENTREPRENEURSHIP CROWD FUND HISTORY',
  of: 'entp_cf_history',
  rowsToGoOn: 9,
  row: row => <HistoryRow text={`Brance Name: ${shown(row.branch_name)}`} amount={`৳ ${shown(row.amount)}`} at={dateAndTime(row)} />,
});
export const RegulerCrowdProfitHistory = list({title: ' REGULER CROWD PROFIT HISTORY', of: 'reguler_cf_profit_history', row: profit});
export const EntrepreneurCrowdProfitHistory = list({title: ' ENTREPRENEUR  PROFIT HISTORY', of: 'entp_cf_profit_history', row: profit});

/** The regular funds, of which those can be taken out or renewed that have matured. */
export const RegulerFundWithdraw = list({
  title: 'REGULAR FUND WITHDRAW ',
  of: 'reguler_cf_withdraw',
  row(row) {
    // The cast checks nothing. A missing amount or term makes isMature false and so disables both
    // buttons, which is why the amount can be taken as present when Withdraw is pressed.
    const {id, amount, duration, date} = row as RegularCrowdFund;
    const disabled = !isMature({amount, duration, date});
    return (
      <ItemRow
        name={` ৳${shown(amount)}`}
        lines={[`Duration: ${shown(duration)} Month`, date]}
        actions={[
          {caption: 'Withdraw', disabled, onPress: () => openRoute('CrowdwithdrawOption', {id, amount: amount!})},
          {caption: 'Renew', disabled, onPress: () => openRoute('Renew', {id})},
        ]}
      />
    );
  },
});

/**
 * The status is turned into a string before it's looked up, so 1 and '1' mean the same. Another
 * status, or none, is shown as failed.
 */
const states: Partial<Record<string, State>> = {0: ['পেন্ডিং', 'waiting'], 1: ['সফল হয়েছে', 'done']};

export const RegulerFundWithdrawHistory = list({
  title: 'REGULAR FUND WITHDRAW HISTORY',
  of: 'reguler_cf_withdraw_history',
  row: row => (
    <HistoryRow
      rows={[
        ['Receiver Number : ', row.receiver],
        ['Account Number : ', row.account_number],
        ['Amount : ', row.amount],
      ]}
      state={states[String(row.status)] ?? ['সফল হয়নি', 'refused']}
      at={dateAndTime(row)}
    />
  ),
});

/** The merchant's two lists share one action, for their further pages, too. */
const merchantList = (title: string, type: string, row: CrowdList['row']) =>
  list({title, of: `merchant_request ${type}`, page: crowdList('merchant_request', 'merchant_request', {type}), rowsToGoOn: 9, row});

/**
 * The name becomes 'merchant_request profit' here and 'merchant_request merchant' below. That
 * keeps the two lists apart in the cache, where one name would mix their rows.
 */
const MerchantProfits = merchantList('BUSINESS MERCHANT PROFIT HISTORY', 'profit', row => (
  <HistoryRow text={` Profit: ৳${shown(row.profit)} `} amount={`৳${shown(row.amount)}`} at={dateAndTime(row)} />
));
const MerchantFunds = merchantList('BUSINESS MERCHANT FUND HISTORY', 'merchant', row => (
  <HistoryRow text={`Date:${shown(row.date)}\nTime:${shown(row.time)}`} amount={`৳${shown(row.amount)}`} />
));

/**
 * The two lists are separate components, so a change of type mounts the other one with a state of
 * its own.
 */
export const Merchant = ({type}: {type: 'profit' | 'merchant'}) => (type === 'profit' ? <MerchantProfits /> : <MerchantFunds />);
