/*
 * Plays through how people join a company, change and leave it, by sending queries and mutations
 * as a given person and comparing the answers, the mails or the store. Each test makes its own
 * sandbox, so User 3 is the same person at the start of each. Within a test the changes build on
 * each other and their order counts. Where a refusal is expected, the change goes through refusal,
 * which turns the error into its message; a change awaited directly fails the test when it is
 * refused.
 */
import { expect, test } from "vitest";
import { ask, change, read } from "../ask";
import { readMailbox } from "../authentication/mailbox";
import { activeAllocationsOf } from "../budgets/allocations";
import { createSandbox, type Sandbox } from "../sandbox";

const admin = "admin@corvena.test";
/**
 * The backend's ids are the type and number in Base64: User and 3 become "User:3" and then
 * "VXNlcjoz".
 */
const idOf = (type: string, number: number) => btoa(`${type}:${number}`);
const [harbourLane, ada, mina, beatriz] = [idOf("Company", 1), idOf("User", 1), idOf("User", 3), idOf("User", 9)];

/**
 * Valid as it stands, so a case that spreads one wrong field over it is refused for that field
 * alone.
 */
const newPerson = {
  companyId: harbourLane,
  firstName: "Wren",
  lastName: "Castle",
  email: "wren@harbourlane.test",
  role: "MEMBER",
};

/** What became of a change: nothing is wrong, or the backend's reason. */
const refusal = (run: Promise<unknown>) =>
  run.then(
    () => undefined,
    (error: Error) => error.message,
  );

/**
 * Gives undefined when the update goes through. A caller that ignores the result therefore also
 * ignores a refusal, and has to check the outcome by other means.
 */
const update = (sandbox: Sandbox, email: string, input: object) =>
  refusal(change(sandbox, email, "updateUser", input, "user { id }"));

test("a new person gets their card, is invited, and signs in by the mail's link", async () => {
  const sandbox = createSandbox();
  const cardParams = { addressLine: "7 Quarry St", city: "Portland", state: "ME", zipCode: "04102" };
  const input = { ...newPerson, requestPhysicalCard: true, cardParams };
  const { user } = await change(sandbox, admin, "createUser", input, "user { id displayName state }");
  // The person is only "created" at this point; the invitation below is what moves them to
  // "onboarding".
  expect(user).toMatchObject({ displayName: "Wren Castle", state: "created" });
  await change(sandbox, admin, "sendInvitation", { userId: user.id }, "user { id }");
  const [mail] = await readMailbox(sandbox.store, "");
  expect(mail).toMatchObject({ to: newPerson.email, link: expect.stringContaining("/login/set-password?token=") });
  const query = `{ node(id: "${user.id}") { ... on User { state cardOrders { addressLine1 } } } }`;
  // The card order must carry the street from cardParams, which shows that the request made with
  // the new person was kept.
  expect((await read(sandbox, admin, query)).node).toEqual({
    state: "onboarding",
    cardOrders: [{ addressLine1: "7 Quarry St" }],
  });
});

test("a new person joins all budgets that everybody is in, and pays from none that is a group", async () => {
  const sandbox = createSandbox();
  // Marks three budgets as ones that everybody joins and keeps the store's own objects for the
  // comparison.
  const common = [6, 1, 2].map((number) => sandbox.store.entity("Budget", number, { autoAddUsers: true }));
  const { user } = await change(sandbox, admin, "createUser", newPerson, "user { id }");
  const person = sandbox.store.find("User", user.id);
  const joined = activeAllocationsOf(sandbox.store, person).map(({ budget }) => budget);
  // Sets are compared without regard to order, but a fourth budget or a missing one would fail.
  expect(new Set(joined)).toEqual(new Set(common));
  expect(person.activeUserAllocation?.budget?.isBudgetGroup).toBeFalsy();
});

// Each row overrides part of newPerson. The capitals in the first address show that case makes no
// difference to whether it is in use. The child's birthday follows the current year, 2020-01-01 in
// 2030, so that they stay about ten whenever the test runs.
test.each([
  ["an address that somebody has", admin, { email: "MEMBER@corvena.test" }, "user already exists"],
  ["a card that nobody can send", admin, { requestPhysicalCard: true, cardParams: {} }, /address is missing/],
  ["a child", admin, { dateOfBirth: `${new Date().getFullYear() - 10}-01-01` }, /date of birth/],
  ["one of the service's own roles", admin, { role: "SUPER_ADMIN" }, "not_authorized"],
  ["another company", admin, { companyId: idOf("Company", 3) }, "not_authorized"],
  ["a manager who isn't an administrator", "manager@corvena.test", {}, "not_authorized"],
])("nobody is added for %s", async (_, caller, wrong, reason) => {
  const sandbox = createSandbox();
  const before = sandbox.store.all("User").length;
  const answer = await refusal(change(sandbox, caller, "createUser", { ...newPerson, ...wrong }, "user { id }"));
  // A change that goes through gives undefined, which toMatch rejects, so a missing refusal fails
  // here too.
  expect(answer).toMatch(reason);
  // A refusal has to leave nobody behind, not even a half-made person.
  expect(sandbox.store.all("User")).toHaveLength(before);
});

