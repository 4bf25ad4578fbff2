import {useIsFocused} from '@react-navigation/native';
import {Skeleton} from '../core/ui/Skeleton';
import {WebPage} from '../core/ui/WebPage';

const waiting = (
  <Skeleton
    lines={[
      [330, 35],
      [330, 300],
      [300, 35],
      [300, 35],
      [300, 35],
      [160, 120, 2],
    ]}
  />
);

/**
 * A web page that fills the screen. Another address starts anew, without the way back through the old page. A drawer
 * keeps its screens, so the page ends by itself when it's left, with its sound and the memory it takes.
 */
export const WebScreen = ({link}: {link: string}) => (useIsFocused() ? <WebPage key={link} foreign url={link} waiting={waiting} /> : null);
