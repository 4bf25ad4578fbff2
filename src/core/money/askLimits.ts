import {currentUser} from '../member/session';
import {main, otherwise, second, succeeded, unusable, type MainApiAnswer} from '../servers/servers';

/** The money forms whose limits and warnings the server sets. */
export type ValidationRuleType =
  | 'earning_withdraw_bkash'
  | 'earning_withdraw_nagad'
  | 'earning_withdraw_bank'
  | 'earning_move_voucher'
  | 'earning_move_qelm_voucher'
  | 'voucher_request_bank'
  | 'recharge_point_request_bank'
  | 'recharge_merchant_request_bank'
  | 'voucher_manual_send'
  | 'recharge_merchant_to_point_send'
  | 'drive_agent_withdraw_bank'
  | 'cashpoint_agent_withdraw_bank';

export type DynamicCommissionKey =
  | `${'' | 'rp_' | 'subsfee_'}${'uddakta_gateway' | 'nagad_gateway' | 'bkash_gateway' | 'bank_voucher'}`
  | 'rm_bank_voucher'
  | 'activation_fee'
  | 'bn_bkash_agent_comm'
  | 'bn_nagad_agent_comm'
  | 'bn_mobile';

export type ServerLimitSet = {amount: number[]; message: string[]};

/** One of a form's two lists; nothing when the server has none or doesn't answer. */
export async function DynamicValueCheck<Part extends keyof ServerLimitSet>(type: ValidationRuleType, part: Part) {
  const user = currentUser();
  if (!user) return undefined;
  const ask = main<MainApiAnswer & ServerLimitSet>('validation/ValidationResponseCheck', {type, userid: user.id});
  return otherwise(
    undefined,
    ask.then(answer => (succeeded(answer) ? answer[part] : undefined)),
  );
}

async function askSetting(key: DynamicCommissionKey) {
  const {data} = await second.get<number | string | null>(`/api/getDynamicCommision/${key}`);
  if (data === null || typeof data === 'object') throw unusable('No setting');
  return data;
}
/** One setting of the server: a switch, a fee, a percentage or a number to call; "0" when it can't be had. `ask` fails then. */
export const GetDynamicCommision = Object.assign((key: DynamicCommissionKey) => otherwise('0', askSetting(key)), {ask: askSetting});

/** Whether today's transactions ask for the profile gate before a payment. */
export async function getDailyTrxStatus(tableName: 'accounts_voucher') {
  const user = currentUser();
  if (!user) return undefined;
  return otherwise(undefined, main('profileverify/getRechargeTrxStatus', {uid: user.id, table_name: tableName}).then(succeeded));
}
