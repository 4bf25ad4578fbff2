/** Whether and when the time of the test that made a step ran out. */
type Cut = {made: boolean; moment: Promise<void>};

/** What the running test waits for, and how to cut it short. */
const steps = new Map<Promise<unknown>, () => void>();

/**
 * Something that a test waits for. When the test's time runs out meanwhile, the step has to end, and the test never gets
 * beyond it: it would go on pressing in the next one's app.
 */
export async function step(work: (cut: Cut) => PromiseLike<unknown>) {
  let make!: () => void;
  const cut: Cut = {made: false, moment: new Promise(resolve => (make = resolve))};
  const done = Promise.resolve(work(cut));
  steps.set(done, () => {
    cut.made = true;
    make();
  });
  try {
    await done;
  } finally {
    steps.delete(done);
  }
  if (cut.made) await new Promise(() => {});
}

// Comes before all others, which clear up what the step still uses.
afterEach(async () => {
  const left = [...steps];
  left.forEach(([, cutShort]) => cutShort());
  await Promise.allSettled(left.map(([done]) => done));
  jest.useRealTimers();
});
