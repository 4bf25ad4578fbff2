import {useContext, useEffect, type ReactElement} from 'react';
import {Covered} from './covered';
import {Mishap} from './Mishap';
import {shared} from './shared';
import {catchStrayTap} from './StrayTaps';

type Presented = {id: number; element: ReactElement; leave: () => void};

const presented = shared<Presented[]>([]);
let ids = 0;

/**
 * Shows a dialog over whatever screen is open and waits for its result, so that a question is one line in the code
 * that asks it. The dialog brings its own modal and ends by calling `close`. When it goes unanswered, with a sign-out
 * for one, the result is undefined.
 */
export const present = <Result,>(dialog: (close: (result: Result) => void) => ReactElement) =>
  new Promise<Result>(resolve => {
    const id = ++ids;
    // A second tap comes before the dialog is gone; a promise keeps the first answer.
    const close = (result: Result) => {
      catchStrayTap();
      presented.set(presented.get().filter(other => other.id !== id));
      resolve(result);
    };
    presented.set([...presented.get(), {id, element: dialog(close), leave: () => close(undefined as Result)}]);
  });

/**
 * Marks the dialog in front, if there's one. What it gives tells whether that is still there: an answer that comes late
 * leads nobody away who has closed it.
 */
export function dialogPresence() {
  const marked = presented.get().at(-1)?.id;
  return () => marked === undefined || presented.get().some(({id}) => id === marked);
}

/** For what a press opens: nothing happens while that is on its way or still there. A slow phone gets pressed again. */
export function once<Args extends unknown[], Result>(open: (...args: Args) => Promise<Result>) {
  let busy = false;
  return async (...args: Args) => {
    if (busy) return null;
    busy = true;
    try {
      return await open(...args);
    } finally {
      busy = false;
    }
  };
}

/** Draws what `present` was given. Stands once, beside the navigation; what it shows when it goes is left unanswered. */
export function DialogHost() {
  useEffect(() => () => presented.get().forEach(({leave}) => leave()), []);
  const dialogs = presented.use();
  return useContext(Covered)
    ? null
    : dialogs.map(({id, element, leave}) => (
        <Mishap key={id} instead={null} onFail={leave}>
          {element}
        </Mishap>
      ));
}
