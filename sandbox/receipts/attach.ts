/*
 * Makes a receipt of an uploaded file and adds it to the purchase, or gives back the one already
 * there.
 */
import type { ReceiptObject, Types } from "~/generated/api";
import type { Context } from "../features";
import { describeFile, uploadedFile } from "../storage/storage";
import type { Entity } from "../store";

/** Attaches a file that the caller has uploaded: once for each purchase. */
export function attachReceipt(
  context: Context,
  transaction: Types["Transaction"],
  { url: address, fileType, validated }: ReceiptObject,
): Entity<"Receipt"> {
  const url = uploadedFile(context, address);
  // Compares what uploadedFile returns, not the address as sent, so attaching the same file again
  // changes nothing.
  const known = transaction.receipts?.find((receipt) => receipt.url === url);
  if (known) return known as Entity<"Receipt">;
  const { name: filename, type } = describeFile(context.store, url);
  const receipt = context.store.add("Receipt", { url, filename, fileType: fileType || type, validated });
  transaction.receipts = [...(transaction.receipts ?? []), receipt];
  return receipt;
}