test("whoever leaves takes no money, no card and no session along, and no list offers them", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const budget = `{ node(id: "${idOf("Budget", 1)}") { ... on Budget {
    activeBudgetPeriod { totalAssigned } userAllocations(userId: "${mina}") { edges { node { balance } } }
  } } }`;
  // Taken before the deletion, because the new total can only be judged against the old one.
  const before = (await read(sandbox, admin, budget)).node;
  const parts: { node: { balance: number } }[] = before.userAllocations.edges;
  // The person may hold several allocations in the budget, so their balances are added up.
  const own = parts.reduce((sum, { node }) => sum + node.balance, 0);
  const bought = store.all("Transaction").filter(({ user }) => user?.id === mina).length;

  await change(sandbox, admin, "deleteUser", { userId: mina }, "id");
  // With nothing left to give back, the comparison of totals below would pass without showing
  // anything.
  expect(own).toBeGreaterThan(0);
  const { totalAssigned } = (await read(sandbox, admin, budget)).node.activeBudgetPeriod;
  // What was left to the person goes out of the budget's total: 500 assigned with 120 unspent
  // would become 380.
  expect(totalAssigned).toBe(before.activeBudgetPeriod.totalAssigned - own);
  expect(store.all("Card").filter(({ user, deleted }) => user?.id === mina && !deleted)).toEqual([]);
  // Uses ask for the bare response, since the status is what tells that the session has ended.
  expect((await ask(sandbox, "member@corvena.test", "{ currentUser { id } }")).status).toBe(401);
  const { company } = (
    await read(sandbox, admin, '{ currentUser { company { users(search: "Mina") { totalCount } } } }')
  ).currentUser;
  expect(company.users.totalCount).toBe(0);
  // Purchases outlive their buyer: the person is gone from the search above, yet the transaction
  // still leads to their name.
  const { user } = store.all("Transaction").find((one) => one.user?.id === mina)!;
  expect([user?.displayName, bought > 0]).toEqual(["Mina Osei", true]);
});

test("a budget that its only owner leaves goes to whoever lets them go", async () => {
  const sandbox = createSandbox();
  await change(sandbox, admin, "deleteUser", { userId: idOf("User", 4) }, "id");
  const owners = `{ node(id: "${idOf("Budget", 3)}") { ... on Budget { users(role: MANAGER) { edges { node { id } } } } } }`;
  // The caller, ada, must be the only manager in the list, so the one who left is gone from it as
  // well.
  expect((await read(sandbox, admin, owners)).node.users.edges).toEqual([{ node: { id: ada } }]);
});

test.each([
  ["themselves", admin, ada],
  ["a colleague, as a manager", "manager@corvena.test", mina],
  ["somebody of another company", "overdue@corvena.test", mina],
])("nobody lets go %s", async (_, caller, userId) => {
  // Compares the whole message, so a refusal for some other reason doesn't count.
  expect(await refusal(change(createSandbox(), caller, "deleteUser", { userId }, "id"))).toBe("not_authorized");
});

test("the last administrator stays one, also while another is only invited", async () => {
  const sandbox = createSandbox();
  // Has to succeed, as it leaves ada as the one administrator who has signed in.
  expect(await update(sandbox, admin, { userId: beatriz, role: "MEMBER" })).toBeUndefined();
  // This new administrator is stored but hasn't signed in, so they can't stand in for ada in the
  // next step.
  await change(sandbox, admin, "createUser", { ...newPerson, role: "ADMIN" }, "user { id }");
  expect(await update(sandbox, admin, { userId: ada, role: "MEMBER" })).toMatch(/needs an administrator/);
});

// The first three are stopped by the rights check, before anything is written. The others pass it,
// since people may edit themselves, and are refused by the rule for the single field.
test.each([
  ["their own manager", { managerId: ada }, "not_authorized"],
  ["their own assistants", { assistantIds: [beatriz] }, "not_authorized"],
  ["their own role", { role: "ADMIN" }, "not_authorized"],
  ["another date of birth", { dateOfBirth: "1980-01-01" }, /known already/],
  ["a picture from elsewhere", { avatarUrl: "https://elsewhere.test/cat.png" }, /no file of yours/],
  ["an e-mail address that a colleague has", { email: admin }, /somebody else/i],
])("an employee can't choose %s", async (_, input, reason) => {
  expect(await update(createSandbox(), "member@corvena.test", { userId: mina, ...input })).toMatch(reason);
});

