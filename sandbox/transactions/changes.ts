/*
 * Holds the mutations that fill in a purchase's tags, set whether it is billable, and lock or
 * unlock purchases. The first two get their transaction from openTransaction, which guards single
 * edits. Locking goes through seenTransactions instead, as it must also reach purchases that are
 * already locked in order to unlock them.
 */
import { GraphQLError } from "graphql";
import { permittedActions } from "../company/permissions";
import type { Fields } from "../features";
import { changeTags } from "../tags/assignments";
import { openTransaction, seenTransactions } from "./seen";

export const fields: Fields = {
  Mutation: {
    setValuesForTransaction(_, { input }, context) {
      const transaction = openTransaction(context, input.transactionId);
      changeTags(context.store, transaction.tags ?? [], input.tagValueAssignments);
      return { transaction };
    },
    updateBillableStatus(_, { input }, context) {
      const transaction = openTransaction(context, input.transactionId);
      transaction.isBillable = input.isBillable;
      return { transaction };
    },
    setIsLockedForTransactions(_, { input }, context) {
      if (!permittedActions(context.user).transactionLock) throw new GraphQLError("not_authorized");
      const transactions = seenTransactions(context, input.transactionIds);
      // Checked for the whole list before the loop, so one unsettled purchase leaves the others
      // unchanged too.
      if (transactions.some(({ type }) => type !== "CLEAR"))
        throw new GraphQLError("Only settled purchases are locked");
      for (const transaction of transactions) transaction.isLocked = input.isLocked;
      return { transactions };
    },
  },
};
