/*
 * Ties crash reports to the signed-in user and to the screens they visited. Global events set the
 * user at sign-in, clear it at logout and start the breadcrumbs once navigation is ready. The
 * listeners are in place before reporting starts, and the device's id follows whenever it is
 * known.
 */
import { crashReporting, startCrashReporting } from "~/platform/crashReporting";
import { uniqueId } from "~/platform/device";
import { onScreenChange } from "~/platform/screens";
import { Strings } from "../configuration/registries";
import { gql } from "../core/graphql/gql";
import { GlobalEventEmitter, GlobalEventName } from "../events";

export const CRASH_REPORTING_FRAGMENT = gql<"CrashReportingFragment">`
  fragment CrashReportingFragment on User {
    id
    email
    displayName
  }
`;

export function initCrashReporting(): void {
  // A user may lack an e-mail address or a name; the report then has an empty string.
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, ({ id, email, displayName }) =>
    crashReporting.setUser(id, email ?? "", displayName ?? ""),
  );
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => crashReporting.setUser());
  GlobalEventEmitter.addListener(GlobalEventName.NavReady, (navigation) =>
    onScreenChange(navigation, (screen) => crashReporting.breadcrumb("Screen", { screen })),
  );
  startCrashReporting({ appVersion: Strings.CLIENT_VERSION, codeBundleId: Strings.CODE_VERSION });
  uniqueId().then(
    (id) => crashReporting.addMetadata("device", "pellionDeviceToken", id),
    () => {}, // reports go without it
  );
}
