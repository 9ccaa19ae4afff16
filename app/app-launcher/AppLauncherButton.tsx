/*
 * Shows a button that opens the list of apps, and reports both its appearance and its use. One
 * feature flag governs all of it: unless the flag is exactly true, nothing is drawn or reported.
 */
import { useEffect } from "react";
import { TransferIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/TransferIcon";
import { IconButton } from "~/lumbrel/src/orvane/patterns/icon-button/IconButton";
import { ProductAnalytics } from "../configuration/registries";
import { useFeatureFlags } from "../core/featureFlags/useFeatureFlags";
import { openScreen } from "../core/navigation/openScreen";

const flag = "mobile-app-switcher-experiment";

/** The way to the brand's other apps, for those with whom it is tried out. */
export function AppLauncherButton() {
  const isOffered = useFeatureFlags({ [flag]: false }).flags[flag] === true;
  // Runs again when the flag changes, so a flag that arrives late is still reported.
  useEffect(() => {
    if (isOffered) ProductAnalytics.track("home__app_switcher__presented", {});
  }, [isOffered]);
  if (!isOffered) return null;
  const open = () => {
    openScreen("appListScreen");
    ProductAnalytics.track("home__app_switcher__triggered", {});
  };
  return <IconButton Icon={TransferIcon} accessibilityLabel="App switcher" onPress={open} />;
}
