/*
 * Checks that a missing amount is told apart from an amount of zero. `Price` would render a null
 * amount as "0 cents", so the hook must withhold the record and give `instead` for as long as the
 * backend reports that field as failed. The tests use `meet` to change the answers to the query,
 * then press "Try again" to ask anew.
 */
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { cache, dataIdFromObject } from "~/authentication/graphql/cache";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { gql } from "./gql";
import { useRecord } from "./useRecord";

const PRICE_TEST_QUERY = gql<"PriceTestQuery">`
  query PriceTestQuery($transactionId: ID!) {
    node(id: $transactionId) {
      id
      ... on Transaction {
        amount
        merchantName
      }
    }
  }
`;

function Price({ transactionId }: { transactionId: string }) {
  const { record, instead } = useRecord(PRICE_TEST_QUERY, "Transaction", { variables: { transactionId } });
  return record ? <Text>{`${record.amount ?? 0} cents`}</Text> : instead;
}

test("an amount that the backend has failed to bring is never 0, whatever else becomes known", async () => {
  const { sandbox, meet } = await openSignedInPhone();
  const { id, amount } = sandbox.store.entity("Transaction", 1);
  meet("PriceTestQuery", async (answer) => {
    // The real answer is kept except for the amount, which becomes null with an error at its path,
    // as in a partial failure.
    const { data } = await (await answer()).json();
    const errors = [{ message: "lost", path: ["node", "amount"] }];
    return Response.json({ data: { node: { ...data.node, amount: null } }, errors });
  });
  await openCoreApp(<Price transactionId={id!} />);
  await shown("We can't reach our servers");
  // Another field changing in the cache brings a new result without the error. The hook has to
  // remember the failure, or "0 cents" would appear here.
  cache.modify({ id: dataIdFromObject({ id }), fields: { merchantName: () => "Renamed" } });
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(button("Try again")).toBeVisible();
  const loseConnection = vi.fn(() => Promise.reject(new TypeError("Failed to fetch")));
  meet("PriceTestQuery", loseConnection);
  await button("Try again").click();
  await vi.waitFor(() => expect(loseConnection).toHaveBeenCalled());
  // A retry that fails in another way proves nothing about the amount, so the gap stays.
  await expect.element(button("Try again")).toBeVisible();
  meet("", (answer) => answer());
  await button("Try again").click();
  await shown(`${amount} cents`);
});

test("an amount that there isn't is none as soon as the backend says so", async () => {
  const { sandbox, meet } = await openSignedInPhone();
  const purchase = sandbox.store.entity("Transaction", 1);
  // Here null is the true value. The first answer still carries an error for it, so "0 cents" may
  // appear only after an answer without one.
  purchase.amount = null;
  const errors = [{ message: "lost", path: ["node", "amount"] }];
  meet("PriceTestQuery", async (answer) => Response.json({ ...(await (await answer()).json()), errors }));
  await openCoreApp(<Price transactionId={purchase.id!} />);
  await shown("We can't reach our servers");
  meet("", (answer) => answer());
  await button("Try again").click();
  await shown("0 cents");
});
