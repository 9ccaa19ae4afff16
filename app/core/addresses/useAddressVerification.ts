import { ToastType, useShowToast } from "../alerts";
import { useLazyQuery } from "../graphql/useLazyQuery";
import { wayTo } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { AddressDeliverabilityStatus, SuggestedAddressAction } from "../schemaEnums";
import { type Address, type AddressType, addressesAreDifferent, formatLobAddress } from "./addressFormats";
import { ADDRESS_DELIVERABILITY_QUERY } from "./addressQueries";
import { useAddress } from "./useAddress";

/** An address that somebody has settled on after the check. */
export type CheckedAddress = Address & {
  deliverability?: AddressDeliverabilityStatus | null;
  suggestedAddress?: SuggestedAddressAction;
};

type SetAddress = (address: CheckedAddress) => void;

/** Asks whether mail reaches an address, and lets somebody choose between theirs and the one suggested. */
export function useAddressVerification() {
  const [checkDeliverability, { data, loading, error }] = useLazyQuery(ADDRESS_DELIVERABILITY_QUERY, {
    fetchPolicy: "network-only",
  });
  const { companyAddress, companyId } = useAddress();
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
    const { street1, street2, city, state, zipCode } = address;
    const answer = await checkDeliverability({
      variables: {
        street1: street1 ?? "",
        street2: street2 ?? "",
        city: city ?? "",
        state: state ?? "",
        zipCode: zipCode ?? "",
      },
    });
    if (!answer.data?.validateAddressablePayload?.components) {
      showToast({ text: "This address could not be checked. Please try again.", type: ToastType.ERROR });
    }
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
    const take = (chosen: Address, suggestedAddress: SuggestedAddressAction) => {
      const checked = { ...chosen, deliverability, suggestedAddress };
      setSelectedAddress(checked);
      setExistingAddressToShip(checked);
      goBack();
    };
    if (deliverability === AddressDeliverabilityStatus.DELIVERABLE && !addressesAreDifferent(address, suggestion)) {
      take(address, SuggestedAddressAction.NOT_PROVIDED);
      return;
    }
    wayTo("VerifyAddressPopsheet")?.({
      companyId,
      address,
      existingAddressToShip,
      deliverability,
      suggestedAddress: suggestion,
      userIdToSaveAddressTo,
      companyAddress,
      selectedAddressType,
      onVerify: (chosen: Address) =>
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
