import {Count} from '../ui/Count';
import {useBubbles, type BubbleCounts} from './bubbles';

/** How much of one thing waits for the user, on the corner of what leads there. */
export const Badge = ({of}: {of: keyof BubbleCounts}) => (
  <Count of={useBubbles().counts[of]} style={{position: 'absolute', top: 0, right: 0}} />
);
