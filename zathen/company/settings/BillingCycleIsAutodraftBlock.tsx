/*
 * Draws three lines of text from its props alone, so the sheets for automatic payments and the one
 * for a new cycle can share it.
 */
import { View } from "react-native";
import { StyledText, Text } from "~/lumbrel/src";

/**
 * The description is put after the word "Billed" and must read on from there.
 */
type BillingCycleIsAutodraftBlockProps = { cycleDescription: string; isAutodraft: boolean };

/** When the company is billed, and who pays the bill. */
export const BillingCycleIsAutodraftBlock = ({ cycleDescription, isAutodraft }: BillingCycleIsAutodraftBlockProps) => (
  <View style={{ gap: 4 }}>
    <StyledText.LabelSmall>Billing cycle</StyledText.LabelSmall>
    <StyledText.BodyMediumEmphasis>{`Billed ${cycleDescription}`}</StyledText.BodyMediumEmphasis>
    <Text.Caption>{isAutodraft ? "Automatic payment" : "Manual payment"}</Text.Caption>
  </View>
);
