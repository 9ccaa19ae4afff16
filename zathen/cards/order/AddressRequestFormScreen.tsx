/*
 * Asks for a mailing address and stores the answer on the user, as an address of their own or as
 * the choice of the company's. The outer screen waits for the user's id and then mounts the form,
 * which copies the user's data into local state once. Saving, cancelling and the company switch
 * meet in save and close, and close leaves the screen before it reports the outcome. With
 * autoSaveCompany the switch saves at once, and cancelling can turn into choosing the company's
 * address.
 */
import { mapValues } from "es-toolkit";
import { useState } from "react";
import {
  AddressField,
  AddressInputField,
  defaultAddressWillBeUsed,
  type PickedPlace,
  placeIdFor,
  useAddress,
  useAddressLimits,
  userHasDismissedTooManyTimes,
} from "~/app/core/addresses";
import { useShowAlerts } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { LockedScreen, useCoreNavigation } from "~/app/core/navigation";
import { useUpdateUser } from "~/app/core/people";
import { FieldSection, LoadingIndicator, NavigationButton, ToggleInputField, useTheme } from "~/lumbrel/src";

type AddressRequestFormScreenProps = {
  title?: string;
  /** Runs once the form has gone, in whichever way; `hasOwnAddress` when an address of their own was saved. */
  onClose?(hasOwnAddress: boolean): void;
  /** The company's address is taken as soon as somebody chooses it, or leaves the form once too often. */
  autoSaveCompany?: boolean;
};

/** Asks somebody where their mail is to go: to an address of their own, or to their company's. */
export function AddressRequestFormScreen({
  title = "Mailing Address",
  onClose,
  ...props
}: AddressRequestFormScreenProps) {
  const { goBack } = useCoreNavigation();
  const user = useAddress();
  const close = (hasOwnAddress = false) => {
    goBack();
    onClose?.(hasOwnAddress);
  };
  // The form reads the user only in its initial state, so mounting it earlier would leave it with
  // blank values that later data doesn't fill. Until then Cancel still works and reports no
  // address of their own.
  if (user.currentUserId) return <AddressRequestForm {...props} title={title} user={user} close={close} />;
  return (
    <FormScreen
      header={<SubPageHeader title={title} LeftComponent={<NavigationButton.Cancel onPress={() => close()} />} />}
    >
      <LoadingIndicator size="large" />
    </FormScreen>
  );
}

export const LockedAddressRequestFormScreen = (props: AddressRequestFormScreenProps) => (
  <LockedScreen>
    <AddressRequestFormScreen {...props} />
  </LockedScreen>
);

type FormProps = Pick<AddressRequestFormScreenProps, "title" | "autoSaveCompany"> & {
  user: ReturnType<typeof useAddress>;
  close(hasOwnAddress?: boolean): void;
};

/**
 * Its keys decide which parts of an address are copied, trimmed and sent.
 */
const noFields = { street1: "", street2: "", city: "", state: "", zipCode: "" };

function AddressRequestForm({ title, autoSaveCompany, user, close }: FormProps) {
  const { userAddress, companyAddress, getAddressOwner, currentUserId = "" } = user;
  const { colors } = useTheme();
  const { showCriticalAlert } = useShowAlerts();
  const [updateUser, { loading: isSaving }] = useUpdateUser();
  const [usesCompanys, setUsesCompanys] = useState(user.useCompanyMailingAddress);
  // Whoever has gone by their company's address finds their own again.
  const [fields, setFields] = useState(() =>
    mapValues(noFields, (_, part) => (usesCompanys && userAddress?.[part]) || ""),
  );
  // Kept apart from the fields, so that saving can hold the typed text against the place it was
  // picked from when the place id is determined.
  const [place, setPlace] = useState<Partial<PickedPlace>>({
    ...fields,
    googlePlaceId: userAddress?.googlePlaceId ?? "",
  });
  const [isValid, setIsValid] = useState(false);
  const change = (changed: Partial<typeof fields>) => setFields((before) => ({ ...before, ...changed }));

  // Takes the choice as an argument because choose calls it right after setting the state, when
  // usesCompanys still has its old value in this render. If the fields aren't valid, as with a
  // street but no city, only the choice is sent and the address parts are left out.
  function save(useCompanyMailingAddress: boolean) {
    const address = mapValues(fields, (text) => text.trim());
    const googlePlaceId = placeIdFor(address, place);
    // What is half typed must not take the place of the address on file.
    const own = isValid ? { ...address, country: "USA", googlePlaceId } : {};
    updateUser(
      { userId: currentUserId, useCompanyMailingAddress, ...own },
      {
        onSuccess() {
          // Saving an own address closes with true, and the company's without autoSaveCompany
          // closes with false. With autoSaveCompany the form stays until the alert is confirmed,
          // then closes with false.
          if (!useCompanyMailingAddress || !autoSaveCompany) return close(!useCompanyMailingAddress);
          showCriticalAlert({ ...defaultAddressWillBeUsed, onConfirm: () => close() });
        },
        onFailure() {
          showCriticalAlert({
            title: "Failed to save changes",
            message: "Please try again later by editing your user profile.",
          });
          close(); // there may be no other way out
        },
      },
    );
  }
  // Switching back to an own address only changes the state, as there may be nothing valid to save
  // yet; that waits for the Save button.
  function choose(isCompanys: boolean) {
    setUsesCompanys(isCompanys);
    if (isCompanys && autoSaveCompany) save(true);
  }
  async function cancel() {
    // The dismissals are looked up only if the company's address could be forced and isn't chosen
    // already. If the lookup fails, it counts as not too many, so that Cancel still closes the
    // form.
    const mustChoose =
      autoSaveCompany && !usesCompanys && (await userHasDismissedTooManyTimes(currentUserId).catch(() => false));
    if (mustChoose) choose(true);
    else close();
  }
  // Save is open to the company's address without further input, but to an own one only once the
  // fields are valid. While a save runs, both header buttons are disabled, so it can't be sent
  // twice from there.
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      isBusy={isSaving}
      header={
        <SubPageHeader
          title={title}
          LeftComponent={<NavigationButton.Cancel disabled={isSaving} onPress={() => void cancel()} />}
          RightComponent={
            <NavigationButton.Save
              disabled={isSaving || !(usesCompanys || isValid)}
              onPress={() => save(usesCompanys)}
            />
          }
        />
      }
    >
      <FieldSection>
        <AddressInputField
          {...fields}
          {...useAddressLimits()}
          embedded
          disableForm={usesCompanys}
          googlePlaceId={place.googlePlaceId}
          onStreet1Changed={(street1) => change({ street1 })}
          onStreet2Changed={(street2) => change({ street2 })}
          onCityChanged={(city) => change({ city })}
          onStateChanged={(state) => change({ state })}
          onZipCodeChanged={(zipCode) => change({ zipCode })}
          onGooglePlaceIdChanged={setPlace}
          onIsValidChange={setIsValid}
        />
      </FieldSection>
      <FieldSection>
        <ToggleInputField
          label="Use company address instead"
          value={usesCompanys}
          onToggle={choose}
          hideSeparator={!usesCompanys}
        />
        {usesCompanys && (
          <AddressField
            label="Company Mailing Address"
            name={getAddressOwner(companyAddress, true)}
            {...companyAddress}
            hideSeparator
          />
        )}
      </FieldSection>
    </FormScreen>
  );
}
