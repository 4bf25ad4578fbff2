import {useState} from 'react';
import {referId} from '../core/member/referId';
import {useUser} from '../core/member/session';
import {MoneyForm} from '../core/money/MoneyForm';
import {Banner} from '../core/ui/Banner';
import {Card} from '../core/ui/Card';
import {useReturn} from '../core/ui/inView';
import {MenuRow} from '../core/ui/MenuRow';
import {CodeCard} from './CodeCard';
import {outletOrder} from './order';

export const banner = <Banner key="banner" picture={require('../../assets/banner/single-outlet.png')} height={170} label="লোকাল আউটলেট" />;

/** By which outlets know a member: typed there, or scanned. */
function CustomerId() {
  const id = String(referId(useUser()!));
  return (
    <CodeCard
      code={id}
      label="আপনার কাস্টমার আইডি"
      scan="কাস্টমার আইডি নাম্বার এর জন্য QR কোডটি স্ক্যান করুন।"
      typing={`কাস্টমার নাম্বারটি (${id}) টাইপ করুন।`}
    />
  );
}

/** Whoever comes back may stand at another counter: the outlet is asked for anew, while the amount stays. */
function Purchase() {
  const [given, setGiven] = useState({number: ''});
  useReturn(() => setGiven({number: ''}));
  return (
    <Card title={outletOrder.title}>
      <MoneyForm way={outletOrder} given={given} />
    </Card>
  );
}

/** Above the outlets nearby: a purchase at one is reported by either side. */
export const ordering = (
  <>
    {banner}
    <CustomerId />
    <Purchase />
    <MenuRow title="অর্ডার হিস্ট্রি" icon="time-outline" to="CustomerOrderTab" />
  </>
);
