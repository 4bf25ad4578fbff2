/** The browser's own steps, without those that pages in frames have taken; not every browser tells them. */
type Steps = {entries: () => {key: string}[]; currentEntry: {index: number} | null; traverseTo: (key: string) => Record<'committed' | 'finished', Promise<unknown>>};
const steps = (globalThis as {navigation?: Steps}).navigation;

/** When the app itself has last gone back or forth. Its browser says so within a second, or never. */
let moved = 0;

const go = history.go.bind(history);
// To the browser a payment page's every step is one more to go back. The app knows its own alone, and would end up on the payment page's address.
history.go = (by = 0) => {
  moved = Date.now();
  const target = steps?.entries()[steps.currentEntry!.index + by];
  if (!by || !target) return go(by);
  for (const end of Object.values(steps!.traverseTo(target.key))) end.catch(() => {});
};

/** A dialog that is open hears of the back key by Escape here. */
const closeDialog = () => document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape'}));
let returning = false;

// As on a phone, back closes the dialog first, and the page below it stays. The browser has left it by now, so it's brought back before.
addEventListener(
  'popstate',
  event => {
    const own = Date.now() - moved < 1000;
    moved = 0;
    if (!returning && (own || !document.querySelector('[role=dialog][aria-modal=true]'))) return;
    event.stopImmediatePropagation();
    if (returning) closeDialog();
    else history.forward();
    returning = !returning;
  },
  true,
);
