/*
 * Draws a sheet of read-only fields for version, backend and attributions, with up to two buttons
 * beneath them. `useAppVersion` supplies the version's text, the state of an update and the
 * actions for it, and the sheet turns these into what is shown. Which buttons exist also decides
 * who keeps clear of the phone's lower edge: the content if there is none, otherwise the lowest
 * button. The attributions field handles its own press and its own failures.
 */
import { useRef } from "react";
import { Pressable, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ButtonType, FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { createVessraThemedStyles } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { canOpen, open } from "~/platform/links";
import { DevelopmentDebugger } from "../../configuration/developmentDebugger";
import { Strings, Urls } from "../../configuration/registries";
import { useFeatureAPM } from "../APMProvider";
import { useShowAlerts } from "../alerts";
import { useAppVersion } from "../appUpdate/useAppVersion";
import { openScreen } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

/** Which version of the app runs, where its data come from, and the way to a newer one. */
export function AppInfoBottomSheet() {
  const styles = useStyles();
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();
  const { version, help, isUpdating, isUpdateReady, isBeta, update, turnOffBeta } = useAppVersion();
  // The button is there during the update as well as after it. While `isUpdating` is true and
  // `isUpdateReady` is false, it is drawn but disabled; once the update is ready, it can be
  // pressed.
  const hasUpdateButton = isUpdating || isUpdateReady;
  const isForDevelopers = DevelopmentDebugger.getIsVeylGatewayEnabled();

  // Waits for the sheet's dismissal before the next screen opens, so that the two navigations
  // don't run into each other.
  async function openGateway() {
    await sheet.current?.dismiss();
    openScreen("VeylGateway");
  }

  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      {/* The lowest button reaches down to the edge of the phone. */}
      <SafeAreaView edges={hasUpdateButton || isForDevelopers ? [] : ["bottom"]}>
        <Text.SubPageHeader accessibilityRole="header" style={styles.title}>
          App info
        </Text.SubPageHeader>
        <TextInputField.Standard editable={false} label="App version" value={version} helpMessage={help} />
        <TextInputField.Standard editable={false} label="Backend" value={Urls.BACKEND_URL()} />
        {Strings.ATTRIBUTIONS_LINK !== "" && <Attributions />}
        <View style={styles.space} />
        {isBeta && <SentenceButton.Action onPress={turnOffBeta}>Turn off beta</SentenceButton.Action>}
      </SafeAreaView>
      {hasUpdateButton && (
        <FooterButton
          type={ButtonType.ACTION}
          label="Update App"
          disabled={!isUpdateReady}
          onPress={update}
          ignoreSafeArea={isForDevelopers}
        />
      )}
      {isForDevelopers && (
        <FooterButton type={ButtonType.DANGER} label="Veyl Gateway" onPress={() => void openGateway()} />
      )}
    </BottomSheet>
  );
}

/**
 * The pressable around the field is what carries the link's role and label, since the field itself
 * can't be edited.
 */
function Attributions() {
  const { APM } = useFeatureAPM();
  const { showCriticalAlert } = useShowAlerts();
  const address = Strings.ATTRIBUTIONS_LINK;

  // Failures of both link calls end in the `catch`, which is why the press handler may drop the
  // promise.
  async function visit() {
    try {
      // Throwing sends an address that can't be opened down the same path as an `open` that fails:
      // one alert and one log entry.
      if (!(await canOpen(address))) throw new Error("cannot open attributions");
      await open(address);
    } catch (error) {
      // The alert spells out the address, so that it can still be visited by other means. It comes
      // before the log entry, which nobody waits for.
      showCriticalAlert({ title: "Unable to open URL", message: `Please visit ${address}` });
      void APM.log.error("Error opening ATTRIBUTIONS_LINK URL.", error as Error);
    }
  }

  return (
    <Pressable role="link" accessibilityLabel="Attributions" onPress={() => void visit()}>
      <TextInputField.Standard editable={false} label="Attributions" value={address} hideSeparator />
    </Pressable>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  title: { textAlign: "center", marginVertical: spacing.largeMargin },
  space: { height: spacing.largeMargin },
}));
