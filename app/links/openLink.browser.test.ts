/*
 * Follows links to a purchase through openLink and the waiting link of screenLinks, with a
 * signed-in phone. The first two tests call openLink directly and look at what it opens or
 * returns. The last two go through followLink while the app is locked, where the link has to
 * outlast the lock but not a logout.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { followLink } from "~/platform/address";
import { signedInUser } from "~/testing/signedInUser";
import { CompanySwitcher } from "../core/companySwitcher/CompanySwitcher";
import { catchOpenedScreens } from "../core/testing/catchOpenedScreens";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { loggedInUser } from "../user/loggedInUser";
import { openLink } from "./openLink";
import { openScreenLinks } from "./screenLinks";

const link = (path: string) => new URL(path, "https://corvena.test");
/**
 * showSuccessToast is there to be dropped: the screen may get transactionId alone.
 */
const purchase = "/Transactions/transactionDetails?transactionId=7&showSuccessToast=1";

let phone: Awaited<ReturnType<typeof openSignedInPhone>>;

beforeEach(async () => {
  phone = await openSignedInPhone();
  loggedInUser.set(signedInUser);
  // Remembered so that the next test starts at the same address, whatever a link did to it.
  const { href } = location;
  onTestFinished(() => {
    loggedInUser.set(null);
    history.replaceState(history.state, "", href);
  });
});

test("a link hands its ids to the screen, and nothing else", async () => {
  const opened = catchOpenedScreens();
  await openLink(link(purchase));
  await openLink(link("/nowhere?transactionId=7"));
  expect(opened).toEqual([["transactionDetails", { transactionId: "7" }]]);
});

test("a link to another company waits until the app has loaded it, and opens here when nobody may go there", async () => {
  const opened = catchOpenedScreens();
  // For company 8 the switch succeeds, so openLink opens nothing and returns the link without its
  // companyId, to be followed after the reload.
  const switching = vi.spyOn(CompanySwitcher, "switchCompanies").mockResolvedValueOnce();
  expect(await openLink(link(`${purchase}&companyId=8`))).toBe(link(purchase).href);
  expect(opened).toEqual([]);
  // For company 9 it's refused; changeCompany logs that and answers false, and the screen opens in
  // the present company.
  switching.mockRejectedValueOnce(new Error("not_authorized"));
  await openLink(link(`${purchase}&companyId=9`));
  expect(opened).toHaveLength(1);
});

test("a link that was opened over somebody's lock isn't followed by whoever signs in after them", async () => {
  const opened = catchOpenedScreens();
  openScreenLinks();
  await phone.send({ type: "LOCK_REQUESTED" }, "checkForDynamicLinks");
  // No test here calls answerSignInLinks, so the machine is told by hand that no link signs
  // anybody in.
  await phone.send({ type: "NO_AUTH_LINKS_FOUND" }, "needsSecondaryAuth");
  followLink(link(purchase).href);
  phone.machine.send({ type: "LOG_OUT" });
  GlobalEventEmitter.emit(GlobalEventName.AuthLogoutInProgress); // as the machine's observer does
  await phone.until("loggedOut");
  await phone.logIn("admin@corvena.test", "chooseSecondaryAuth");
  await phone.secureWith("PIN");
  GlobalEventEmitter.emit("auth/loggedIn");
  // Nothing announces that a screen was not opened, so one that comes late gets 50 ms to show
  // itself.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(opened).toEqual([]);
});

test("a link that arrives behind the lock opens when the app is unlocked", async () => {
  const opened = catchOpenedScreens();
  openScreenLinks();
  await phone.send({ type: "LOCK_REQUESTED" }, "checkForDynamicLinks");
  await phone.send({ type: "NO_AUTH_LINKS_FOUND" }, "needsSecondaryAuth");
  followLink(link(purchase).href);
  await phone.send({ type: "PROMPT_FOR_SECONDARY_AUTH_REQUESTED" }, "needsSecondaryAuth");
  await phone.enterPin();
  await phone.until("loadingApp");
  // The PIN alone opens nothing: the link waits for auth/loggedIn, on which openWaiting runs
  // again.
  expect(opened).toEqual([]);
  await phone.send({ type: "APP_LOADED" }, "loggedIn");
  GlobalEventEmitter.emit("auth/loggedIn"); // as the machine's observer does
  await vi.waitFor(() => expect(opened).toHaveLength(1));
});
