/*
 * Maps the path of a link to the function that opens its screen. openLink looks the path up and
 * calls the entry with a reader for the query's parameters, from which the entry takes the ids its
 * screen needs. A parameter that the link lacks reads as an empty string, so
 * /Transactions/incomplete without a userId opens transactionTodosIncomplete. Paths are matched
 * exactly, upper and lower case included, and one without an entry opens nothing.
 */
import { openInTab, openScreen } from "../core/navigation/openScreen";

/** The ids in a link. It hands nothing else to a screen, and each as text. */
type Ids = (name: string) => string;

/**
 * Two paths lead straight here, and transactionVerify uses it for what lies beneath its flow.
 */
const openNotifications = () => openInTab("HomeTab", ["home"], ["alerts"]);

/** The screens that links in e-mails, messages and notifications name, each over those that lead back from it. */
export const linkedScreens: { [path: string]: (id: Ids) => void } = {
  "/More/paymentBankAccounts": () => openInTab("BankAccountsTab", ["BankAccounts"]),
  "/More/paymentBankAccounts/accountDetails": (id) =>
    openInTab("BankAccountsTab", ["BankAccounts"], ["AccountDetailsScreen", { accountId: id("accountId") }]),
  "/More/paymentBankAccounts/PaymentAuthorizationForm": (id) =>
    openScreen("PaymentAuthorizationForm", { accountIds: id("accountIds") }),
  "/Budgets/all": () => openInTab("BudgetsTab", ["budgets", { initialTabIndex: 1 }]),
  "/budgetDetails": (id) =>
    openInTab(
      "BudgetsTab",
      ["budgets"],
      ["budgetPersonDetails", { allocationId: id("allocationId"), budgetId: id("budgetId"), cardId: id("cardId") }],
    ),
  "/Transactions": () => openInTab("TransactionsTab", ["transactions"]),
  "/Transactions/incomplete": (id) =>
    id("userId")
      ? openInTab("HomeTab", ["home"], ["incompleteUserTransactions", { userId: id("userId") }])
      : openInTab("HomeTab", ["home"], ["transactionTodosIncomplete"]),
  "/Transactions/transactionDetails": (id) => openScreen("transactionDetails", { transactionId: id("transactionId") }),
  "/Wallet": () => openInTab("CardsTab", ["walletScreen"]),
  "/Wallet/cardDetails": (id) =>
    openInTab("CardsTab", ["walletScreen"], ["cardDetailsScreen", { cardId: id("cardId") }]),
  "/Notifications": openNotifications,
  "/Alerts/actionCenter": openNotifications,
  "/Alerts/transactionVerify": (id) => {
    // The alerts have to be opened first: in the other order they would come after the flow
    // instead of lying under it.
    openNotifications();
    // The id belongs to the screen inside the flow, so it's nested in params next to that screen's
    // name.
    openScreen("transactionVerifyFlow", { screen: "transactionVerify", params: { alertId: id("alertId") } });
  },
  "/Reimbursements/reimbursementDetails": (id) =>
    openScreen("ReimbursementDetailFlow", {
      screen: "ReimbursementDetailsScreen",
      params: { reimbursementId: id("reimbursementId") },
    }),
  "/Company/statementDetails": (id) =>
    openInTab(
      "CompanyTab",
      ["Company", { selectedTab: 2 }],
      ["StatementDetailsScreen", { selectedStatementId: id("selectedStatementId") }],
    ),
  "/Company/companyProgramsSelectorBottomSheet": () => openScreen("CompanyProgramSelectorBottomSheet"),
  "/Todo": (id) =>
    id("toDoType") === "INCOMPLETE_TRANSACTION"
      ? openInTab("HomeTab", ["home"], ["transactionTodosIncomplete"])
      : openInTab("HomeTab", ["home"]),
};
