/*
 * Declares what the backend must send for the fields of a purchase and turns that answer into a
 * flat model for the page. The conversion splits the tags into required and other fields, counts
 * what is still missing, and folds permissions, lock, split and review state into plain values.
 * `isComplete` is exported separately and works on any object with the completion flags. Fragment
 * and conversion belong together: a value read in the model has to be asked for in the fragment.
 */
import { partition } from "es-toolkit";
import { gql } from "~/app/core/graphql";
import { TAG_FIELD_FRAGMENT, TagFieldFragmentToModel } from "~/app/core/tags";
import { TRANSACTION_REVIEWERS_FRAGMENT } from "~/app/core/transactions";
import type { TransactionTagFieldsFragment } from "~/generated/api";
import { RECEIPT_SECTION_FRAGMENT } from "../receipts/receiptSectionFragment";
import { partsOf, SPLIT_INFO_FRAGMENT } from "../split/SplitInfo";
import { GET_TRANSACTION_SUBTITLE_FRAGMENT, getTransactionSubtitle } from "../transactionSubtitle";
import { TRANSACTION_QBO_BILLABLE_FRAGMENT, TransactionQboBillableFragmentToModel } from "./BillableField";

/** All that can be filled in for a purchase. */
export const TRANSACTION_TAG_FIELDS_FRAGMENT = gql<"TransactionTagFieldsFragment">`
  fragment TransactionTagFieldsFragment on Transaction {
    id
    permittedActions {
      canUpdateCustomFields
      update
      updateBudgetDisregardingFunds # for the list of budgets, which then opens at once
    }
    budget {
      id
      name
    }
    userAllocation {
      id
      retired
    }
    isParent
    parentTransaction {
      id
      hasAllRequiredFieldsCompleted
    }
    isLocked
    hasAllRequiredFieldsCompleted
    reviewRequiredForTransaction
    transactionReview {
      id
      mostRecentStatus {
        id
        status
      }
    }
    tags {
      id
      isRequired
      tagType {
        id
        defaultScopes
      }
      userSelectedDefaultTagValues {
        doPrompt
      }
      ...TagFieldFragment
    }
    user {
      id
    }
    ...GetTransactionSubtitleFragment
    ...ReceiptSectionFragment
    ...SplitInfoFragment
    ...TransactionQboBillableFragment
    ...TransactionReviewersFragment
  }
  ${TAG_FIELD_FRAGMENT}
  ${GET_TRANSACTION_SUBTITLE_FRAGMENT}
  ${RECEIPT_SECTION_FRAGMENT}
  ${SPLIT_INFO_FRAGMENT}
  ${TRANSACTION_QBO_BILLABLE_FRAGMENT}
  ${TRANSACTION_REVIEWERS_FRAGMENT}
`;

/**
 * Null counts as incomplete, through the `!!` below. A part with `true` whose parent has `false`
 * is incomplete as well, since the parent's flag is read instead of its own.
 */
type Completion = { hasAllRequiredFieldsCompleted: boolean | null };

/** Whether a purchase lacks nothing more. A part of one is complete together with all others. */
export const isComplete = (transaction: Completion & { parentTransaction: Completion | null }): boolean =>
  !!(transaction.parentTransaction ?? transaction).hasAllRequiredFieldsCompleted;

type TagOfTransaction = NonNullable<TransactionTagFieldsFragment["tags"]>[number];

/**
 * Returns an empty array for a tag that yields no field, so `flatMap` in the caller drops it
 * without a separate filter. `doPrompt` is taken from the first default value, and null becomes
 * undefined.
 */
function fieldOf(tag: TagOfTransaction) {
  const field = TagFieldFragmentToModel(tag);
  const doPrompt = tag.userSelectedDefaultTagValues?.[0]?.doPrompt ?? undefined;
  return field ? { ...field, doPrompt } : [];
}

/**
 * Derived from the function, so a change to the returned object changes this type and its users
 * with it.
 */
export type TransactionTagFieldsModel = ReturnType<typeof TransactionTagFieldsFragmentToModel>;

export function TransactionTagFieldsFragmentToModel(transaction: TransactionTagFieldsFragment) {
  const tags = transaction.tags ?? [];
  // A tag whose `isRequired` is null lands among the others. Both groups keep the order in which
  // the backend sent them.
  const [required, others] = partition(tags, ({ isRequired }) => !!isRequired);
  // Serves both as the list shown and as the basis of `missingCount`, so a required tag that
  // yields no field isn't counted as missing either.
  const requiredFields = required.flatMap(fieldOf);
  const { permittedActions, budget, isParent } = transaction;
  // Used for a parent purchase in place of its own fields. With three parts of which one is
  // complete this gives 2; a part whose flag is null counts as open.
  const openParts = partsOf(transaction).filter((part) => !part.hasAllRequiredFieldsCompleted).length;
  // Missing permissions don't close anything: `canUpdateCustomFields` and `update` restrict just
  // when they are exactly `false`. Absent ids and names become empty strings, so readers have to
  // treat `""` as none. `splitInfo` and `receiptSection` carry the whole transaction, for
  // consumers that read their own fragments from it.
  return {
    id: transaction.id,
    tagsParent: {
      id: transaction.id,
      parentType: "Transaction",
      reviewers: transaction.reviewers ?? [],
      reviewRequiredForTransaction: !!transaction.reviewRequiredForTransaction,
      transactionReviewStatus: transaction.transactionReview?.mostRecentStatus?.status,
    },
    tags: [requiredFields, others.flatMap(fieldOf)] as const,
    /** Parts of a split purchase that lack something, or else fields. */
    missingCount: isParent ? openParts : requiredFields.filter(({ tag }) => !tag.isCompleted).length,
    /** Those for which people can keep a default. */
    tagTypeIdsThatAllowDefaults: tags.flatMap(({ tagType }) =>
      tagType?.defaultScopes?.includes("global") ? tagType.id : [],
    ),
    canUpdateCustomFields: permittedActions?.canUpdateCustomFields !== false,
    budgetId: budget?.id ?? "",
    budgetName: budget?.name ?? "",
    // Whoever may only look at it, such as an auditor, sees what is filled in as on a locked one.
    isLocked: !!transaction.isLocked || permittedActions?.update === false,
    isRetired: !!transaction.userAllocation?.retired,
    isChild: !!transaction.parentTransaction,
    hasChildren: !!isParent,
    splitInfo: transaction,
    userId: transaction.user?.id ?? "",
    subtitle: getTransactionSubtitle(transaction),
    isComplete: isComplete(transaction),
    qboBillable: TransactionQboBillableFragmentToModel(transaction),
    receiptSection: transaction,
  };
}
