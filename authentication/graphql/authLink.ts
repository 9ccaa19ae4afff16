import { ApolloLink } from "@apollo/client";
import { Auth } from "../Auth";
import AuthStore from "../session/AuthStore";

/**
 * Sends the id token of whoever is signed in. The operation's context keeps which token that was, and in whose session
 * it was sent: the error link has to know. An operation that must go out as one person brings its own token.
 */
export const authLink = new ApolloLink((operation, forward) => {
  operation.setContext(({ headers, idToken = Auth.stateMachineService.state.context.idToken }) => ({
    idToken,
    session: AuthStore.session,
    headers: idToken ? { ...headers, authorization: `Bearer ${idToken}` } : headers,
  }));
  return forward(operation);
});
