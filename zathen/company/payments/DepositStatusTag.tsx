/*
 * Draws a transfer's status as a tag: an error tag for DECLINED, an outlined neutral one for
 * POSTED, a plain neutral one for other statuses, and nothing without a status.
 */
import type { TransferStatus } from "~/generated/api";
import { Tag } from "~/lumbrel/src";
import { depositStatuses } from "./depositTexts";

export function DepositStatusTag({ status }: { status: TransferStatus | null | undefined }) {
  if (!status) return null;
  const text = depositStatuses[status];
  return status === "DECLINED" ? <Tag.Error text={text} /> : <Tag.Neutral outline={status === "POSTED"} text={text} />;
}
