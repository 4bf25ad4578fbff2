import {useRoute} from '@react-navigation/native';
import {goBack} from '../core/routes/openRoute';
import {Message} from '../core/ui/Message';

/** Stands in for the screens that are still to come. */
export const Unbuilt = () => <Message title={useRoute().name} text="এই সেবাটি শীঘ্রই আসছে" action="ফিরে যান" onPress={goBack} />;
