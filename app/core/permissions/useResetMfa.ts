/*
 * Returns a callback that asks for confirmation and sends the mutation only from the dialog's
 * confirm handler. Each finished request ends in a toast, for success or for failure.
 */
import { useCallback } from "react";
import { ResetIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/ResetIcon";
import { customText } from "../../configuration/registries";
import { ToastType, useShowAlerts } from "../alerts";
import { gql } from "../graphql/gql";
import { useMutation } from "../graphql/useMutation";

const RESET_MFA_FACTORS = gql<"ResetMFAFactors">`
  mutation ResetMFAFactors($input: ResetMfaFactorsInput!) {
    resetMfaFactors(input: $input) {
      success
    }
  }
`;

/** Lets somebody set up their second factor anew at the next login, once that is confirmed. */
export function useResetMfa(userId: string): () => void {
  const { showConfirmationDialog, showToast } = useShowAlerts();
  const [resetFactors] = useMutation(RESET_MFA_FACTORS);
  // The callback stays the same function until the user id or one of the functions from the hooks
  // changes.
  return useCallback(() => {
    const onFailure = () => showToast({ text: "Unable to reset MFA.", type: ToastType.ERROR });
    showConfirmationDialog({
      title: customText.core.mfa.resetWarning,
      confirmButtonLabel: "Reset MFA",
      confirmIcon: ResetIcon,
      onConfirm: () =>
        resetFactors(
          { userId },
          {
            // A request can go through and still not reset anything: success that is false, or
            // missing along with its data, gets the same toast as a failed request.
            onSuccess: ({ data }) =>
              data?.resetMfaFactors?.success ? showToast({ text: "MFA successfully reset." }) : onFailure(),
            onFailure,
          },
        ),
    });
  }, [userId, resetFactors, showConfirmationDialog, showToast]);
}
