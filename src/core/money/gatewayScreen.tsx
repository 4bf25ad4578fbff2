import {GatewayResult, type Gateway} from './GatewayResult';
import type {Paying} from './payments';

const again = 'দয়া করে পুনরায় চেষ্টা করুন। ধন্যবাদ';

/** What payment pages say alike. */
export const paid = 'আপনার পেমেন্টটি সফল হয়েছে ';
export const inDashboard = 'অর্ডার টি ড্যাশবোর্ড থেকে দেখে নিতে পারেন';
export const canceled =
  (text = 'আপনার পেমেন্টটি বাতিল হয়েছে') =>
  () => [text, again];
/** These gateways say why, by the key `errmsg`, or name the order alone. */
export const refused =
  (text = 'আপনার পেমেন্টটি বাতিল হয়েছে'): Gateway['notPaid'] =>
  ({order_id, errmsg = order_id}) => [text, ...(errmsg ? [`কারণ ${errmsg}`] : []), again];

/** A payment page as a screen of its own. */
export const gatewayScreen = (gateway: Gateway<Paying>) =>
  function GatewayScreen(params: Paying) {
    return <GatewayResult gateway={gateway} params={params} />;
  };
