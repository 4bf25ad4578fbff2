import {goBack} from '../routes/openRoute';
import {Message} from './Message';

/** Stands in for a screen that is still to come. */
export const ToCome = () => <Message title="শীঘ্রই আসছে" text="এই সেবাটি তৈরি হচ্ছে। অ্যাপটি আপডেট রাখুন, চালু হলেই এখানে পাবেন।" action="ফিরে যান" onPress={goBack} />;
