import type { ApolloClient } from "@apollo/client";
import { StackActions } from "@react-navigation/native";
import { navigationRef } from "~/app/core/navigation/navigationRef";
import { Auth } from "../Auth";
import { OfacHandler } from "./OfacHandler";

/**
 * Stops the client's requests and shows the identity check in place of what somebody was doing. Several operations may be refused
 * at once, also while the form is being filled in: a check that is already shown stays as it is. So does the app's lock,
 * behind which the next operation is refused again.
 */
export function showIdentityCheck(ofacStatus: string, client: Pick<ApolloClient, "stop">) {
  const { routes = [], index = 0, key } = navigationRef.getRootState() ?? {};
  const isShown = routes.some(({ name }) => name.startsWith("ofac")); // perhaps under a dialog of its own
  const isLocked = !Auth.stateMachineService.state.context.idToken;
  if (isShown || isLocked) return;
  client.stop();
  const { screen, params } = OfacHandler(ofacStatus);
  navigationRef.dispatch({ ...StackActions.replace(screen, params), source: routes[index]?.key, target: key });
}
