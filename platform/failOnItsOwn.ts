/**
 * Runs one of several pieces of work that know nothing of each other: what it throws stops none of the others, and is
 * reported like any error that nothing catches.
 */
export function failOnItsOwn(work: () => void) {
  try {
    work();
  } catch (error) {
    queueMicrotask(() => {
      throw error;
    });
  }
}
