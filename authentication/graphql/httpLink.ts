/*
 * Sends GraphQL operations over HTTP through the app's own request function. Endpoint and default
 * headers are worked out again for each request, so a change in actingFor counts from the next one
 * on.
 */
import { HttpLink } from "@apollo/client";
import { DevelopmentDebugger } from "~/app/configuration/developmentDebugger";
import { Strings, Urls } from "~/app/configuration/registries";
import { request } from "~/platform/request";
import { actingFor } from "./actingFor";

export const getClientVersion = () => `${Strings.CLIENT_VERSION} ${Strings.CODE_VERSION}`;

const defaultHeaders = (): Record<string, string> => ({
  "x-api-version": Strings.OSTREL_GRAPHQL_API_VERSION,
  "x-client-type": "MOBILE",
  "x-client-version": getClientVersion(),
  "cache-control": "no-store",
  ...(actingFor.exOrg && { "x-acting-on-ex-org": actingFor.exOrg }),
  ...(actingFor.company && { "x-acting-on-company": actingFor.company }),
});

export const getHttpLink = () =>
  new HttpLink({
    uri: () => Urls.OSTREL_GRAPHQL_ENDPOINT(),
    fetch(url, options = {}) {
      // Taken out before the logging, so that the debugger never gets the token.
      const { authorization, ...headers } = options.headers as Record<string, string>;
      DevelopmentDebugger.logHTTPRequest(String(url), { ...options, headers });
      // Later entries win: an operation's own headers replace the defaults. An empty authorization
      // is left out altogether.
      return request(String(url), {
        ...options,
        headers: { ...defaultHeaders(), ...headers, ...(authorization && { authorization }) },
      });
    },
  });
