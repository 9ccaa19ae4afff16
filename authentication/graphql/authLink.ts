import { ApolloLink } from "@apollo/client";
import { Auth } from "../Auth";

/**
 * Sends the id token of whoever is signed in, and remembers it in the operation's context: the error link has to know
 * which token was refused. An operation that must go out as one person, whoever is signed in by then, brings its own.
 */
export const authLink = new ApolloLink((operation, forward) => {
  operation.setContext(({ headers, idToken = Auth.stateMachineService.state.context.idToken }) => ({
    idToken,
    headers: idToken ? { ...headers, authorization: `Bearer ${idToken}` } : headers,
  }));
  return forward(operation);
});
