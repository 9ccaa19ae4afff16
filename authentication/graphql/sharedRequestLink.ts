import { ApolloLink } from "@apollo/client";
import { print } from "@apollo/client/utilities"; // remembers what it has printed
import { OperationTypeNode } from "graphql";
import {
  BehaviorSubject,
  catchError,
  EMPTY,
  finalize,
  merge,
  mergeAll,
  NEVER,
  type Observable,
  shareReplay,
  take,
  tap,
  throwError,
} from "rxjs";
import { beginChange, noteRefusal } from "~/app/core/graphql/freshness";
import AuthStore from "../session/AuthStore";
import { isRefusal } from "./graphQLErrors";

type Answer = Observable<ApolloLink.Result>;

type Request = {
  session: symbol;
  changes: number;
  answer: Answer;
  /** Hears of the request that was sent in place of this one. */
  newer: BehaviorSubject<Answer>;
};

/**
 * Sends once what several components ask while the answer is on its way. A question is sent anew when somebody wants a
 * fresh answer (`isRefresh` in the context), since the one on its way may never come, and when something was changed
 * meanwhile, which that answer may not know yet. Whoever waits already takes the answer that comes first.
 */
export function createSharedRequestLink(): ApolloLink {
  const requests = new Map<string, Request>();
  let changes = 0;
  const noteChange = () => {
    changes += 1;
  };

  return new ApolloLink((operation, forward) => {
    const { operationType, query, variables } = operation;
    if (operationType !== OperationTypeNode.QUERY) {
      if (operation.getContext().changesNothing) return forward(operation);
      const note = ({ errors }: ApolloLink.Result) => {
        noteChange();
        if (errors?.some(({ message }) => isRefusal(message))) noteRefusal();
      };
      return forward(operation).pipe(tap({ next: note, error: noteChange }), finalize(beginChange()));
    }
    const { headers, isRefresh } = operation.getContext();
    const key = JSON.stringify([print(query), variables, headers]);
    const known = requests.get(key);
    const earlier = known?.session === AuthStore.session ? known : undefined;
    if (!isRefresh && earlier?.changes === changes) return earlier.answer;

    // What was asked anew since. An older request's failure is of no interest then.
    const newer = new BehaviorSubject<Answer>(NEVER);
    const own = forward(operation).pipe(
      catchError((error) => (newer.value === NEVER ? throwError(() => error) : EMPTY)),
    );
    const request: Request = {
      session: AuthStore.session,
      changes,
      newer,
      answer: merge(own, newer.pipe(mergeAll())).pipe(
        take(1),
        finalize(() => requests.get(key) === request && requests.delete(key)),
        shareReplay({ bufferSize: 1, refCount: true }),
      ),
    };
    requests.set(key, request);
    earlier?.newer.next(request.answer);
    return request.answer;
  });
}
