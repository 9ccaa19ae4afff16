import { navigationRef } from "~/app/core/navigation/navigationRef";

const route = "ErrorForcedUpdate";

/** Nothing but an update leads on from here. Several operations may be refused at once, and one screen tells it. */
export function showForcedUpdate() {
  if (navigationRef.getCurrentRoute()?.name !== route) navigationRef.resetRoot({ index: 0, routes: [{ name: route }] });
}
