import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { shown } from "~/testing/screen";
import * as routes from "../routes";
import { TransactionDetailsScreen } from "./TransactionDetailsScreen";

test("a purchase that somebody may not see is none of $0.00", async () => {
  const { sandbox } = await openSignedInPhone("member@corvena.test");
  const { id } = sandbox.store.all("Transaction").find(({ user }) => user?.email === "admin@corvena.test")!;
  await openCoreApp(<TransactionDetailsScreen transactionId={id} />, routes);
  await shown("Oops, something went wrong");
  expect(page.getByText("$0.00").elements()).toEqual([]);
});
