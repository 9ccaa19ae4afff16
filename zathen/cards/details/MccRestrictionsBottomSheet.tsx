/*
 * A bottom sheet that puts a budget's merchant control into words. All it shows comes in by its
 * prop, so it fetches nothing. Its back button dismisses the sheet through the ref, and leaving
 * the route is handed to the sheet as `navigationDismiss`.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, NavigationButton, type OverlayHandle, StyledText } from "~/lumbrel/src";

type MccControl = { controlType?: string | null; mccGroups?: readonly { name: string | null }[] | null };

/** Where a card may be used, or may not. */
export function MccRestrictionsBottomSheet({ budgetMccControl }: { budgetMccControl: MccControl }) {
  // With "WHITELIST" and the groups Travel and Fuel the text ends "can only be used for the
  // following categories: Travel, Fuel." A group whose name is null adds no text between the
  // commas, since `join` treats null as empty.
  const { controlType, mccGroups } = budgetMccControl;
  const { goBack } = useCoreNavigation();
  // Null until the sheet is mounted, hence the `?.` where it is dismissed.
  const sheet = useRef<OverlayHandle>(null);
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack}>
      <SubPageHeader
        ignoreNotchPadding
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
      />
      <ScrollView>
        <SafeAreaView edges={["bottom"]} style={styles.content}>
          <StyledText.TitleMediumEmphasis accessibilityRole="header">Card restrictions</StyledText.TitleMediumEmphasis>
          <StyledText.BodyMediumEmphasis>Merchant controls</StyledText.BodyMediumEmphasis>
          <StyledText.BodyMedium>
            Merchant controls have been set on this card by your company. This budget{" "}
            {controlType === "WHITELIST" ? "can only" : "cannot"} be used for the following categories:{" "}
            {mccGroups && (
              <StyledText.BodyMediumEmphasis>
                {mccGroups.map(({ name }) => name).join(", ")}.
              </StyledText.BodyMediumEmphasis>
            )}
          </StyledText.BodyMedium>
        </SafeAreaView>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, paddingHorizontal: 24, paddingBottom: 32 } });
