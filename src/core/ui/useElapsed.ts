import {useEffect, useState} from 'react';

/**
 * Tells how many of the marks, in seconds since the component was there and in rising order, have been reached.
 * Another `key` starts anew. A mark that passes while the phone sleeps counts as soon as it wakes.
 */
export function useElapsed(marks: readonly number[]) {
  const [start] = useState(Date.now);
  const [now, setNow] = useState(start);
  const reached = marks.filter(mark => now >= start + mark * 1000).length;
  const next = start + marks[reached] * 1000;
  useEffect(() => {
    if (Number.isNaN(next)) return;
    // Timers may fire a moment early.
    const timer = setTimeout(() => setNow(Math.max(Date.now(), next)), next - Date.now());
    return () => clearTimeout(timer);
  }, [next]);
  return reached;
}
