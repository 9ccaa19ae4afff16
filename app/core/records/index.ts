/** Small records that the phone keeps for somebody. */

export {
  asyncStorageOnLogout,
  localBankNotInUSFlag,
  localBudgetHistoryFilters,
  localInsightsFilters,
  localInvitations,
  localPushNotification,
  localThreeDS,
} from "./localRecords";
export { clearAsyncData, getAsyncData, setAsyncData, subscribeToAsyncData } from "./versionedRecord";
