import { ApolloLink, type OperationVariables } from "@apollo/client";
import { Observable, Subject } from "rxjs";

const pauseMs = 300;

type Burst = { timer?: ReturnType<typeof setTimeout>; answer: Subject<ApolloLink.Result> };

/** Tells what somebody has typed, wherever a query takes it, from what else is asked for. */
function readSearch({ searchText, search, filter, filters, ...others }: OperationVariables) {
  const texts = [searchText, search, filter?.search, filters?.search];
  const withoutText = [others, { ...filter, search: "" }, { ...filters, search: "" }];
  return { isSearch: texts.some(Boolean), others: JSON.stringify(withoutText) };
}

/**
 * Sends one search for each pause in the typing. Queries that differ in their text alone and follow each other faster are
 * one burst: only its last one is sent, and every caller receives that one's result.
 */
export function createSearchDebounceLink(): ApolloLink {
  const bursts = new Map<string, Burst>();

  return new ApolloLink((operation, forward) => {
    const { isSearch, others } = readSearch(operation.variables);
    if (!isSearch) return forward(operation);
    const name = `${operation.operationName} ${others}`;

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