test("a new e-mail address signs in once it is confirmed, with the password of before", async () => {
  const sandbox = createSandbox();
  const email = "mina@harbourlane.test";
  const address = `{ currentUser { email authenticatedUser { authEmail pendingEmail } } }`;
  await update(sandbox, "member@corvena.test", { userId: mina, email, authEmail: email });
  // Until the link is opened, both the person and the login keep the old address, and the new one
  // only waits in pendingEmail.
  expect((await read(sandbox, "member@corvena.test", address)).currentUser).toEqual({
    email: "member@corvena.test",
    authenticatedUser: { authEmail: "member@corvena.test", pendingEmail: email },
  });
  // The base address makes the mail's link a full one, which sandbox.fetch can open below.
  const [mail] = await readMailbox(sandbox.store, "http://corvena.test");
  // Fetching the link is itself the confirmation; what follows depends on it.
  expect([mail?.to, (await sandbox.fetch(mail!.link!)).status]).toEqual([email, 200]);
  // Reads as the new address, so it also shows that signing in with it works.
  expect((await read(sandbox, email, address)).currentUser).toEqual({
    email,
    authenticatedUser: { authEmail: email, pendingEmail: null },
  });
});

test("two people never get the same new e-mail address, whoever confirms it first", async () => {
  const sandbox = createSandbox();
  const email = "Studio@harbourlane.test";
  // From here the address is only pending for mina, and that alone must keep it from her
  // colleagues.
  await update(sandbox, "member@corvena.test", { userId: mina, email });
  const [mail] = await readMailbox(sandbox.store, "http://corvena.test");
  expect(await update(sandbox, admin, { userId: ada, email })).toMatch(/somebody else/i);
  expect(await refusal(change(sandbox, admin, "createUser", { ...newPerson, email }, "user { id }"))).toBe(
    "user already exists",
  );
  // Another company may still add somebody under the address while it is pending, and this change
  // has to succeed.
  const elsewhere = { ...newPerson, companyId: idOf("Company", 3), email };
  await change(sandbox, "overdue@corvena.test", "createUser", elsewhere, "user { id }");
  // By now the address belongs to somebody, so the link is answered with 410 and mina keeps her
  // old one, as the next check shows.
  expect((await sandbox.fetch(mail!.link!)).status).toBe(410);
  expect((await read(sandbox, "member@corvena.test", "{ currentUser { email } }")).currentUser.email).toBe(
    "member@corvena.test",
  );
});

test("an administrator who corrects an invited person's address takes no login of another company along", async () => {
  const sandbox = createSandbox();
  const lena = "lena@fernhill.test";
  // The address already signs in at another company, so the invited person and that company's
  // employee share it for now.
  const { user } = await change(sandbox, admin, "createUser", { ...newPerson, email: lena }, "user { id }");
  await change(sandbox, admin, "sendInvitation", { userId: user.id }, "user { id }");
  // The correction ends the login of the wrong address for the invited person; the employee of the
  // other company must still be able to sign in with it afterwards.
  await update(sandbox, admin, { userId: user.id, email: "wren@harbourlane.test" });
  expect((await read(sandbox, lena, "{ currentUser { email company { name } } }")).currentUser).toEqual({
    email: lena,
    company: { name: "Fernhill Coffee" },
  });
});

test.each([
  ["member@corvena.test", null],
  ["manager@corvena.test", "FAILED"],
])("what an identity check has found is for those who look people up: %s reads %s", async (email, ofacStatus) => {
  // The member gets null instead of an error, so the person can still be shown without the
  // finding.
  const query = `{ node(id: "${idOf("User", 110)}") { ... on User { ofacStatus } } }`;
  expect((await read(createSandbox(), email, query)).node).toEqual({ ofacStatus });
});

test("somebody joins budgets, and keeps a higher role that they have", async () => {
  const sandbox = createSandbox();
  // Awaited without refusal, so a join that is turned down fails the test at once.
  const join = (userId: string, budget: number, role: string) =>
    change(
      sandbox,
      admin,
      "addUserToBudgets",
      { userId, budgets: [{ budgetId: idOf("Budget", budget), role }] },
      "user { id }",
    );
  // userRole is the role of whoever asks, so it is read as the person concerned and not as the
  // administrator.
  const roleOf = async (email: string, budget: number) =>
    (await read(sandbox, email, `{ node(id: "${idOf("Budget", budget)}") { ... on Budget { userRole } } }`)).node
      .userRole;
  await join(mina, 4, "MANAGER");
  // Asks for less than this person has in the budget. The expected MANAGER below shows that
  // joining can raise a role but doesn't lower it.
  await join(idOf("User", 2), 1, "NONE");
  expect([await roleOf("member@corvena.test", 4), await roleOf("manager@corvena.test", 1)]).toEqual([
    "MANAGER",
    "MANAGER",
  ]);
});
