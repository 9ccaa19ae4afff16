/*
 * Builds a one-line subtitle from a purchase's merchant, amount and date; the fragment fetches the
 * fields it reads.
 */
import dayjs from "dayjs";
import { gql } from "~/app/core/graphql";
import type { GetTransactionSubtitleFragment } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src";

export const GET_TRANSACTION_SUBTITLE_FRAGMENT = gql<"GetTransactionSubtitleFragment">`
  fragment GetTransactionSubtitleFragment on Transaction {
    id
    amount
    cleanedMerchantName
    clearedAt
    occurredAt
    authorizedAt
    merchantName
  }
`;

/** Names a purchase on the screens about a part of it: "Copper Gull Coffee • $12.50 • 3/7/2024". */
export function getTransactionSubtitle(transaction?: GetTransactionSubtitleFragment | null): string {
  // Null or undefined leaves every field undefined: the name becomes an empty string and the date
  // "_/_/_".
  const { cleanedMerchantName, merchantName, amount, clearedAt, occurredAt } = transaction ?? {};
  // Seconds, not milliseconds: 1709812800 gives 3/7/2024 in UTC. A 0 counts as missing.
  const date = clearedAt || occurredAt;
  return [
    cleanedMerchantName || merchantName,
    formatUsCurrency(amount),
    date ? dayjs.unix(date).format("M/D/YYYY") : "_/_/_",
  ].join(" • ");
}
