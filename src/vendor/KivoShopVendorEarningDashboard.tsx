import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {unusable} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';
import {SalesSummary, salesWords, type Sales} from '../core/shop/SalesSummary';
import {Card} from '../core/ui/Card';
import {Toggle} from '../core/ui/Toggle';
import {useAction} from '../core/ui/useAction';

type Answer = {earnings?: Sales[] | null; inHoliday?: unknown};
/** It comes as a truth value, a number or a text. */
const isOn = (flag: unknown) => flag === true || Number(flag) === 1 || flag === 'true';

async function askSales() {
  const {earnings, inHoliday} = await askShop<Answer>({vendorearnings: 1, vendorholidaystatus: 1});
  if (earnings === undefined) throw unusable('No earnings');
  return {...earnings?.[0], inHoliday: isOn(inHoliday)};
}

/** The server only turns the switch over. After a lost answer it may stand as wanted already. */
async function setHoliday(on: boolean) {
  const {inHoliday} = await askShop<Answer>({vendorholidaystatus: 1});
  if (isOn(inHoliday) !== on) await askShop({updateHolidayStatus: 1});
}

/** What the vendor has sold, and the switch that keeps new orders away for a while. */
export function KivoShopVendorEarningDashboard() {
  const load = useLoad(['vendor', useUser()?.id, 'sales'], askSales);
  const [turn, busy] = useAction((on: boolean) => setHoliday(on).finally(load.reload));
  return (
    <SalesSummary words={salesWords} load={load}>
      <Card title={'সাময়িক সময়ের জন্য অর্ডার গ্রহণ বন্ধ রাখতে চাইলে "হলিডে মোড" সক্রিয় করুন '}>
        <Toggle label="হলিডে মোড" value={!!load.data?.inHoliday} disabled={busy} onChange={turn} />
      </Card>
    </SalesSummary>
  );
}
