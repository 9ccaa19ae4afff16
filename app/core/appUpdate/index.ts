/** Whether the app is new enough for what somebody wants to open. */

export { maybeUpdateApp, shouldAppUpdate } from "./availableUpdate";
export { semVerCompare, shouldCheckForUpdate } from "./versions";
