import {Skeleton} from '../core/ui/Skeleton';

/** Stands where a home screen will be. */
export const HomeSkeleton = () => (
  <Skeleton
    lines={[
      [330, 150],
      [75, 75, 4],
      [330, 150],
      [60, 60, 5],
      [60, 60, 5],
    ]}
  />
);
