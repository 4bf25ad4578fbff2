import {Image} from '../ui/Image';
import {SupportCenter} from './support';
import {MenuRow} from '../ui/MenuRow';
import {once} from '../ui/present';

const open = once(SupportCenter);

/** For those whose order doesn't come on. */
export const SupportRow = () => (
  <MenuRow
    title="জরুরি প্রয়োজনে সাপোর্ট সেন্টারে যোগাযোগ করুন"
    end={<Image source={require('../../../assets/support.png')} style={{width: 44, height: 44}} />}
    onPress={() => void open()}
  />
);
