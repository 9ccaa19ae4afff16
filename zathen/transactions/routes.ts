/*
 * Registers the screens of the transactions feature, in groups for the tab, for modals and for
 * overlays. Most entries hold a function with a dynamic import, so that a screen's code isn't
 * loaded along with this list. Filters, sharing and reminders are groups of their own, which
 * `flowOf` turns into single modal entries. The declaration at the end adds the groups to the
 * app-wide `Screens` type, so names and parameters are kept in one place.
 */
import { featureScreens, flowOf, type ScreensOf } from "~/app/core/navigation";
import { SharedFilterScreens } from "~/app/core/navigation/routes";

export const tabScreens = featureScreens("transactions", {
  transactions: {
    // The modules export their screens by name, so the promise is narrowed from the module to the
    // one component. The other loaders do the same.
    load: () => import("./TransactionsTabViewScreen").then((file) => file.TransactionsTabViewScreen),
    // Opened with other filters, as from a budget, it lies above the list that somebody was in.
    getId: ({ filters, variant }) => JSON.stringify([filters, variant]),
  },
  transactionDeclined: {
    load: () => import("./decline/DeclinedTransaction").then((file) => file.DeclinedTransaction),
    // Tells openings apart: another purchase gives another id, the same purchase the same one.
    getId: ({ transactionId }) => transactionId,
  },
  transactionTodosApproveDeny: () =>
    import("./todos/TransactionTodosApproveDenyScreen").then((file) => file.TransactionTodosApproveDenyScreen),
  transactionTodosIncomplete: {
    load: () =>
      import("./todos/TransactionTodosIncompleteScreen").then((file) => file.TransactionTodosIncompleteScreen),
    // A missing `isAssistant` and `false` both become "false" and so mean the same screen; only a
    // true one gives "true".
    getId: ({ isAssistant }) => String(!!isAssistant),
  },
  incompleteUserTransactions: {
    load: () => import("./todos/IncompleteUserTransactions").then((file) => file.IncompleteUserTransactions),
    getId: ({ userId }) => userId,
  },
});

/**
 * One module holds all three status pickers. Wrapped in a function, the import starts when a
 * picker is loaded and not when the routes are; later calls get the module that is already there.
 */
const statusPickers = () => import("./filters/statusPickers");

/**
 * These are the steps inside the `transactionFilters` modal, where they are joined with the shared
 * filter screens.
 */
const filterScreens = featureScreens("transactions", {
  filters: () => import("./filters/TransactionFilters").then((file) => file.TransactionFilters),
  transactionFiltersSelector: () =>
    import("./filters/TransactionFiltersSelector").then((file) => file.TransactionFiltersSelector),
  transactionFiltersDateRangePicker: () =>
    import("./filters/TransactionFiltersDateRangePicker").then((file) => file.TransactionFiltersDateRangePicker),
  transactionFiltersAmountRange: () =>
    import("./filters/TransactionFiltersAmountRange").then((file) => file.TransactionFiltersAmountRange),
  transactionFiltersApprovalStatus: () => statusPickers().then((file) => file.TransactionFiltersApprovalStatus),
  transactionFiltersReceiptStatus: () => statusPickers().then((file) => file.TransactionFiltersReceiptStatus),
  transactionFiltersSyncStatus: () => statusPickers().then((file) => file.TransactionFiltersSyncStatus),
});

/** Whatever else arrives meanwhile gets a screen of its own. */
const arrivalOf = ({ documents }: { documents: { uri: string }[] }) => documents.map(({ uri }) => uri).join();

/** What other apps, the camera and the app's icon bring in. */
const shareScreens = featureScreens("share", {
  shareSheetScreen: {
    // For documents with the uris `a` and `b`, `arrivalOf` gives "a,b". The order counts, so `b`
    // before `a` would be another arrival.
    load: () => import("./receipts/share/ShareSheetScreen").then((file) => file.ShareSheetScreen),
    getId: arrivalOf,
  },
  receiptScanScreen: {
    load: () => import("./receipts/match/ReceiptScanScreen").then((file) => file.ReceiptScanScreen),
    getId: arrivalOf,
  },
});

/**
 * Serves both choices below from one module, in the way of `statusPickers`.
 */
const reminderChoices = () => import("./reminders/ReminderChoices");

const reminderScreens = featureScreens("transactions", {
  reminderMessage: () => import("./reminders/ReminderMessage").then((file) => file.ReminderMessage),
  reminderManageSelections: () =>
    import("./reminders/ReminderManageSelections").then((file) => file.ReminderManageSelections),
  reminderQuickMessages: () => reminderChoices().then((file) => file.ReminderQuickMessages),
  reminderDeliveryType: () => reminderChoices().then((file) => file.ReminderDeliveryType),
});

