import {View, type GestureResponderEvent, type ViewProps} from 'react-native';
import {isStray} from './StrayTaps';

const take = ({nativeEvent: {pageX, pageY, timestamp}}: GestureResponderEvent) => isStray({x: pageX, y: pageY, at: timestamp});

/** Stands around the whole app and takes the second tap of a double one, where the first has opened or closed something. Scrolling goes on below it. */
export const TapFrame = (props: ViewProps) => <View onStartShouldSetResponderCapture={take} {...props} />;
