import {showAmount} from '../core/money/amounts';
import type {Outcome} from '../core/money/points';
import {sendPoints} from '../core/money/sendPoints';
import {transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {getBkashAgentHistory, getOutletOrderInfo, type Row} from '../core/servers/lists';
import {Refusal, second} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {judged} from '../core/ui/useAction';

/** Begins the key of the lists of buyers' requests. */
export const REQUESTS = 'point requests';

const page = '/api/getMyVoucherPointHistory';
export const waiting = (uid: number, last?: Row) => getBkashAgentHistory.ask(last?.id ?? 0, '', uid, [0], page);
export const answered = (uid: number, last?: Row) => getOutletOrderInfo.ask(last?.id ?? 0, last ? 'after' : '', uid, [1, 2], page);

export const toHistory = () => openRoute('MyVoucherPointHistory');

/** Which request it is: in a long list a tap may land on another one. Buyers choose their names, which may end in an amount of theirs. */
const about = ({userName, amount}: Row) => [showAmount(amount), userName].filter(Boolean).join(', ');

/** Gives a buyer the points, once the payment has arrived. */
export const accept = (row: Row) =>
  transfer({
    title: 'Accept',
    from: 'balancePayout',
    fields: [],
    checks: () => [[Number(row.amount ?? 0) > 0, 'এই রিকুয়েস্টের পরিমাণ জানা যায়নি, তাই এখন গ্রহণ করা যাচ্ছে না।']],
    question: {title: 'Accept', text: `Payment Received?\n\n${about(row)}`},
    async send(): Promise<Outcome> {
      const {status} = await second.post('/api/myVoucherPointAccept', row);
      return status === 200 ? {done: true} : {done: false, message: 'Insufficient Balance!', title: 'Balance!'};
    },
    renews: [REQUESTS],
    outcomeAt: toHistory,
    done: () => toast.done('This Request Successfully Completed!', {title: 'Good Job!'}),
  });

export const reject = (row: Row) =>
  askAndSend({
    title: 'Reject',
    text: `Payment not received?\n\n${about(row)}`,
    yes: 'YES',
    no: 'NO',
    async send() {
      // The listed row stays as it is: should this fail, it can still be accepted.
      const {status} = await judged(second.post('/api/voucherPointRequest/save', {...row, status: 2}));
      if (status !== 200) throw new Refusal();
    },
  });

/** Gives out points by hand. */
export const sendByHand = sendPoints({
  title: 'Voucher Point Send Balance',
  number: 'Enter Mobile Number',
  amount: 'Amount',
  close: 'CLOSE',
  submit: 'SEND',
});
