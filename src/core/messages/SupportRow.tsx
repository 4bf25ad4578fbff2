import {Image} from '../ui/Image';
import {MenuRow} from '../ui/MenuRow';
import {useAction} from '../ui/useAction';
import {SupportCenter} from './support';

type Props = {
  /** Leads to help elsewhere than in the support center. */
  open?: () => unknown;
  /** Closes the dialog in which the row stands, once it has led on. */
  leave?: () => void;
};

/** For those whose order doesn't come on. */
export function SupportRow({open = SupportCenter, leave}: Props) {
  const [go, busy] = useAction(async () => {
    await open();
    leave?.();
  });
  return (
    <MenuRow
      title="জরুরি প্রয়োজনে সাপোর্ট সেন্টারে যোগাযোগ করুন"
      busy={busy}
      end={<Image source={require('../../../assets/support.png')} style={{width: 44, height: 44}} />}
      onPress={go}
    />
  );
}
