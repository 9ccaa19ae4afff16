import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { AddressInputField, useAddressLimits } from "~/app/core/addresses";
import { ToastType, useShowToast } from "~/app/core/alerts";
import { FormScreen } from "~/app/core/components";
import { gql, useMutation, useQuery } from "~/app/core/graphql";
import { SubPageHeader } from "~/app/core/headers";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { CompanyAddressesFragment, UpdateCompanyWithAddressesInput } from "~/generated/api";
import { NavigationButton, SelectionField, ToggleInputField, useTheme } from "~/lumbrel/src";
import { validateBillingAddressLine } from "./billingStreet";
import { CompanyBlock, CompanyInfoBlockSectionHeader } from "./blocks";
import { addressOf, COMPANY_ADDRESSES_FRAGMENT, type CompanyAddress, isSameAddress } from "./companyAddress";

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
  const { data, instead } = useQuery(COMPANY_DETAILS_EDIT_QUERY, {
    isLoadedOnce: true,
  });
  const company = data?.currentUser?.company;
  if (company) return <CompanyInformationForm company={company} />;
  return (
    <FormScreen
      header={<SubPageHeader title="Edit company info" LeftComponent={<NavigationButton.Cancel onPress={goBack} />} />}
    >
      {instead}
    </FormScreen>
  );
}

const defaultTimezone = "US/Mountain";

function CompanyInformationForm({ company }: { company: CompanyAddressesFragment }) {
  const { colors } = useTheme();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const limits = useAddressLimits();
  const [stored] = useState(() => ({
    mailing: addressOf(company.mailingAddress),
    billing: addressOf(company.billingAddress),
    timezone: company.timezone,
  }));
  const [mailing, setMailing] = useState(stored.mailing);
  const [billing, setBilling] = useState(stored.billing);
  const [isMailingValid, setMailingValid] = useState(false);
  const [isBillingValid, setBillingValid] = useState(false);
  const [isSame, setSame] = useState(() => isSameAddress(mailing, billing));
  const [timezone, setTimezone] = useState(stored.timezone || defaultTimezone);
  const save = useSave(company.id);

  const newBilling = isSame ? mailing : billing;
  const newAddresses = {
    ...(!isSameAddress(mailing, stored.mailing) && mailingInput(mailing)),
    ...(!isSameAddress(newBilling, stored.billing) && billingInput(newBilling)),
  };
  const hasNewAddress = Object.keys(newAddresses).length > 0;
  const hasNewTimezone = timezone !== stored.timezone;
  const canSave = hasNewAddress ? isMailingValid && (isSame || isBillingValid) : hasNewTimezone;

  /** Says what is wrong with where the bills would go. */
  function refuses({ street1 }: CompanyAddress) {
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
          RightComponent={
            <NavigationButton.Save
              disabled={!canSave}
              onPress={() => {
                // What isn't sent stays: a colleague may have changed it meanwhile.
                const changes = { ...newAddresses, ...(hasNewTimezone && { timezone }) };
                if (!hasNewAddress) save("timezone", changes);
                else if (!refuses(newBilling)) save("company addresses", changes);
              }}
            />
          }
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
  const set = (part: keyof CompanyAddress) => (text: string) => onChange((before) => ({ ...before, [part]: text }));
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

const mailingInput = ({ street1, street2, city, state, zipCode }: CompanyAddress) => ({
  mailingStreet1: street1.trim(),
  mailingStreet2: street2.trim(),
  mailingCity: city.trim(),
  mailingState: state,
  mailingZipCode: zipCode,
  mailingCountry: "US",
});

const billingInput = ({ street1, street2, city, state, zipCode }: CompanyAddress) => ({
  billingStreet1: street1.trim(),
  billingStreet2: street2.trim(),
  billingCity: city.trim(),
  billingState: state,
  billingZipCode: zipCode,
  billingCountry: "US",
});

/** Saves what was changed and leaves the form, or says that it couldn't be saved. */
function useSave(id: string) {
  const { APM } = useFeatureAPM();
  const { goBack } = useCoreNavigation();
  const showToast = useShowToast();
  const [update] = useMutation(UPDATE_COMPANY_INFORMATION_MUTATION);
  const log = "Company - Company Information Edit";
  return (subject: string, changes: Omit<UpdateCompanyWithAddressesInput, "id">) =>
    update(
      { id, ...changes },
      {
        onSuccess() {
          goBack();
          showToast({ text: "Changes saved successfully." });
          void APM.log.info(`${log}: Successfully updated information`);
        },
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
