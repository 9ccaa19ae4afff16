/*
 * Checks a transaction row in two ways: the exact text it shows for various transactions and
 * viewers, and what a press does when a transaction is being picked. The first part renders one
 * cell directly. The second registers `Picker` as a screen and opens it over an empty one, so that
 * there is somewhere to return to.
 */
import type { ComponentProps } from "react";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { button, shown } from "~/testing/screen";
import { TransactionListVariant } from "../appEnums";
import { featureScreens } from "../navigation/screens";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { TransactionCell } from "./TransactionCell";
import { sampleTransaction } from "./testing/sampleTransaction";

const row = () => page.getByRole("button").first();

// Each case holds a name, changes to the sample transaction, changes to the props and the expected
// text. The sample belongs to "mina", who is also the default viewer, so Mina's name appears just
// for another viewer or with `isAllTransactions`. In the last case the empty cleaned name falls
// back to `merchantName`, and -500 cents read "-$5.00".
test.each<[string, object, Partial<ComponentProps<typeof TransactionCell>>, text: string]>([
  ["one's own names nobody", {}, {}, "Copper Gull CoffeeComplete$16.34"],
  ["somebody else's names them", {}, { currentUserId: "ada" }, "Copper Gull CoffeeMina Osei  |  Complete$16.34"],
  ["among all, one's own does too", {}, { isAllTransactions: true }, "Copper Gull CoffeeMina Osei  |  Complete$16.34"],
  [
    "a hold is pending",
    { isReconciled: false, disputeInfo: { isDisputed: true } },
    {},
    "Copper Gull CoffeePending$16.34",
  ],
  ["a declined one never is", { isReconciled: false, type: "DECLINE" }, {}, "Copper Gull CoffeeDeclined$16.34"],
  ["money that came back", { amount: -500, cleanedMerchantName: "", merchantName: "CG 02" }, {}, "CG 02Complete-$5.00"],
])("%s", async (_, fields, props, text) => {
  // `reviews` comes after the fields, so it is empty in each case.
  const transaction = sampleTransaction({ ...fields, reviews: [] });
  await openCoreApp(
    <TransactionCell currentUserId="mina" transaction={transaction} navToTransactionDetails={() => {}} {...props} />,
  );
  await expect.element(row()).toBeVisible();
  expect(row().element().textContent).toBe(text);
});

const locked = sampleTransaction({ isLocked: true });
const declined = sampleTransaction({ cleanedMerchantName: "Long Table", type: "DECLINE" });
const open = sampleTransaction({ cleanedMerchantName: "Hopalong" });

/**
 * Takes `pick` from the route's parameters, which reach the component as props.
 */
const Picker = ({ pick }: { pick(): void }) =>
  [locked, declined, open].map((transaction) => (
    <TransactionCell
      key={transaction.cleanedMerchantName}
      transaction={transaction}
      variant={TransactionListVariant.ShareSheet}
      onSingleSelectCallback={pick}
      navToTransactionDetails={() => {}}
    />
  ));

test("a locked purchase isn't picked for a receipt, nor a declined one; any other leads back to where it was asked for", async () => {
  const pick = vi.fn();
  await openCoreApp(null, { screens: featureScreens("transactions", { picker: { Component: Picker } }) });
  openRoute("picker", { pick });
  await page.getByText("Copper Gull Coffee").click();
  await shown("This transaction is locked");
  // The dialog has to go before the next row can be pressed.
  await button("Ok").click();
  await page.getByText("Long Table").click();
  await shown("This payment was declined");
  await button("Ok").click();
  expect(pick).not.toHaveBeenCalled();
  await page.getByText("Hopalong").click();
  // "screen" is the name that `CoreApp` gives its first screen, so this waits until the picker has
  // been left.
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  // Comparing all calls proves that there was exactly one, with the whole transaction as its
  // single argument.
  expect(pick.mock.calls).toEqual([[open]]);
});
