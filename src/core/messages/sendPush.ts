import {settings} from '../../settings';
import {heed, restOf} from '../servers/servers';
import type {PushData} from './pushData';

/** Sends a push message to other members' phones. Nobody waits for it, and it never fails. */
export function sendPush(tokens: readonly (string | null | undefined)[], title: string, body: string, data: PushData) {
  const relay = restOf(settings.pushRelay);
  for (const to of tokens) if (to) relay.post('', {to, sound: 'default', vibrate: true, title, body, data}).catch(heed);
}
