/*
 * Opens the app info sheet in the whole core app and plays the update manager's part. The
 * manager's two calls are mocks and its status is an observable, so a test moves an update along
 * by setting the next status and then looks at texts, button and recorded calls. The beta's key
 * goes through the real key-value store.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import type { UpdateStatus } from "~/platform/codeUpdates";
import { keyValueStore } from "~/platform/keyValueStore";
import { observable } from "~/platform/observable";
import { setCodePushManager, setStrings } from "../../configuration/registries";
import { openScreen } from "../navigation/openScreen";
import { openCoreApp } from "../testing/openCoreApp";

/**
 * Lives as long as the module, so `openSheet` gives it a fresh value before the app opens.
 */
const status = observable<UpdateStatus | undefined>(undefined);
const manager = { sync: vi.fn(async () => {}), restart: vi.fn(async () => {}) };
const betaKey = "beta";

/**
 * The status has to be there before the sheet opens, because opening already decides by it whether
 * `sync` is called.
 */
async function openSheet(initial: UpdateStatus) {
  status.set(initial);
  await openCoreApp();
  openScreen("AppInfoBottomSheet", {});
  await expect.element(page.getByText("App info")).toBeVisible();
}

const updateButton = page.getByRole("button", { name: "Update App" });

// Forgets the calls of earlier tests, on which the checks for exactly one call depend.
beforeEach(() => {
  vi.clearAllMocks();
  setStrings({
    CLIENT_VERSION: "1.2.0",
    CODE_VERSION: "1002003",
    ATTRIBUTIONS_LINK: "no address",
    BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY: betaKey,
  });
  setCodePushManager({
    ...manager,
    currentSyncStatus: status,
    // The store answers null for a missing key, which becomes undefined here.
    getStoredBetaCodePushDeploymentKey: async () => (await keyValueStore.getItem(betaKey)) ?? undefined,
  });
  onTestFinished(() => {
    setStrings({});
    setCodePushManager({});
  });
});

test("a newer version is looked for, loaded and started", async () => {
  await openSheet("UP_TO_DATE");
  await expect.element(page.getByText("Up to date")).toBeVisible();
  expect(manager.sync).toHaveBeenCalledOnce();
  expect(updateButton.query()).toBeNull();
  status.set("DOWNLOADING_PACKAGE");
  await expect.element(page.getByText("Downloading update...")).toBeVisible();
  // The button appears with the download but can't be pressed until the status is
  // `UPDATE_INSTALLED`.
  await expect.element(updateButton).toBeDisabled();
  status.set("UPDATE_INSTALLED");
  await updateButton.click();
  expect(manager.restart).toHaveBeenCalledOnce();
});

test("a search that runs already isn't begun again", async () => {
  await openSheet("CHECKING_FOR_UPDATE");
  await expect.element(page.getByText("Checking for update...")).toBeVisible();
  expect(manager.sync).not.toHaveBeenCalled();
});

test("the beta is named until it is turned off", async () => {
  await keyValueStore.setItem(betaKey, "key");
  await openSheet("UP_TO_DATE");
  const version = page.getByLabelText("App version");
  await expect.element(version).toHaveValue("v1.2.0-1002003 (internal beta)");
  await page.getByText("Turn off beta").click();
  await expect.element(version).toHaveValue("v1.2.0-1002003 ");
  // Waits, since the key may leave the store later than the name leaves the field.
  await vi.waitFor(async () => expect(await keyValueStore.getItem(betaKey)).toBeNull());
});

test("an address that can't be opened is told", async () => {
  await openSheet("UP_TO_DATE");
  await page.getByRole("link", { name: "Attributions" }).click();
  await expect.element(page.getByText("Please visit no address")).toBeVisible();
});
