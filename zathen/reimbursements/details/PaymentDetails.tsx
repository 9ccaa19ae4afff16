/*
 * Shows a panel about the payment of one reimbursement, or nothing while there is none to tell of.
 * A failed payment gets the reason, worded for its reader; a paid or pending one gets the way of
 * payment and a line on its timing.
 */
import dayjs from "dayjs";
import { StyleSheet, View } from "react-native";
import { ReimbursementStatus } from "~/app/core/schemaEnums";
import { StyledText, Tag, useTheme } from "~/lumbrel/src";
import { isPaidByBank } from "../reimbursement";
import { getAchErrorInfo } from "./achErrors";
import type { ReimbursementDetail } from "./detailQuery";

type PaymentDetailsProps = { reimbursement: ReimbursementDetail; currentUserId: string };

/** How it was paid, or why that has failed. */
export function PaymentDetails({ reimbursement, currentUserId }: PaymentDetailsProps) {
  const { colors } = useTheme();
  const { status, statusHistory, returnCodes, permittedActions, user } = reimbursement;
  const isByBank = isPaidByBank(reimbursement);
  // The first history entry gives the date. Its time is in seconds, as dayjs.unix expects.
  const lastChange = statusHistory?.edges[0]?.node?.updatedAt;
  const date = lastChange ? dayjs.unix(lastChange).format("MM/DD/YYYY") : "";
  const panel = [styles.panel, { backgroundColor: colors.alternateBackground }];

  if (status === ReimbursementStatus.PAYMENT_FAILED) {
    const reader = {
      canApproveTierTwo: !!permittedActions?.canApproveTierTwo,
      isSubmitter: user?.id === currentUserId,
    };
    return (
      <View style={panel}>
        <Tag.Error text="Payment failed" />
        <StyledText.BodySmall>{getAchErrorInfo(returnCodes, reader)}</StyledText.BodySmall>
      </View>
    );
  }
  // An approved reimbursement counts as pending only if the bank pays it; one to be paid by hand
  // shows no panel until it is PAID.
  const isPending = status === ReimbursementStatus.APPROVED && isByBank;
  if (!isPending && status !== ReimbursementStatus.PAID) return null;
  // Later lines override earlier ones. A pending payment is also by bank, so it passes through
  // both conditions, and its own text must come last.
  let [way, text] = ["Manually", `Marked as paid on: ${date}`];
  if (isByBank) [way, text] = ["ACH", `Payment sent: ${date}`];
  if (isPending) [way, text] = ["Payment pending", "Allow 5-7 business days for payment to be received."];
  return (
    <View style={panel}>
      <StyledText.LabelSmall>Payment details</StyledText.LabelSmall>
      <StyledText.BodyMediumEmphasis color={colors.basicSoft}>{way}</StyledText.BodyMediumEmphasis>
      <StyledText.BodySmall>{text}</StyledText.BodySmall>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: "flex-start", gap: 4, paddingHorizontal: 24, paddingVertical: 16 },
});
