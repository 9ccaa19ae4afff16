import { Auth } from "~/authentication/Auth";
import { getOstrelClient } from "~/authentication/graphql/client";
import AuthStore from "~/authentication/session/AuthStore";
import { onAppStateChange } from "~/platform/appState";
import { onNetworkReturn } from "~/platform/connection";
import { manufacturer, model, platformVariant } from "~/platform/device";
import { whenIdle } from "~/platform/idle";
import { getPushToken, requestPushPermission } from "~/platform/pushMessaging";
import { checkForUrgentAlerts } from "../action-center/checkForUrgentAlerts";
import { PushNotificationHandler } from "../action-center/PushNotificationHandler";
import { Strings } from "../configuration/registries";
import { APM } from "../core/APM";
import { changesNothing } from "../core/graphql/freshness";
import { gql } from "../core/graphql/gql";
import { GlobalEventEmitter, GlobalEventName } from "../events";

export const ADD_DEVICE = gql<"AddDeviceMutation">`
  mutation AddDeviceMutation($input: AddDeviceInput!) {
    addDevice(input: $input) {
      user {
        id
      }
    }
  }
`;

let signedInUserId: string | undefined;

/** Lets the backend send this person's messages to this device. The next sign-in tries again what failed. */
async function registerDevice(userId: string) {
  try {
    const token = await getPushToken();
    const device = { manufacturer: manufacturer(), model: await model() };
    if (signedInUserId !== userId) return; // logged out meanwhile, and the device is nobody's
    AuthStore.setDeviceToken(token, userId);
    const input = {
      userId,
      token,
      ...device,
      platform: platformVariant(),
      codeVersion: Number(Strings.CODE_VERSION),
      clientVersion: Strings.CLIENT_VERSION,
    };
    await getOstrelClient()
      .mutate({ mutation: ADD_DEVICE, variables: { input }, errorPolicy: "none", context: changesNothing })
      .catch((error) => APM.log.error("Error registering device with Ostrel", error));
  } catch (error) {
    await APM.log.error("Error getting firebase token to register with Ostrel", error as Error);
  }
}

/** A shop's question must also reach somebody to whom no messages are sent, such as when they come back from the shop. */
function lookForQuestions() {
  if (signedInUserId && Auth.isAppOpen) void checkForUrgentAlerts();
}

export function initPushNotifications(): void {
  requestPushPermission();
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, ({ id }) => {
    signedInUserId = id;
    PushNotificationHandler.initForegroundService(id);
    void registerDevice(id);
    void whenIdle().then(() => {
      if (signedInUserId === id) void checkForUrgentAlerts(); // after the home tab, which is being drawn
    });
  });
  GlobalEventEmitter.addListener("auth/loggedIn", lookForQuestions);
  onAppStateChange((state) => {
    if (state === "active") lookForQuestions();
  });
  onNetworkReturn(lookForQuestions);
  // Until it is known who is signed in next, and for which company, nothing is opened.
  GlobalEventEmitter.addListener(GlobalEventName.AuthLoadingApp, PushNotificationHandler.stopListeners);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    signedInUserId = undefined;
    PushNotificationHandler.stopListeners();
  });
}
