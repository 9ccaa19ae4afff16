import { Auth } from "../Auth";

/** Whether somebody's session waits for their PIN, face or fingerprint: until then no request can go out as them. */
export function isLocked(): boolean {
  const { credsType, idToken } = Auth.stateMachineService.state.context;
  return credsType !== "NONE" && idToken === "";
}
