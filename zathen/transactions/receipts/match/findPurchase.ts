/*
 * Turns the picture of a receipt into the purchase it belongs to. Text recognition yields the
 * date, amount and vendor, matchingArgsOf makes query arguments of them, and the backend answers
 * with candidates.
 */
import type { ApolloClient } from "@apollo/client";
import { gql } from "~/app/core/graphql";
import { type ExtractionResult, OCRExtractionHelper } from "~/app/core/receiptExtraction";
import { matchingArgsOf } from "../matchingArgs";
import { nextExtraction } from "../nextExtraction";

export const GET_MATCHING_TRANSACTIONS_QUERY = gql<"GetMatchingTransactions">`
  query GetMatchingTransactions($matchingTransactionArgs: MatchingTransactionArgs) {
    currentUser {
      id
      company {
        id
        matchingTransactions(matchingTransactionArgs: $matchingTransactionArgs) {
          id
        }
      }
    }
  }
`;

export interface FoundPurchase {
  transactionId: string;
  companyId: string;
  extracted: ExtractionResult;
}

/** Reads a receipt and asks whose purchase it is. Nothing when it says too little, or fits none. */
export async function findPurchase(client: ApolloClient, path: string): Promise<FoundPurchase | undefined> {
  // Registers its callbacks at once, before recognition starts, so that the result can't arrive
  // unheard.
  const extraction = nextExtraction();
  OCRExtractionHelper.runOCROnImage(path);
  const extracted = await extraction;
  const args = matchingArgsOf(extracted ?? {});
  // The merchant may be missing, but not the date or the amount. An amount of 0 is falsy and
  // counts as missing too.
  if (!extracted || !args.date || !args.amount) return;

  OCRExtractionHelper.startMatchTimer();
  const { data } = await client.query({
    query: GET_MATCHING_TRANSACTIONS_QUERY,
    variables: { matchingTransactionArgs: args },
    fetchPolicy: "no-cache",
  });
  OCRExtractionHelper.stopMatchTimer();
  const company = data?.currentUser?.company;
  // The first candidate wins; an empty or absent list leaves match undefined.
  const [match] = company?.matchingTransactions ?? [];
  return match && { transactionId: match.id, companyId: company!.id, extracted };
}
