import { NoReceiptReason, ReceiptStatusEnum } from "~/app/core/schemaEnums";
import type { ReceiptSectionFragment } from "~/generated/api";

export type MissingReceiptReason = { id: string; label: string; type: NoReceiptReason };

const notAvailable: MissingReceiptReason = {
  id: "1",
  label: "Receipt not available",
  type: NoReceiptReason.NOT_AVAILABLE,
};
const lost: MissingReceiptReason = { id: "2", label: "Receipt lost/missing", type: NoReceiptReason.LOST };

/** Which an administrator alone can decide. */
export const notRequired: MissingReceiptReason = {
  id: "3",
  label: "Receipt not required",
  type: NoReceiptReason.NOT_AVAILABLE,
};

export const reasonsFor = (isAdmin: boolean) => (isAdmin ? [notAvailable, lost, notRequired] : [notAvailable, lost]);

/** What stands for a purchase. Nothing has been said when there is no type. */
export function reasonOf(
  type: NoReceiptReason | null | undefined,
  receiptStatus: ReceiptStatusEnum | null | undefined,
): MissingReceiptReason | undefined {
  if (receiptStatus === ReceiptStatusEnum.NOT_REQUIRED) return notRequired;
  if (type === NoReceiptReason.LOST) return lost;
  return type ? notAvailable : undefined;
}

/** The record of a purchase in which somebody can say why it has no receipt, where its budget allows that. */
export const missingReceiptOf = ({ budget, missingReceiptInfo }: ReceiptSectionFragment) =>
  budget?.allowMissingReceipts ? missingReceiptInfo?.[0] : undefined;
