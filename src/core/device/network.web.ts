/**
 * Passes on navigator.onLine at each online or offline event, until the returned function takes
 * both listeners away.
 */
export function followNetwork(tell: (there: boolean) => void) {
  const look = () => tell(navigator.onLine);
  const events = ['online', 'offline'];
  events.forEach(event => addEventListener(event, look));
  return () => events.forEach(event => removeEventListener(event, look));
}
