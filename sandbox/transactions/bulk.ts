/*
 * Sums up a selection of transactions for bulk edits and reminders, and carries out a bulk edit of
 * tags and receipts. The summaries start from the same filters: listed gives the whole selection,
 * and editable or nudgeable gives what can be acted on, so a subtraction tells how many are left
 * out. Tags are reached through filledInOf, which stands in the parts of a split purchase for the
 * whole. The mutation makes its own permission checks before it changes anything.
 */
import { GraphQLError } from "graphql";
import type { TransactionFilters, Types } from "~/generated/api";
import { permittedActions } from "../company/permissions";
import { connection, nodesOf } from "../connection";
import type { Context, Fields } from "../features";
import { attachReceipt } from "../receipts/attach";
import type { Entity } from "../store";
import { changeTags } from "../tags/assignments";
import { filledInOf } from "./completeness";
import { dateOf, listed, newestFirst } from "./lists";
import { nudgeable, nudgeDetails } from "./reminders";
import { mayChange } from "./seen";

type Transaction = Entity<"Transaction">;

const unique = <T>(items: readonly T[]): T[] => [...new Set(items)];
const usersOf = (transactions: Transaction[]) => unique(transactions.flatMap(({ user }) => user ?? []));
const merchantsOf = (transactions: Transaction[]) => unique(transactions.map((one) => one.cleanedMerchantName)).length;
const amountOf = (transactions: Transaction[]) => transactions.reduce((sum, { amount }) => sum + (amount ?? 0), 0);
/**
 * Math.min of nothing is Infinity, so an empty list gives null instead.
 */
const firstDate = (transactions: Transaction[]) => (transactions.length ? Math.min(...transactions.map(dateOf)) : null);
const lastDate = (transactions: Transaction[]) => (transactions.length ? Math.max(...transactions.map(dateOf)) : null);

/** Those that the caller can still change. Nothing was paid for what was declined. */
const editable = (context: Context, filters: TransactionFilters): Transaction[] =>
  listed(context, filters).filter(
    (transaction) => transaction.type !== "DECLINE" && !transaction.isLocked && mayChange(context, transaction),
  );

/** The fields that all of these purchases have, with the values that all of them hold. */
function commonTags(transactions: Transaction[]): Types["IntersectingTagType"][] {
  // A field that all share must be among the first one's, so only those are looked through. With a
  // single transaction, others is empty and everything it holds is kept.
  const [first, ...others] = transactions;
  return (first?.tags ?? []).flatMap(({ tagType, selectedTagValues }) => {
    const same = others.map(({ tags }) => tags?.find((tag) => tag.tagType === tagType));
    // One transaction without the field rules it out. One that has the field but no values leaves
    // it in, with an empty list.
    if (same.some((tag) => !tag)) return [];
    // If the first holds A and B and another holds only B, B alone is left.
    const values = nodesOf(selectedTagValues).filter((value) =>
      same.every((tag) => nodesOf(tag?.selectedTagValues).includes(value)),
    );
    return { tagType, tagValues: values };
  });
}

export const fields: Fields = {
  Company: {
    // An empty object is enough, as the TransactionBulk resolvers work from their filters and the
    // context and ignore their parent.
    transactionBulk: () => ({}),
  },
  TransactionBulk: {
    summary(_, { filters }, context) {
      const selected = listed(context, filters ?? {}).length;
      const open = editable(context, filters ?? {});
      return {
        numTransactionsSelected: selected,
        uneditableTransactionsCount: selected - open.length,
        editableUniqueMerchantsCount: merchantsOf(open),
        editableTransactionsAmount: amountOf(open),
        editableTransactionsStartDate: firstDate(open),
        editableTransactionsEndDate: lastDate(open),
        unlockedTransactionsStartDate: firstDate(open),
        unlockedTransactionsEndDate: lastDate(open),
        uniqueUsers: usersOf(open),
      };
    },
    intersectingTagTypes: (_, { filters }, context) =>
      commonTags(editable(context, filters ?? {}).flatMap((transaction) => filledInOf(context.store, transaction))),
    nudgeSummary(_, { filters }, context) {
      const selected = listed(context, filters ?? {});
      const open = nudgeable(context, filters ?? {});
      // Asked of the whole selection and not only of the open ones, as the reasons belong to those
      // that can't be nudged.
      const reasons = selected.map((transaction) => nudgeDetails(transaction, context).notNudgeableReason);
      return {
        numTransactionsSelected: selected.length,
        numTransactionsNotNudgeable: selected.length - open.length,
        numTransactionsNotNudgeableStatus: reasons.filter((reason) => reason === "status").length,
        numTransactionsNotNudgeableLimit: reasons.filter((reason) => reason === "limit").length,
        numNudgeableUniqueMerchants: merchantsOf(open),
        nudgeableTransactionsAmount: amountOf(open),
        nudgeableTransactionsStartDate: firstDate(open),
        nudgeableTransactionsEndDate: lastDate(open),
        uniqueUsers: usersOf(open),
        nudgeableTransactions: connection(open, {}, newestFirst),
      };
    },
  },
  TransactionNudgeSummary: {
    // The summary wraps the full list without page arguments. Here the nodes are taken out again
    // and cut to the page that the query asks for.
    nudgeableTransactions: ({ nudgeableTransactions }, page) =>
      connection(nodesOf(nudgeableTransactions) as Transaction[], page, newestFirst),
  },
  Mutation: {
    bulkTransactionUpdateTagValues(_, { input }, context) {
      const { filters, tagValueAssignments, receiptUrls } = input;
      const { bulkEditTransactionNotes, bulkEditTransactionTags } = permittedActions(context.user);
      // Only null and undefined mean that there is no note. An empty note counts as one and needs
      // the right to edit notes.
      const hasNotes = tagValueAssignments?.some(({ note }) => note != null);
      if (hasNotes && !bulkEditTransactionNotes) throw new GraphQLError("not_authorized");
      // Without a list of ids nothing is edited, so wider filters alone give an updatedCount of 0.
      const transactions = filters.transactionIds ? editable(context, filters) : [];
      // A purchase also counts as the caller's own when its spender has the caller as an
      // assistant.
      const isOwn = ({ user }: Transaction) => user === context.user || user?.assistants?.includes(context.user);
      // One purchase of somebody else refuses the whole edit. An empty list passes, since every
      // holds for no items.
      if (!bulkEditTransactionTags && !transactions.every(isOwn)) throw new GraphQLError("not_authorized");
      for (const transaction of transactions) {
        // Tags are changed on the parts of a split purchase, while the receipts below are attached
        // to the purchase itself.
        for (const { tags } of filledInOf(context.store, transaction)) {
          changeTags(context.store, tags ?? [], tagValueAssignments ?? [], "BULK");
        }
        for (const url of receiptUrls ?? []) attachReceipt(context, transaction, { url });
      }
      // Counts purchases and not parts: one that was split in two adds 1.
      return { transactions, updatedCount: transactions.length };
    },
  },
};
