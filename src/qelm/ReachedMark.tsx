/*
 * Turns a server's yes or no into one of two pictures, which is also a button that explains the
 * result in a toast.
 */
import {Pressable} from 'react-native';
import {Image} from '../core/ui/Image';
import {toast} from '../core/ui/toast';
import {isYes} from './bonuses';

export type ReachedTexts = {yes: string; no: string; /** How the "no" is told. */ tell: typeof toast.warn};

/** Whether something has been reached; a press says what that means. */
export function ReachedMark({reached, texts: {yes, no, tell}}: {reached: Parameters<typeof isYes>[0]; texts: ReachedTexts}) {
  const there = isYes(reached);
  // A "yes" goes to toast.done, while the caller picks the tone of a "no" through `tell`; the
  // leadership cards pass toast.fail.
  const told = () => (there ? toast.done(yes, {title: 'অভিনন্দন', hideAfter: 15_000}) : tell(no, {title: 'দুঃখিত', hideAfter: 15_000}));
  return (
    <Pressable role="button" aria-label={there ? 'অর্জিত' : 'অর্জিত নয়'} hitSlop={8} onPress={told}>
      <Image
        source={there ? require('../../assets/qelmcheck.png') : require('../../assets/qelmcancel.png')}
        style={{width: 32, height: 32}}
      />
    </Pressable>
  );
}
