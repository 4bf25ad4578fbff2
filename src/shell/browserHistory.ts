/** The app's own pages in the browser's history, without the steps that pages in frames have taken. Not every browser tells them. */
type Steps = {
  entries: () => {key: string; url: string}[];
  currentEntry: {index: number};
  traverseTo: (key: string) => Record<'committed' | 'finished', Promise<unknown>>;
};
const steps = (globalThis as {navigation?: Steps}).navigation;

/** When the app itself has last gone back or forth. Its browser says so within a second, or never. */
let moved = 0;

const go = history.go.bind(history);
// To the browser a payment page's every step is one more to go back. The app knows its own alone, and would end up on the payment page's address.
history.go = (by = 0) => {
  moved = Date.now();
  const target = by && steps?.entries()[steps.currentEntry.index + by];
  if (!target) return go(by);
  for (const end of Object.values(steps!.traverseTo(target.key))) end.catch(() => {});
};

// Before the first page lies another site, and the way there can't be held up. So that page lies there twice as soon as it's used.
addEventListener(
  'click',
  () => {
    if (steps?.currentEntry.index !== 0) return;
    const {state} = history;
    history.replaceState({first: true}, '');
    history.pushState(state, '');
  },
  true,
);

/** The dialogs over the page, the topmost last. */
const dialogs = () => Array.from(document.querySelectorAll('[aria-modal=true]'));

/** The topmost one hears of the back key by Escape here, but not before it has come up whole and taken its role. */
function closeDialog(patience = 40) {
  if (patience && dialogs().at(-1)?.getAttribute('role') !== 'dialog') setTimeout(closeDialog, 50, patience - 1);
  else setTimeout(() => document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape'})), 50);
}

let returning = false;

// As on a phone, back closes the dialog first, and the page below it stays. The browser has left it by now, so it's brought back before.
addEventListener(
  'popstate',
  event => {
    const own = Date.now() - moved < 1000;
    moved = 0;
    const {state} = history;
    const open = !own && dialogs().length > 0;
    if (!returning && !open && !state?.first) return;
    event.stopImmediatePropagation();
    if (returning) closeDialog();
    else if (open) history.forward();
    else {
      // Nobody is held up without one. Where there's nothing before, this page stays, with the address of what it shows.
      history.replaceState(null, '', steps!.entries()[1].url);
      history.back();
    }
    returning = !returning && open;
  },
  true,
);
