import {settings} from '../src/settings';
import {html, status, type Answers} from './answers';

/** Where a gateway's page ends, with its outcome. */
const end = (order: string, outcome: string) =>
  `/pay/end?gateway=1&status=${outcome}&order_id=${order}&status_code=${outcome === 'Success' ? '00' : '99'}${outcome === 'Success' ? '' : '&errmsg=Payment_not_completed'}`;

const page = (order: string) =>
  html(`<h2>Payment gateway</h2><p>Order ${order}</p>
<a class="b" href="${end(order, 'Success')}">Pay</a><a class="b" href="${end(order, 'Failed')}">Let it fail</a><a class="b" href="${end(order, 'Aborted')}">Abort</a>`);

const link = (key: 'geturl' | 'payment_url') => ({body}: {body: Record<string, any>}) => {
  const order = body.invoice ?? `${body.uid}-${Date.now()}`;
  return {[key]: `${settings.web}/pay/gateway?order=${order}`};
};

/** The web server's payment scripts and the gateways' pages. */
export const payments: Answers = {
  'POST /java/api/uddaktapay_getway.php': link('payment_url'),
  'POST /java/api/nagad_app_to_web_connect_api.php': link('geturl'),
  'POST /java/api/shop_nagad_api.php': link('geturl'),
  'POST /java/api/activation_nagad_api.php': link('geturl'),
  'POST /java/api/coursepurchase_nagad_api.php': link('geturl'),
  'GET /pay/gateway': ({query}) => page((query.order ?? '').replace(/[^\w-]/g, '')),
  'GET /java/aamarpay/:page': ({query}) => page((query.invoice ?? '').replace(/[^\w-]/g, '')),
  'GET /shop/pages/:page': ({query}) => page((query.invoice ?? '').replace(/[^\w-]/g, '')),
  'GET /pay/end': ({query}) => html(`<h2>${query.status === 'Success' ? 'Paid' : 'Not paid'}</h2>`),
  'POST /push/send': ({state, body}) => {
    state.pushes.push(...[body].flat());
    return status(200);
  },
};
