/*
 * Supplies one to-do row for each purchase that somebody is asked to verify, with at most five
 * asked for per entry. The hook queries only while its feature flag is on, flattens the entries to
 * transactions through purchasesIn and shapes them into the rows that useToDos puts ahead of its
 * own.
 */
import type { SuspiciousToDosQuery } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { OrvaneIcons } from "~/lumbrel/src/orvane/foundation/icon";
import { useFeatureFlags } from "../core/featureFlags/useFeatureFlags";
import { gql } from "../core/graphql/gql";
import { useQuery } from "../core/graphql/useQuery";
import { openScreen } from "../core/navigation/openScreen";

const SUSPICIOUS_TO_DOS_QUERY = gql<"SuspiciousToDosQuery">`
  query SuspiciousToDosQuery {
    currentUser {
      id
      suspiciousPurchases: toDo(types: [FEEDZAI_SUSPICIOUS_TRANSACTION]) {
        type
        count
        items(first: 5) {
          edges {
            node {
              ... on Transaction {
                id
                amount
                cleanedMerchantName
                merchantName
                fraudReview {
                  id
                  fraudConfidence
                }
              }
            }
          }
        }
      }
    }
  }
`;

const flag = "rollout-mobile-suspicious-transaction-to-dos";

type Items = NonNullable<NonNullable<SuspiciousToDosQuery["currentUser"]>["suspiciousPurchases"]>[number];

/**
 * An empty array makes flatMap drop the node, so null nodes and other types vanish and the result
 * is narrowed to transactions.
 */
const purchasesIn = (toDo: Items) =>
  toDo?.items?.edges.flatMap(({ node }) => (node?.__typename === "Transaction" ? node : [])) ?? [];

/** Purchases about which somebody is asked, each with the way to its question. Only where they are switched on. */
export function useSuspiciousToDos() {
  const { flags } = useFeatureFlags({ [flag]: false });
  const { data } = useQuery(SUSPICIOUS_TO_DOS_QUERY, { skip: !flags[flag] });
  // Without data this is an empty array and not undefined, so useToDos can spread it at any time.
  return (data?.currentUser?.suspiciousPurchases ?? []).flatMap(purchasesIn).map((purchase) => {
    // A purchase without a review or a confidence goes on as "lowest"; otherwise the value is put
    // in lower case, so "HIGH" would become "high".
    const fraudConfidenceLevel = purchase.fraudReview?.fraudConfidence?.toLowerCase() ?? "lowest";
    const params = { transactionId: purchase.id, fraudConfidenceLevel };
    return {
      key: purchase.id,
      title: `Was this you? ${purchase.cleanedMerchantName || purchase.merchantName || ""}`,
      value: formatUsCurrency(purchase.amount ?? 0),
      Icon: OrvaneIcons.Warning,
      open: () => openScreen("transactionVerifyTodoFlow", { screen: "transactionVerifyTodo", params }),
    };
  });
}
