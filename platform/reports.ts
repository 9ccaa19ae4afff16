export interface Reports<Report> {
  tell(report: Report): void;
  /** Returns the function that ends the subscription. */
  listen(listener: (report: Report) => void): () => void;
}

/** What a facility of the phone has to say, told to everyone who listens at that moment. */
export function reports<Report>(): Reports<Report> {
  const listeners = new Set<(report: Report) => void>();
  return {
    tell(report) {
      for (const listener of [...listeners]) listener(report);
    },
    listen(listener) {
      const subscription = (report: Report) => listener(report); // the same function may subscribe twice
      listeners.add(subscription);
      return () => void listeners.delete(subscription);
    },
  };
}
