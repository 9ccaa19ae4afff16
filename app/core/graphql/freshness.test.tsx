/*
 * Runs the app against a sandbox and records which card is asked for, in order, to prove when data
 * is loaded anew. One card lies on the screen behind and another on a page in front of it.
 * Freezing the front card must reload that one at once, and the hidden one only when somebody goes
 * back to it. Both hold even if the answer to the mutation is lost.
 */
import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { useFreezeUnfreezeCard } from "../cards/cardMutations";
import { navigationRef } from "../navigation/navigationRef";
import { featureScreens } from "../navigation/screens";
import { openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { gql } from "./gql";
import { useQuery } from "./useQuery";

const FRESHNESS_TEST_QUERY = gql<"FreshnessTestQuery">`
  query FreshnessTestQuery($cardId: ID!) {
    card: node(id: $cardId) {
      id
      ... on Card {
        frozen
      }
    }
  }
`;

function Card({ cardId }: { cardId: string }) {
  const { card } = useQuery(FRESHNESS_TEST_QUERY, { variables: { cardId } }).data ?? {};
  // Shows nothing until the card is there; the `in` check is needed because `node` may bring a
  // record of another type.
  return <Text>{card && "frozen" in card && (card.frozen ? "Frozen" : "Pays")}</Text>;
}

function CardPage({ cardId }: { cardId: string }) {
  const [freeze] = useFreezeUnfreezeCard();
  const press = () => freeze({ cardId, shouldFreeze: true }, { onSuccess: () => {}, onFailure: () => {} });
  return (
    <View style={{ backgroundColor: "white" }}>
      <Card cardId={cardId} />
      <Text onPress={press}>Freeze</Text>
    </View>
  );
}

const screens = featureScreens("garden", { cardPage: { load: async () => CardPage, isPage: true } });

test.each(["answered", "lost"])(
  "a change whose answer is %s is shown at once, and elsewhere on return",
  async (fate) => {
    const { sandbox, meet } = await openSignedInPhone();
    // Two different cards, so that the variables of a request tell which screen has sent it.
    const [other, own] = [4, 3].map((place) => sandbox.store.entity("Card", place).id!);
    const asked = () =>
      vi.mocked(fetch).mock.calls.flatMap(([, request]) => {
        const { operationName, variables } = JSON.parse(String(request?.body || "{}"));
        // An empty array vanishes in `flatMap`, so other operations don't disturb the expected
        // order.
        return operationName === "FreshnessTestQuery" ? (variables.cardId === own ? "in front" : "behind") : [];
      });
    meet("FreezeUnfreezeCardMutation", async (answer) => {
      // The sandbox handles the mutation before the failure is thrown: the change is made, and
      // only its answer is missing.
      const done = await answer();
      if (fate === "lost") throw new TypeError("Failed to fetch");
      return done;
    });
    await openCoreApp(<Card cardId={other!} />, { screens });
    // Waits for the first load, or the order of the requests below would be left to chance.
    await vi.waitFor(() => expect(asked()).toEqual(["behind"]));
    openRoute("cardPage", { cardId: own });
    await shown("Pays");
    await page.getByText("Freeze", { exact: true }).click();
    await shown("Frozen");
    if (fate === "lost") await button("Ok").click();
    // The second "in front" is the reload after the change. No second "behind" may come yet, as
    // nobody sees that card.
    await vi.waitFor(() => expect(asked()).toEqual(["behind", "in front", "in front"]));
    navigationRef.goBack();
    await vi.waitFor(() => expect(asked()).toEqual(["behind", "in front", "in front", "behind"]));
  },
);
