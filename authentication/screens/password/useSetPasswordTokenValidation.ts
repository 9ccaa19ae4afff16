import { useEffect } from "react";
import { isInvitationExpired, UserState } from "~/app/core/userState";
import { Auth } from "../../Auth";
import { checkForNetworkError } from "../../errors/errorText";
import { handleAuthErrors } from "../../errors/handleAuthErrors";
import { getOstrelClient } from "../../graphql/client";
import { CURRENT_USER_SETUP_PASSWORD_QUERY } from "../../graphql/documents";
import type { AuthEvent } from "../../machine/events";
import { useSignInMachine } from "../../useSignInMachine";

/** An invitation is exchanged for the token that sets its person's first password. */
async function exchange(invitation: string): Promise<AuthEvent> {
  const { data } = await getOstrelClient().query({
    query: CURRENT_USER_SETUP_PASSWORD_QUERY,
    context: { headers: { "X-Invitation-Token": invitation } },
    fetchPolicy: "no-cache",
    errorPolicy: "none",
  });
  const { state, lastInvitedAt, registrationToken } = data?.currentUser ?? {};
  const isExpired = state === UserState.ONBOARDING && isInvitationExpired(lastInvitedAt);
  return registrationToken && !isExpired
    ? { type: "PASSWORD_TOKEN_VALID", token: registrationToken }
    : { type: "PASSWORD_TOKEN_INVALID" };
}

/** Answers the sign-in machine whether an invitation still holds. Links that reset a password it checks itself. */
export function useSetPasswordTokenValidation() {
  const { value, context } = useSignInMachine();
  const { passwordToken, tokenType = "SetPassword" } = context;
  const invitation = value === "passwordTokenValidation" && tokenType === "SetPassword" ? passwordToken : undefined;

  useEffect(() => {
    if (!invitation) return;
    let isAsked = true;
    const answer = (event: AuthEvent) => {
      if (isAsked) Auth.stateMachineService.send(event);
    };
    exchange(invitation).then(answer, (error: unknown) => {
      // Without a connection nobody can say that the invitation doesn't hold.
      if (isAsked && checkForNetworkError(error)) handleAuthErrors(error, context, answer);
      else answer({ type: "PASSWORD_TOKEN_INVALID" });
    });
    return () => {
      isAsked = false;
    };
  }, [invitation]);
}
