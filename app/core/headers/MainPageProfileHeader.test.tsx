/*
 * Tries the header inside an opened app: whether an action from its menu works on the page's
 * present state, and whether the back button shows only where a page lies below. Both tests sign
 * in first, then open the app and press what a user would press.
 */
import { useState } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button } from "~/testing/screen";
import { featureScreens } from "../navigation/screens";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { openRoute } from "../testing/openRoute";
import { MainPageProfileHeader } from "./MainPageProfileHeader";

/** Two tabs with one action each, which acts on the list that is shown. */
function Purchases({ onSelect }: { onSelect(tab: string): void }) {
  // Each drawing makes a new `onPress` around the present `tab`. A menu that kept the one from the
  // first drawing would report "Mine".
  const [tab, setTab] = useState("Mine");
  return (
    <>
      <MainPageProfileHeader
        title="Transactions"
        headerActions={[{ label: "Select Transactions...", onPress: () => onSelect(tab) }]}
      />
      <Text onPress={() => setTab("Team")}>Team</Text>
    </>
  );
}

test("a page's action acts on what is shown when it is chosen", async () => {
  await openSignedInPhone();
  const select = vi.fn();
  await openCoreApp(<Purchases onSelect={select} />);
  await page.getByText("Team").click();
  await button("more actions").click();
  await button("Select Transactions...").click();
  await vi.waitFor(() => expect(select.mock.calls).toEqual([["Team"]]));
});

const SecondPage = () => <MainPageProfileHeader title="Second" />;
const screens = featureScreens("test", { secondPage: { Component: SecondPage } });

test("a button leads back from a page that was opened from another one, and from no first page", async () => {
  await openSignedInPhone();
  await openCoreApp(<MainPageProfileHeader title="First" />, { screens });
  await expect.element(page.getByRole("heading", { name: "First" })).toBeVisible();
  // The header asks `canGoBack` once, when it is first drawn, and at that time nothing lies below
  // this page.
  await expect.element(button("Back")).not.toBeInTheDocument();
  openRoute("secondPage");
  await button("Back").click();
  // The page given to `openCoreApp` has the route name "screen", so this shows that Back has left
  // `secondPage`.
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});
