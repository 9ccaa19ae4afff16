/*
 * Builds the rows under "App Settings", all but one of which are there without a user.
 */
import { compact } from "es-toolkit";
import { Auth } from "~/authentication/Auth";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { openScreen } from "../core/navigation/openScreen";
import { useResetMfa } from "../core/permissions/useResetMfa";
import type { MenuRow } from "./MenuRows";
import type { MenuUser } from "./moreMenuQuery";

/** How the app is for this person. */
export function useSettingsRows(user: MenuUser): MenuRow[] {
  // Hooks can't be skipped, so this one runs without a user too. Its row needs mfaRequired from
  // the user's company, and so isn't shown before there is an id.
  const resetMfa = useResetMfa(user?.id ?? "");
  return compact([
    {
      title: "Login Options",
      Icon: OrvaneIcons.Lock,
      // This goes to the sign-in machine instead of opening a screen from here.
      onPress: () => Auth.stateMachineService.send({ type: "SECONDARY_AUTH_CHANGE_REQUESTED" }),
    },
    user?.company?.mfaRequired && { title: "Reset MFA", Icon: OrvaneIcons.Reset, onPress: resetMfa },
    { title: "Notifications", Icon: OrvaneIcons.Notifications, onPress: () => openScreen("notificationSettings") },
    { title: "Edit Nav Bar", Icon: OrvaneIcons.Authenticator, onPress: () => openScreen("editBottomTabs") },
  ]);
}
