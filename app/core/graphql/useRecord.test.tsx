/*
 * Checks what stands in for a record that can't be shown. `Card` renders the record if there is
 * one and `instead` otherwise, which is the known text while waiting, a refusal for a record that
 * isn't this person's to see, or a failure with a button to try again.
 */
import { Text } from "react-native";
import { expect, test } from "vitest";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { gql } from "./gql";
import { useRecord } from "./useRecord";

const RECORD_TEST_QUERY = gql<"RecordTestQuery">`
  query RecordTestQuery($cardId: ID!) {
    currentUser {
      id
      displayName
    }
    card: node(id: $cardId) {
      id
      ... on Card {
        frozen
      }
    }
  }
`;

function Card({ cardId }: { cardId: string }) {
  const { record: card, instead } = useRecord(RECORD_TEST_QUERY, "Card", {
    variables: { cardId },
    known: <Text>Visa</Text>,
  });
  return card ? <Text>{card.frozen ? "Frozen" : "Pays"}</Text> : instead;
}

test.each(["gone", "somebody else's", "of another kind"])("a record that is %s is no failure", async (fate) => {
  const { sandbox } = await openSignedInPhone();
  const { store } = sandbox;
  // "gone" has no entry, so the id falls back to the encoded "Card:99999" below. The other two
  // need a match in the store, as an undefined id falls back in the same way.
  const ids: { [fate: string]: string | undefined } = {
    "somebody else's": store.all("Card").find(({ user }) => user?.email === "admin@corvena.test")?.id,
    "of another kind": store.all("User").find(({ email }) => email === "member@corvena.test")?.id,
  };
  await openCoreApp(<Card cardId={ids[fate] ?? btoa("Card:99999")} />);
  await shown("We can't show you this");
});

test("what is known is shown until the answer comes, and a failure can be tried again", async () => {
  const { sandbox, meet } = await openSignedInPhone();
  let fail = () => {};
  const failure = new Promise<never>((_, reject) => {
    fail = () => reject(new TypeError("Failed to fetch"));
  });
  // The answer stays open until `fail` is called, which holds the screen in its waiting state long
  // enough to see "Visa".
  meet("RecordTestQuery", () => failure);
  await openCoreApp(<Card cardId={sandbox.store.entity("Card", 3).id!} />);
  await shown("Visa");
  fail();
  await shown("We can't reach our servers");
  meet("", (answer) => answer());
  await button("Try again").click();
  await shown("Pays");
  expect(button("Try again").elements()).toEqual([]);
});
