import { useEffect, useRef, useState } from "react";
import { request } from "~/platform/request";
import { useRetryOnReturn } from "~/platform/useRetryOnReturn";
import { Urls } from "../../configuration/registries";
import { changesNothing } from "../graphql/freshness";
import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";

export const GET_PAN_TOKEN_MUTATION = gql<"GetPanTokenMutation">`
  mutation GetPanTokenMutation($input: GetPanTokenInput!) {
    getPanToken(input: $input) {
      token
    }
  }
`;

export type CardSecrets = { number: string; code: string };

/** Asks the service that alone knows the numbers. The token is all that it wants to see, and works once. */
async function fetchSecrets(token: string | null | undefined): Promise<CardSecrets> {
  if (!token) throw new Error("No token for the card's number");
  const response = await request(Urls.PAN_URL(), {
    method: "POST",
    headers: { Accept: "application/json", "Content-Type": "application/json", "Cache-Control": "no-store" },
    body: JSON.stringify({ token }),
  });
  if (response.status !== 200) throw new Error("The card's number was refused");
  const { cardNumber, cvv } = await response.json();
  if (!cardNumber) throw new Error("The answer lacks the card's number");
  return { number: cardNumber, code: cvv ?? "" };
}

type Answer = { cardToken: string; secrets?: CardSecrets; hasFailed?: boolean };

/**
 * A card's number and security code. They lie in the component that shows them and nowhere else, and go with it. Nothing
 * is asked for without a token; `onFailure` says that nothing came.
 */
export function useCardNumber(cardToken: string | null | undefined, onFailure: () => void) {
  // Neither the one-time token may stay in the cache.
  const [getToken] = useMutation(GET_PAN_TOKEN_MUTATION, { fetchPolicy: "no-cache", context: changesNothing });
  const [answer, setAnswer] = useState<Answer>();
  const wanted = useRef<string>(undefined);

  function load({ isQuiet = false } = {}) {
    if (!cardToken) return;
    const settle = (outcome: Omit<Answer, "cardToken">) => {
      if (wanted.current !== cardToken) return; // another card is shown, or none
      setAnswer({ cardToken, ...outcome });
      if (outcome.hasFailed && !isQuiet) onFailure();
    };
    const fail = () => settle({ hasFailed: true });
    setAnswer(undefined);
    getToken(
      { cardToken },
      {
        onSuccess: ({ data }) =>
          void fetchSecrets(data?.getPanToken?.token).then((secrets) => settle({ secrets }), fail),
        onFailure: fail,
      },
    );
  }

  useEffect(() => {
    wanted.current = cardToken ?? undefined;
    const sending = setTimeout(load); // once the card is drawn: on a slow phone either takes a whole frame
    return () => {
      clearTimeout(sending);
      wanted.current = undefined;
    };
  }, [cardToken]);

  const { secrets, hasFailed = false } = answer?.cardToken === cardToken ? (answer ?? {}) : {};
  useRetryOnReturn(hasFailed && (() => load({ isQuiet: true })));
  return { secrets, hasFailed, retry: () => load() };
}
