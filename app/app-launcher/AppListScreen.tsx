/*
 * Shows a bottom sheet with two apps and tries to open the other one in the phone's store. The row
 * of the current app merely closes the sheet, while the other row runs the launch, which closes it
 * after success. Each step is reported: the sheet's opening and closing, the outcome of a switch
 * and the alert after a failure.
 */
import { useEffect, useRef } from "react";
import { Image, StyleSheet } from "react-native";
import { CheckIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CheckIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { Avatar } from "~/lumbrel/src/vessra/Avatar/Avatar";
import { AvatarSize } from "~/lumbrel/src/vessra/Avatar/AvatarSize";
import { ListItemNormal } from "~/lumbrel/src/vessra/lists/ListItem/ListItem";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { platformVariant } from "~/platform/device";
import { open } from "~/platform/links";
import { ProductAnalytics, Strings } from "../configuration/registries";
import { useFeatureAPM } from "../core/APMProvider";
import { useShowAlerts } from "../core/alerts";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";

const otherApp = "Ledrin";

/** A browser can't tell which apps a phone has. The store's page opens the one that is there. */
const stores = {
  ios: { destination: "app_store", link: () => Strings.SIBLING_APP_STORE_LINK },
  android: { destination: "play_store", link: () => Strings.SIBLING_PLAY_STORE_LINK },
};

const track = (event: string, details = {}) => ProductAnalytics.track(event, details);

/** The brand's apps, this one ticked. */
export function AppListScreen() {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // The launch gets a function rather than the handle itself, so the ref is read when the sheet is
  // to close, not at the first render, when it is still null.
  const launch = useLaunchOtherApp(() => void sheet.current?.dismiss());
  // The empty list ties the two events to mounting and unmounting, so a render in between reports
  // nothing.
  useEffect(() => {
    track("home__switcher_menu__presented");
    return () => track("home__switcher_menu__closed");
  }, []);
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <StyledText.BodyMediumEmphasis accessibilityRole="header" style={styles.title}>
        Switch Tesmer apps
      </StyledText.BodyMediumEmphasis>
      <ListItemNormal
        avatar={<Avatar.CompanyAvatar company={{ name: otherApp }} size={AvatarSize.Large} />}
        title={otherApp}
        zero
        onPress={launch}
      />
      <ListItemNormal
        avatar={<Image source={{ uri: "/icon-192.png" }} style={styles.icon} />}
        title="Quillora"
        zero
        value={<CheckIcon testID="current-app-check" />}
        onPress={() => void sheet.current?.dismiss()}
      />
    </BottomSheet>
  );
}

/**
 * Returns the handler for a press. It catches a failure to open the link itself, so the row can
 * call it without waiting for it.
 */
function useLaunchOtherApp(close: () => void) {
  const { showCriticalAlert } = useShowAlerts();
  const { APM } = useFeatureAPM();
  return async () => {
    // The link is a function, so Strings is read at the press and not when the module loads.
    const { destination, link } = stores[platformVariant()];
    const trackSwitch = (status: "success" | "error") =>
      track("switcher_menu__switch__triggered", { status, destination, switcher_option: otherApp });
    try {
      // Success is reported and the sheet closed only after this has resolved. If it rejects, the
      // sheet stays open beneath the alert and the person can try again.
      await open(link());
      trackSwitch("success");
      close();
    } catch (error) {
      trackSwitch("error");
      showCriticalAlert({
        title: "Something's not quite right",
        message: `Sorry. We were unable to open ${otherApp}`,
      });
      track("switcher_menu__error_modal__presented");
      // Nobody waits for the log entry; the alert is already up.
      void APM.log.error("Caught error while trying to launch app", { error });
    }
  };
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 24, paddingVertical: 16 },
  icon: { width: 40, height: 40, borderRadius: 20 },
});
