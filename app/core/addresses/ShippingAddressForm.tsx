/*
 * Edits a shipping address, has it checked and hands it to the caller. The typed fields live here
 * and are shown by the embedded address form. Done trims them and sends them to the check; a
 * deliverable address that matches its suggestion goes straight on, and anything else goes through
 * the verification sheet. Both ways meet in `finish`, which saves the address first if that was
 * asked for, then closes the screen and reports the result. If the check or the saving fails, the
 * form stays open with its contents.
 */
import { mapValues } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, DividerVariant } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { FieldSection } from "~/lumbrel/src/vessra/fields/FieldSection";
import { ToggleInputField } from "~/lumbrel/src/vessra/fields/ToggleInputField";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { useShowAlerts } from "../alerts";
import { FormScreen } from "../components/FormScreen";
import { SubPageHeader } from "../headers/SubPageHeader";
import { openScreen } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { AddressDeliverabilityStatus, SuggestedAddressAction } from "../schemaEnums";
import { useIsMounted } from "../screenHooks/useIsMounted";
import { AddressInputField } from "./AddressInputField";
import { type Address, addressesAreDifferent, emptyAddress } from "./addressFormats";
import { type CheckedAddress, checkFailed, useAddressCheck } from "./useAddressCheck";
import { useAddressLimits } from "./useAddressLimits";
import { useSaveAddress } from "./useSaveAddress";

export type ShippingAddressFormParams = {
  title?: string;
  initialAddress?: Address;
  /** Offers to keep the address as this person's, unless they have one. */
  userIdToSaveAddressTo?: string;
  userAddress?: Address;
  companyAddress?: Address;
  onCancel?(): void;
  onClose?(): void;
  /** Gets the address once the form has closed. */
  onDone?(address: CheckedAddress): void;
};

/**
 * Turns null and undefined into empty texts for the inputs and leaves out the rest of the address,
 * such as its id. The keys must match the props of `AddressInputField`, as the whole object is
 * spread into it.
 */
const fieldsOf = ({ street1, street2, city, state, zipCode, googlePlaceId }: Partial<Address> = {}) => ({
  street1: street1 ?? "",
  street2: street2 ?? "",
  city: city ?? "",
  state: state ?? "",
  zipCode: zipCode ?? "",
  googlePlaceId: googlePlaceId ?? "",
});

