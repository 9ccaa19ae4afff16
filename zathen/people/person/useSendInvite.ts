/*
 * Joins one mutation to a question and two toasts. The hook returns a function that merely opens
 * the question; the mutation runs from the callback handed to that question, and a toast tells how
 * it went.
 */
import { ToastType, useQuestion, useShowAlerts } from "~/app/core/alerts";
import { nameWithin } from "~/app/core/formatting";
import { gql, useMutation } from "~/app/core/graphql";

export const SEND_INVITATION_MUTATION = gql<"SendInvitationMutation">`
  mutation SendInvitationMutation($input: SendInvitationInput!) {
    sendInvitation(input: $input) {
      user {
        id
      }
    }
  }
`;

export const useSendInviteMutation = () => useMutation(SEND_INVITATION_MUTATION);

/** Asks whether somebody is to be invited, and sends them the mail. */
export function useSendInvite(userId: string, displayName: string, hasBeenInvited: boolean): () => void {
  const ask = useQuestion();
  const { showToast } = useShowAlerts();
  const [sendInvitation] = useSendInviteMutation();
  const name = nameWithin(displayName);
  const title = hasBeenInvited ? "Resend invite" : "Send invite";
  // With `hasBeenInvited` the title and the answer read "Resend invite" and the question says
  // "resend". The flag changes the wording, not the input of the mutation.
  const text = `Do you want to ${hasBeenInvited ? "resend" : "send"} an invitation to ${name}?`;
  return () =>
    ask({ title, text, answer: title }, () =>
      sendInvitation(
        { userId },
        {
          onSuccess: () => showToast({ text: `${name} invited successfully.` }),
          onFailure: () => showToast({ text: "Failed to send invitation.", type: ToastType.ERROR }),
        },
      ),
    );
}
