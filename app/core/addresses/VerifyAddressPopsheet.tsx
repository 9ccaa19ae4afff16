/*
 * Lets somebody choose between the address they entered and, if it is deliverable, the suggested
 * one. Without a deliverable status the suggestion isn't shown, and editing is offered in its
 * place. The choice either goes straight to the caller or is first saved as the person's own
 * address, depending on whose address it is and how the sheet was opened. In both cases the sheet
 * is dismissed before `onVerify` runs, and a failed saving leaves it open for another try.
 */
import { type ReactNode, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { ToggleInputField } from "~/lumbrel/src/vessra/fields/ToggleInputField";
import { ItemSeparator } from "~/lumbrel/src/vessra/lists/ItemSeparator";
import { SimpleSelectorCell } from "~/lumbrel/src/vessra/lists/SimpleSelectorCell";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import type { OverlayHandle } from "~/lumbrel/src/vessra/modals/useRouteOverlay";
import { useShowAlerts } from "../alerts";
import { openScreen } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { AddressDeliverabilityStatus, SuggestedAddressAction } from "../schemaEnums";
import { type Address, AddressType, formatAddress } from "./addressFormats";
import type { AddressCheck, CheckedAddress } from "./useAddressCheck";
import { useSaveAddress } from "./useSaveAddress";

export type VerifyAddressParams = {
  /** As it was entered. */
  address: Address;
  deliverability: AddressCheck["deliverability"];
  suggestedAddress: Address;
  /** Gets the address that somebody has settled on, once the sheet has closed. */
  onVerify(address: CheckedAddress): void;
  /** A person's own address can be replaced by the suggestion. */
  selectedAddressType?: `${AddressType}`;
  userIdToSaveAddressTo?: string;
  /** Given by the form in which people change their address on file: whatever they settle on is saved there. */
  userChooseAddress?: boolean;
  /** "Edit address" opens a form in place of leading back to one. */
  existingAddressToShip?: unknown;
  companyAddress?: Address;
};

/**
 * Statuses without an entry here get one of the general texts in `Explanation`. Start and problem
 * are kept apart because only the problem is emphasised.
 */
const unitProblems: { [status in AddressDeliverabilityStatus]?: { start: string; problem: string } } = {
  DELIVERABLE_INCORRECT_UNIT: {
    start: "Our database shows that this address has an",
    problem: "invalid suite or apt number",
  },
  DELIVERABLE_MISSING_UNIT: {
    start: "Our database shows that this address is",
    problem: "missing a suite or apt number",
  },
  DELIVERABLE_UNNECESSARY_UNIT: {
    start: "Our database shows that this address likely",
    problem: "shouldn't have a suite or apt number",
  },
};

/** Asks somebody to settle on an address after its check has left a question. */
export function VerifyAddressPopsheet(props: VerifyAddressParams) {
  const { address, deliverability, suggestedAddress, onVerify, userIdToSaveAddressTo: userId } = props;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert } = useShowAlerts();
  const [saveAddress, { isSaving }] = useSaveAddress();
  const sheet = useRef<OverlayHandle>(null);

  const isDeliverable = deliverability === AddressDeliverabilityStatus.DELIVERABLE;
  // The suggestion is preselected when it can be shown. Otherwise this stays false, since the
  // option that sets it to true isn't rendered, and the entered address is the one in use.
  const [takesSuggestion, setTakesSuggestion] = useState(isDeliverable);
  const [updatesCurrent, setUpdatesCurrent] = useState(false);
  const isOnFile = props.selectedAddressType === AddressType.USER && !!userId;
  // What counts is that the prop was given, not its value: false turns the saving on as well.
  const isAlwaysSaved = isOnFile && props.userChooseAddress !== undefined;
  // The switch would be pointless where the address is saved anyway, and without a deliverable
  // status there is no suggestion to save.
  const offersUpdate = isOnFile && !isAlwaysSaved && isDeliverable;

  async function closeWith(chosen: CheckedAddress) {
    // The caller hears of the choice only if the dismissal reports success. Without a mounted
    // sheet the result is undefined, and nothing is reported either.
    if (await sheet.current?.dismiss()) onVerify(chosen);
  }

  function take() {
    const chosen = takesSuggestion ? suggestedAddress : address;
    // The switch keeps its value when somebody goes back to the entered address, where it is only
    // made inactive. The selection is therefore checked here again, or the entered address would
    // be saved.
    const isSaved = isAlwaysSaved || (offersUpdate && takesSuggestion && updatesCurrent);
    // A saved address implies a user id already; the second test lets the compiler know it too.
    if (!isSaved || !userId) return void closeWith(chosen);
    const { USED, NOT_USED, NOT_PROVIDED } = SuggestedAddressAction;
    // For a deliverable address this tells which option was taken. For other statuses it is passed
    // over in favour of `NOT_PROVIDED`, because no suggestion was on offer.
    const action = takesSuggestion ? USED : NOT_USED;
    // The sheet stays open while this runs, with its buttons disabled. On success `closeWith` gets
    // the saved address, not the one that was sent.
    saveAddress(
      userId,
      { ...chosen, deliverability, suggestedAddress: isDeliverable ? action : NOT_PROVIDED },
      {
        onSaved: closeWith,
        onFailure: () =>
          showCriticalAlert({
            title: "Failed to verify your address",
            message: "Please try again later by editing your user profile.",
          }),
      },
    );
  }

  async function edit() {
    const isClosed = await sheet.current?.dismiss();
    // Without an existing address to ship, closing the sheet is enough, as the form is still
    // beneath it.
    if (!isClosed || !props.existingAddressToShip) return;
    // The new form takes over this sheet's duty: its `onDone` is the caller's `onVerify`, so the
    // caller gets an address the same way on either path.
    openScreen("ShippingAddressForm", {
      initialAddress: address,
      userIdToSaveAddressTo: userId,
      companyAddress: props.companyAddress,
      onDone: onVerify,
    });
  }

  // Only one button stands out. If the address isn't deliverable, that is "Edit address", and this
  // one steps back to neutral.
  const UseButton = isDeliverable ? SentenceButton.Action : SentenceButton.Neutral;
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]}>
      <View style={styles.words}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">
          Verify delivery address
        </StyledText.TitleMediumEmphasis>
        <Explanation deliverability={deliverability} />
      </View>
      <Option
        name="Entered address"
        address={formatAddress(address)}
        isSelected={!takesSuggestion}
        onSelect={() => setTakesSuggestion(false)}
      />
      <ItemSeparator />
      {isDeliverable ? (
        <Option
          name="Suggested address"
          address={<Suggestion address={suggestedAddress} entered={address} />}
          isSelected={takesSuggestion}
          onSelect={() => setTakesSuggestion(true)}
        />
      ) : (
        <SentenceButton.Action disabled={isSaving} onPress={() => void edit()}>
          Edit address
        </SentenceButton.Action>
      )}
      {offersUpdate && (
        <View style={[styles.switch, { backgroundColor: colors.alternateBackground }]}>
          <ItemSeparator />
          <ToggleInputField
            label="Update current address"
            helpMessage="Change the current address you have on file with the suggested address selected above."
            backgroundColor={colors.alternateBackground}
            value={updatesCurrent}
            onToggle={setUpdatesCurrent}
            inactive={!takesSuggestion}
            hideSeparator
          />
        </View>
      )}
      <Divider />
      <UseButton disabled={isSaving} onPress={take}>
        Use this address
      </UseButton>
    </BottomSheet>
  );
}

