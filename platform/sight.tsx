import { createContext, type PropsWithChildren, use, useLayoutEffect, useRef, useState } from "react";
import { currentAppState, onAppStateChange } from "./appState";

type Sight = { isSeen(): boolean };

/** Tells whether somebody sees the part of the app that holds a component. It never draws anything again. */
export const SightContext = createContext<Sight>({ isSeen: () => currentAppState() === "active" });

const listeners = new Set<() => void>();

/** Calls back when any part of the app has come into sight or left it. Returns what ends that. */
export function onSightChange(listener: () => void): () => void {
  listeners.add(listener);
  const stopHearing = onAppStateChange(listener);
  return () => {
    listeners.delete(listener);
    stopHearing();
  };
}

/** A part that stays drawn while nobody sees it. */
export function Sight({ isOpen, children }: PropsWithChildren<{ isOpen: boolean }>) {
  const around = use(SightContext);
  const latest = useRef(isOpen);
  const [sight] = useState<Sight>(() => ({ isSeen: () => latest.current && around.isSeen() }));
  useLayoutEffect(() => {
    latest.current = isOpen;
    for (const listener of listeners) listener();
  }, [isOpen]);
  return <SightContext value={sight}>{children}</SightContext>;
}