/** Takes an address to which a card can be sent. Nobody leaves it with one that wasn't checked. */
export function ShippingAddressForm(params: ShippingAddressFormParams) {
  const {
    title = "Shipping address",
    initialAddress,
    userIdToSaveAddressTo: userId,
    userAddress,
    companyAddress,
  } = params;
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const { showToast, showCriticalAlert } = useShowAlerts();
  const isMounted = useIsMounted();
  const [checkAddress, { loading: isChecking }] = useAddressCheck();
  const [saveAddress, { isSaving }] = useSaveAddress();
  // Read on the first render only; a later change of `initialAddress` doesn't overwrite what has
  // been typed.
  const [fields, setFields] = useState(() => fieldsOf(initialAddress));
  const [isValid, setValid] = useState(false);
  const [isKept, setKept] = useState(false);
  // Builds on the latest state, not on that of the last render. Picking a place calls several of
  // the handlers in a row, and each would otherwise undo the one before.
  const change = (changed: Partial<typeof fields>) => setFields((before) => ({ ...before, ...changed }));
  // The company address is recognised by identity: the caller has to pass the very same object
  // twice, as an equal copy would still be offered for saving.
  const canBeKept = !!userId && !userAddress && !(initialAddress && initialAddress === companyAddress);
  const isBusy = isChecking || isSaving;

  function close() {
    params.onClose?.();
    goBack();
  }

  // Leaving this way calls `onCancel`, then `onClose`, then goes back.
  function cancel() {
    params.onCancel?.();
    close();
  }

  function finish(address: CheckedAddress) {
    // The result keeps the id of the address the form was opened with, or has an empty one. When
    // the address is saved, the caller gets what the saving returned instead.
    const result = { ...address, id: initialAddress?.id ?? "" };
    if (!userId || !canBeKept || !isKept) {
      close();
      params.onDone?.(result);
      return;
    }
    // The form closes only after the saving has succeeded. On failure the alert appears over the
    // open form and `onDone` isn't called.
    saveAddress(userId, address, {
      onSaved(saved) {
        // Once the form is gone, `goBack` would leave whichever screen is showing by then.
        if (!isMounted()) return;
        close();
        params.onDone?.(saved);
      },
      onFailure: () =>
        showCriticalAlert({
          title: "Failed to save changes",
          message: "Please try again later by editing your user profile.",
        }),
    });
  }

  async function done() {
    // Only the copy that is checked and handed on is trimmed; the inputs keep the text as typed.
    const trimmed = mapValues(fields, (text) => text.trim());
    const entered: Address = {
      ...emptyAddress,
      ...trimmed,
      googlePlaceId: trimmed.googlePlaceId || null,
      verified: initialAddress?.verified ?? null,
    };
    // A check without a result becomes an empty object here and ends in the failure toast below.
    const { deliverability, suggestion } = (await checkAddress(entered)) ?? {};
    if (!isMounted()) return; // cancelled in the meantime
    if (!deliverability || !suggestion) return showToast(checkFailed);

    const isSuggested = !addressesAreDifferent(entered, suggestion);
    // There is nothing to ask when the address is deliverable and the suggestion says the same. A
    // deliverable address with a different suggestion still opens the sheet.
    if (deliverability === AddressDeliverabilityStatus.DELIVERABLE && isSuggested) {
      return finish({ ...entered, deliverability, suggestedAddress: SuggestedAddressAction.NOT_PROVIDED });
    }
    openScreen("VerifyAddressPopsheet", {
      address: entered,
      deliverability,
      suggestedAddress: suggestion,
      onVerify(chosen) {
        const { USED, NOT_USED } = SuggestedAddressAction;
        // Puts the chosen address into the form as well, so that it is what remains on screen if
        // the saving fails.
        change(fieldsOf(chosen));
        // What counts is the content, not which option was pressed: a choice that differs from the
        // entered address is marked as the used suggestion.
        finish({
          ...chosen,
          deliverability,
          suggestedAddress: addressesAreDifferent(entered, chosen) ? USED : NOT_USED,
        });
      },
    });
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.alternateBackground }]}>
      <SubPageHeader
        title={title}
        style={{ backgroundColor: colors.background }}
        LeftComponent={<NavigationButton.Cancel onPress={cancel} />}
        RightComponent={<NavigationButton.Done disabled={!isValid || isBusy} onPress={() => void done()} />}
      />
      <View style={styles.screen}>
        <FormScreen>
          <FieldSection>
            <AddressInputField
              {...fields}
              {...useAddressLimits()}
              embedded
              onStreet1Changed={(street1) => change({ street1 })}
              onStreet2Changed={(street2) => change({ street2 })}
              onCityChanged={(city) => change({ city })}
              onStateChanged={(state) => change({ state })}
              onZipCodeChanged={(zipCode) => change({ zipCode })}
              onGooglePlaceIdChanged={({ googlePlaceId }) => change({ googlePlaceId })}
              onIsValidChange={setValid}
            />
            {canBeKept && (
              <>
                <Divider variant={DividerVariant.INSET} />
                <ToggleInputField label="Save address" value={isKept} onToggle={setKept} hideSeparator />
              </>
            )}
          </FieldSection>
        </FormScreen>
        {isBusy && (
          <View style={styles.layer}>
            <View style={[StyleSheet.absoluteFill, styles.veil, { backgroundColor: colors.alternateBackground }]} />
            <LoadingIndicator size="large" />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  layer: StyleSheet.absoluteFill,
  veil: { opacity: 0.2 },
});
