import { useState } from "react";

/**
 * What a feature asks of the app around it: screens of other features, and data. The host fills it after the navigation
 * exists, from one place or several; whatever it leaves out keeps the default, each top-level member as a whole.
 */
export function holderBoundary<Boundary extends object>(buildDefaults: () => Boundary) {
  let fromHost: Partial<Boundary> = {};
  const get = (): Boundary => ({ ...buildDefaults(), ...fromHost });
  return {
    get,
    set(dependencies: Partial<Boundary>) {
      fromHost = { ...fromHost, ...dependencies };
    },
    /** What a component finds when it first shows is what it keeps. */
    useBoundary: (): Boundary => useState(get)[0],
  };
}

/** Members that fail at their first use, for a host that forgot them. */
export function unfilled<Name extends string>(message: string, ...names: Name[]): { [Member in Name]: () => never } {
  const fail = () => {
    throw new Error(message);
  };
  return Object.fromEntries(names.map((name) => [name, fail])) as { [Member in Name]: () => never };
}
