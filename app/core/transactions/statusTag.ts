/*
 * Joins the old and the new status tag into one fragment and one model, so whatever spreads the
 * fragment can hand its transaction to a single converter. That converter runs both halves on the
 * same transaction and merges what they return.
 */
import type { TransactionStatusTagFragment } from "~/generated/api";
import { gql } from "../graphql/gql";
import {
  NEW_TRANSACTION_STATUS_TAG_FRAGMENT,
  NewTransactionStatusTagFragmentToModel,
  type NewTransactionStatusTagModel,
} from "./newStatusTag";
import {
  OLD_TRANSACTION_STATUS_TAG_FRAGMENT,
  OldTransactionStatusTagFragmentToModel,
  type OldTransactionStatusTagModel,
} from "./oldStatusTag";

/** Where a purchase stands: "Declined", "Needs approval" and the like. A feature flag says which half is shown. */
export const TRANSACTION_STATUS_TAG_FRAGMENT = gql<"TransactionStatusTagFragment">`
  fragment TransactionStatusTagFragment on Transaction {
    id
    ...OldTransactionStatusTagFragment
    ...NewTransactionStatusTagFragment
  }
  ${OLD_TRANSACTION_STATUS_TAG_FRAGMENT}
  ${NEW_TRANSACTION_STATUS_TAG_FRAGMENT}
`;

export type TransactionStatusTagModel = OldTransactionStatusTagModel & NewTransactionStatusTagModel;

/**
 * The new tag's fields are spread last, so where both halves set a field of the same name, the new
 * value wins. A missing transaction gives null, not a model of empty fields.
 */
export const TransactionStatusTagFragmentToModel = (
  transaction?: TransactionStatusTagFragment | null,
): TransactionStatusTagModel | null =>
  transaction
    ? { ...OldTransactionStatusTagFragmentToModel(transaction), ...NewTransactionStatusTagFragmentToModel(transaction) }
    : null;
