/*
 * Compares what is read from a newly added receipt with the company's purchases, and marks the
 * receipt as validated when the one match is the purchase it was added to. The hook returns begin,
 * which starts waiting for the next extraction and returns a second function for when the receipt
 * has its id. That second function waits for the same promise, so reading and matching can go on
 * during the upload. Afterwards it logs the outcome, whether or not the receipt was marked.
 */
import { changesNothing, gql, useClient } from "~/app/core/graphql";
import { type ExtractionResult, OCRExtractionHelper } from "~/app/core/receiptExtraction";
import type { GetCompanyMatchingTransactions, ReceiptSectionFragment } from "~/generated/api";
import { matchingArgsOf } from "./matchingArgs";
import { nextExtraction } from "./nextExtraction";

export const GET_COMPANY_MATCHING_TRANSACTIONS_QUERY = gql<"GetCompanyMatchingTransactions">`
  query GetCompanyMatchingTransactions($companyId: ID!, $matchingTransactionArgs: MatchingTransactionArgs) {
    node(id: $companyId) {
      id
      ... on Company {
        matchingTransactions(matchingTransactionArgs: $matchingTransactionArgs) {
          id
          amount
          merchantName
          occurredAt
          authorizedAt
          user {
            id
            firstName
          }
        }
      }
    }
  }
`;

export const VALIDATE_EXISTING_RECEIPT = gql<"ValidateExistingReceipt">`
  mutation ValidateExistingReceipt($input: ValidateReceiptInput!) {
    validateReceipt(input: $input) {
      receipt {
        id
        validated
      }
    }
  }
`;

/**
 * Marks a new receipt as checked when what was read from it fits its own purchase and no other. Call it when somebody
 * begins to add one, and what it returns once the receipt is there.
 */
export function useReceiptCheck(transaction: ReceiptSectionFragment, isOwn: boolean) {
  const client = useClient();
  const { id, company } = transaction;

  // The purchase's own id goes in beside the arguments made from the extraction, and comes last so
  // that it would win over a transactionId among them. The company must be there, as its id is
  // read without a check.
  async function matchesFor(extracted: ExtractionResult) {
    OCRExtractionHelper.startMatchTimer();
    const { data, error } = await client.query({
      query: GET_COMPANY_MATCHING_TRANSACTIONS_QUERY,
      variables: {
        companyId: company!.id,
        matchingTransactionArgs: { ...matchingArgsOf(extracted), transactionId: id },
      },
      fetchPolicy: "no-cache",
    });
    OCRExtractionHelper.stopMatchTimer();
    // Undefined means that the query failed, while an empty list means that nothing matched. Only
    // the second is logged as a result.
    return error ? undefined : matchesIn(data);
  }

  return function begin() {
    // Call begin before the extraction it should catch. For a purchase that isn't the user's own
    // no query is made, and found resolves to undefined.
    const found = nextExtraction().then(async (extracted) => {
      const matches = extracted && isOwn ? await matchesFor(extracted).catch(() => undefined) : undefined;
      return matches && { extracted: extracted!, matches };
    });
    return async (receiptId: string, imageURL: string) => {
      const read = await found;
      if (!receiptId || !read) return;
      // Two matches count as none: with this purchase and another in the list, match stays
      // undefined and isValid is false.
      const [match] = read.matches.length === 1 ? read.matches : [];
      const isValid = match?.id === id;
      if (isValid) {
        const input = { receiptId };
        // Not awaited, so the log below doesn't wait for the mark.
        client
          .mutate({ mutation: VALIDATE_EXISTING_RECEIPT, variables: { input }, context: changesNothing })
          .catch(() => {}); // a mark less does no harm
      }
      await OCRExtractionHelper.logMatchEvent({
        dataDogKey: "Transaction Match Event",
        extractedValues: read.extracted,
        imageURL,
        result: isValid,
        ocrLatencyTime: read.extracted.ocrExtractionLatency ?? 0,
        transactionId: id,
        currentUserIsSpender: isOwn,
        transactionAmount: transaction.amount ?? 0,
        transactionOccurredAtDate: transaction.occurredAt ?? 0,
        transactionAuthorizedAtDate: transaction.authorizedAt,
        transactionType: transaction.type ?? "",
        merchantName: transaction.merchantName ?? "",
        matchedTransaction: match,
        companyId: company?.id,
      });
    };
  };
}

function matchesIn(data: GetCompanyMatchingTransactions | undefined) {
  const company = data?.node;
  return (company?.__typename === "Company" && company.matchingTransactions) || [];
}
