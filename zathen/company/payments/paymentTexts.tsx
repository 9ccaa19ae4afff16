import { Tag } from "~/lumbrel/src";

export enum PaymentStatus {
  RETURNED = "RETURNED",
  PENDING = "PENDING",
  POSTED = "POSTED",
}

const tags = {
  [PaymentStatus.RETURNED]: <Tag.Error text="Declined" />,
  [PaymentStatus.PENDING]: <Tag.Neutral text="Pending" />,
  [PaymentStatus.POSTED]: <Tag.Neutral outline text="Posted" />,
};

/** How a payment stands. */
export const PaymentStatusTag = ({ status }: { status: `${PaymentStatus}` | null | undefined }) =>
  status ? tags[status] : null;

/** The type of a payment that the company doesn't make by hand. */
export const AUTODRAFT_TYPE = "Autodraft";

const types: { [type: string]: string } = {
  "Low Balance Auto Pay": "Low balance auto pay",
  "Payment Portal": "Direct payment",
  [AUTODRAFT_TYPE]: "Autodraft",
  Wire: "Wire transfer",
  "Credit ACH": "ACH transfer",
  Check: "Check",
  Unknown: "Unknown",
  Transfer: "Transfer payment",
  "AP Payment": "AP payment",
  "Real Time Payment": "Real time payment",
};

/** Empty for a type that nobody here knows. */
export const typeText = (type: string | null | undefined): string => types[type ?? ""] ?? "";
