import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { FancyButton } from "~/lumbrel/src/vessra/buttons/FancyButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { openScreen } from "../core/navigation/openScreen";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { allActionsFor, quickActionsFor } from "./actionsFor";
import { useActionMenuData } from "./useActionMenuData";
import { type Action, useActions } from "./useActions";

/** What somebody does most, one tap away from every tab. */
export function BottomTabActionMenu() {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const data = useActionMenuData();
  const actions = useActions(data);
  const quickActions = quickActionsFor(data, actions);
  const hasMore = allActionsFor(data, actions).some((action) => !quickActions.includes(action));
  const [first, ...others] = quickActions;
  const hasRow = quickActions.length === 2;

  const leaveFor = (open: () => void) => async () => {
    await sheet.current?.dismiss();
    open();
  };
  const button = ({ title, shortTitle = title, imageSrc, onPress }: Action) => (
    <FancyButton.Action
      key={title}
      accessibilityLabel={title}
      actionText={shortTitle}
      imageSrc={imageSrc}
      onPress={leaveFor(onPress)}
    />
  );
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      {data.loading ? (
        <LoadingIndicator size="large" />
      ) : (
        <View style={styles.actions}>
          {first && !hasRow && <View style={styles.row}>{button(first)}</View>}
          {others.length > 0 && <View style={styles.row}>{(hasRow ? quickActions : others).map(button)}</View>}
        </View>
      )}
      {hasMore && (
        <>
          <Divider />
          <SentenceButton.Action onPress={leaveFor(() => openScreen("roleBasedActionsList"))}>
            More actions...
          </SentenceButton.Action>
        </>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 16, padding: 24 },
  row: { flexDirection: "row", gap: 24 },
});
