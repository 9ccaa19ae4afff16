import { useShowToast } from "../alerts";
import { useLazyQuery } from "../graphql/useLazyQuery";
import { openScreen } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { AddressDeliverabilityStatus, SuggestedAddressAction } from "../schemaEnums";
import { type Address, type AddressType, addressesAreDifferent, formatLobAddress } from "./addressFormats";
import { ADDRESS_DELIVERABILITY_QUERY } from "./addressQueries";
import { useAddress } from "./useAddress";
import { type CheckedAddress, checkFailed, checkVariables } from "./useAddressCheck";

type SetAddress = (address: CheckedAddress) => void;

/** Asks whether mail reaches an address, and lets somebody choose between theirs and the one suggested. */
export function useAddressVerification() {
  const [checkDeliverability, { data, loading, error }] = useLazyQuery(ADDRESS_DELIVERABILITY_QUERY);
  const { companyAddress } = useAddress();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  // The earlier answer goes with the next check: screens act on each one that comes, also on the same one again.
  const { deliverability, components } = (!loading && data?.validateAddressablePayload) || {};
  const suggestion = formatLobAddress(components ?? {});

  /** First step: a verified address is taken as it is, any other one is checked. */
  async function onPressCheckAddress(
    address: Address,
    setSelectedAddress: SetAddress,
    setExistingAddressToShip: SetAddress,
  ) {
    if (address.verified) {
      setExistingAddressToShip({ ...address });
      setSelectedAddress({ ...address });
      goBack();
      return;
    }
    const answer = await checkDeliverability({ variables: checkVariables(address) });
    if (!answer.data?.validateAddressablePayload?.components) showToast(checkFailed);
  }

  /** Second step, once the answer is there: an address that raises no question is taken at once. */
  function onDeliverabilityChange(
    address: Address,
    selectedAddressType: AddressType,
    setExistingAddressToShip: SetAddress,
    setSelectedAddress: SetAddress,
    userIdToSaveAddressTo?: string,
    existingAddressToShip?: Address,
  ) {
    const take = (chosen: CheckedAddress, suggestedAddress: SuggestedAddressAction) => {
      // An address that was entered anew in the meantime has been checked by itself.
      const checked = { deliverability, suggestedAddress, ...chosen };
      setSelectedAddress(checked);
      setExistingAddressToShip(checked);
      goBack();
    };
    if (deliverability === AddressDeliverabilityStatus.DELIVERABLE && !addressesAreDifferent(address, suggestion)) {
      take(address, SuggestedAddressAction.NOT_PROVIDED);
      return;
    }
    openScreen("VerifyAddressPopsheet", {
      address,
      existingAddressToShip,
      deliverability,
      suggestedAddress: suggestion,
      userIdToSaveAddressTo,
      companyAddress,
      selectedAddressType,
      onVerify: (chosen) =>
        take(
          chosen,
          addressesAreDifferent(address, chosen) ? SuggestedAddressAction.USED : SuggestedAddressAction.NOT_USED,
        ),
    });
  }

  return {
    checkDeliverability,
    loadingDeliverability: loading,
    deliverabilityError: error,
    deliverabilityData: data,
    lobDeliverability: deliverability,
    lobAddressComponents: components,
    lobAddress: suggestion,
    onPressCheckAddress,
    onDeliverabilityChange,
  };
}
