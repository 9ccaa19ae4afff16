/*
 * Reads an alert and then the card it names, two queries in a row, and flattens both into one
 * object, mostly with empty strings or lists for what is missing. The second query depends on the
 * card id in the parsed `info` of the first.
 */
import type { OwnWords } from "../errorViews/InsteadOfData";
import { gql } from "../graphql/gql";
import { useRecord } from "../graphql/useRecord";
import { CardMaterialType } from "../schemaEnums";
import { parseAlertInfo } from "./alertInfo";

export const ALERT_QUERY = gql<"AlertQuery">`
  query AlertQuery($alertId: ID!) {
    alert: node(id: $alertId) {
      id
      ... on Alert {
        type
        info
      }
    }
  }
`;

export const FRAUD_CARD_QUERY = gql<"FraudCardQuery">`
  query FraudCardQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        frozenReason
        materialType
        budget {
          id
          name
        }
      }
    }
  }
`;

/** What an alert tells. Empty without one. */
export function useAlertInfo(alertId: string, words?: OwnWords) {
  const {
    record: alert,
    loading,
    instead,
  } = useRecord(ALERT_QUERY, "Alert", { variables: { alertId }, skip: !alertId, changesRarely: true, ...words });
  return { info: parseAlertInfo(alert?.info), loading, instead };
}

/** Which card and purchases an alert is about, and how sure the backend is that it was fraud. All empty without an alert. */
export function useFraudAlertInfo(alertId: string) {
  const { info, loading, ...alert } = useAlertInfo(alertId);
  const cardId = info.card_id ?? "";
  // Skipped as long as no card id is known. What else comes back stays in `answer`, so the
  // `instead` handed on below speaks for the alert and not for the card.
  const { record: card, ...answer } = useRecord(FRAUD_CARD_QUERY, "Card", { variables: { cardId }, skip: !cardId });
  // Without a card name the card counts as physical, even before it has loaded. `loading` ignores
  // a card that is being asked for again while its data is there.
  return {
    ...alert,
    cardId,
    lastFour: info.last_four ?? "",
    cardName: info.card_name ?? "",
    fraudConfidenceLevel: info.fraud_confidence,
    transactionId: info.transaction_id ?? "",
    transactionIds: info.transaction_ids ?? [],
    frozenReason: card?.frozenReason ?? "",
    isPhysical: !info.card_name || card?.materialType === CardMaterialType.PHYSICAL,
    budgetName: card?.budget?.name ?? "",
    budgetId: card?.budget?.id ?? "",
    loading: loading || (answer.loading && !answer.data),
  };
}
