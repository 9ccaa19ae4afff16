import { failOnItsOwn } from "~/platform/failOnItsOwn";
import type { navigationRef } from "./core/navigation/navigationRef";
import type { StartupUser } from "./user/startupQuery";

export enum GlobalEventName {
  AuthLoadingApp = "auth/loadingApp",
  AuthLogoutInProgress = "auth/logoutInProgress",
  UserDataRetrieving = "userData/retrieving",
  UserDataSuccess = "userData/success",
  UserDataFailure = "userData/failure",
  FeatureFlagInitSuccess = "featureFlag/initSuccess",
  /** Declared beside its counterpart; flags that can't be had fall back to their defaults instead. */
  FeatureFlagInitFailure = "featureFlag/initFailure",
  NavReady = "nav/ready",
}

interface Payloads {
  [GlobalEventName.UserDataSuccess]: StartupUser;
  [GlobalEventName.UserDataFailure]: unknown;
  [GlobalEventName.NavReady]: typeof navigationRef;
}

/** Every state of the sign-in machine is told as "auth/" and its name. */
export type EventName = GlobalEventName | `auth/${string}`;

type Payload<Name extends EventName> = Name extends keyof Payloads ? Payloads[Name] : undefined;
type Listener = (payload: never) => void;

/**
 * What happens to the whole app, told to its long-lived services. A call of `emit` returns when every listener has run,
 * in the order of subscribing; one that a listener makes is delivered before the remaining listeners of the outer one.
 * A sign-in doesn't depend on all of them: the others also hear of what one fails at.
 */
class GlobalEvents {
  #listeners = new Map<string, Set<{ listener: Listener }>>();

  emit<Name extends EventName>(name: Name, ...[payload]: Payload<Name> extends undefined ? [] : [Payload<Name>]): void {
    for (const { listener } of [...(this.#listeners.get(name) ?? [])]) failOnItsOwn(() => listener(payload as never));
  }

  addListener<Name extends EventName>(name: Name, listener: (payload: Payload<Name>) => void) {
    const subscription = { listener };
    const listeners = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, listeners.add(subscription));
    return { remove: () => void listeners.delete(subscription) };
  }
}

export const GlobalEventEmitter = new GlobalEvents();
