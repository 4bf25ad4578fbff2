import {useEffect} from 'react';
import {View, type ViewProps} from 'react-native';
import {isStray} from './StrayTaps';

/** The keyboard's clicks count 0, and a mouse tells by itself which is the second. */
function take(click: PointerEvent) {
  if (
    !click.detail ||
    !isStray({x: click.clientX, y: click.clientY, at: click.timeStamp}) ||
    (click.pointerType === 'mouse' && click.detail === 1)
  )
    return;
  click.stopPropagation();
  click.preventDefault();
}

/** As on a phone. In a browser it's the clicks that press. */
export function TapFrame(props: ViewProps) {
  useEffect(() => {
    window.addEventListener('click', take, true);
    return () => window.removeEventListener('click', take, true);
  }, []);
  return <View {...props} />;
}
