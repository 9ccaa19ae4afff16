import { useCallback, useEffect, useMemo, useState } from "react";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { isPremium, Network, type ShippingMethod, shippingChoices } from "./shippingMethod";

const GET_SHIPPING_METHODS = gql<"GetShippingMethods">`
  query GetShippingMethods {
    currentUser {
      id
      company {
        id
        defaultNetwork
        shippingMethods {
          carrier
          carrierShipmentType
          orderCode
          feeInCents
          forPoBox
          shipTimeBusinessDaysMax
          shipTimeBusinessDaysMin
        }
      }
    }
  }
`;

const refreshInterval = 86_400_000;

/** Shared by all screens: the methods hardly ever change, so that one request a day is enough. */
let lastLoaded = 0;

const isOutdated = () => Date.now() - lastLoaded > refreshInterval;

/** How the company's cards can be sent, and which way is chosen. */
export function useShippingMethods() {
  const [mustRefresh] = useState(isOutdated);
  const { data, loading } = useQuery(GET_SHIPPING_METHODS, { changesRarely: !mustRefresh });
  useEffect(() => {
    if (loading) lastLoaded = Date.now();
  }, [loading]);

  const { shippingMethods: answered, defaultNetwork: network } = data?.currentUser?.company ?? {};
  const { defaultShippingMethod, ...choices } = useMemo(() => shippingChoices(answered ?? []), [answered]);
  // A choice belongs to the list that it was made from.
  const [chosen, setChosen] = useState<{ from: typeof answered; method: ShippingMethod | null }>();
  const setShippingMethod = useCallback(
    (method: ShippingMethod | null) => setChosen({ from: answered, method }),
    [answered],
  );
  const shippingMethod = chosen && chosen.from === answered ? chosen.method : defaultShippingMethod;

  return {
    ...choices,
    /** Nothing is known of the methods yet. */
    isWaiting: loading && !data,
    shippingMethod,
    setShippingMethod,
    rawShippingMethods: answered ?? [],
    network,
    isVisa: network === Network.VISA,
    isMasterCard: network === Network.MASTERCARD,
    isAmex: network === Network.AMEX,
    hasPremiumShipping: isPremium(shippingMethod),
  };
}
