import { ApolloLink } from "@apollo/client";
import { tap } from "rxjs";
import AuthStore from "../session/AuthStore";

/** Keeps from the cache, and from whoever waits, what was asked for another person or company. */
export const lateAnswerLink = new ApolloLink((operation, forward) => {
  const { session } = AuthStore;
  return forward(operation).pipe(
    tap(() => {
      if (session !== AuthStore.session) throw new Error("The answer belongs to a session that has ended");
    }),
  );
});
