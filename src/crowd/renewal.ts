import {transfer} from '../core/money/transfer';
import {openRoute, presence} from '../core/routes/openRoute';
import {toast} from '../core/ui/toast';
import {request} from './requests';

const toFunds = () => openRoute('RegulerFundWithdraw');

const months = ['1', '2', '3', '4', '5', '6', '9', '10', '11', '12'].map(value => ({
  value,
  label: value === '1' ? '1 Month' : `${value} Months`,
}));

/** Lets a matured fund go on for some months. */
export const renewal = ({id}: {id: number}) =>
  transfer({
    title: 'REGULAR CRO FUND RENEW',
    // Its withdrawal has the same: what is being paid out can't be renewed.
    id: `crowd fund ${id}`,
    movesNothing: true,
    renews: ['crowd'],
    fields: [{name: 'duration', label: 'Select Month', kind: 'choice', options: months, required: 'Select Month'}],
    close: null,
    submit: 'Send Request',
    checks: () => [],
    async send({duration}, {id: uid}) {
      const here = presence();
      const outcome = await request('cf_Renew_request', {uid, rid: id, duration});
      // Another number of months wouldn't help: why it was refused is read above the funds.
      if (!outcome.done && here()) toFunds();
      return outcome;
    },
    done: () => toast.done('আপনার রিনিউ রিকোয়েস্ট সফল হয়েছে', {title: 'অভিনন্দন!'}),
    next: toFunds,
  });
