/*
 * Covers the alerts page in a browser, from the rows to the screens they open, and the rule for
 * which alerts are shown. The page tests sign in as different sandbox users, whose data decides
 * what the page holds. The table at the end calls the model directly, without drawing anything.
 */
import { mapValues } from "es-toolkit";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { shown } from "~/testing/screen";
import * as fraud from "~/zathen/fraud/routes";
import { setFeatureFlagsService } from "../configuration/registries";
import { navigationRef } from "../core/navigation/navigationRef";
import type { AlertType } from "../core/schemaEnums";
import { currentRoute, openCoreApp } from "../core/testing/openCoreApp";
import { featureTabScreens } from "../navigation/features";
import { AlertsScreen } from "./AlertsScreen";
import { AlertListItemFragmentToModel, validateAlert } from "./alertModel";

test("an alert leads to its matter, below what there is to do", async () => {
  const { sandbox } = await openSignedInPhone("assistant@corvena.test");
  // The feature screens are registered as well, since the row has to have somewhere to lead.
  await openCoreApp(<AlertsScreen />, { screens: featureTabScreens });
  await shown("Assigned to me");
  await page.getByText("Your card was blocked").click();
  // The expected card and time are read from the sandbox's own alert, so the test holds no copy of
  // them. `info` is JSON text and has to be parsed first.
  const { card, insertedAt } = sandbox.store
    .all("Alert")
    .filter(({ type, user }) => type === "CARD_BLOCKED" && user?.email === "assistant@corvena.test")
    .map(({ info, insertedAt }) => ({ card: JSON.parse(info!).card_id, insertedAt }))[0]!;
  const params = { cardId: card, insertedAt, isAlmostBlocked: false };
  await vi.waitFor(() => expect(navigationRef.getCurrentRoute()).toMatchObject({ name: "cardBlockedScreen", params }));
});

test("where it is switched on, a suspicious purchase is a thing to do, and leads to its question", async () => {
  // Keeps the names of the flags and answers true for each, whatever its default is.
  setFeatureFlagsService({ fetchFlags: async (defaults) => mapValues(defaults, () => true) as typeof defaults });
  await openSignedInPhone("manager@corvena.test");
  await openCoreApp(<AlertsScreen />, { screens: featureTabScreens, overlays: fraud.modals });
  await page.getByText("Was this you? Tern Airways").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("transactionVerifyTodo"));
});

test("with nothing to do and nothing that happened, the page says so", async () => {
  await openSignedInPhone("lena@fernhill.test");
  await openCoreApp(<AlertsScreen />);
  await shown("You're all caught up");
});

// FUNDS_REQUEST lacks the `id` that its kind requires, while BUDGET_MEMBER may do without its own.
// CARD_ACTIVATED needs no id, so there it is the unreadable `info` that hides it. CARD_FROZEN has
// no kind at all, and its `card_id` doesn't help.
test.each<[AlertType, info: string, isShown: boolean]>([
  ["SUSPICIOUS_TRANSACTION", '{"amount": 1200}', true], // a missing name must not hide it
  ["BUDGET_MEMBER", '{"name": "Travel"}', true],
  ["FUNDS_REQUEST", '{"amount": 1200}', false], // nobody could answer it
  ["CARD_ACTIVATED", "no JSON", false],
  ["CARD_FROZEN", '{"card_id": "1"}', false],
])("%s with %s is shown: %s", (type, info, isShown) => {
  const alert = AlertListItemFragmentToModel({ id: "1", type, info, insertedAt: 1, initiator: null });
  expect(validateAlert(alert)).toBe(isShown);
});
