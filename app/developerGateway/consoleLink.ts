/*
 * Builds links to the monitoring console from the name of a page and a user's id, with the bundle
 * id as the service to search for.
 */
import { Strings } from "../configuration/registries";
import { sites } from "../configuration/settings";

/** Searches of the monitoring service's console, for what one user sent from this build. */
const searches = {
  // The paths are percent-encoded already: `%3A` stands for a colon and `%20` for the space
  // between two conditions.
  log: (user: string, app: string) =>
    `/logs?query=%40usr.id%3A${user}%20service%3A${app}&cols=host%2Cservice&index=&messageDisplay=inline&stream_sort=time%2Cdesc&viz=stream`,
  RUM: (user: string, app: string) => `/rum/explorer?query=service%3A${app}%20%40usr.id%3A${user}%20%40type%3Asession`,
  trace: (user: string, app: string) =>
    `/apm/traces?query=%40_top_level%3A1%20%40usr.id%3A${user}%20service%3A${app}&cols=core_service%2Ccore_resource_name%2Clog_duration%2Clog_http.method%2Clog_http.status_code&historicalData=true&messageDisplay=inline&sort=desc`,
};

/**
 * Follows the keys above, so a search added there can be linked to at once.
 */
export type ConsolePage = keyof typeof searches;

export const consoleLink = (page: ConsolePage, userId: string) =>
  `https://${sites.monitoringConsole}${searches[page](userId, Strings.BUNDLE_ID)}`;
