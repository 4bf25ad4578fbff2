import {Image as Drawn, type ImageProps} from 'react-native';

/**
 * A picture, drawn no larger than it shows: somebody may have put up a huge one, which would end the app if the phone held it
 * whole. What comes with the app is never that large.
 */
export const Image = (props: ImageProps) => <Drawn resizeMethod={typeof props.source === 'number' ? undefined : 'resize'} {...props} />;
