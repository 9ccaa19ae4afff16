/*
 * Loads what the bulk edit screen shows for a set of purchases and narrows their shared fields to
 * those the user may fill in. One query brings both the summary and the fields, and the user's
 * permissions decide whether notes are among them. The two types at the end are derived from the
 * hook's result, so they follow the query.
 */
import { gql, useQuery } from "~/app/core/graphql";
import { usePermittedActions } from "~/app/core/permissions";
import { TagTypeKind } from "~/app/core/schemaEnums";

export const GET_TRANSACTION_BULK_SUMMARY = gql<"GetTransactionBulkSummary">`
  query GetTransactionBulkSummary($filters: TransactionFilters!) {
    currentUser {
      id
      company {
        id
        transactionBulk {
          summary(filters: $filters) {
            numTransactionsSelected
            uneditableTransactionsCount
            editableUniqueMerchantsCount
            editableTransactionsAmount
            editableTransactionsStartDate
            editableTransactionsEndDate
            uniqueUsers {
              id
              avatarUrl
              firstName
              lastName
            }
          }
          intersectingTagTypes(filters: $filters) {
            tagType {
              id
              kind
              name
              multiSelect
              description
            }
            tagValues {
              id
              value
            }
          }
        }
      }
    }
  }
`;

/** What several purchases come to, and the fields that all of them have, as far as they can be filled in together. */
export function useMultiTransactionDetailsData(transactionIds: readonly string[]) {
  const { data, instead } = useQuery(GET_TRANSACTION_BULK_SUMMARY, {
    variables: { filters: { transactionIds: [...transactionIds] } },
  });
  const { permittedActions } = usePermittedActions();
  // Notes stay out until the permissions have arrived and allow them. The wide element type lets
  // includes take a kind that is null or missing.
  const editableKinds: (string | null | undefined)[] = [
    TagTypeKind.CUSTOM_SELECTOR,
    ...(permittedActions?.bulkEditTransactionNotes ? [TagTypeKind.NOTE] : []),
  ];
  // Before the answer is there, or without a company, summary is undefined and fields is an empty
  // list, so callers should look at instead as well.
  const { summary, intersectingTagTypes } = data?.currentUser?.company?.transactionBulk ?? {};
  // flatMap filters and reshapes in one go: a field of another kind yields an empty list and
  // vanishes. So does a value without text: of "Film" and null, only "Film" can be chosen.
  return {
    instead,
    summary,
    fields: (intersectingTagTypes ?? []).flatMap(({ tagType, tagValues }) =>
      tagType && editableKinds.includes(tagType.kind)
        ? { tagType, values: (tagValues ?? []).flatMap(({ id, value }) => (value ? { id, value } : [])) }
        : [],
    ),
  };
}

export type BulkSummary = NonNullable<ReturnType<typeof useMultiTransactionDetailsData>["summary"]>;
export type BulkField = ReturnType<typeof useMultiTransactionDetailsData>["fields"][number];
