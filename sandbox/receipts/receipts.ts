/*
 * Lets people attach, validate and remove the receipts of a purchase, or explain why one is
 * missing. The mutations get their purchase through openTransaction with the caller's context
 * before they write, and then change the stored objects in place. The explanation lives in a
 * record of its own, and a waived receipt in a set beside the store's entities.
 */
import { GraphQLError } from "graphql";
import { permittedActions } from "../company/permissions";
import type { Fields } from "../features";
import { readAddress, uploadAddress } from "../storage/storage";
import { openTransaction } from "../transactions/seen";
import { attachReceipt } from "./attach";
import { missingReceiptOf, waivedOf } from "./status";

/** A receipt holds its file's path; each answer gets an address that works for a while. */
export const fields: Fields = {
  Receipt: {
    url: ({ url }, _, context) => readAddress(context, url!),
  },
  Mutation: {
    generateReceiptUploadUrl: (_, __, context) => ({ url: uploadAddress(context) }),

    addReceiptUrl(_, { input: { transactionId, ...object } }, context) {
      const transaction = openTransaction(context, transactionId);
      return { transaction, receipt: attachReceipt(context, transaction, object) };
    },

    addReceiptObjects(_, { input: { transactionId, urls } }, context) {
      const transaction = openTransaction(context, transactionId);
      return { transaction, receipts: urls.map((object) => attachReceipt(context, transaction, object)) };
    },

    validateReceipt(_, { input }, context) {
      // The input names only the receipt, so its purchase is searched for first, among
      // everybody's.
      const owner = context.store
        .all("Transaction")
        .find(({ receipts }) => receipts?.some(({ id }) => id === input.receiptId));
      const transaction = openTransaction(context, owner?.id ?? "");
      const receipt = transaction.receipts!.find(({ id }) => id === input.receiptId)!;
      receipt.validated = true;
      return { receipt };
    },

    deleteReceipt(_, { input }, context) {
      const transaction = openTransaction(context, input.transactionId);
      const kept = transaction.receipts?.filter(({ id }) => id !== input.receiptId);
      // An equal length means that nothing was filtered out, so the receipt isn't on this
      // purchase. Without this, the id of another purchase's receipt would be enough to remove it.
      // A purchase without receipts ends here too, as both sides are undefined.
      if (kept?.length === transaction.receipts?.length) throw new GraphQLError("not_authorized");
      transaction.receipts = kept;
      context.store.remove("Receipt", input.receiptId);
      return { transaction };
    },

    missingReceipt(_, { input: { transactionId, type, reason, actingOnCompany } }, context) {
      const transaction = openTransaction(context, transactionId);
      if (!transaction.budget?.allowMissingReceipts) throw new GraphQLError("not_authorized");
      if (!reason.trim()) throw new GraphQLError("Validation Error: the reason is empty");
      const record = missingReceiptOf(context.store, transaction);
      // Spaces go before the cut, so they don't use up any of the 255 characters.
      Object.assign(record, { type, reason: reason.trim().slice(0, 255) });
      return { actingOnCompany, missingReceipt: record };
    },

    deleteMissingReceiptData(_, { input }, context) {
      const record = context.store.find("MissingReceipt", input.id);
      // The result isn't needed, but the call comes before the write, so the record stays as it is
      // if the purchase can't be opened.
      openTransaction(context, record.transactionRecordId!);
      // The record itself remains with its id, and a new explanation can fill it again.
      Object.assign(record, { type: null, reason: null });
      return { transactionRecordMissingReceipt: record };
    },

    receiptStatus(_, { input: { id, status } }, context) {
      const transaction = openTransaction(context, id);
      // Opening the purchase isn't enough here: waiving a receipt also takes the right to see the
      // transaction settings.
      if (!permittedActions(context.user).settingsViewTransactionSettings) throw new GraphQLError("not_authorized");
      // Only the waiver is stored. NOT_ATTACHED lifts it, and any other status is refused because
      // it can't be set by hand.
      if (status === "NOT_REQUIRED") waivedOf(context.store).add(transaction);
      else if (status === "NOT_ATTACHED") waivedOf(context.store).delete(transaction);
      else throw new GraphQLError("Validation Error: this status follows from the receipts");
      return { transaction };
    },
  },
};
