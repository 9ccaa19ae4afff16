/*
 * Renders the loaded tabs as plain text and checks that they follow a change of the user's rights
 * while the app is open.
 */
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { noteForeignChange } from "../core/graphql/freshness";
import { routeNames } from "../core/navigation/routeNames";
import { openCoreApp } from "../core/testing/openCoreApp";
import { useLoadedFeatureTabs } from "./featureTabs";

const Tabs = () => (
  <Text testID="tabs">
    {useLoadedFeatureTabs()
      ?.allTabs.map(({ tabLabel }) => tabLabel)
      .join(", ")}
  </Text>
);

test("who is no administrator any more loses what only they have", async () => {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  routeNames.add("BankAccounts");
  await openCoreApp(<Tabs />);
  // Waiting for the tab first proves that it was there; otherwise the last check would also pass
  // on a text that is still empty.
  await expect.element(page.getByTestId("tabs")).toHaveTextContent("Bank Accounts");
  // The change is made in the sandbox's store alone, so the app has to fetch the user again to
  // learn of it.
  Object.assign(sandbox.store.entity("User", 1), { primaryRole: "MEMBER", companyAdmin: false });
  noteForeignChange(); // as with a message
  await expect.element(page.getByTestId("tabs")).not.toHaveTextContent("Bank Accounts");
});
