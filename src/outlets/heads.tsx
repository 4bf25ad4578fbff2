import {useState} from 'react';
import {referId, useUser} from '../core/member/session';
import {MoneyForm} from '../core/money/MoneyForm';
import {openRoute} from '../core/routes/openRoute';
import {Banner} from '../core/ui/Banner';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {useReturn} from '../core/ui/inView';
import {MenuRow} from '../core/ui/MenuRow';
import {outletOrder} from './order';

export const banner = <Banner key="banner" picture={require('../../assets/banner/single-outlet.png')} height={170} label="লোকাল আউটলেট" />;

/** By which outlets know a member: typed there, or scanned. */
function CustomerId() {
  const id = String(referId(useUser()!));
  const showCode = () =>
    openRoute('myQRCode', {userprm: id, title1: 'কাস্টমার আইডি নাম্বার এর জন্য QR কোডটি স্ক্যান করুন।', title2: `কাস্টমার নাম্বারটি (${id}) টাইপ করুন।`});
  return (
    <Card>
      <DetailRows rows={[['আপনার কাস্টমার আইডি', id, {large: true}]]} />
      <MenuRow title="QR কোড দেখুন" icon="qr-code" onPress={showCode} />
    </Card>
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
