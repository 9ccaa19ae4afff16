/*
 * Collects what is needed to order physical cards, for oneself, for a given holder or for several
 * chosen people, and either places the order or reports it to a surrounding dispute. State holds
 * only what somebody entered; the shipping method, the contact name, the validity and the final
 * cardParams are derived from it on each render. The people come first in that chain, since they
 * decide whose address can be offered, and the address in turn can override the shipping method.
 * Outside a dispute the footer submits the result, while in a dispute an effect passes it on.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { type CheckedAddress, useAddress, useAddressLimits } from "~/app/core/addresses";
import { useShowAlerts } from "~/app/core/alerts";
import { TrackBudgetEvent } from "~/app/core/analytics";
import { CardReorderType } from "~/app/core/appEnums";
import { frozenReasonFlags } from "~/app/core/cards";
import { FormScreen } from "~/app/core/components";
import { PhoneNumberField } from "~/app/core/fields";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import { SelectPeopleField } from "~/app/core/people";
import { ActivationStatus, ShippingOrderCode } from "~/app/core/schemaEnums";
import { addressProblem, cardParamsOf, useShippingMethods } from "~/app/core/shipping";
import type { CardOrderUserFragment, PhysicalCardParams } from "~/generated/api";
import {
  FieldSection,
  FooterButton,
  FooterButtonType,
  NavigationButton,
  SelectionField,
  Text,
  ToggleInputField,
  useTheme,
} from "~/lumbrel/src";
import { NextCardNotes } from "./NextCardNotes";
import { useOrderCards } from "./useOrderCards";

export type CardOrderFormProps = {
  type?: CardReorderType;
  /** Whoever the order is for, unless people are chosen here. */
  holder: CardOrderUserFragment;
  /** Somebody orders for the holder. */
  isPreselected: boolean;
  /** The old card was lost to fraud: the new one comes fast and for free. */
  isFraud?: boolean;
  /** The form is a step of a dispute, and hears of each change in place of ordering. */
  isDispute?: boolean;
  /**
   * Also called while the input is incomplete, so the receiver has to go by canContinue and not by
   * the mere arrival of cardParams.
   */
  onUpdateCardInput?(cardParams: PhysicalCardParams, canContinue: boolean): void;
};

const noPhone = { number: "", isValid: false };

