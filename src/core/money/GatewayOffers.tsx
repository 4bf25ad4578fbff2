import {Refusal} from '../servers/servers';
import {DetailRows, type Detail} from '../ui/DetailRows';
import type {Checks} from '../ui/Form';
import type {GatewayLink} from './gateways';
import {historyOf, type Pocket} from './points';
import {consent, consented, type PolicyType} from './RefundConsent';
import {transfer, type PaymentPage} from './transfer';

type Offer = {
  title: string;
  /** Tells this offer's form from the others'. */
  id: string;
  rows: readonly Detail[];
  /** The policy that has to be agreed to, where there's one. */
  policy?: PolicyType;
  /** What else has to be right, after the consent. */
  checks?: Checks;
  submit: string;
  /** The points that it brings. */
  into: Pocket;
  /** Orders the payment page. */
  order: () => Promise<PaymentPage>;
};

/** An offer that is paid at a gateway: what's paid and what comes, the consent, and the way to the payment page. */
export const atGateway = ({title, id, rows, policy, checks = [], submit, into, order}: Offer) =>
  transfer({
    title,
    id,
    intro: () => <DetailRows rows={rows} />,
    fields: policy ? [consent(policy)] : [],
    close: 'CLOSE',
    submit,
    checks: typed => [...(policy ? [consented(typed as {consent: boolean})] : []), ...checks],
    order,
    outcomeAt: historyOf(into),
    done: () => {},
  });

/** The page that a gateway has answered with; a gateway that gives none has refused. */
export function pageOf(
  link: GatewayLink | 'failed' | null,
  route: 'NagadGetway' | 'NagadGetwayShop' | 'BkashGatewayShop' | 'CourseNagadGatewayScreen' | 'QelmNagadGateway',
): PaymentPage {
  const {payment_url, geturl, invoice} = link === 'failed' ? {} : (link ?? {});
  const address = payment_url ?? geturl;
  if (!address) throw new Refusal('পেমেন্ট পেজটি খোলা যায়নি। কোনো টাকা কাটা হয়নি, আবার চেষ্টা করুন।');
  return [route, {link: address, invoice}] as PaymentPage;
}
