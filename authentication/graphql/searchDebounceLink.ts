import { ApolloLink, type OperationVariables } from "@apollo/client";
import { Observable, type Subscription } from "rxjs";

const pauseMs = 300;

/** Searches that follow each other faster than the pause, as functions that send them. */
type Burst = { timer?: ReturnType<typeof setTimeout>; searches: Set<() => void> };

/** Tells what somebody has typed, wherever a query takes it, from what else is asked for. */
function readSearch({ searchText, search, filter, filters, ...others }: OperationVariables) {
  const texts = [searchText, search, filter?.search, filters?.search];
  const withoutText = [others, { ...filter, search: "" }, { ...filters, search: "" }];
  return { isSearch: texts.some(Boolean), others: JSON.stringify(withoutText) };
}

/**
 * Sends one search for each pause in the typing. Queries that differ in their text alone and follow each other faster are
 * one burst, of which only those are sent that somebody still waits for: a list has given up all but its last one. None
 * gets another one's answer, which the cache would keep as its own.
 */
export function createSearchDebounceLink(): ApolloLink {
  const bursts = new Map<string, Burst>();

  return new ApolloLink((operation, forward) => {
    const { isSearch, others } = readSearch(operation.variables);
    if (!isSearch) return forward(operation);
    const name = `${operation.operationName} ${others}`;

    return new Observable((caller) => {
      const burst: Burst = bursts.get(name) ?? { searches: new Set() };
      bursts.set(name, burst);
      let request: Subscription | undefined;
      const send = () => {
        request = forward(operation).subscribe(caller);
      };
      burst.searches.add(send);
      clearTimeout(burst.timer);
      burst.timer = setTimeout(() => {
        bursts.delete(name);
        for (const search of burst.searches) search();
      }, pauseMs);
      return () => {
        burst.searches.delete(send);
        request?.unsubscribe();
      };
    });
  });
}
