/*
 * Checks the finished texts of history events through `getEventLogInfo`, so that lookup, wording
 * and formatting are tested together. Small fixtures are spread into each event and overridden
 * where a case differs, and `told` fills in an actor and a monthly budget. The table compares
 * whole sentences, while the last test looks at the details listed for events about several people
 * or settings.
 */
import { expect, test } from "vitest";
import type { BudgetEvent } from "./eventTexts";
import { getEventLogInfo } from "./getEventLogInfo";

const monthly = { name: "Travel", periodInterval: "MONTHLY" } as const;
/**
 * A weekly budget gets no dates in its sentences, so the same event reads differently than with
 * `monthly`.
 */
const weekly = { name: "Travel", periodInterval: "WEEKLY" } as const;
const person = (displayName: string) => ({ id: displayName, displayName, firstName: null, lastName: null });
const march = { periodStartDate: "2024-03-01", periodEndDate: "2024-03-31" };
const mina = { allocationUser: person("Mina") };
/**
 * Also has Mina as its `allocationUser`, which shows that a subscription card is told by its own
 * name and not by its holder's.
 */
const card = { forSubscriptionCard: true, card: { id: "card", name: "Chairs" }, ...mina };
/**
 * Amounts are in cents: 2_500 is told as $25.00.
 */
const sent = { eventName: "funds_sent_to_user", ...mina, amount: 2_500, resultingBalance: 12_500, ...march };
/**
 * The two amounts differ so that a sentence shows which of them it used.
 */
const updated = { eventName: "user_allocation_updated", balance: 500, recurringAmount: 700, ...march };

/**
 * The event is spread after Ada, so a case can set `user` to null and get a sentence without "by".
 */
const told = (event: BudgetEvent, budget: Parameters<typeof getEventLogInfo>[1] = monthly) =>
  getEventLogInfo({ user: person("Ada"), ...event }, budget);

// The message comes first because it also names the test. A case without a budget uses the monthly
// one. The escaped case expects a Hebrew name to be wrapped in directional isolate characters.
test.each<[message: string, BudgetEvent, (typeof monthly | typeof weekly)?]>([
  ["Mina was sent $25.00 by Ada, updating their assigned funds to $125.00 for 3/1/2024 – 3/31/2024", sent],
  [
    "Mina was sent $25.00 by Ada with the note “Tape”, updating their assigned funds to $125.00",
    { ...sent, note: " Tape " },
    weekly,
  ],
  [
    "\u2068\u05de\u05d9\u05e0\u05d4\u2069 was sent $25.00 by Ada, updating their assigned funds to $125.00",
    { ...sent, allocationUser: person("\u05de\u05d9\u05e0\u05d4") },
    weekly,
  ],
  [
    "Mina's assigned funds were updated to $5.00 by Ada for 3/1/2024 – 3/31/2024",
    { ...updated, ...mina, updatedFields: ["amount"] },
  ],
  [
    "Mina's assigned funds were updated to $7.00 by Ada for future periods",
    { ...updated, ...mina, updatedFields: ["recurring_amount"] },
  ],
  [
    "Mina's assigned funds were updated to $7.00 by Ada for 3/1/2024 – 3/31/2024 and future periods",
    { ...updated, ...mina, balance: 700, updatedFields: ["amount", "recurring_amount"] },
  ],
  [
    "The assigned funds for Chairs were updated to $5.00 by Ada for 3/1/2024 – 3/31/2024 and $7.00 for future periods",
    { ...updated, ...card, updatedFields: ["amount", "recurring_amount"] },
  ],
  [
    "The assigned funds for Chairs were updated to $5.00 by Ada.",
    { ...updated, ...card, updatedFields: ["amount"] },
    weekly,
  ],
  [
    "Mina's access to shared budget funds was changed by Ada",
    { ...updated, ...mina, balance: 0, updatedFields: ["share_budget_funds"] },
  ],
  ["Name was changed to Trips by Ada", { eventName: "budget_updated", updatedFields: ["name"], name: "Trips" }],
  [
    "Share budget funds was changed to Some members by Ada",
    { eventName: "budget_updated", updatedFields: ["share_budget_funds"], shareBudgetFunds: "share_manually" },
  ],
  ["Expiration date was changed to never by Ada", { eventName: "budget_updated", updatedFields: ["expires_at"] }],
  ["Travel was deleted", { eventName: "budget_deleted", user: null }],
  [
    "Mina's fund request for $5.00 was denied by Ada",
    { eventName: "allocation_request_resolved", ...mina, amount: 500, resolution: "DENIED", resolutionNote: " " },
  ],
  ["No event info found", { eventName: "allocation_request_denied" }],
])("%s", (message, event, budget) => {
  expect(told(event, budget).message).toBe(message);
});

test("an event about several people or settings tells of each", () => {
  // One update names a person and the other a card, so both ways of finding the receiver appear in
  // one list.
  const updates = [
    { user: person("Mina"), amount: 500 },
    { ...card, amount: 900 },
  ];
  expect(told({ eventName: "user_allocations_updated", updates }).bulkList).toEqual(["Mina - $5.00", "Chairs - $9.00"]);
  // "type" has no entry in `settingTexts`, and the expected list leaves it out.
  const settings = {
    eventName: "budget_updated",
    updatedFields: ["soft_goal", "type", "buffer"],
    softGoal: 500,
    buffer: 200,
  };
  expect(told(settings)).toMatchObject({
    title: "Budget settings edited",
    bulkList: ["Limit - $5.00", "Buffer - $2.00"],
  });
  const users = [
    { budgetUser: person("Mina"), priorRole: "manager" },
    { budgetUser: person("Otis"), priorRole: "member" },
  ];
  expect(told({ eventName: "users_removed", users }).bulkList).toEqual(["Mina - owner", "Otis - member"]);
  // Two changed fields of one person's funds are still one sentence, so no list is expected.
  expect(told({ ...updated, ...mina, updatedFields: ["amount", "recurring_amount"] }).bulkList).toEqual([]);
});
