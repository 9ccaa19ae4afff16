import { Auth } from "~/authentication/Auth";
import { setShowAlert } from "~/authentication/errors/alerts";
import { isLocked } from "~/authentication/session/isLocked";
import { onAppStateChange } from "~/platform/appState";
import { CorvenaAlert } from "../core/alertDialog/CorvenaAlert";
import { pauseWhile } from "../core/graphql/freshness";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/** A session that was renewed longer ago is locked when the app comes back to the foreground. */
const sessionLifetimeMs = 600_000;

export function checkAuthTimeout() {
  const { lastTokenRenewTime } = Auth.stateMachineService.state.context;
  const age = Date.now() - lastTokenRenewTime;
  // Below 0 the phone's clock was set back, and nobody knows how long it has been.
  if (lastTokenRenewTime && (age < 0 || age >= sessionLifetimeMs)) {
    Auth.stateMachineService.send({ type: "RENEW_AUTH_REQUESTED" });
  }
}

/** Connects the sign-in machine with the global events, and starts it. */
export function initAuth() {
  const machine = Auth.stateMachineService;
  setShowAlert(CorvenaAlert);
  pauseWhile(isLocked);
  machine.onTransition(({ value, taken }) => {
    if (taken) GlobalEventEmitter.emit(`auth/${value}`);
  });
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, () => machine.send({ type: "APP_LOADED" }));
  GlobalEventEmitter.addListener(GlobalEventName.UserDataFailure, (error) => {
    if (machine.state.value === "loadingApp") machine.send({ type: "ERROR", error }); // the lock has failures of its own
  });
  onAppStateChange((state) => {
    if (state === "active") checkAuthTimeout();
  });
  Auth.init();
}