export function CardOrderForm({
  type = CardReorderType.PERSONAL,
  holder,
  isPreselected,
  ...props
}: CardOrderFormProps) {
  const { isFraud = false, isDispute = false, onUpdateCardInput } = props;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast } = useShowAlerts();
  const isForOthers = type === CardReorderType.MANAGER;
  // Includes cards that are canceled or not yet activated, which is enough to title the form as a
  // replacement but not to name a card as lost.
  const oldCards = (holder.allCards?.edges ?? []).flatMap(({ node }) => node ?? []);
  /** The only one that can be lost: others are still in the mail, or canceled. */
  const usedCard = oldCards.find(
    ({ activationStatus, frozenReason }) =>
      activationStatus === ActivationStatus.ACTIVATED && !frozenReasonFlags(frozenReason).isCancelled,
  );

  const [isLost, setIsLost] = useState(false);
  // Starts with the holder in a personal order or when somebody orders for them. Only a manager's
  // open order starts empty, and it can't be submitted until people are chosen.
  const [people, setPeople] = useState<readonly { id: string; displayName: string | null }[]>(
    isPreselected || !isForOthers ? [holder] : [],
  );
  const [address, setAddress] = useState<CheckedAddress>();
  const [wantsMessages, setWantsMessages] = useState(false);
  const [phone, setPhone] = useState(noPhone);

  /** The only one whose own address can be meant. */
  const addressee = people.length === 1 ? people[0] : undefined;
  const { companyAddress, checkIsPoBox, formatAddress, getAddressOwner } = useAddress(addressee?.id);
  const limits = useAddressLimits();
  const { shippingMethods, poBoxShippingMethod, fraudShippingMethod, isVisa, ...shipping } = useShippingMethods();
  const isPoBox = checkIsPoBox(address?.street1 ?? "");
  // In a fraud case the fraud method, if there is one, goes before the chosen one.
  const usualMethod = (isFraud && fraudShippingMethod) || shipping.shippingMethod;
  // A PO box needs a method that serves it. If the usual one doesn't, the PO box method steps in,
  // then the first of the list, then null. As this is derived and not stored, going back to a
  // street address brings the usual method back by itself.
  const method = isPoBox && !usualMethod?.forPoBox ? (poBoxShippingMethod ?? shippingMethods[0] ?? null) : usualMethod;

  // Expedited orders get no messages. The switch may still be on from before, so needsPhone asks
  // for both; otherwise a hidden phone field could block the order.
  const sendsMessages = method?.orderCode !== ShippingOrderCode.WEX_EXPEDITE;
  const needsPhone = wantsMessages && sendsMessages;
  const problem = address && addressProblem(address, limits);
  // An empty number is refused even if the field reports it as valid. Without messages, the phone
  // doesn't matter at all.
  const canContinue =
    !!address && !problem && people.length > 0 && (!needsPhone || (phone.isValid && phone.number !== ""));
  // With no single addressee, because nobody or several people are chosen, the owner is asked for
  // in the company's sense.
  const addressOwner = address ? getAddressOwner(address, !addressee) : "";
  // At the company, too, the letter is for whoever the card is ordered for.
  const contactName = (isPreselected && holder.displayName) || addressOwner;
  const phoneNumber = needsPhone ? phone.number : "";
  // Stays undefined until there is an address, which is what submit and the effect below test for.
  const cardParams = address && cardParamsOf({ address, method, contactName, phoneNumber, isVisa });
  // Lists the parts and not cardParams, which is computed anew on each render: if that gave a new
  // object each time, a receiver that stores it and renders again would set off the effect without
  // end.
  useEffect(() => {
    if (isDispute && cardParams) onUpdateCardInput?.(cardParams, canContinue);
  }, [address, method, contactName, phoneNumber, canContinue]);

  // Goes back first, so that it is the form that closes and not the sheet opened after it.
  const order = useOrderCards(() => {
    goBack();
    if (isFraud) openScreen("threeDsNewCardOrderedSheet");
    else showToast({ text: "Card order successful!" });
  });
  // An old card that is already frozen is left out, while one in use is named by its id. For
  // example, with usedCard "c1" not frozen, "c1" is sent; once it is frozen, or if there is no
  // used card, oldCardId is undefined. The fee is waived for fraud only.
  const submit = () =>
    cardParams &&
    order({
      cardParams,
      userIds: people.map(({ id }) => id),
      isForOthers,
      isLost,
      oldCardId: usedCard?.frozen ? undefined : usedCard?.id, // why it was stopped still counts
      waiveFee: isFraud,
    });

  // If Ann's home is selected and Ben is added, the address is cleared and has to be chosen again.
  // The company's address survives any change of people, as it suits them all.
  function changePeople(chosen: typeof people) {
    setPeople(chosen);
    TrackBudgetEvent.OwnersChanged({ count: chosen.length });
    // Somebody's home is no place for other people's cards.
    if (address?.id !== companyAddress?.id) setAddress(undefined);
  }
  // Only a single addressee is offered an own address and can have a typed one saved. For several
  // people, or none yet, the picker leaves out the personal address.
  const chooseAddress = () =>
    openScreen("addressPickerScreen", {
      selectedAddress: address,
      setSelectedAddress: setAddress,
      userId: addressee?.id,
      userIdToSaveAddressTo: addressee?.id,
      forCompany: !addressee,
    });

  const ownTitle = oldCards.length > 0 ? "Replace card" : "Order card";
  // In a dispute the surrounding step has to supply the header and the way forward, so both bars
  // are left out here. The switch for a lost card is hidden then too, and in a fraud case;
  // otherwise it shows for a manager's open order or when the holder has a card in use.
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={
        !isDispute && (
          <SubPageHeader
            title={isForOthers ? "Order cards" : ownTitle}
            subtitle={isPreselected ? holder.displayName : undefined}
            LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
          />
        )
      }
      footer={
        !isDispute && (
          <FooterButton
            type={FooterButtonType.ACTION}
            label="Submit order"
            testID="submit button confirm"
            disabled={!canContinue}
            onPress={submit}
          />
        )
      }
    >
      <NextCardNotes people={people} isReader={!isForOthers && !isPreselected} />
      {!isDispute && !isFraud && ((isForOthers && !isPreselected) || usedCard) && (
        <FieldSection>
          <ToggleInputField
            label="Card lost or stolen"
            helpMessage="If your card has been lost or stolen then we will freeze the card to halt any fraudulent activity immediately."
            value={isLost}
            onToggle={setIsLost}
            hideSeparator
          />
        </FieldSection>
      )}
      {isForOthers && (
        <FieldSection>
          <SelectPeopleField
            title="People"
            selectedPeople={people}
            onPeopleChange={changePeople}
            locked={isPreselected}
            required={people.length === 0}
            hideSeparator
          />
        </FieldSection>
      )}
      <FieldSection title="Shipping information" required>
        {isForOthers && (
          <SelectionField
            label="Shipping method"
            value={
              method && (
                <Text.FieldValueStandard style={styles.atEnd}>
                  {`${method.shippingSpeedType}\n(${method.duration})`}
                </Text.FieldValueStandard>
              )
            }
            subValue={method?.fee}
            onPress={() =>
              openScreen("shippingMethodBottomSheet", {
                selectedMethod: method,
                isPoBox,
                isFraud,
                onChange: shipping.setShippingMethod,
              })
            }
          />
        )}
        <SelectionField
          label="Shipping address"
          placeholder="Select an address"
          value={address && addressOwner}
          subValue={address && <Text.Caption style={styles.atEnd}>{formatAddress(address)}</Text.Caption>}
          hideSeparator
          onPress={chooseAddress}
        />
        {problem && (
          <Text.Caption color={colors.danger} style={styles.note}>
            {problem}
          </Text.Caption>
        )}
        {isPoBox && poBoxShippingMethod && (
          <Text.Caption style={styles.note}>
            {`*Please be aware that all PO Box orders will be fulfilled by USPS and will arrive in ${poBoxShippingMethod.duration}.`}
          </Text.Caption>
        )}
      </FieldSection>
      {sendsMessages && (
        <FieldSection>
          <ToggleInputField
            label="Enable SMS notifications"
            helpMessage="Yes, I would like to receive shipping updates via text message about this card order."
            value={wantsMessages}
            onToggle={(wants) => {
              setWantsMessages(wants);
              // Cleared on every switch, so turning messages off and on again starts with an
              // empty, invalid number and the order waits for a new one.
              setPhone(noPhone);
            }}
            hideSeparator={!wantsMessages}
          />
          {wantsMessages && (
            <PhoneNumberField
              hideCountryCode
              hideSeparator
              inline
              placeholder="Enter number"
              value={phone.number}
              onChange={(number, isValid) => setPhone({ number, isValid })}
            />
          )}
        </FieldSection>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  atEnd: { maxWidth: 175, textAlign: "right" },
  note: { paddingHorizontal: 24, paddingBottom: 16 },
});
