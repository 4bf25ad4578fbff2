import {AppState} from 'react-native';
import {heed} from '../../core/servers/servers';

/**
 * Has a message's receiver told unless they have read it by then. An app that is put away has its timers stopped, so the time is over
 * when that happens.
 */
export function unlessRead(wait: number, tell: () => Promise<unknown>) {
  const look = () => void tell().catch(heed);
  if (AppState.currentState === 'background') return look();
  const end = () => {
    clearTimeout(timer);
    leaving.remove();
    look();
  };
  const timer = setTimeout(end, wait);
  const leaving = AppState.addEventListener('change', state => state === 'background' && end());
}
