import { useSyncExternalStore } from "react";

/** A value of the app that lives outside components and tells them when it changes. */
export interface Observable<Value> {
  get(): Value;
  /** Tells the listeners, unless the value is the one already held. */
  set(value: Value): void;
  /** Returns the function that ends the subscription. Listeners are called in the order of subscribing. */
  subscribe(listener: () => void): () => void;
}

export function observable<Value>(initial: Value): Observable<Value> {
  let held = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => held,
    set(value) {
      if (Object.is(value, held)) return;
      held = value;
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      const subscription = () => listener(); // the same function may subscribe twice
      listeners.add(subscription);
      return () => void listeners.delete(subscription);
    },
  };
}

/** Draws the component again whenever the value changes. */
export function useObservable<Value>({ subscribe, get }: Pick<Observable<Value>, "subscribe" | "get">): Value {
  return useSyncExternalStore(subscribe, get);
}
