import {AppState, Platform} from 'react-native';
import {isMarkSent} from '../core/money/transfer';
import {forgetStoredDrafts, storeDrafts} from '../core/ui/useDraft';

/**
 * A phone short of memory closes the app behind the camera, or while somebody looks up a number in another one. What
 * they have typed is there again when they come back. A browser's photos go with the page, so nothing is kept there.
 */
export function keepDrafts() {
  if (Platform.OS === 'web') return;
  const changes = AppState.addEventListener('change', state => {
    if (state === 'background') storeDrafts(isMarkSent);
    if (state === 'active') void forgetStoredDrafts();
  });
  return () => changes.remove();
}
