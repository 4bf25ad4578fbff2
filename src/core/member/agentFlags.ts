import {main, succeeded, type MainApiAnswer} from '../servers/servers';

const flags = ['status', 'cpoint', 'drivewithdraw'] as const;
/** The agents' roles: travel, the members' bank withdrawals, and those from the balance of drive offers. */
export type AgentFlag = (typeof flags)[number];

/** Which of them a member holds. */
export async function askFlags(uid: number) {
  const answer = await main<MainApiAnswer & Partial<Record<AgentFlag, number | string>>>('other?isairticketagent=1', {uid});
  return flags.filter(flag => succeeded(answer) && Number(answer[flag]) === 1);
}
