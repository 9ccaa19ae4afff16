/*
 * Answers what the app asks about a user's start: the open prompts and the guide with its
 * completed steps. The history puts the flags on the user, but the steps are stored nowhere. Each
 * query runs the checks of isDone against the store, so a step is open again once nothing fulfils
 * it any more.
 */
import type { Types } from "~/generated/api";
import { isPhysical } from "../cards/cards";
import type { Feature, Fields } from "../features";
import type { Store } from "../store";
import { isComplete } from "../transactions/completeness";

type User = Types["User"];

/** Everybody but the new employee has answered whatever is asked after the sign-in. */
export const history: Feature["history"] = (store) => {
  const newEmployee = store.entity("User", 16);
  // Null stands for a question not yet answered, false for a no.
  for (const user of store.all("User")) user.smsOptIn = user === newEmployee ? null : false;
  const flags = ["dobPrompt", "addressPrompt", "firstVirtualCard"];
  newEmployee.promptFlags = flags.map((name) => ({ name, variant: "enabled" }));
};

/** What is done follows from what there is: nobody ticks anything off. */
const isDone: { [step: string]: (store: Store, user: User) => boolean } = {
  // An order is enough, even while there is no card yet.
  ORDER_CARD: (store, user) =>
    store.all("Card").some((card) => card.user === user && isPhysical(card)) ||
    store.all("CardOrder").some((order) => order.user === user),
  CREATE_VIRTUAL_CARD: (store, user) => store.all("Card").some((card) => card.user === user && !isPhysical(card)),
  COMPLETE_TRANSACTION: (store, user) =>
    store
      .all("Transaction")
      .some((purchase) => purchase.user === user && purchase.type !== "DECLINE" && isComplete(store, purchase)),
  CONNECT_BANK: (store, { company }) => store.all("BankAccount").some((account) => account.company === company),
  CREATE_BUDGET: (store, { company }) => store.all("Budget").some((budget) => budget.company === company),
  // The user counts too, so a company of one gives 1 > 1 and the step stays open.
  INVITE_PEOPLE: (store, { company }) => store.all("User").filter((user) => user.company === company).length > 1,
};

function guideOf({ companyAdmin, primaryRole }: User) {
  // Comes first, so an admin who is also a bookkeeper gets the admin's guide.
  if (companyAdmin) return "ADMIN_UNSECURED_LINE_OF_CREDIT";
  return primaryRole === "BOOKKEEPER" ? "BOOK_KEEPER_UNSECURED_LINE_OF_CREDIT" : "MEMBER_UNSECURED_LINE_OF_CREDIT";
}

export const fields: Fields = {
  User: {
    // Others get an empty list rather than an error, so a query for several people still succeeds.
    promptFlags: (person, _, { user }) => (person === user ? (person.promptFlags ?? []) : []),
    onboardingGuideState: (person, _, { store }) => ({
      guideType: guideOf(person),
      completedSteps: Object.keys(isDone)
        .filter((step) => isDone[step]!(store, person))
        .map((step) => ({ step })),
    }),
  },
};
