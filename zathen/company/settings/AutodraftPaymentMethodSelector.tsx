import { gql, useMutation } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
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
  const { goBack } = useCoreNavigation();
  const [setPreference] = useMutation(SET_AUTODRAFT_PREFERENCE_MUTATION);
  const { succeeded, failed } = useSettingsOutcome(logsOf("Update Autodraft Preference"));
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
              {
                onSuccess() {
                  goBack();
                  succeeded(corvenaUuid);
                },
                onFailure(error) {
                  onFailure();
                  failed(corvenaUuid, error);
                },
              },
            )
          }
        />
      )}
    </SettingsPage>
  );
}
