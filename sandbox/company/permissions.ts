import type { Types, UserRoleAttribute } from "~/generated/api";
import type { Entity } from "../store";

type Action = Exclude<keyof Types["CompanyPermittedActions"], "__typename">;

/**
 * "owner" is whoever owns a budget, "reader" whoever looks at all that a company does with its money: its auditors and
 * bookkeepers. The last ones are what a bookkeeper can be allowed beside their own work.
 */
type Role = "everybody" | "owner" | "reader" | "bookkeeper" | UserRoleAttribute;

/** Who may do what in their company beside its administrators, who may do all of it. */
const rights: { [action in Action]: Role[] } = {
  view: ["everybody"],
  viewCorvenaTravelNav: ["everybody"],
  viewReferNav: ["everybody"],
  viewLeaveMobileAppReviewNav: [],
  accessFullCompanyTools: [],
  viewCompanyDashboard: [],

  // People
  userList: ["owner", "reader"],
  createUsers: [],
  updateUser: [],
  updateUserRoles: [],
  updateAddressesUsers: [],

  // Cards. All people order their own.
  cardList: ["everybody"],
  viewOwnCards: ["everybody"],
  cardManageVirtual: ["everybody"],
  cardRequestPhysical: ["everybody"],
  cardOverrideReceipt: ["owner"],
  viewBudgetCards: ["owner"],
  cardBulkRequestPhysical: [],
  cardManagePhysical: [],
  cardOrderViewForCompany: [],

  // Budgets
  viewBudgets: ["everybody"],
  viewBudgetInsights: ["owner", "reader"],
  budgetViewAll: ["reader"],
  budgetUpdate: ["owner"],
  budgetCreateBudgetWithinBudgetGroup: ["owner"],
  budgetCreate: [],
  budgetCreateBudgetGroup: [],
  policyViewAutoFreezeCard: [],
  policyViewExemptUsers: [],

  // Requests for funds
  viewAllocationRequests: ["everybody"],
  recieveAllocationRequests: ["owner"],
  viewAllAllocationRequests: [],

  // Purchases
  transactionCanDispute: ["everybody"],
  transactionReview: ["owner", "bookkeeper"],
  bulkApproveTransactions: ["owner"],
  bulkEditTransactionNotes: ["owner", "bookkeeper"],
  bulkEditTransactionTags: ["owner", "bookkeeper"],
  bulkTransactionNudge: ["owner", "bookkeeper"],
  transactionLock: ["bookkeeper"],
  transactionSync: ["bookkeeper"],
  transactionExportAll: ["reader"],
  viewAllTransactions: ["reader"],
  viewDeclinedTransactions: ["reader"],
  bulkEditTransactionBudget: [],
  transactionUpdateBudgetDisregardingFunds: [],
  transactionViewStatusTag: [],
  toggleUserDefaults: [],

  // Rules that fill in purchases
  automatedRulesView: ["bookkeeper"],
  automatedRulesCreate: ["bookkeeper"],

  // Reimbursements
  reimbursementCreate: ["everybody"],
  bulkApproveReimbursements: ["owner"],
  viewAllReimbursements: ["reader"],

  // The company's credit, and what it pays
  viewCompanyCredit: ["owner", "reader"],
  viewCreditInfoSummary: ["reader"],
  viewPayments: ["reader"],
  statementView: ["reader"],
  viewAdjustments: ["reader"],
  viewFees: ["reader"],
  makeOffCyclePayment: ["BOOKKEEPER_MAKE_PAYMENT"],
  paymentSettingsView: [],
  requestCreditIncrease: [],
  securedLineView: [],
  sendTransferCreditMessage: [],
  viewBillPay: [],
  viewBillPayNav: [],

  // Bank accounts. Whoever pays chooses one.
  viewBankInfo: ["BOOKKEEPER_MAKE_PAYMENT"],
  bankAccountCreate: [],
  connectBankAccount: [],
  createMicroDepositBankAccount: [],

  // Rewards
  rewardsPolicyView: ["everybody"],
  rewardsRedemptionRedeem: [],

  // The company and its settings
  update: [],
  settingsView: [],
  settingsViewTransactionSettings: ["bookkeeper"],
  settingsEditCustomFields: ["BOOKKEEPER_TRANSACTION_SETTINGS"],
  settingsManageAccountingIntegrations: ["BOOKKEEPER_TRANSACTION_SETTINGS"],
  settingsEditBankAccountSettings: [],
  settingsEditGeneralSettings: [],
  settingsEditNotificationSettings: [],
  settingsEditReimbursementSettings: [],
  settingsEditTransactionReceiptSettings: [],
  settingsEditTransactionReviewSettings: [],
  settingsManagePayments: [],
  settingsUpdateVisaMigrationStatus: [],
};

function rolesOf({ budgetOwner, primaryRole, roleAttributes }: Types["User"]): Role[] {
  const ofOwner: Role[] = budgetOwner ? ["owner"] : [];
  const ofReader: Role[] = primaryRole === "AUDITOR" || primaryRole === "BOOKKEEPER" ? ["reader"] : [];
  const ofBookkeeper: Role[] = primaryRole === "BOOKKEEPER" ? ["bookkeeper", ...(roleAttributes ?? [])] : [];
  return ["everybody", ...ofOwner, ...ofReader, ...ofBookkeeper];
}

/** What a person may do in their company. */
export function permittedActions(user: Entity<"User">): Types["CompanyPermittedActions"] {
  const roles = rolesOf(user);
  const isAllowed = (action: Action) =>
    Boolean(user.companyAdmin) || rights[action].some((role) => roles.includes(role));
  // Answers when it is asked: hardly anybody wants to know all of them.
  return new Proxy({}, { get: (_, action) => action in rights && isAllowed(action as Action) });
}

/** Whether somebody may do something in this company: in others than the one that they act for, they may do nothing. */
export const isPermitted = (user: Entity<"User">, company: Types["User"]["company"], action: Action): boolean =>
  user.company === company && Boolean(permittedActions(user)[action]);
