import { FulfillmentType, ReimbursementStatus } from "~/app/core/schemaEnums";
import type { ReimbursementCellFragment } from "~/generated/api";

type Reimbursement = Pick<ReimbursementCellFragment, "status" | "fulfillmentType">;

/** NaN stands for miles that the backend has failed to tell. */
export const milesText = (miles: number): string =>
  `${Number.isNaN(miles) ? "–" : miles} mile${miles === 1 ? "" : "s"}`;

/** Trips go by their miles, everything else by where it was bought. */
export const titleOf = ({ mileage, merchantName }: Pick<ReimbursementCellFragment, "mileage" | "merchantName">) =>
  mileage ? milesText(mileage) : (merchantName ?? "");

export const isAwaitingApproval = ({ status }: Pick<Reimbursement, "status">): boolean =>
  status === ReimbursementStatus.AWAITING_APPROVAL || status === ReimbursementStatus.AWAITING_TIER2_APPROVAL;

export const isPaidByBank = ({ fulfillmentType }: Pick<Reimbursement, "fulfillmentType">): boolean =>
  fulfillmentType === FulfillmentType.ACH;

export const countOf = (count: number): string => `${count} reimbursement${count === 1 ? "" : "s"}`;
