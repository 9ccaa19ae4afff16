/*
 * Lets a user edit a company's mailing address, billing address and timezone, and sends only the
 * parts that differ from what was on file when the form opened. The outer screen loads the company
 * and mounts the form, which keeps that first state as its baseline. On saving, the form checks
 * the billing street, asks the backend again, and compares a colleague's changes with its own. If
 * the two touch the same part, the user can start over from the current data; otherwise the
 * mutation runs and the form closes on success.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { AddressInputField, useAddressLimits } from "~/app/core/addresses";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { gql, useMutation, useQuery, useStillSo } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type {
  CompanyAddressesFragment,
  CompanyDetailsEditQuery,
  UpdateCompanyWithAddressesInput,
} from "~/generated/api";
import { NavigationButton, SelectionField, ToggleInputField, useTheme } from "~/lumbrel/src";
import { validateBillingAddressLine } from "./billingStreet";
import { CompanyBlock, CompanyInfoBlockSectionHeader } from "./blocks";
import { changesOf, informationOf, mailingInput } from "./changes";
import { COMPANY_ADDRESSES_FRAGMENT, type CompanyAddress, isSameAddress } from "./companyAddress";

export const COMPANY_DETAILS_EDIT_QUERY = gql<"CompanyDetailsEditQuery">`
  query CompanyDetailsEditQuery {
    currentUser {
      id
      company {
        id
        ...CompanyAddressesFragment
      }
    }
  }
  ${COMPANY_ADDRESSES_FRAGMENT}
`;

/**
 * The answer carries the same fragment that the form was loaded with, so it returns both addresses
 * in full with their ids.
 */
export const UPDATE_COMPANY_INFORMATION_MUTATION = gql<"UpdateCompanyInformationMutation">`
  mutation UpdateCompanyInformationMutation($input: UpdateCompanyWithAddressesInput!) {
    updateCompanyWithAddresses(input: $input) {
      company {
        id
        ...CompanyAddressesFragment
      }
    }
  }
  ${COMPANY_ADDRESSES_FRAGMENT}
`;

/** Corrects where the company is. */
export function CompanyInformationEditScreen() {
  const { goBack } = useCoreNavigation();
  // Serves as the form's key. Raising it makes React discard the form with all its state and mount
  // a new one, whose initial values are read from the company as it is by then.
  const [visit, setVisit] = useState(0);
  const { data, instead, refetch } = useQuery(COMPANY_DETAILS_EDIT_QUERY, {
    isLoadedOnce: true,
  });
  const company = data?.currentUser?.company;
  if (company) {
    const beginAnew = () => setVisit(visit + 1);
    return <CompanyInformationForm key={visit} {...{ company, refetch, beginAnew }} />;
  }
  return (
    <FormScreen
      header={<SubPageHeader title="Edit company info" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />}
    >
      {instead}
    </FormScreen>
  );
}

/**
 * Preselected for a company that has no timezone. It then differs from the stored value, so it
 * counts as a change and is sent with the next save.
 */
const defaultTimezone = "US/Mountain";

type CompanyInformationFormProps = {
  company: CompanyAddressesFragment;
  refetch(): Promise<{ data?: CompanyDetailsEditQuery }>;
  /** Shows what is on file now, in place of what was typed. */
  beginAnew(): void;
};

