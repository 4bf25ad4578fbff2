import {tellProblem} from '../core/ui/useAction';

/** Tells a failure at once: older figures that stay in view would pass for new ones. */
export const tellFailure = <T>(request: Promise<T>) =>
  request.catch(problem => {
    tellProblem(problem);
    throw problem;
  });
