/*
 * Opens the tab editor as a signed-in user, moves a tab with the keyboard and saves. One test
 * follows the choice into storage and through the app's new beginning, the other lets storage fail
 * and checks that the user stays where they are. The preview's text serves as the visible result
 * in both.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { keyValueStore } from "~/platform/keyValueStore";
import { button, shown } from "~/testing/screen";
import { signedInUser } from "~/testing/signedInUser";
import { Strings, setProductAnalytics } from "../configuration/registries";
import { openCoreApp } from "../core/testing/openCoreApp";
import { loggedInUser } from "../user/loggedInUser";
import { AllTabs, type FeatureTab, type TabId } from "./allTabs";
import { EditBottomTabs } from "./EditBottomTabs";
import { FeatureTabsProvider } from "./featureTabs";
import { fetchUserTabs } from "./userTabs";

/**
 * Six tabs for a bar of five: People is the one left over.
 */
const tabs = (["HomeTab", "TransactionsTab", "ActionMenuTab", "CardsTab", "MoreTab", "PeopleTab"] as const).map(
  (id: TabId): FeatureTab => ({ ...AllTabs[id], id, initialRoute: "home" }),
);

async function openEditor() {
  const phone = await openSignedInPhone();
  setProductAnalytics({ track() {} });
  loggedInUser.set(signedInUser);
  onTestFinished(() => {
    setProductAnalytics({});
    loggedInUser.set(null);
  });
  // Default and current order are the same here, so the editor opens with nothing to save.
  await openCoreApp(
    <FeatureTabsProvider
      value={{ defaultTabs: tabs, allTabs: tabs, bottomTabs: tabs.slice(0, 5), moreTabs: [tabs[5]!] }}
    >
      <EditBottomTabs />
    </FeatureTabsProvider>,
  );
  return phone;
}

/**
 * The labels run together without separators. The action menu has a place in the bar but adds no
 * text.
 */
const preview = () => page.getByTestId("preview").element().textContent;

/**
 * Two steps take People past Virtual cards and Transactions, which pushes Virtual cards out of the
 * bar.
 */
async function movePeopleUp() {
  await page.getByRole("slider", { name: "Place of People" }).click();
  await userEvent.keyboard("{ArrowUp}{ArrowUp}");
}

test("the chosen tabs are kept for this user, also over a record that nobody can read, and the app begins anew", async () => {
  const phone = await openEditor();
  // Not valid JSON, so saving has to replace the record rather than build on it.
  await keyValueStore.setItem(Strings.USER_TABS, "{broken");
  await expect.element(button("Save")).toBeDisabled();
  await movePeopleUp();
  expect(preview()).toBe("HomePeopleTransactionsMore");
  await button("Save").click();
  await phone.until("loadingApp");
  expect(await fetchUserTabs(signedInUser.id)).toEqual([
    "HomeTab",
    "PeopleTab",
    "ActionMenuTab",
    "TransactionsTab",
    "MoreTab",
  ]);
  expect(await fetchUserTabs("somebody else")).toEqual([]);
});

test("a choice that the phone can't keep is said to be lost, and can be made again", async () => {
  const phone = await openEditor();
  // Fails a single time; later writes reach the real store again.
  vi.spyOn(keyValueStore, "updateItem").mockRejectedValueOnce(new Error("The disk is full"));
  await movePeopleUp();
  await button("Save").click();
  await shown("Your nav bar could not be saved. Please try again.");
  // The relaunch is sent only after a successful save, so the session hasn't moved.
  expect(phone.machine.state.value).toBe("loggedIn");
  await button("Reset to default").click();
  expect(preview()).toBe("HomeTransactionsVirtual cardsMore");
  // The order is again the one that the editor opened with.
  await expect.element(button("Save")).toBeDisabled();
});
