/*
 * Shows whether a purchase is billable and saves a change of it. The fragment's tags are turned
 * into a model that says whether the field has a place on the screen and whether it is locked. A
 * press opens the BillableSelect screen with a callback, and that callback runs the mutation,
 * whose failure raises a toast.
 */
import { ToastType, useShowToast } from "~/app/core/alerts";
import { gql, useMutation } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import type { TransactionQboBillableFragment } from "~/generated/api";
import { FieldSeparator, SelectionField } from "~/lumbrel/src";
import { GET_TRANSACTION_SUBTITLE_FRAGMENT, getTransactionSubtitle } from "../transactionSubtitle";

/**
 * The alias qboTags keeps this selection apart from what other fragments ask of tags on the same
 * transaction. The chosen values decide the lock, the values a field offers decide whether
 * Billable is shown.
 */
export const TRANSACTION_QBO_BILLABLE_FRAGMENT = gql<"TransactionQboBillableFragment">`
  fragment TransactionQboBillableFragment on Transaction {
    id
    isLocked
    isBillable
    ...GetTransactionSubtitleFragment
    qboTags: tags {
      id
      selectedTagValues(first: 20) {
        edges {
          node {
            id
            qboBillable
          }
        }
      }
      tagType {
        id
        tagValues(first: 20) {
          edges {
            node {
              id
              qboBillable
            }
          }
        }
      }
    }
  }
  ${GET_TRANSACTION_SUBTITLE_FRAGMENT}
`;

type Values = { edges: readonly { node: { qboBillable: boolean | null } | null }[] } | null | undefined;

/**
 * A missing connection, a null node and a null flag all count as not billable. The double negation
 * turns the undefined of a missing connection into false.
 */
const holdsBillable = (values: Values) => !!values?.edges.some(({ node }) => node?.qboBillable);

/**
 * Say a field offers two values and one of them is billable. With the other one chosen,
 * showBillable is true and isLocked is true as well; choosing the billable one unlocks the field,
 * unless the transaction itself is locked.
 */
export function TransactionQboBillableFragmentToModel(transaction: TransactionQboBillableFragment) {
  const { id, isBillable, isLocked, qboTags } = transaction;
  return {
    id,
    subtitle: getTransactionSubtitle(transaction),
    isBillable,
    /** The books can bill customers for some of the fields' values. */
    showBillable: !!qboTags?.some(({ tagType }) => holdsBillable(tagType?.tagValues)),
    isLocked: !!isLocked || !qboTags?.some(({ selectedTagValues }) => holdsBillable(selectedTagValues)),
  };
}

export const UPDATE_BILLABLE_TRANSACTION = gql<"UpdateBillableTransactionMutation">`
  mutation UpdateBillableTransactionMutation($input: UpdateBillableStatusInput!) {
    updateBillableStatus(input: $input) {
      transaction {
        id
        isBillable
      }
    }
  }
`;

/** A choice shows at once, and the former one comes back when it can't be saved. */
export const useUpdateBillable = () =>
  useMutation(UPDATE_BILLABLE_TRANSACTION, {
    // Has to keep the shape of the mutation's selection. The type name and the id tell a
    // normalized cache which transaction the new isBillable belongs to.
    optimisticResponse: ({ input: { transactionId: id, isBillable } }) => ({
      updateBillableStatus: { transaction: { __typename: "Transaction", id, isBillable } },
    }),
  });

type BillableFieldProps = { transaction: ReturnType<typeof TransactionQboBillableFragmentToModel> };

/** Whether a customer is billed for a purchase. */
export function BillableField({ transaction: { id, isBillable, isLocked, subtitle } }: BillableFieldProps) {
  const showToast = useShowToast();
  const [updateBillable] = useUpdateBillable();
  // The parameter hides the isBillable of the props: in here it is the new choice, not the saved
  // value.
  const save = (isBillable: boolean) =>
    updateBillable(
      { isBillable, transactionId: id },
      {
        // Success needs no message, since the field shows the new value already.
        onSuccess() {},
        onFailure: () => showToast({ text: "Billable could not be saved.", type: ToastType.ERROR }),
      },
    );
  // An isBillable of null or undefined leaves the value empty, which keeps an undecided purchase
  // apart from one that was set to No.
  return (
    <>
      <FieldSeparator />
      <SelectionField
        label="Billable"
        placeholder="Select"
        value={isBillable == null ? "" : isBillable ? "Yes" : "No"}
        locked={isLocked}
        hideSeparator
        onPress={() =>
          openScreen("BillableSelect", {
            isBillableProp: isBillable,
            onSelectCallback: save,
            subtitle,
            title: "Billable",
          })
        }
      />
    </>
  );
}
