/*
 * Offers the user's address, the company's and a freely typed one as the places a card can go to,
 * and hands the choice to the caller through setSelectedAddress. Pressing a stored address
 * remembers it and starts a check; when the components from that check arrive, an effect passes
 * them on together with the remembered address. A typed address comes back from its own form
 * instead. The selection itself lives with the caller, and this screen keeps only the last pressed
 * row.
 */
import { useEffect, useState } from "react";
import { AddressType, type CheckedAddress, useAddress, useAddressVerification } from "~/app/core/addresses";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import {
  Divider,
  ListItem,
  LoadingIndicator,
  NavArrowMode,
  SimpleSelectorCell,
  StyledText,
  useTheme,
} from "~/lumbrel/src";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";

type AddressPickerScreenProps = {
  selectedAddress?: CheckedAddress;
  setSelectedAddress(address: CheckedAddress): void;
  /** Whose address is offered beside the company's; without one, the user's own. */
  userId?: string;
  /** Several people get their cards at this address. */
  forCompany?: boolean;
  /** Who can keep an address that is typed here. */
  userIdToSaveAddressTo?: string;
};

/** Lets somebody choose where a card is sent. No address is taken that wasn't checked. */
export function AddressPickerScreen(props: AddressPickerScreenProps) {
  const { selectedAddress, setSelectedAddress, userId, forCompany = false, userIdToSaveAddressTo } = props;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { userAddress, companyAddress, formatAddress, getAddressOwner, loading } = useAddress(userId);
  const verification = useAddressVerification();
  const { onPressCheckAddress, onDeliverabilityChange, lobAddressComponents, loadingDeliverability } = verification;
  const [pressed, setPressed] = useState<{ address: CheckedAddress; type: AddressType }>();

  // Runs when the check delivers components, not on the press itself, which is why pressed is
  // missing from the dependencies. Without a pressed row there is no address to judge, and it does
  // nothing.
  useEffect(() => {
    if (!lobAddressComponents || !pressed) return;
    const { address, type } = pressed;
    onDeliverabilityChange(address, type, () => {}, setSelectedAddress, userIdToSaveAddressTo, address);
  }, [lobAddressComponents]);

  // The leading test matters: an address without an id would otherwise match a stored address that
  // is absent, since both ids are undefined, and would not show up as the other one.
  const isStored = !!selectedAddress?.id && [userAddress?.id, companyAddress?.id].includes(selectedAddress.id);
  const other = selectedAddress?.street1 && !isStored ? selectedAddress : undefined;
  // An address that has an id is not used to prefill the form; only one without an id is handed
  // back for further editing.
  const enterOther = () =>
    openScreen("ShippingAddressForm", {
      initialAddress: selectedAddress?.id ? undefined : selectedAddress,
      userIdToSaveAddressTo,
      userAddress,
      onDone(address) {
        setSelectedAddress(address);
        goBack();
      },
    });
  const stored = (address: CheckedAddress, type: AddressType) => (
    <AddressRow
      owner={getAddressOwner(address)}
      address={formatAddress(address)}
      isSelected={selectedAddress?.id === address.id}
      onPress={() => {
        // Must be remembered along with its type, because the effect that follows the check has no
        // other way to know which row was meant.
        setPressed({ address, type });
        void onPressCheckAddress(address, setSelectedAddress, () => {});
      }}
    />
  );
  // The company's address is enough to show the rows, even while the rest is loading. A running
  // deliverability check brings the spinner back and so keeps the rows from being pressed again.
  return (
    <FormScreen header={<SubPageHeader title="Shipping address" modal navigationDismiss={goBack} />}>
      {(loading && !companyAddress) || loadingDeliverability ? (
        <LoadingIndicator size="large" />
      ) : (
        <>
          {userAddress && !forCompany && stored(userAddress, AddressType.USER)}
          {companyAddress && stored(companyAddress, AddressType.COMPANY)}
          {other ? (
            <AddressRow
              owner="Other"
              address={`${getAddressOwner(other, forCompany)}\n${formatAddress(other)}`}
              isSelected
              onPress={enterOther}
            />
          ) : (
            <ListItem.Small
              title={<StyledText.BodyMedium color={colors.action}>Other</StyledText.BodyMedium>}
              navArrowMode={NavArrowMode.Visible}
              onPress={enterOther}
            />
          )}
        </>
      )}
    </FormScreen>
  );
}

type AddressRowProps = { owner: string; address: string; isSelected: boolean; onPress(): void };

const AddressRow = ({ owner, address, isSelected, onPress }: AddressRowProps) => (
  <>
    <PressableHighlight accessibilityRole="radio" accessibilityState={{ checked: isSelected }} onPress={onPress}>
      <SimpleSelectorCell text={owner} subtitleText={address} isSelected={isSelected} />
    </PressableHighlight>
    <Divider />
  </>
);
