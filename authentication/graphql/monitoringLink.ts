import { ApolloLink } from "@apollo/client";
import { print } from "@apollo/client/utilities"; // remembers what it has printed
import { finalize } from "rxjs";
import { Urls } from "~/app/configuration/registries";
import { APM } from "~/app/core/APM";
import { redact } from "./redact";

/** Reports every operation as a resource of its own, under its name and without personal data. */
export const monitoringLink = new ApolloLink((operation, forward) => {
  const { operationName, variables, query } = operation;
  const resourceKey = APM.startTrackResource(`${operationName} - ${Urls.OSTREL_GRAPHQL_ENDPOINT()}`, {
    operationName,
    variables: redact(variables),
    requestBody: print(query),
    featureName: operation.getContext().featureName,
  });
  operation.setContext({ resourceKey });
  // Also when nobody waits for the answer any more: the service would keep what is never stopped.
  return forward(operation).pipe(finalize(() => stopResource(operation)));
});

/** The first call counts. For a failed operation it is the error link's, which knows why. */
export function stopResource(operation: ApolloLink.Operation, attributes?: Record<string, unknown>) {
  const { resourceKey, response } = operation.getContext() as { resourceKey: string; response?: Response };
  const size = Number(response?.headers.get("content-length") ?? 0);
  APM.stopTrackResource(resourceKey, response?.status ?? 0, size, attributes);
}
