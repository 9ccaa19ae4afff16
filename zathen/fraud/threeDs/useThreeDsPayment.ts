import dayjs from "dayjs";
import { type ReactElement, useEffect } from "react";
import { useAlertInfo } from "~/app/core/cards";
import { gql, useRecord } from "~/app/core/graphql";
import { localThreeDS } from "~/app/core/records";
import { CARD_INFO_FIELD_FRAGMENT } from "~/app/core/transactions";

export const TRANSACTION_CARD_INFO_QUERY = gql<"TransactionCardInfoQuery">`
  query TransactionCardInfoQuery($cardId: ID!) {
    currentUser {
      id
    }
    card: node(id: $cardId) {
      id
      ...CardInfoFieldFragment
      ... on Card {
        budget {
          id
          name
        }
      }
    }
  }
  ${CARD_INFO_FIELD_FRAGMENT}
`;

/** The payment for which a shop waits, as its alert tells it, with the card. The excuse is for one that can't be shown. */
export function useThreeDsPayment(alertId: string, excuse: ReactElement) {
  const { info, instead: insteadOfAlert } = useAlertInfo(alertId, { excuse });
  const cardId = info.card_id ?? "";
  const { record: card, instead } = useRecord(TRANSACTION_CARD_INFO_QUERY, "Card", {
    variables: { cardId },
    skip: !cardId,
    excuse,
  });
  const billedName = info.merchant_name ?? "";
  return {
    card,
    cardId,
    amount: info.amount ?? 0,
    currency: info.currency_code,
    merchant: info.cleaned_merchant_name || billedName,
    cleanedMerchantName: info.cleaned_merchant_name,
    merchantName: billedName,
    merchantLogoUrl: info.merchant_logo_url,
    at: info.occurred_at ? dayjs(info.occurred_at) : undefined,
    instead: cardId ? instead : insteadOfAlert,
  };
}

/** No second payment asks for an answer while this one is open. */
export function useBeingAsked(isPartOfAnother = false) {
  useEffect(() => {
    if (isPartOfAnother) return;
    void localThreeDS.start();
    return () => void localThreeDS.end();
  }, [isPartOfAnother]);
}
