/** Addresses as people type, check and read them. */

export { AddressField } from "./AddressField";
export { AddressInputField, type PickedPlace } from "./AddressInputField";
export {
  AddressDeliverabilityStatus,
  AddressType,
  addressActionString,
  addressesAreDifferent,
  formatAddress,
  formatLobAddress,
  SuggestedAddressAction,
} from "./addressFormats";
export { defaultAddressWillBeUsed, userHasDismissedTooManyTimes } from "./addressPrompt";
export { ADDRESS_FRAGMENT, CURRENT_USER_COMPANY_MAILING_ADDRESS_QUERY } from "./addressQueries";
export { placeIdFor } from "./placeIdFor";
export { AddressAutoCompleteVariant } from "./placeSearch";
export { useAddress } from "./useAddress";
export type { CheckedAddress } from "./useAddressCheck";
export { useAddressCheck } from "./useAddressCheck";
export { useAddressLimits } from "./useAddressLimits";
export { useAddressVerification } from "./useAddressVerification";
