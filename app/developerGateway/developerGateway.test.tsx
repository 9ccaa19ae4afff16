/*
 * Tests the developer tools in a browser: choosing a backend, choosing a code branch and editing
 * an object. The first two end in a restart, which is replaced by a mock, so that the tests can
 * look at what was stored and at the state of the session. The strings and the code manager live
 * in registries shared by the tests, and are therefore set before each one.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openPhone, openSignedInPhone } from "~/authentication/testing/openPhone";
import { keyValueStore } from "~/platform/keyValueStore";
import { button } from "~/testing/screen";
import { developerSpaceStorageKey } from "../configuration/developmentDebugger";
import { configuration, urls } from "../configuration/environment";
import { setCodePushManager, setStrings } from "../configuration/registries";
import { openScreen } from "../core/navigation/openScreen";
import { currentRoute, openCoreApp } from "../core/testing/openCoreApp";
import { BackendUrl } from "./BackendUrl";
import { CodePushSwitcherTab } from "./CodePushSwitcherTab";

const restart = vi.fn(async () => {});

beforeEach(() => {
  // Drops the calls counted so far and the implementation that the first test gives to `restart`.
  restart.mockReset();
  setStrings(configuration, urls);
  setCodePushManager({ restart, getStoredBetaCodePushDeploymentKey: async () => undefined });
  onTestFinished(() => setCodePushManager({}));
});

test("the app starts with another backend once the session has ended", async () => {
  const phone = await openSignedInPhone();
  await openCoreApp(<BackendUrl />);
  // A name with a dot and a slash isn't accepted, and the button tells so by staying disabled.
  await page.getByLabelText("Teamspace name").fill("evil.example/");
  await expect.element(button("Save & Restart")).toBeDisabled();
  await button("QA").click();
  await expect.element(page.getByText("https://app-qa.spaces.corvena.example/gw")).toBeVisible();
  // The check runs inside `restart` and so sees the session at that very moment. Were somebody
  // still signed in, the promise would reject, and the wait for `toHaveResolved` below would fail.
  restart.mockImplementation(async () => expect(phone.machine.state.value).toBe("loggedOut"));
  await button("Save & Restart").click();
  await vi.waitFor(() => expect(restart).toHaveResolved());
  expect(await keyValueStore.getItem(developerSpaceStorageKey)).toBe("qa");
});

test("the app starts with another backend when nobody is signed in", async () => {
  await openPhone();
  await openCoreApp(<BackendUrl />);
  // Pressed without choosing anything first: the button has to be enabled from the start.
  await button("Save & Restart").click();
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());
});

test("only code for this version of the app can be chosen, the latest first", async () => {
  // The key differs from the name, so the last expectation can tell which of the two was stored.
  const released = (name: string, upload_time: number, target_binary_range: string) => ({
    name,
    key: `${name}-key`,
    latest_release: { upload_time, target_binary_range },
  });
  const deployments = [
    { name: "Empty", key: "empty-key", latest_release: null },
    released("Old", 1, configuration.CLIENT_VERSION),
    released("New", 2, configuration.CLIENT_VERSION),
    released("Other", 3, "99.0.0"),
  ];
  vi.stubGlobal("fetch", async () => Response.json(deployments));
  onTestFinished(() => void vi.unstubAllGlobals());
  await openCoreApp(<CodePushSwitcherTab />);
  // `elements()` below reads the page once without waiting, so the rows have to be there first.
  await expect.element(page.getByText("Old")).toBeVisible();
  const rows = page.getByTestId(/^list item$/).elements();
  // The text of a row is its name and its version run together. "Other" leads with time 3 but
  // can't be chosen, as it is for another version; nor can "Empty", which has no release.
  expect(rows.map((row) => [row.textContent, row.getAttribute("aria-disabled")])).toEqual([
    ["Other99.0.0", "true"],
    [`New${configuration.CLIENT_VERSION}`, null],
    [`Old${configuration.CLIENT_VERSION}`, null],
    ["EmptyNot published yet", "true"],
  ]);
  await expect.element(button("Switch Bundle & Restart")).toBeDisabled();
  await page.getByText("New", { exact: true }).click();
  await expect.element(page.getByText("CodePush Branch: New")).toBeVisible();
  await button("Switch Bundle & Restart").click();
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());
  expect(await keyValueStore.getItem(configuration.BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY)).toBe("New-key");
});

test("an edited object holds numbers and flags where they were typed", async () => {
  const setObject = vi.fn();
  await openCoreApp();
  // The values from `e` on are ones that `Number` would accept, yet they have to stay texts.
  const typed = { a: "42", b: "-3.5", c: "true", d: "false", e: "007", f: "1e3", g: "Infinity", h: " " };
  const object = Object.fromEntries(Object.keys(typed).map((key) => [key, "old"]));
  openScreen("ObjectEditor", { object: { ...object, gone: 1 }, setObject });
  for (const [key, text] of Object.entries(typed)) await page.getByLabelText(key, { exact: true }).fill(text);
  // `gone` was added after the other keys, so the last delete button is its own.
  await button("delete").last().click();
  await page.getByPlaceholder("Enter key").fill("a");
  await expect.element(button("+ Add key")).toBeDisabled();
  await page.getByPlaceholder("Enter key").fill("added");
  await button("+ Add key").click();
  await page.getByTestId("back arrow button").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  // Comparing the whole list of calls also proves that the result was handed over exactly once.
  expect(setObject.mock.calls).toEqual([
    [{ a: 42, b: -3.5, c: true, d: false, e: "007", f: "1e3", g: "Infinity", h: " ", added: "" }],
  ]);
});
