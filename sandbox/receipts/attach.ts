import type { ReceiptObject, Types } from "~/generated/api";
import type { Context } from "../features";
import { describeFile, uploadedFile } from "../storage/storage";
import type { Entity } from "../store";

/** Checks that the caller has uploaded these files, and gives what attaches them: each once for each purchase. */
export function prepareReceipts(
  context: Context,
  transaction: Types["Transaction"],
  objects: readonly ReceiptObject[],
): () => Entity<"Receipt">[] {
  const files = objects.map((object) => ({ ...object, url: uploadedFile(context, object.url) }));
  return () =>
    files.map(({ url, fileType, validated }) => {
      const known = transaction.receipts?.find((receipt) => receipt.url === url) as Entity<"Receipt"> | undefined;
      if (known) return known;
      const { name: filename, type } = describeFile(context.store, url);
      const receipt = context.store.add("Receipt", { url, filename, fileType: fileType || type, validated });
      transaction.receipts = [...(transaction.receipts ?? []), receipt];
      return receipt;
    });
}