function Explanation({ deliverability }: Pick<VerifyAddressParams, "deliverability">) {
  // A missing status skips the lookup and falls through to the general text.
  const unitProblem = deliverability && unitProblems[deliverability];
  if (unitProblem) {
    return (
      <StyledText.BodyMedium>
        {unitProblem.start} <StyledText.BodyMediumEmphasis>{unitProblem.problem}</StyledText.BodyMediumEmphasis>. We
        recommend editing your address before you proceed.
      </StyledText.BodyMedium>
    );
  }
  // An undeliverable address is shown alone, so its text asks for confirmation. The other text
  // speaks of selecting.
  return (
    <StyledText.BodyMedium>
      {deliverability === AddressDeliverabilityStatus.UNDELIVERABLE
        ? "We were unable to verify your address as entered. Please confirm this is the correct address."
        : "We were unable to verify your address as entered. Please select the correct address below."}
    </StyledText.BodyMedium>
  );
}

type OptionProps = { name: string; address: ReactNode; isSelected: boolean; onSelect(): void };

/**
 * The role and checked state on the outer element tell a screen reader what the cell shows by its
 * look.
 */
const Option = ({ name, address, isSelected, onSelect }: OptionProps) => (
  <PressableHighlight accessibilityRole="radio" accessibilityState={{ checked: isSelected }} onPress={onSelect}>
    <SimpleSelectorCell text={name} subtitleText={address} isSelected={isSelected} />
  </PressableHighlight>
);

/** The suggestion, with what differs from the entered address emphasised. */
function Suggestion({ address, entered }: { address: Address; entered: Address }) {
  // Null and an empty text count as the same, so a missing second line isn't taken for a
  // difference. Otherwise the comparison is exact: a suggested "12345-6789" is emphasised against
  // an entered "12345".
  const part = (field: "street2" | "city" | "state" | "zipCode") => {
    const isSame = (address[field] ?? "") === (entered[field] ?? "");
    const Part = isSame ? StyledText.BodySmall : StyledText.BodySmallEmphasis;
    return <Part>{address[field]}</Part>;
  };
  return (
    <StyledText.BodySmall>
      {address.street1} {part("street2")}
      {"\n"}
      {part("city")}, {part("state")} {part("zipCode")}
    </StyledText.BodySmall>
  );
}

const styles = StyleSheet.create({
  words: { gap: 8, padding: 24 },
  switch: { paddingBottom: 8 },
});
