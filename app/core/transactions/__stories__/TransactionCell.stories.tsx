/*
 * Shows the purchase row in each of the sample states, once as it is and once while rows are being
 * selected. Both stories draw the same samples through `Rows`, which passes its own properties on
 * to every cell.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { CoreApp } from "../../testing/CoreApp";
import { TransactionCell, type TransactionCellProps } from "../TransactionCell";
import { sampleTransaction } from "../testing/sampleTransaction";

export default { title: "Pellion/TransactionCell" };

const incomplete = { hasAllRequiredFieldsCompleted: false };
const owners = { company: { activeTransactionReviewSettingType: "BUDGET_OWNER" } };
/**
 * Gives a purchase under review by a budget owner with the given latest status. It brings a
 * `user`, so a sample that spreads it last can't keep a different one, while `permittedActions`
 * set before it survives.
 */
const reviewed = (status: string) => ({
  user: { id: "mina", displayName: "Mina Osei", ...owners },
  transactionReview: { id: "1", mostRecentStatus: { id: "1", status } },
  reviewRequiredForTransaction: true,
});

/**
 * The position becomes the id, "0" for the first sample, and serves as the row's key below. Spread
 * after it, a sample's own `id` would win, and would then have to be unique.
 */
const samples = [
  { cleanedMerchantName: "Not settled yet", isReconciled: false },
  { cleanedMerchantName: "Something is missing", ...incomplete },
  { cleanedMerchantName: "All is there", receiptStatus: "ATTACHED" },
  { cleanedMerchantName: "Approved", receiptStatus: "ATTACHED", ...reviewed("APPROVED") },
  { cleanedMerchantName: "Denied", ...reviewed("DENIED") },
  {
    cleanedMerchantName: "Waits for whoever looks at it",
    permittedActions: { approveDeny: true },
    ...reviewed("AWAITING_BUDGET_OWNER_APPROVAL"),
  },
  { cleanedMerchantName: "The card was refused", isReconciled: false, type: "DECLINE" },
  { cleanedMerchantName: "Disputed", disputeInfo: { isDisputed: true } },
  { cleanedMerchantName: "The money came back", amount: -2050, subtype: "CHARGEBACK" },
  {
    cleanedMerchantName: "A merchant whose name is longer than any phone is wide",
    user: { id: "b", displayName: "Bartholomew Featherstonehaugh-Cholmondeley" },
    amount: 123_456_789,
    ...incomplete,
  },
].map((fields, index) => sampleTransaction({ id: String(index), ...fields }));

/**
 * `props` come last, so a story can replace whatever is set before them, also `isAllTransactions`,
 * which makes each row name its spender.
 */
const Rows = (props: Partial<TransactionCellProps>) => (
  <CoreApp>
    <ScrollView>
      {samples.map((transaction) => (
        <TransactionCell
          key={transaction.id}
          transaction={transaction}
          isAllTransactions
          navToTransactionDetails={logPress}
          {...props}
        />
      ))}
    </ScrollView>
  </CoreApp>
);

export const _Default = () => <Rows />;

/** A long press begins and ends the selecting, a press ticks all rows. */
export function Selecting() {
  // Both values are shared by all rows and begin as true, so the story opens with everything
  // ticked.
  const [isOn, setOn] = useState(true);
  const [checked, setChecked] = useState(true);
  return (
    <Rows multiSelectState={[isOn, () => setOn(!isOn)]} checked={checked} onChecked={() => setChecked(!checked)} />
  );
}