/**
 * Has to come after the groups for filters, sharing and reminders: `flowOf` receives them while
 * this object is being built, and a `const` can't be read before its own line has run.
 */
const modalScreens = featureScreens("transactions", {
  transactionDetails: {
    load: () => import("./details/TransactionDetailsScreen").then((file) => file.TransactionDetailsScreen),
    getId: ({ transactionId }) => transactionId,
    isPage: true,
  },
  transactionDefaults: {
    load: () => import("./defaults/TransactionDefaults").then((file) => file.TransactionDefaults),
    isPage: true,
  },
  transactionFilters: { Component: flowOf(filterScreens, SharedFilterScreens) },
  transactionBudgetSelector: {
    load: () => import("./budget/TransactionBudgetSelector").then((file) => file.TransactionBudgetSelector),
    getId: ({ transactionId }) => transactionId,
  },
  transactionOcrDetails: {
    load: () => import("./receipts/match/TransactionOcrDetailsScreen").then((file) => file.TransactionOcrDetailsScreen),
    // Either half can change alone, the same file with another purchase or another file with the
    // same purchase, so the id needs both.
    getId: ({ transactionId, file }) => `${transactionId} ${file.uri}`,
    isPage: true,
  },
  transactionOcrNoMatch: {
    load: () => import("./receipts/match/TransactionOcrNoMatchScreen").then((file) => file.TransactionOcrNoMatchScreen),
    getId: ({ file }) => file.uri,
  },
  transactionsSelector: () => import("./lists/TransactionsSelector").then((file) => file.TransactionsSelector),
  share: { Component: flowOf(shareScreens, tabScreens) },
  MissingReceipt: () => import("./receipts/MissingReceipt").then((file) => file.MissingReceipt),
  transactionChildDetail: {
    load: () => import("./split/ChildTransactionDetail").then((file) => file.ChildTransactionDetail),
    getId: ({ transactionId }) => transactionId,
    isPage: true,
  },
  transactionSplitEdit: {
    load: () => import("./split/SplitEdit").then((file) => file.SplitEdit),
    getId: ({ transactionId }) => transactionId,
  },
  transactionReminder: { Component: flowOf(reminderScreens) },
  multiTransactionDetails: {
    load: () => import("./bulk/MultiTransactionDetails").then((file) => file.MultiTransactionDetails),
    // The order of the ids matters: `[a, b]` gives "a,b", while `[b, a]` gives "b,a" and thus
    // another id.
    getId: ({ transactionIds }) => transactionIds.join(),
  },
  multiTransactionReview: () => import("./review/MultiTransactionReview").then((file) => file.MultiTransactionReview),
});

/** The reason for a decline also opens over the purchase's page. */
export const modals = [...modalScreens, ...tabScreens.filter(({ name }) => name === "transactionDeclined")];

/**
 * None of these entries has a `getId`, so their parameters, such as the transactions to confirm,
 * don't set one opening apart from another.
 */
export const overlays = featureScreens("transactions", {
  emailDiscoverabilityBottomSheet: () =>
    import("./receipts/EmailDiscoverabilityBottomSheet").then((file) => file.EmailDiscoverabilityBottomSheet),
  missingRequirementsDialog: () =>
    import("./receipts/match/filingDialogs").then((file) => file.MissingRequirementsDialog),
  transactionLockedDialog: () => import("./receipts/match/filingDialogs").then((file) => file.TransactionLockedDialog),
  transactionLocationBottomSheet: () =>
    import("./location/TransactionLocationBottomSheet").then((file) => file.TransactionLocationBottomSheet),
  BillableSelect: () => import("./details/BillableSelect").then((file) => file.BillableSelect),
  defaultCustomTagDialog: () => import("./details/DefaultCustomTagDialog").then((file) => file.DefaultCustomTagDialog),
  // This confirmation is opened with an id and queries the purchase itself, while the one below is
  // handed the selected models, to which it adds nothing but the check for changes.
  transactionReviewConfirmation: () =>
    import("./review/TransactionReviewConfirmation").then((file) => file.TransactionReviewConfirmation),
  multiTransactionReviewConfirmation: () =>
    import("./review/MultiTransactionReviewConfirmation").then((file) => file.MultiTransactionReviewConfirmation),
});

/**
 * Declaration merging, which exists for the type checker alone and does nothing at run time. A new
 * group has to be added here as well. `modals` needs no line of its own, as its entries come from
 * `modalScreens` and `tabScreens`.
 */
declare module "~/app/core/navigation" {
  interface Screens
    extends ScreensOf<typeof tabScreens>,
      ScreensOf<typeof filterScreens>,
      ScreensOf<typeof shareScreens>,
      ScreensOf<typeof reminderScreens>,
      ScreensOf<typeof modalScreens>,
      ScreensOf<typeof overlays> {}
}
