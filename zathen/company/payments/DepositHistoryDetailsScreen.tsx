/*
 * Shows one transfer of the security deposit: status and amount on top, the remaining facts as
 * rows below. It runs no query but relies on the values that DepositHistoryScreen passes when a
 * row is pressed, so it shows the transfer as the list knew it then.
 */
import { View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { useCoreNavigation } from "~/app/core/navigation";
import { AmountHeader } from "~/app/core/transactions";
import type { SecuredLinePaymentMethod, TransferStatus, TransferType } from "~/generated/api";
import { formatDay } from "../days";
import { DepositStatusTag } from "./DepositStatusTag";
import { depositMethods, depositTypes } from "./depositTexts";
import { Facts } from "./Facts";

type DepositHistoryDetailsProps = {
  /** In cents; below 0 where the money left the deposit. */
  amount: number;
  /**
   * Null here, as in the other nullable fields, costs only the row or tag concerned: Facts skips
   * entries without a value, and DepositStatusTag renders nothing.
   */
  depositType: TransferType | null;
  depositStatus: TransferStatus | null;
  paymentMethod: SecuredLinePaymentMethod | null;
  accountDisplayName: string;
  insertedAt: string | null;
  postedAt: string | null;
};

/** One entry of the security deposit's history. */
export function DepositHistoryDetailsScreen({
  amount,
  depositType,
  depositStatus,
  paymentMethod,
  accountDisplayName,
  insertedAt,
  postedAt,
}: DepositHistoryDetailsProps) {
  const { goBack } = useCoreNavigation();
  // Checked again before use, so that the words "Posted on" don't appear without a day after them.
  const posted = formatDay(postedAt, "MM/DD/YY");
  return (
    <FormScreen header={<SubPageHeader title="Security deposit details" navigationDismiss={goBack} />}>
      <View style={{ paddingVertical: 24 }}>
        <AmountHeader
          title={<DepositStatusTag status={depositStatus} />}
          amount={amount}
          date={posted && `Posted on ${posted}`}
        />
      </View>
      <Facts
        facts={[
          ["Type", depositType && depositTypes[depositType]],
          ["Payment method", paymentMethod && depositMethods[paymentMethod]],
          ["Bank account", accountDisplayName],
          ["Initiated on", formatDay(insertedAt, "MM/DD/YY")],
        ]}
      />
    </FormScreen>
  );
}
