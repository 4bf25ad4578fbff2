import {Fragment, useEffect, type ReactElement} from 'react';
import {shared} from '../shared';

type Presented = {id: number; element: ReactElement};

const presented = shared<Presented[]>([]);
let ids = 0;

/**
 * Shows a dialog over whatever screen is open and waits for its result, so that a question is one line in the code
 * that asks it. The dialog brings its own modal and ends by calling `close`.
 */
export const present = <Result,>(dialog: (close: (result: Result) => void) => ReactElement) =>
  new Promise<Result>(resolve => {
    const id = ++ids;
    // A second tap comes before the dialog is gone; a promise keeps the first answer.
    const close = (result: Result) => {
      presented.set(presented.get().filter(other => other.id !== id));
      resolve(result);
    };
    presented.set([...presented.get(), {id, element: dialog(close)}]);
  });

/** Draws what `present` was given. Stands once, beside the navigation. */
export function DialogHost() {
  useEffect(() => () => presented.set([]), []);
  return presented.use().map(({id, element}) => <Fragment key={id}>{element}</Fragment>);
}
