/** More steps than any answer takes that is passed on from one promise to the next. */
const steps = 1_000;

/**
 * Runs it once what runs now is over, with all promises that it settles. Whatever else waits comes later: a press, or a
 * timer that became due meanwhile, and would overtake a message or another timer.
 */
export async function afterThisTask(run: () => void): Promise<void> {
  for (let step = 0; step < steps; step++) await null;
  run();
}
