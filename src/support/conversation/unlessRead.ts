import {AppState} from 'react-native';
import {heed} from '../../core/servers/servers';

/**
 * Has a message's receiver told unless they have read it by then. An app that is put away has its timers stopped, so the time is over
 * when that happens.
 */
export function unlessRead(wait: number, tell: () => Promise<unknown>) {
  const look = () => {
    clearTimeout(timer);
    leaving.remove();
    tell().catch(heed);
  };
  const timer = setTimeout(look, AppState.currentState === 'background' ? 0 : wait);
  const leaving = AppState.addEventListener('change', state => state === 'background' && look());
}
