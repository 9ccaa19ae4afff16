import { keyValueStore } from "~/platform/keyValueStore";
import { Strings } from "./registries";
import { developerSpaceHost } from "./settings";

/** Switches for one's own copy of the sources: all of them are off in what lands. */
export const DevelopmentDebuggerConfig = {
  LOGBOX_IGNORE_ALL: false,
  LOGBOX_IGNORED: ["Require cycle:", "You have added a decorator to the kind"],
  LOG_HTTP_REQUESTS: false,
  LOG_HTTP_RESPONSES: false,
  LOG_GRAPHQL_NETWORK_OPERATIONS: false,
  LOG_AUTH_STATE: false,
  STORYBOOK_ENABLED: false,
  WHYDIDYOURENDER_ENABLED: false,
  // Reserved: nothing reads these three yet.
  STORE_ACCESS_TOKEN: false,
  BACKEND_URL_OVERRIDE: undefined,
  LOCALSPACES: false,
};

/** Where the developer gateway keeps the name of the chosen space. */
export const developerSpaceStorageKey = "devTeamspaceUrl";

/** The name becomes part of a host's name; nothing in it may lead to another host. */
export const isDeveloperSpaceName = (name: string) => /^[a-z0-9-]+$/i.test(name);

export const developerSpaceUrl = (name: string) => `https://${developerSpaceHost(name)}/${Strings.GRAPHQL_API}`;

/** The name of the space whose backend has this address; empty for any other backend. */
export function developerSpaceAt(address: string): string {
  const [before = "", after = ""] = developerSpaceUrl(" ").split(" ");
  const name = address.slice(before.length, -after.length);
  return isDeveloperSpaceName(name) && developerSpaceUrl(name) === address ? name : "";
}

interface LoggedOperation {
  getContext(): { response?: unknown };
}

/** Reads the switches, and points a development build at a developer's own backend. */
class Debugger {
  teamspaceName: string | null = null;

  /** For the component gallery; the app itself loads the developer space alone. */
  configure() {
    this.configureYellowBox();
    this.configureWhyDidYouRender();
    this.setVeylGatewayTeamspaceUrl().catch(() => {}); // without the stored name, the build's own backend serves
  }

  /** A browser shows logs in its console, where a filter hides them; only the reminder is left to give. */
  configureYellowBox() {
    if (DevelopmentDebuggerConfig.LOGBOX_IGNORE_ALL) console.warn("LogBox is ignoring logs!");
  }

  configureWhyDidYouRender() {
    if (DevelopmentDebuggerConfig.WHYDIDYOURENDER_ENABLED)
      console.info('Switch on "Highlight updates" in the browser\'s React developer tools.');
  }

  getLogGraphQLNetworkOperations = () => DevelopmentDebuggerConfig.LOG_GRAPHQL_NETWORK_OPERATIONS;

  /** Callers leave the authorization header out of the options. */
  logHTTPRequest(url: string, options: unknown) {
    if (DevelopmentDebuggerConfig.LOG_HTTP_REQUESTS) console.info(url, options);
  }

  logHTTPResponse(operation: LoggedOperation, data: unknown) {
    if (DevelopmentDebuggerConfig.LOG_HTTP_RESPONSES) console.info(operation.getContext().response, data);
  }

  getStoryBookEnabled = () => DevelopmentDebuggerConfig.STORYBOOK_ENABLED;

  getLogAuthStateEnabled = () => DevelopmentDebuggerConfig.LOG_AUTH_STATE;

  getIsVeylGatewayEnabled = () => Strings.BUNDLE_ID.includes(".dev");

  async setVeylGatewayTeamspaceUrl() {
    if (!this.getIsVeylGatewayEnabled()) return;
    const stored = await keyValueStore.getItem(developerSpaceStorageKey);
    if (stored && isDeveloperSpaceName(stored)) this.teamspaceName = stored;
  }

  getVeylBackendUrl(): string {
    if (!this.getIsVeylGatewayEnabled()) return "";
    return developerSpaceUrl(this.teamspaceName ?? "");
  }

  getBackendOverrideURL = () => (this.teamspaceName ? this.getVeylBackendUrl() : "");

  /** The authentication address follows the backend's. */
  getAuthOverrideURL = () => "";
}

export const DevelopmentDebugger = new Debugger();
