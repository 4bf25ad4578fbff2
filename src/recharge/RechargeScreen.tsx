import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {Tabs} from '../core/ui/Tabs';
import {RechargeHistoryScreen} from './histories';
import {RechargePackScreen} from './RechargeForm';
import {RechargeRegularOfferScreen} from './RechargeRegularOfferScreen';

const tabs = [
  {title: 'রিচার্জ', draw: () => <RechargePackScreen />},
  {title: 'নিয়মিত অফার', draw: () => <RechargeRegularOfferScreen />},
  {title: 'রিচার্জ হিস্ট্রি', draw: () => <RechargeHistoryScreen />},
];

/** The recharges of business users: the form, the operators' offers for it, and what has been recharged. */
export function RechargeScreen() {
  const [open, setOpen] = useState(0);
  // The same parameters may come again after the person has gone to another tab.
  const params = useRoute().params as {tab?: 'history'} | undefined;
  useEffect(() => {
    if (params) setOpen(params.tab === 'history' ? 2 : 0);
  }, [params]);
  return <Tabs tabs={tabs} open={open} onOpen={setOpen} />;
}
