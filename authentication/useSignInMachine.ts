import { useEffect, useEffectEvent, useSyncExternalStore } from "react";
import { Auth } from "./Auth";
import type { AuthContext } from "./machine/context";
import type { AuthEvent } from "./machine/events";
import type { Snapshot } from "./machine/interpreter";
import type { AuthState } from "./machine/vocabulary";

type State = Snapshot<AuthState, AuthContext, AuthEvent>;

/** One thing about where signing in stands; the component is drawn again when that has changed. */
export function useSignInValue<Value>(read: (state: State) => Value): Value {
  const machine = Auth.stateMachineService;
  return useSyncExternalStore(machine.onTransition, () => read(machine.state));
}

/** Where signing in stands; the component is drawn again after every event of the sign-in machine. */
export const useSignInMachine = (): State => useSignInValue((state) => state);

/** Calls the latest `listener` after every event of the sign-in machine, for as long as the component is mounted. */
export function useSignInEvents(listener: (state: State) => void) {
  const onEvent = useEffectEvent(listener);
  useEffect(() => Auth.stateMachineService.onTransition((state) => onEvent(state)), []);
}
