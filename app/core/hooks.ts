/** The hooks that every feature uses, in one place, with the GraphQL documents that go with them. */

export { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
export { useKeyboard } from "~/lumbrel/src/interaction/useKeyboard";
// Addresses and shipping
export { formatAddress } from "./addresses/addressFormats";
export { ADDRESS_FRAGMENT, CURRENT_USER_COMPANY_MAILING_ADDRESS_QUERY } from "./addresses/addressQueries";
export { useAddress } from "./addresses/useAddress";
export type { CheckedAddress } from "./addresses/useAddressCheck";
export { useAddressLimits } from "./addresses/useAddressLimits";
export { useAddressVerification } from "./addresses/useAddressVerification";
// What somebody may do, and how they and their company stand
export { shouldAppUpdate } from "./appUpdate/availableUpdate";
// Budgets and cards
export { useBudgetOpener } from "./budgets/useBudgetOpener";
export {
  useDeleteCard,
  useFreezeUnfreezeCard,
  useRequestPhysicalCard,
  useUnblockCard,
  useUpdateBudgetCard,
} from "./cards/cardMutations";
export { useCardNumber } from "./cards/cardNumber";
export { useMarkTransactionAsFraud } from "./cards/fraudMutations";
export { useActivateBudget } from "./cards/useActivateBudget";
export { useCardReplacement } from "./cards/useCardReplacement";
export { useChangeCard } from "./cards/useChangeCard";
export { useFraudAlertInfo } from "./cards/useFraudAlertInfo";
export { useFeatureFlags } from "./featureFlags/useFeatureFlags";
export { useSendRequestFunds } from "./funds/useSendRequestFunds";
export { useUpdateUser } from "./people/useUpdateUser";
export { COMPANY_PERMITTED_ACTIONS_FRAGMENT } from "./permissions/companyPermittedActions";
export {
  UPDATED_USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  USER_HAS_RESTRICTED_PERMISSIONS_FRAGMENT,
  useRestrictedPermissions,
  useUpdatedRestrictedPermissions,
} from "./permissions/restrictedPermissions";
export { GET_COMPANY_DETAILS, useCompanyStatus } from "./permissions/useCompanyStatus";
export { GET_USER_FROZEN_STATUS_QUERY, useGetUserFrozenStatus } from "./permissions/useGetUserFrozenStatus";
export { GET_COMPANY_PERMITTED_ACTIONS, usePermittedActions } from "./permissions/usePermittedActions";
export { useResetMfa } from "./permissions/useResetMfa";
// Screens and what is on them
export {
  useBottomTabBarHeight,
  useBottomTabTapCount,
  useScrollToTopFlatList,
  useScrollToTopScrollView,
  useScrollToTopSectionList,
} from "./screenHooks/bottomTabs";
export { LoadingContext, useLoading, useLoadingContext } from "./screenHooks/loading";
export {
  MultiSelectProvider,
  type MultiSelectState,
  useMultiSelect,
  useMultiSelectContext,
} from "./screenHooks/multiSelect";
export {
  useBeforeRemove,
  useNavigationComponentDidAppear,
  useScreenFocusEffect,
  useScreenIsFocused,
  useScreenReturn,
} from "./screenHooks/screenFocus";
export { useAppState } from "./screenHooks/useAppState";
export { useInterval } from "./screenHooks/useInterval";
export { useIsMounted } from "./screenHooks/useIsMounted";
export { useOpenLink } from "./screenHooks/useOpenLink";
export { Network } from "./shipping/shippingMethod";
export { useShippingMethods } from "./shipping/useShippingMethods";
