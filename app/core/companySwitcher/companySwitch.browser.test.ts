/*
 * Runs company switches against a signed-in phone with a sandbox for a backend. The tests follow
 * what a switch leaves behind: the client's cache, the company that requests act for, the state of
 * the session and the count on the badge. A full switch goes on after its promise has resolved, so
 * the tests wait for the `loadingApp` state before they look.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ADD_DEVICE } from "~/app/startup/pushNotifications";
import { getOstrelClient, setCompanyIdApolloHeader } from "~/authentication/graphql/client";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { setPlatformVariant } from "~/platform/device";
import { closedGate } from "~/testing/gate";
import { BadgeHandler } from "../badge/BadgeHandler";
import { GET_COMPANY_DETAILS } from "../permissions/useCompanyStatus";
import { CompanySwitcher } from "./CompanySwitcher";

const harbourLane = btoa("Company:1");
const fernhill = btoa("Company:2");
const shownCompany = async () => {
  const { data } = await getOstrelClient().query({ query: GET_COMPANY_DETAILS });
  return data?.currentUser?.company?.id;
};

beforeEach(() => setPlatformVariant("ios"));
// Platform and company header outlive a test, so both are set back for the next one.
afterEach(() => {
  setPlatformVariant();
  setCompanyIdApolloHeader();
});

async function signedIn() {
  const phone = await openSignedInPhone("admin@corvena.test");
  setCompanyIdApolloHeader(harbourLane); // as the app does once it knows who that is
  return phone;
}

test("the app is loaded anew for the other company, whatever can't be cleaned up", async () => {
  const phone = await signedIn();
  // Also puts something into the cache, so that "0 known" below shows it was emptied.
  expect(await shownCompany()).toBe(harbourLane);
  const steps: string[] = [];
  CompanySwitcher.init({
    async onResetCompanyContextWithAuth() {
      // Notes how things stand when the hook runs: the cache is cleared already, but the state
      // machine hasn't been told of the switch yet.
      steps.push(`${phone.machine.state.value}, ${Object.keys(getOstrelClient().extract() as object).length} known`);
      // The switch logs this failure and goes on, or `loadingApp` would never come.
      throw new Error("full");
    },
  });
  await CompanySwitcher.switchCompanies({ companyId: fernhill });
  await phone.until("loadingApp");
  expect(steps).toEqual(["loggedIn, 0 known"]);
  expect(await shownCompany()).toBe(fernhill);
});

test("what was begun for the former company leaves nothing in the new one", async () => {
  const phone = await signedIn();
  const gate = closedGate();
  const client = getOstrelClient();
  const own = phone.sandbox.store.all("User").find(({ email }) => email === "admin@corvena.test")!;
  // Holds back the answer to one request, the mutation below. The sandbox has handled it by then,
  // but the client hears of it after the switch.
  vi.mocked(fetch).mockImplementationOnce(async (...request) => {
    const answer = await phone.sandbox.fetch(...request);
    await gate.opened;
    return answer;
  });
  const input = { userId: own.id!, token: "a device", platform: "ios" };
  // A rejection becomes a plain value here, so that awaiting `late` doesn't fail the test if the
  // switch cuts the request off.
  const late = client.mutate({ mutation: ADD_DEVICE, variables: { input } }).catch((error) => error.message);
  await CompanySwitcher.switchCompanies({ companyId: fernhill });
  await phone.until("loadingApp");
  gate.open();
  await late;
  expect(client.extract()).toEqual({});
});

test("a company of somebody else changes nothing", async () => {
  const phone = await signedIn();
  await shownCompany();
  // The mutation fails before the header is set or anything is cleared, so the old company is
  // still shown.
  await expect(CompanySwitcher.switchCompanies({ companyId: btoa("Company:9") })).rejects.toThrow("not_authorized");
  expect(await shownCompany()).toBe(harbourLane);
  expect(phone.machine.state.value).toBe("loggedIn");
});

test("the badge counts what waits in both companies, and its listeners follow a switch", async () => {
  const setAppBadge = vi.spyOn(navigator, "setAppBadge").mockResolvedValue();
  const { store } = (await signedIn()).sandbox;
  // Clears what the sandbox starts out with, so that the four requests added below give a known
  // count.
  for (const type of ["Transaction", "UserAllocationRequest", "BudgetLimitIncreaseRequest"] as const) {
    for (const { id } of store.all(type)) store.remove(type, id);
  }
  const [budget, requester] = [store.entity("Budget", 1), store.entity("User", 2)];
  for (let amount = 1; amount <= 4; amount += 1) {
    store.add("BudgetLimitIncreaseRequest", { budget, requester, amount, requestedAt: 0, resolution: "PENDING" });
  }
  for (const { id, user } of store.all("Reimbursement")) {
    if (user?.company?.id === harbourLane) store.remove("Reimbursement", id); // the other company's are counted
  }
  const counts: number[] = [];
  const listener = BadgeHandler.addOnChangeListener((count) => counts.push(count));
  BadgeHandler.onLogin();
  // Listeners hear of the shown company alone, which has 4. The app's badge adds the other one's 5
  // and shows 9.
  await vi.waitFor(() => expect(counts).toEqual([4]));
  expect(setAppBadge).toHaveBeenLastCalledWith(9);

  // Without `withAuth` the session stays, and the badge handler is told of the switch once the
  // store has been reset.
  await CompanySwitcher.switchCompanies({ companyId: fernhill }, false);
  await vi.waitFor(() => expect(counts.at(-1)).toBe(5));
  BadgeHandler.removeOnChangeListener(listener);
  const known: number[] = [];
  // A new listener is called at once with the current count, so it gets its 5 although it is
  // removed right away.
  BadgeHandler.removeOnChangeListener(BadgeHandler.addOnChangeListener((count) => known.push(count)));
  expect(known).toEqual([5]);
  BadgeHandler.onLogout();
  expect(setAppBadge).toHaveBeenLastCalledWith(0);
});
