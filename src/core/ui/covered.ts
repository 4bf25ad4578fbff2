import {createContext, useContext, useEffect, useState} from 'react';

/** Whether the splash screen still lies over the app, which gets ready below it. Whatever turns to the user waits for its end. */
export const Covered = createContext(false);

/**
 * True from `ms` after the splash screen has gone: until then the first view has the phone to itself. What opens later waits
 * as long, unless it may begin `atOnce`.
 */
export function useLater(ms: number, {atOnce = false} = {}) {
  const covered = useContext(Covered);
  const [due, setDue] = useState(atOnce && !covered);
  useEffect(() => {
    if (covered || due) return;
    const timer = setTimeout(() => setDue(true), ms);
    return () => clearTimeout(timer);
  }, [covered, due, ms]);
  return due;
}
