/*
 * Offers a bank account and the security deposit as sources for automatic payments, and sends the
 * choice as soon as it is made. SettingsPage supplies the settings, PreferenceSelector reports the
 * chosen value along with its own onFailure, and closing turns that and the company's id into the
 * mutation's callbacks.
 */
import { gql, useMutation } from "~/app/core/graphql";
import { PreferenceSelector } from "./PreferenceSelector";
import { SettingsPage } from "./SettingsPage";
import { logsOf, useSettingsOutcome } from "./useSettingsOutcome";

export const SET_AUTODRAFT_PREFERENCE_MUTATION = gql<"SetAutodraftPreferenceMutation">`
  mutation SetAutodraftPreferenceMutation($input: SetAutodraftPreferenceInput!) {
    setAutodraftPreference(input: $input) {
      billingSettings {
        id
        autodraftPreference
      }
    }
  }
`;

/** Lets somebody choose from where automatic payments are drawn. */
export function AutodraftPaymentMethodSelector() {
  const [setPreference] = useMutation(SET_AUTODRAFT_PREFERENCE_MUTATION);
  const { closing } = useSettingsOutcome(logsOf("Update Autodraft Preference"));
  // The deposit is offered without a check here; the automatic payments screen opens this one only
  // where hasSecLoc is true.
  return (
    <SettingsPage title="Payment method">
      {({ corvenaUuid, accountDisplayName, autodraftPreference }) => (
        <PreferenceSelector
          selected={autodraftPreference}
          choices={[
            { value: "PAYMENT", title: accountDisplayName, heading: "Bank accounts" },
            { value: "DEPOSIT", title: "Security deposit", heading: "Other accounts" },
          ]}
          onChoose={(value, onFailure) =>
            setPreference(
              { companyCorvenaUuid: corvenaUuid, autodraftPreference: value },
              closing(corvenaUuid, onFailure),
            )
          }
        />
      )}
    </SettingsPage>
  );
}
