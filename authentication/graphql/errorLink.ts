import type { ApolloLink } from "@apollo/client";
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { ErrorLink } from "@apollo/client/link/error";
import { from, switchMap, throwError } from "rxjs";
import { Auth } from "../Auth";
import { showIdentityCheck } from "../identityCheck/showIdentityCheck";
import AuthStore from "../session/AuthStore";
import { codeOf, demandsOf } from "./graphQLErrors";
import { stopResource } from "./monitoringLink";
import { renewIdToken } from "./renewal";
import { showForcedUpdate } from "./showForcedUpdate";

/** Sent with an invitation's own token, which no renewal can help. */
const neverRenewed = "CurrentUserSetupPassword";

/**
 * Answers what the backend demands in its errors: a newer app, an identity check, a new id token. An operation whose
 * token was renewed is sent once more, as the same person.
 */
export const errorLink = (handleUnauthorized: boolean) =>
  new ErrorLink(({ error, operation, forward, result }) => {
    const errors = CombinedGraphQLErrors.is(error) ? error.errors : undefined;
    stopResource(operation, {
      isGraphQLError: errors !== undefined,
      ...(errors
        ? { graphQLErrors: JSON.stringify(errors.map(({ message, path }) => ({ message: codeOf(message), path }))) }
        : { networkError: error }),
    });

    const { idToken, session, isAhead } = operation.getContext();
    if (isAhead) return undefined; // nobody waits for it yet

    const { needsUpdate, ofacStatus, isUnauthorized } = demandsOf(error);
    if (needsUpdate) showForcedUpdate();

    // Somebody else may have signed in before the answer came.
    const canRenew = handleUnauthorized && operation.operationName !== neverRenewed && session === AuthStore.session;
    if (isUnauthorized && canRenew) {
      return from(renewIdToken(Auth.stateMachineService, idToken)).pipe(
        switchMap((isRenewed) => (isRenewed ? sendAgain(operation, forward) : originalOutcome(error, result))),
      );
    }
    if (ofacStatus) showIdentityCheck(ofacStatus, operation.client);
    return undefined;
  });

function sendAgain(operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
  operation.setContext({ idToken: undefined }); // the new one is taken
  return forward(operation);
}

/** GraphQL errors come as a result, everything else as a failure. */
const originalOutcome = (error: unknown, result: ApolloLink.Result | undefined) =>
  result ? from([result]) : throwError(() => error);
