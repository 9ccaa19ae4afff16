/*
 * Checks the onboarding prompts against a signed-in phone whose requests are answered by a
 * sandbox. The first tests drive real sheets and screens through their buttons and then look at
 * the sandbox's store or at the button's state. Lost answers and a missing network are played by
 * replacing the mocked fetch for a while and putting the sandbox back. The last test needs no
 * screen and counts the prompts that are due.
 */
import { expect, test, vi } from "vitest";
import { openScreen } from "~/app/core/navigation";
import { catchOpenedScreens } from "~/app/core/testing/catchOpenedScreens";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { getOstrelClient } from "~/authentication/graphql/client";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import type { OnLoginPromptFragment } from "~/generated/api";
import { button, shown } from "~/testing/screen";
import { maybeCreateFirstVirtualCard } from "./firstVirtualCard";
import { loginPrompts } from "./loginPrompts";
import * as routes from "./routes";

const juno = btoa("User:16");

test("whoever leaves the question for their address a third time gets their company's", async () => {
  const { sandbox } = await openSignedInPhone("new@corvena.test");
  await openCoreApp(null, routes);
  const leave = async (userId: string) => {
    openScreen("addressRequestBottomSheet", { userId });
    await button("Not now").click();
    await expect.element(button("Not now")).not.toBeInTheDocument();
  };
  // Dismissals are counted per user: this one must not bring the signed-in user closer to the
  // limit. Their own first and second leave the store as it was, and the third sets the company's
  // address.
  await leave("somebody else on this phone");
  await leave(juno);
  await leave(juno);
  expect(sandbox.store.entity("User", 16).useCompanyMailingAddress).toBeFalsy();
  await leave(juno);
  await shown("Company address will be used");
  expect(sandbox.store.entity("User", 16).useCompanyMailingAddress).toBe(true);
});

test("the terms are accepted by who could read them", async () => {
  const { sandbox } = await openSignedInPhone("new@corvena.test");
  await openCoreApp(null, routes);
  // The page can't load, so its end is not reported and the button has to stay disabled until a
  // retry succeeds.
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  openScreen("termsAndConditions");
  await shown("Try again");
  await expect.element(button("Accept and continue")).toBeDisabled();
  vi.mocked(fetch).mockImplementation(sandbox.fetch);
  await button("Try again").click();
  await expect.element(button("Accept and continue")).toBeEnabled();
});

test("a first virtual card is made once, also when its answer was lost", async () => {
  const { sandbox } = await openSignedInPhone("new@corvena.test");
  const screens = catchOpenedScreens();
  const cards = () => sandbox.store.all("Card").filter(({ user }) => user?.id === juno);
  vi.mocked(fetch).mockImplementation(async (...request) => {
    const answer = await sandbox.fetch(...request);
    // Throws only after the sandbox has handled the request. The query passes, since no card
    // exists yet; the mutation creates the card and then loses its answer.
    if (cards().length) throw new TypeError("Failed to fetch");
    return answer;
  });
  await expect(maybeCreateFirstVirtualCard(getOstrelClient(), (show) => show())).rejects.toThrow();
  vi.mocked(fetch).mockImplementation(sandbox.fetch);
  await maybeCreateFirstVirtualCard(getOstrelClient(), (show) => show());
  expect(cards()).toMatchObject([{ name: "First Virtual Card" }]);
  // The first run failed before it knew a card id, and the second stopped at the card it found, so
  // no sheet was opened.
  expect(screens).toEqual([]);
});

const settled: OnLoginPromptFragment = {
  id: "user",
  termsAcceptedAt: "2024-01-02",
  hasDateOfBirth: true,
  useCompanyMailingAddress: false,
  permittedActions: null,
  smsOptIn: false,
  cardOrders: [],
  promptFlags: ["dobPrompt", "addressPrompt"].map((name) => ({ name, variant: "enabled" })),
};

// The new person's 4 are the terms, the date of birth, the address and the welcome guide. The
// card's flag isn't among the promptFlags, and text messages are offered only to those who have
// accepted the terms before.
test.each<[what: string, changes: Partial<OnLoginPromptFragment>, prompts: number]>([
  ["whoever has answered all", {}, 0],
  ["somebody new", { termsAcceptedAt: null, hasDateOfBirth: false, useCompanyMailingAddress: null, smsOptIn: null }, 4],
  ["somebody whose card is on its way", { useCompanyMailingAddress: null, cardOrders: [{ id: "order" }] }, 0],
  ["somebody whose company doesn't ask", { hasDateOfBirth: false, promptFlags: [] }, 0],
])("%s is asked what is missing", (_, changes, prompts) => {
  expect(loginPrompts({ ...settled, ...changes }, getOstrelClient())).toHaveLength(prompts);
});