function CompanyInformationForm({ company, refetch, beginAnew }: CompanyInformationFormProps) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const limits = useAddressLimits();
  // Held in state so that a refetch, which may hand in a newer company, doesn't move the baseline.
  // The user's changes and a colleague's are both measured against it.
  const [stored] = useState(() => informationOf(company));
  const [mailing, setMailing] = useState(stored.mailing);
  const [billing, setBilling] = useState(stored.billing);
  // Both flags start as false and are set by the address fields. An address that isn't being sent
  // doesn't need its flag, so a new timezone alone can be saved.
  const [isMailingValid, setMailingValid] = useState(false);
  const [isBillingValid, setBillingValid] = useState(false);
  const [isSame, setSame] = useState(() => isSameAddress(mailing, billing));
  const [timezone, setTimezone] = useState(stored.timezone || defaultTimezone);
  const save = useSave(company.id);

  // While the switch is on, the mailing address stands in for the billing one. The billing state
  // itself is left alone, so switching off brings back what it held.
  const newBilling = isSame ? mailing : billing;
  const changes = changesOf(stored, { mailing, billing: newBilling, timezone });
  // An address is sent whole or not at all, so the presence of its city tells about all of its
  // parts, even if only the street was edited.
  const sendsBilling = "billingCity" in changes;
  // Bills that follow the mailing address are sent with it: a colleague may have changed either.
  const sendsMailing = "mailingCity" in changes || (isSame && sendsBilling);
  // With only a new timezone there is one change and no address to check, so Save is enabled.
  // Clearing the mailing city adds that address to the changes while it is invalid, and Save is
  // disabled. Bills that follow the mailing address rely on its validity, since their own fields
  // aren't on screen.
  const canSave =
    Object.keys(changes).length > 0 && (!sendsMailing || isMailingValid) && (!sendsBilling || isSame || isBillingValid);

  const isStillSo = useStillSo();
  async function saveAsSeen() {
    // Only a billing address about to be sent is checked. A post-office box already on file
    // therefore doesn't block a correction to the mailing address.
    if (sendsBilling && refuses(newBilling)) return;
    const sent = { ...changes, ...(sendsMailing && mailingInput(mailing)) };
    const isAsSeen = await isStillSo({
      ask: refetch,
      // Compares by field name what a colleague has changed since the form opened with what is
      // about to be sent. If they changed the timezone and this form sends only the billing
      // address, no name is shared and the save goes on. If they changed just the billing street,
      // all the billing names appear in theirs and the two collide. An answer without a company
      // counts as no change.
      isSo({ currentUser }) {
        const theirs = currentUser?.company ? changesOf(stored, informationOf(currentUser.company)) : {};
        return !Object.keys(sent).some((part) => part in theirs);
      },
      title: "Your company's information has changed",
      leave: beginAnew,
    });
    if (isAsSeen) save(sendsMailing || sendsBilling ? "company addresses" : "timezone", sent);
  }

  /** Says what is wrong with where the bills would go. */
  function refuses({ street1 }: CompanyAddress) {
    // Also used by the switch, so the message can appear before saving: turning it on with the
    // mailing street "PO Box 12" shows the error and leaves it off. Turning it off skips the
    // check.
    const problem = validateBillingAddressLine(street1);
    if (problem) showToast({ text: `${problem} in billing address.`, type: ToastType.ERROR });
    return !!problem;
  }
  return (
    <FormScreen
      backgroundColor={colors.alternateBackground}
      header={
        <SubPageHeader
          title="Edit company info"
          LeftComponent={<NavigationButton.Cancel onPress={goBack} />}
          RightComponent={<NavigationButton.Save disabled={!canSave} onPress={() => void saveAsSeen()} />}
        />
      }
    >
      <View style={{ height: 24 }} />
      <CompanyBlock companyName={company.name} />
      <CompanyInfoBlockSectionHeader sectionName="Mailing Address" />
      <AddressForm address={mailing} onChange={setMailing} onIsValidChange={setMailingValid} {...limits} />
      <ToggleInputField
        label="Use as billing address"
        value={isSame}
        onToggle={(wanted) => setSame(wanted && !refuses(mailing))}
        helpMessage={isSame && "Mailing address will be used for billing."}
        hideSeparator
      />
      {!isSame && (
        <>
          <CompanyInfoBlockSectionHeader sectionName="Billing Address" />
          <AddressForm address={billing} onChange={setBilling} onIsValidChange={setBillingValid} />
        </>
      )}
      <View style={{ height: 32 }} />
      <SelectionField
        label="Timezone"
        value={timezone}
        hideSeparator
        onPress={() => openScreen("TimezoneBottomSheet", { selectedTimezone: timezone, onChange: setTimezone })}
      />
    </FormScreen>
  );
}

type AddressFormProps = Partial<ComponentProps<typeof AddressInputField>> & {
  address: CompanyAddress;
  onChange(change: (before: CompanyAddress) => CompanyAddress): void;
};

function AddressForm({ address, onChange, ...form }: AddressFormProps) {
  // Passes an updater, not a finished address, so that several parts reported before the next
  // render build on one another instead of the last one undoing the rest.
  const set = (part: keyof CompanyAddress) => (text: string) => onChange((before) => ({ ...before, [part]: text }));
  // The caller's props are spread first, so the address, the country and the handlers given here
  // win over them.
  return (
    <AddressInputField
      {...form}
      {...address}
      country="USA"
      embedded
      onStreet1Changed={set("street1")}
      onStreet2Changed={set("street2")}
      onCityChanged={set("city")}
      onStateChanged={set("state")}
      onZipCodeChanged={set("zipCode")}
    />
  );
}

/** Saves what was changed and leaves the form, or says that it couldn't be saved. */
function useSave(id: string) {
  const { APM } = useFeatureAPM();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const [update] = useMutation(UPDATE_COMPANY_INFORMATION_MUTATION);
  const log = "Company - Company Information Edit";
  // The subject only words the failure message. The id is added here, so callers pass nothing but
  // the changed fields.
  return (subject: string, changes: Omit<UpdateCompanyWithAddressesInput, "id">) =>
    update(
      { id, ...changes },
      {
        onSuccess() {
          goBack();
          showToast({ text: "Changes saved successfully." });
          void APM.log.info(`${log}: Successfully updated information`);
        },
        // The form stays open with everything that was typed, so the user can try again; only
        // success leads back.
        onFailure(err) {
          showToast({
            text: `Unable to update ${subject}. Try again or contact support if issue persists.`,
            type: ToastType.ERROR,
          });
          void APM.log.warn(`${log}: Failed to update information`, { err });
        },
      },
    );
}
