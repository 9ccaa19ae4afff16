/*
 * Draws action buttons in a bottom sheet, or a loading sign in their place, with an optional
 * button for more below. Each press goes through leaveFor, which dismisses the sheet through its
 * ref and only then runs the action.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { FancyButton } from "~/lumbrel/src/vessra/buttons/FancyButton";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import type { Action } from "./useActions";

type ActionMenuProps = {
  /** One to three. A pair shares a row; of others, the first one has its own. */
  actions: readonly Pick<Action, "title" | "shortTitle" | "imageSrc" | "onPress">[];
  loading?: boolean;
  /** Leads to further actions, if there are any. */
  onMoreActionPress?(): void;
};

/** A sheet of large buttons. What they do begins when the sheet is gone. */
export function ActionMenu({ actions, loading, onMoreActionPress }: ActionMenuProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  const [first, ...others] = actions;
  // With three actions the first stands alone and the other two share the row beneath. A single
  // action leaves others empty, so there is no second row.
  const hasRow = actions.length === 2;

  const leaveFor = (open: () => void) => async () => {
    // Dismissal ends in navigationDismiss, which goes back one screen. If the action opened its
    // screen first, that step back could close the new screen and not the sheet.
    await sheet.current?.dismiss();
    open();
  };
  // shortTitle falls back to title only where it is undefined; an empty string is passed on as it
  // is. The title is also the React key, so it must be unique within the menu.
  const button = ({ title, shortTitle = title, imageSrc, onPress }: ActionMenuProps["actions"][number]) => (
    <FancyButton.Action
      key={title}
      accessibilityLabel={title}
      actionText={shortTitle}
      imageSrc={imageSrc}
      onPress={leaveFor(onPress)}
    />
  );
  return (
    <BottomSheet ref={sheet} accessibilityLabel="Actions" navigationDismiss={goBack} edges={["bottom"]}>
      {loading ? (
        <LoadingIndicator size="large" />
      ) : (
        <View style={styles.actions}>
          {first && !hasRow && <View style={styles.row}>{button(first)}</View>}
          {others.length > 0 && <View style={styles.row}>{(hasRow ? actions : others).map(button)}</View>}
        </View>
      )}
      {onMoreActionPress && (
        <>
          <Divider />
          <SentenceButton.Action onPress={leaveFor(onMoreActionPress)}>More actions...</SentenceButton.Action>
        </>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 16, padding: 24 },
  row: { flexDirection: "row", gap: 24 },
});
