/*
 * Offers two uses for the company's transfers and saves the tapped one at once, without a Save
 * button. SettingsPage brings the stored preference, PreferenceSelector marks the tapped choice
 * and hands it to the mutation, and onFailure goes along into closing so that the mark can be
 * taken back.
 */
import { gql, useMutation } from "~/app/core/graphql";
import { PreferenceSelector } from "./PreferenceSelector";
import { SettingsPage } from "./SettingsPage";
import { logsOf, useSettingsOutcome } from "./useSettingsOutcome";

export const SET_PAY_INTO_PREFERENCE_MUTATION = gql<"SetPayIntoPreferenceMutation">`
  mutation SetPayIntoPreferenceMutation($input: SetPayIntoPreferenceInput!) {
    setPayIntoPreference(input: $input) {
      billingSettings {
        id
        autodraftPreference
        payIntoPreference
      }
    }
  }
`;

/** Lets somebody choose what the transfers are for that the company sends. */
export function WireAndACHSettingsSelector() {
  const [setPreference] = useMutation(SET_PAY_INTO_PREFERENCE_MUTATION);
  const { closing } = useSettingsOutcome(logsOf("Update Pay Into Preference"));
  // A missing preference counts as PAYMENT: Balance is marked, and tapping it sends nothing,
  // because PreferenceSelector ignores the selected value.
  return (
    <SettingsPage title="Wire & ACH settings">
      {({ corvenaUuid, payIntoPreference }) => (
        <PreferenceSelector
          selected={payIntoPreference ?? "PAYMENT"}
          choices={[
            {
              value: "PAYMENT",
              title: "Balance",
              subtitle: "Will decrease the amount you owe.",
              heading: "Apply all transfers to:",
            },
            { value: "DEPOSIT", title: "Security deposit", subtitle: "Will increase your overall credit limit." },
          ]}
          onChoose={(value, onFailure) =>
            setPreference(
              { companyCorvenaUuid: corvenaUuid, payIntoPreference: value },
              closing(corvenaUuid, onFailure),
            )
          }
        />
      )}
    </SettingsPage>
  );
}
