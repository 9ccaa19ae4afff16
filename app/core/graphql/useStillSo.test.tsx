/*
 * Checks that a payment goes through only when a fresh answer still matches what was on the
 * screen. `Bill` passes a prepared answer to the hook, which judges it by `isSo` and resolves to a
 * boolean, and that boolean alone decides between "Paid" and "Pay $5". Alerts are drawn by
 * `AlertsProvider`, so each test wraps the bill in it and reads the outcome from the page.
 */
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { useState } from "react";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { shown } from "~/testing/screen";
import { AlertsProvider } from "../alerts";
import { useStillSo } from "./useStillSo";

type Answer = { data?: { due: number }; error?: Error };

function Bill({ answer }: { answer: Answer }) {
  const [isPaid, setIsPaid] = useState(false);
  const isStillSo = useStillSo();
  const isSo = ({ due }: { due: number }) => due === 5;
  const pay = async () => setIsPaid(await isStillSo({ ask: async () => answer, isSo, title: "The bill has changed" }));
  return <Text onPress={pay}>{isPaid ? "Paid" : "Pay $5"}</Text>;
}

const failure = (message: string) => new CombinedGraphQLErrors({ errors: [{ message }] });

test("whoever has to prove their identity first reads of no failure", async () => {
  // This status makes the hook resolve to false before it gets to any alert, so the bill stays
  // unpaid without a word.
  const error = new CombinedGraphQLErrors({ errors: [{ message: "open", extensions: { ofacStatus: "PENDING" } }] });
  renderThemed(
    <AlertsProvider>
      <Bill answer={{ error }} />
    </AlertsProvider>,
  );
  await page.getByText("Pay $5").click();
  // Nothing can be awaited where nothing should appear. Without the pause the check would pass
  // before an alert had time to show.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(page.getByText(/We can't reach our servers|The bill has changed|Paid/).elements()).toEqual([]);
});

test.each<{ what: string; answer: Answer; says: string }>([
  { what: "it is as it was seen", answer: { data: { due: 5 } }, says: "Paid" },
  { what: "a colleague has paid a part", answer: { data: { due: 3 } }, says: "The bill has changed" },
  { what: "it was deleted", answer: { error: failure("not_found") }, says: "The bill has changed" },
  { what: "nobody answers", answer: { error: new Error("lost") }, says: "We can't reach our servers" },
  {
    what: "what was known stands in for what failed",
    answer: { data: { due: 5 }, error: failure("timeout") },
    says: "We can't reach our servers",
  },
])("a bill is paid only as it was seen: $what", async ({ answer, says }) => {
  renderThemed(
    <AlertsProvider>
      <Bill answer={answer} />
    </AlertsProvider>,
  );
  await page.getByText("Pay $5").click();
  await shown(says);
  // The alert alone doesn't prove that nothing was paid. With 3 due, `isSo` fails and the count
  // has to be 0; with 5 due it has to be 1.
  expect(page.getByText("Paid").elements()).toHaveLength(says === "Paid" ? 1 : 0);
});
