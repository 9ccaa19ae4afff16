import type { Types } from "~/generated/api";
import type { Entity } from "../store";

type Action = Exclude<keyof Types["CompanyPermittedActions"], "__typename">;

const forEverybody: Action[] = [
  "cardList",
  "cardManageVirtual",
  "reimbursementCreate",
  "rewardsPolicyView",
  "transactionCanDispute",
  "view",
  "viewBudgets",
  "viewOwnCards",
  "viewCorvenaTravelNav",
  "viewReferNav",
];

const forBudgetOwners: Action[] = [
  ...forEverybody,
  "budgetCreateBudgetWithinBudgetGroup",
  "budgetUpdate",
  "bulkApproveReimbursements",
  "bulkApproveTransactions",
  "bulkEditTransactionNotes",
  "bulkEditTransactionTags",
  "bulkTransactionNudge",
  "cardOverrideReceipt",
  "recieveAllocationRequests",
  "transactionReview",
  "userList",
  "viewAllocationRequests",
  "viewBudgetCards",
  "viewBudgetInsights",
];

const forBookkeepers: Action[] = [
  ...forEverybody,
  "budgetViewAll",
  "settingsViewTransactionSettings",
  "statementView",
  "transactionExportAll",
  "transactionReview",
  "transactionSync",
  "userList",
  "viewAllReimbursements",
  "viewAllTransactions",
  "viewBudgetInsights",
  "viewDeclinedTransactions",
  "viewPayments",
];

/** What a person may do in their company: administrators everything, the others what is listed. */
export function permittedActions(user: Entity<"User">): Types["CompanyPermittedActions"] {
  const { companyAdmin, budgetOwner, primaryRole } = user;
  const forOthers = primaryRole === "BOOKKEEPER" ? forBookkeepers : forEverybody;
  const listed: string[] = budgetOwner ? forBudgetOwners : forOthers;
  // Answers by name, so that the list of all actions stands in the contract alone.
  return new Proxy({}, { get: (_, action) => Boolean(companyAdmin) || listed.includes(String(action)) });
}

/** Whether somebody may do something in this company: in others than the one that they act for, they may do nothing. */
export const isPermitted = (user: Entity<"User">, company: Types["User"]["company"], action: Action): boolean =>
  user.company === company && Boolean(permittedActions(user)[action]);
