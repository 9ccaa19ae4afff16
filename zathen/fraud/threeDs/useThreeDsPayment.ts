import dayjs from "dayjs";
import { useEffect } from "react";
import { useAlertInfo } from "~/app/core/cards";
import { gql, useQuery } from "~/app/core/graphql";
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

/** The payment for which a shop waits, as its alert tells it, with the card. */
export function useThreeDsPayment(alertId: string) {
  const alert = useAlertInfo(alertId);
  const { info } = alert;
  const cardId = info.card_id ?? "";
  const answer = useQuery(TRANSACTION_CARD_INFO_QUERY, { variables: { cardId }, skip: !cardId });
  const card = answer.data?.card && "budget" in answer.data.card ? answer.data.card : undefined;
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
    isLoading: alert.loading || (answer.loading && !answer.data),
    ErrorComponent: alert.ErrorComponent ?? answer.ErrorComponent,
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
