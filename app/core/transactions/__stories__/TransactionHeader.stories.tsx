/*
 * Shows the purchase header in its main states, from one purchase that is partly approved.
 * `Header` turns it into the header's model, and each example changes just the properties that it
 * is about.
 */
import type { ComponentProps } from "react";
import { ScrollView, View } from "react-native";
import type { TransactionHeaderFragment } from "~/generated/api";
import { CoreApp } from "../../testing/CoreApp";
import { TransactionHeader } from "../TransactionHeader";
import { TransactionHeaderFragmentToModel } from "../transactionHeader";

export default { title: "Pellion/Header Input" };

const layers = { id: "1", activeTransactionReviewSettingType: "LAYERS" };
/**
 * The header offers "View" only for a review by layers that somebody has yet to approve, hence the
 * second reviewer, who is waiting beside one who has approved.
 */
const purchase = {
  id: "1",
  amount: 58296,
  cleanedMerchantName: "Tern Airways",
  merchantName: "TERN AIRWAYS 0417733",
  isReconciled: true,
  hasAllRequiredFieldsCompleted: true,
  reviewRequiredForTransaction: true,
  company: layers,
  user: { id: "priya", displayName: "Priya Lund", company: layers },
  reviewers: [
    {
      status: "APPROVED",
      approverType: "BUDGET_OWNER",
      user: { id: "mina", displayName: "Mina Osei" },
      reviewedAt: 1_709_650_800,
    },
    { status: "WAITING", approverType: "ADMIN" },
  ],
} as unknown as TransactionHeaderFragment;

/**
 * The date is a text, so that `isPending` has its note to show. The declined examples differ in
 * their tag, "Declined" and, with "lowest", "Incomplete", while both strike the amount through.
 */
const Header = (props: Partial<ComponentProps<typeof TransactionHeader>>) => (
  <View style={{ paddingVertical: 16 }}>
    <TransactionHeader
      transaction={TransactionHeaderFragmentToModel(purchase)}
      currentUserId="mina"
      date="3/5/2024"
      {...props}
    />
  </View>
);

/** "View" opens the approval, and a press on the merchant shows the name on the bank statement. */
export const Examples = () => (
  <CoreApp>
    <ScrollView>
      <Header />
      <Header isPending isSplit transaction={TransactionHeaderFragmentToModel({ ...purchase, isLocked: true })} />
      <Header isDecline />
      <Header isDecline fraudConfidenceLevel="lowest" />
    </ScrollView>
  </CoreApp>
);
