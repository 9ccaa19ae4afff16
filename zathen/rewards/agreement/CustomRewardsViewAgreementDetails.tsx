/*
 * Shows one agreement in a bottom sheet: the sentences that termsOf builds, then labelled facts
 * about the billing cycle. The agreement arrives ready made in the shape that agreementOf returns,
 * so no raw profile is read here. Closing goes through the sheet, which is given goBack as its way
 * to leave the screen.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, NavigationButton, type OverlayHandle, StyledText } from "~/lumbrel/src";
import type { Agreement } from "./agreement";
import { termsOf } from "./terms";

/** The terms of an agreement in full, and whether the company keeps to them. */
export function CustomRewardsViewAgreementDetails({ agreement }: { agreement: Agreement }) {
  const { goBack } = useCoreNavigation();
  // The back button dismisses the sheet through this ref instead of calling goBack itself, so both
  // ways out take the same path.
  const sheet = useRef<OverlayHandle>(null);
  // Lowered for use within a sentence: "Weekly" becomes "a weekly or more frequent billing cycle".
  const required = agreement.requiredBillingCycle.toLowerCase();
  // The labels also serve as React keys below, so they must stay distinct.
  const facts = [
    [
      "Required billing cycle",
      `You must stay on a ${required} or more frequent billing cycle for your agreement to stay valid.`,
    ],
    ["Current billing cycle", agreement.currentBillingCycle],
  ];
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <SubPageHeader
        ignoreNotchPadding
        LeftComponent={<NavigationButton.Back onPress={() => void sheet.current?.dismiss()} />}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">Agreement Details</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium>{termsOf(agreement)}</StyledText.BodyMedium>
        {facts.map(([label, text]) => (
          <View key={label}>
            <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
            <StyledText.BodyMedium>{text}</StyledText.BodyMedium>
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 24, paddingBottom: 24, gap: 16 } });
