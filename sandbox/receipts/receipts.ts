import { GraphQLError } from "graphql";
import { visibilityFor } from "../company/visibility";
import type { Context, Fields } from "../features";
import { describeFile, readAddress, uploadAddress, uploadedFile } from "../storage/storage";

function ownTransaction(context: Context, id: string) {
  const transaction = context.store.find("Transaction", id);
  if (!visibilityFor(context)(transaction)) throw new GraphQLError("not_authorized");
  return transaction;
}

/** A receipt holds its file's path; each answer gets an address that works for a while. */
export const fields: Fields = {
  Receipt: {
    url: ({ url }, _, context) => readAddress(context, url!),
  },
  Mutation: {
    generateReceiptUploadUrl: (_, __, context) => ({ url: uploadAddress(context) }),

    addReceiptUrl(_, { input }, context) {
      const transaction = ownTransaction(context, input.transactionId);
      const url = uploadedFile(context, input.url);
      const { name: filename, type: fileType } = describeFile(context.store, url);
      const receipt = context.store.add("Receipt", { url, filename, fileType, validated: input.validated });
      transaction.receipts = [...(transaction.receipts ?? []), receipt];
      return { transaction, receipt };
    },

    deleteReceipt(_, { input }, context) {
      const transaction = ownTransaction(context, input.transactionId);
      const kept = transaction.receipts?.filter(({ id }) => id !== input.receiptId);
      if (kept?.length === transaction.receipts?.length) throw new GraphQLError("not_authorized");
      transaction.receipts = kept;
      context.store.remove("Receipt", input.receiptId);
      return { transaction };
    },
  },
};
