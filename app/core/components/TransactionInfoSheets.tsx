/*
 * Holds three short sheets that explain what state a transaction is in. The one for pending
 * charges builds on `BottomSheet` and brings its own header; the two about disputes share a
 * component on top of `ButtonBottomSheet` and differ only in their words. The exported sheets take
 * no props, so a screen name is enough to open them.
 */
import { useRef } from "react";
import { View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { createOrvaneThemedStyles } from "~/lumbrel/src/orvane/theme/orvaneTheme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { SubPageHeader } from "../headers/SubPageHeader";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { ButtonBottomSheet } from "./ButtonBottomSheet";

/** Tells what a pending charge is. */
export function PendingInfoBottomSheet() {
  const styles = useStyles();
  // Lets the Done button dismiss the sheet itself. `goBack` is handed to the sheet as
  // `navigationDismiss` and not called by the button.
  const sheet = useRef<OverlayHandle>(null);
  const { goBack } = useCoreNavigation();
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SafeAreaView edges={["bottom"]}>
        <SubPageHeader
          ignoreNotchPadding
          title="Pending"
          RightComponent={<NavigationButton.Done onPress={() => void sheet.current?.dismiss()} />}
        />
        <StyledText.BodyMedium style={styles.pending}>
          Pending charges affect available credit and budgets, but won’t be billed to you until cleared. Some merchants
          place a hold for a different amount than you spent. These pending charges will drop from your account within
          six days after the authorization date. Only cleared transactions can be disputed.
        </StyledText.BodyMedium>
      </SafeAreaView>
    </BottomSheet>
  );
}

/**
 * There is nothing to do here but close the sheet, so `actions` is empty. The header role makes a
 * screen reader announce the title as a heading.
 */
function DisputeSheet({ title, text }: { title: string; text: string }) {
  const styles = useStyles();
  return (
    <ButtonBottomSheet actions={[]} cancelText="Dismiss" doneButton>
      <View style={styles.dispute}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">{title}</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>{text}</StyledText.BodyMedium>
      </View>
    </ButtonBottomSheet>
  );
}

/**
 * For the transaction that is itself under dispute.
 */
export const DisputedInfoBottomSheet = () => (
  <DisputeSheet
    title="Disputed transaction"
    text="This transaction has been disputed by the cardholder or admin. The reporter and cardholder will be notified via email with updates."
  />
);

/**
 * For a later charge or credit, which the text ties to the original dispute.
 */
export const DisputeUpdatedInfoSheet = () => (
  <DisputeSheet
    title="Dispute update"
    text="This is associated with your original dispute. As your dispute is investigated, you might see additional charges and credits applied."
  />
);

/**
 * Only `dispute` has a gap, as it stacks a title on its text; the pending sheet has its title in
 * the header.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  pending: { paddingHorizontal: spacing.spacing3x, paddingBottom: spacing.spacing3x },
  dispute: { gap: spacing.spacing1x, paddingHorizontal: spacing.spacing3x, paddingBottom: spacing.spacing2x },
}));
