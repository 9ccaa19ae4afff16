import { ApolloLink } from "@apollo/client";
import { Observable, Subject } from "rxjs";

const pauseMs = 300;

type Burst = { timer?: ReturnType<typeof setTimeout>; answer: Subject<ApolloLink.Result> };

/**
 * Sends one search for each pause in the typing. Operations of one name that follow each other faster are one burst:
 * only its last one is sent, and every caller receives that one's result.
 */
export function createSearchDebounceLink(): ApolloLink {
  const bursts = new Map<string, Burst>();

  return new ApolloLink((operation, forward) => {
    const name = operation.operationName ?? "";
    if (!operation.getContext().useDebounce || !operation.variables.searchText) return forward(operation);

    return new Observable((caller) => {
      const burst: Burst = bursts.get(name) ?? { answer: new Subject() };
      bursts.set(name, burst);
      clearTimeout(burst.timer);
      burst.timer = setTimeout(() => {
        bursts.delete(name);
        if (burst.answer.observed) forward(operation).subscribe(burst.answer);
      }, pauseMs);
      return burst.answer.subscribe(caller);
    });
  });
}
