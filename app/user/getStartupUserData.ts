import { getOstrelClient, getOstrelClientUnhandledUnAuthorized } from "~/authentication/graphql/client";
import { APM } from "../core/APM";
import { STARTUP_QUERY, type StartupUser } from "./startupQuery";

export async function getStartupUserData(): Promise<StartupUser | null> {
  const client = getOstrelClient();
  const { data, error } = await client.query({ query: STARTUP_QUERY, errorPolicy: "all" });
  if (error && !data) throw error;
  if (error) await APM.log.error("Startup query partially succeeded with errors", error);
  if (data?.currentUser) return data.currentUser;
  client.cache.evict({ fieldName: "currentUser" }); // or the cache would answer whoever tries again
  return null;
}

/** Has the answer wait in the cache. What the backend demands in place of one is met when somebody waits for it. */
export const askAhead = () =>
  getOstrelClientUnhandledUnAuthorized().query({ query: STARTUP_QUERY, context: { isAhead: true } });
