import { ApolloClient, ApolloLink } from "@apollo/client";
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import { parse } from "graphql";
import { DevelopmentDebugger } from "~/app/configuration/developmentDebugger";
import { setParser } from "~/app/core/graphql/gql";
import { applicationName } from "~/platform/device";
import { Auth } from "../Auth";
import { setSessionData } from "../session/logout";
import { authLink } from "./authLink";
import { cache } from "./cache";
import { REMOVE_DEVICE } from "./documents";
import { errorLink } from "./errorLink";
import { framePerPageLink } from "./framePerPageLink";
import { codeOf } from "./graphQLErrors";
import { getClientVersion, getHttpLink } from "./httpLink";
import { incompleteAnswerLink } from "./incompleteAnswerLink";
import { lateAnswerLink } from "./lateAnswerLink";
import { monitoringLink } from "./monitoringLink";
import { forgetRows, rowsLink } from "./rowsLink";
import { createSearchDebounceLink } from "./searchDebounceLink";
import { createSharedRequestLink } from "./sharedRequestLink";

export { setCompanyIdApolloHeader, setExOrgIdApolloHeader } from "./actingFor";
export { APOLLO_CLIENT_STARTUP_FRAGMENT } from "./documents";

// The client's errors are logged as they are.
CombinedGraphQLErrors.formatMessage = (errors) => errors.map(({ message }) => codeOf(message)).join("\n");

setParser((text) => parse(text, { noLocation: true }).definitions);

const searchDebounceLink = createSearchDebounceLink();

const developmentLog = new ApolloLink((operation, forward) => {
  if (DevelopmentDebugger.getLogGraphQLNetworkOperations()) console.info(operation.operationName, operation.variables);
  return forward(operation);
});

const getLink = (handleUnauthorized: boolean) =>
  ApolloLink.from([
    rowsLink,
    lateAnswerLink,
    framePerPageLink,
    incompleteAnswerLink,
    createSharedRequestLink(),
    searchDebounceLink,
    developmentLog,
    errorLink(handleUnauthorized),
    authLink,
    monitoringLink,
    getHttpLink(),
  ]);

function createClient(handleUnauthorized: boolean, errorPolicy: "ignore" | "none") {
  const client = new ApolloClient({
    link: getLink(handleUnauthorized),
    cache,
    queryDeduplication: false, // by a link of its own
    clientAwareness: { name: `${applicationName} [Web]`, version: getClientVersion() },
    defaultOptions: { query: { errorPolicy }, watchQuery: { errorPolicy } },
  });
  client.onClearStore(async () => forgetRows());
  client.onResetStore(async () => forgetRows());
  return client;
}

let mainClient: ApolloClient | undefined;
let clientWithoutRenewal: ApolloClient | undefined;

/** The app's client. Its queries deliver what there is; screens that need the errors ask for another policy. */
export function getOstrelClient(): ApolloClient {
  mainClient ??= createClient(true, "ignore");
  return mainClient;
}

/** For operations that must never ask somebody to unlock the app, such as those of a logout. */
export function getOstrelClientUnhandledUnAuthorized(): ApolloClient {
  clientWithoutRenewal ??= createClient(false, "none");
  return clientWithoutRenewal;
}

setSessionData({
  async removeDevice(userId, token) {
    if (!Auth.stateMachineService.state.context.idToken) return; // behind the lock nobody can speak for them
    await getOstrelClientUnhandledUnAuthorized().mutate({
      mutation: REMOVE_DEVICE,
      variables: { input: { userId, token } },
      fetchPolicy: "no-cache", // the answer comes when the next person may be there
      context: { fetchOptions: { keepalive: true } }, // or the app is loaded anew
    });
  },
  clear: () => getOstrelClient().clearStore(),
});
