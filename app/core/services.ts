/** The services that every feature uses, in one place. */

export { formatError, getErrorMessage } from "~/authentication/errors/errorText";
export { DevelopmentDebugger, DevelopmentDebuggerConfig } from "../configuration/developmentDebugger";
export {
  AddressDeliverabilityStatus,
  AddressType,
  addressActionString,
  addressesAreDifferent,
  formatLobAddress,
  SuggestedAddressAction,
} from "./addresses/addressFormats";
export { userHasDismissedTooManyTimes } from "./addresses/addressPrompt";
export { maybeUpdateApp } from "./appUpdate/availableUpdate";
export { semVerCompare, shouldCheckForUpdate } from "./appUpdate/versions";
export { BadgeHandler } from "./badge/BadgeHandler";
export { formatBudgetSelectorSections } from "./budgets/budgetSections";
export { cardActions } from "./cards/cardActions";
export { getMostRecentOrder, getSteps, latestScanEvent, shippingStatusOf } from "./cards/cardOrders";
export { frozenReasonFlags, frozenWithCompanyText } from "./cards/frozenReason";
export { tellSupport } from "./cards/useChangeCard";
export { CompanySwitcher } from "./companySwitcher/CompanySwitcher";
export { clearLRUCacheVictims } from "./documentCache/clearLRUCacheVictims";
export { FilePicker, photoPickerOptions } from "./filePicker/FilePicker";
export { PhotoPickerErrorCode } from "./filePicker/PhotoPickerErrorCode";
export { routeToPermissions } from "./filePicker/pickerAlerts";
export { requestCameraPermission } from "./filePicker/requestCameraPermission";
export { useDownloadFile, useShareFile } from "./fileSharing/fileSharing";
export {
  formatBankAccountAsterisks,
  formatBankAccountDots,
  getBankAccountInfo,
  getBankAccountInfoAsterisks,
  getRoutingNumber,
  ModalType,
} from "./formatting/bankAccount";
export {
  displayPhoneNumber,
  formatPhoneNumber,
  getRawNumber,
  validatePhoneNumber,
} from "./formatting/phoneNumber";
export { hexToRGBA, isDefined, validateEmail, validationErrorMessage } from "./formatting/values";
export { buildFinalEncodedUrl, getFileNameFromUrl, getUrlPath } from "./formatting/webAddress";
export {
  asyncStorageOnLogout,
  localBankNotInUSFlag,
  localBudgetHistoryFilters,
  localInsightsFilters,
  localPushNotification,
  localThreeDS,
} from "./records/localRecords";
export { clearAsyncData, getAsyncData, setAsyncData, subscribeToAsyncData } from "./records/versionedRecord";
export { ShareUtils } from "./sharedIn/ShareUtils";
