/*
 * Names the disputed purchase above the form's pages: the title sets fraud apart from every other
 * dispute type, and the subtitle joins merchant and amount. The caller's buttons pass straight
 * through, and a missing merchant name leaves that part empty.
 */
import type { ComponentProps } from "react";
import { SubPageHeader } from "~/app/core/headers";
import { DisputeType } from "~/app/core/schemaEnums";
import type { DisputeData } from "~/app/core/transactions";
import { formatUsCurrency } from "~/lumbrel/src";

type DisputeSubPageHeaderProps = Pick<ComponentProps<typeof SubPageHeader>, "LeftComponent" | "RightComponent"> & {
  disputeData: DisputeData;
  disputeType: DisputeType;
};

/** Which purchase is disputed, and why. */
export const DisputeSubPageHeader = ({ disputeData, disputeType, ...buttons }: DisputeSubPageHeaderProps) => (
  <SubPageHeader
    {...buttons}
    title={disputeType === DisputeType.FRAUD ? "Fraud dispute" : "Discrepancy dispute"}
    subtitle={`${disputeData.transaction.cleanedMerchantName ?? ""} - ${formatUsCurrency(disputeData.transaction.amount)}`}
  />
);
