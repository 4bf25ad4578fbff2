import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {isAssociate, useUser} from '../core/member/session';
import {Tabs} from '../core/ui/Tabs';
import {useStepBack} from '../core/ui/useStepBack';
import {RechargeHistoryScreen} from './histories';
import {RechargeCustomerScreen, RechargePackScreen} from './RechargeForm';
import {RechargeRegularOfferScreen} from './RechargeRegularOfferScreen';

/** Customers come here for their history; the form is their own all the same. */
const Form = () => (isAssociate(useUser()) ? <RechargePackScreen /> : <RechargeCustomerScreen />);

const tabs = [
  {title: 'রিচার্জ', draw: () => <Form />},
  {title: 'নিয়মিত অফার', draw: () => <RechargeRegularOfferScreen />},
  {title: 'রিচার্জ হিস্ট্রি', draw: () => <RechargeHistoryScreen />},
];

/** A member's recharges: the form, the operators' offers for it, and what has been recharged. */
export function RechargeScreen() {
  const [open, setOpen] = useState(0);
  // The same parameters may come again after the person has gone to another tab.
  const params = useRoute().params as {tab?: 'history'} | undefined;
  useEffect(() => {
    if (params) setOpen(params.tab === 'history' ? 2 : 0);
  }, [params]);
  // What leads from the form to the history leads back to it, too. Others have come for the history alone.
  const [first] = useState(params);
  useStepBack(open > 0 && params !== first, () => setOpen(0));
  return <Tabs swipes tabs={tabs} open={open} onOpen={setOpen} />;
}
