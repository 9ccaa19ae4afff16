import { ApolloLink } from "@apollo/client";
import { concatMap } from "rxjs";
import type { RowsContext } from "./rowsLink";

/** A hidden page draws no frames. */
const atMost = 100;

const afterNextFrame = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, atMost);
  });

let pageTakenUp: Promise<unknown> = Promise.resolve();

/**
 * Takes up a long list's page in the frame after the one in which it was read: a slow phone needs 20 ms for each, and
 * somebody scrolls meanwhile. Any other answer waits for the pages before it, so that old news never follow newer ones.
 */
export const framePerPageLink = new ApolloLink((operation, forward) => {
  const { rows } = operation.getContext() as RowsContext;
  return forward(operation).pipe(
    concatMap((answer) => {
      if (rows) pageTakenUp = Promise.all([pageTakenUp, afterNextFrame()]);
      return pageTakenUp.then(() => answer);
    }),
  );
});
