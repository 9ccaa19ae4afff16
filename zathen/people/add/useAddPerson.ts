/*
 * Creates a person and, once that has succeeded, invites them if asked to and leads to their
 * profile. The two mutations are separate, so a failed invitation leaves the new person in place
 * and is reported by a toast only.
 */
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { gql, useMutation } from "~/app/core/graphql";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import type { CreateUserInput } from "~/generated/api";
import { useSendInviteMutation } from "../person/useSendInvite";

export const CREATE_USER_MUTATION = gql<"CreateUserMutation">`
  mutation CreateUserMutation($input: CreateUserInput!) {
    createUser(input: $input) {
      user {
        id
        displayName
        companyAdmin
        primaryRole
        roleAttributes
      }
    }
  }
`;

/** Adds somebody, invites them if that is wanted, and shows them. */
export function useAddPerson() {
  const { showToast, showCriticalAlert } = useShowAlerts();
  const { closeFlow } = useCoreNavigation();
  const [createUser] = useMutation(CREATE_USER_MUTATION);
  const [sendInvitation] = useSendInviteMutation();

  const invite = (userId: string) =>
    sendInvitation(
      { userId },
      {
        onSuccess: () => showToast({ text: "Invited successfully." }),
        onFailure: () => showToast({ text: "Invitation failed.", type: ToastType.ERROR }),
      },
    );

  return (input: CreateUserInput, isInvited: boolean) =>
    createUser(input, {
      // The invitation is started but not waited for. The flow is closed before the profile opens,
      // so the profile isn't opened on top of the form.
      onSuccess({ data }) {
        const userId = data?.createUser?.user?.id ?? "";
        if (isInvited) invite(userId);
        closeFlow();
        openScreen("profileDetailsScreen", { userId });
      },
      // The flow stays open here, so that what was typed can be corrected, for example an email
      // that is already in use.
      onFailure({ reason }) {
        showCriticalAlert({
          title: "Failed to add person",
          message: reason === "personExists" ? "A user with this email already exists." : "An unknown error occurred.",
        });
      },
    });
}
