/*
 * Checks how the application id, the version and the backend's address become the app's
 * configuration. The tests share global state: the string registry, the stubbed build setting and
 * the developer space, in storage and in the debugger. Each test starts with the real
 * configuration installed and ends with these cleared, so that no case sees a backend chosen by an
 * earlier one.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { keyValueStore } from "~/platform/keyValueStore";
import { DevelopmentDebugger, developerSpaceStorageKey } from "./developmentDebugger";
import { codeVersionOf, configuration, environmentNameOf, urls } from "./environment";
import { setStrings } from "./registries";

const addresses = () => Object.fromEntries(Object.entries(urls).map(([name, url]) => [name, url()]));

beforeEach(() => setStrings(configuration));

afterEach(async () => {
  DevelopmentDebugger.teamspaceName = null;
  await keyValueStore.removeItem(developerSpaceStorageKey);
  vi.unstubAllEnvs();
  setStrings({});
});

// The first id holds both ".beta" and ".dev", and ".dev" wins because it comes earlier in the
// table. Case counts: ".DEV" matches nothing and falls to "prd".
test.each([
  ["com.corvena.mobile.beta.dev", "dev"],
  ["com.corvena.staging", "stg"],
  ["com.corvena.beta", "beta"],
  ["com.corvena.DEV", "prd"],
])("%s runs in %s", (id, name) => expect(environmentNameOf(id)).toBe(name));

// 2.13.7 is 2 × 1,000,000 + 13 × 1,000 + 7. A text without digits gives the largest safe integer.
test.each([
  ["1.0.0", "1000000"],
  ["2.13.7", "2013007"],
  ["", "9007199254740991"],
])("version %s is code %s", (version, code) => expect(codeVersionOf(version)).toBe(code));

test("every address is made from the backend's", () => {
  vi.stubEnv("VITE_BACKEND_URL", "https://app-beta.corvena.example/gw");
  expect(addresses()).toEqual({
    BACKEND_URL: "https://app-beta.corvena.example/gw",
    AUTH_URL: "https://id-beta.corvena.example/api/v1",
    PAN_URL: "https://app-beta.corvena.example/de/rest/pan",
    PLACES_URL: "https://app-beta.corvena.example",
    MAP_TILES_ADDRESS: "https://app-beta.corvena.example/maps/tiles/{z}/{x}/{y}",
    OSTREL_GRAPHQL_ENDPOINT: "https://app-beta.corvena.example/gw/graphql",
  });
  // An empty setting counts as none, so the page's origin takes the backend's place.
  vi.stubEnv("VITE_BACKEND_URL", "");
  expect(urls.AUTH_URL()).toBe(`${location.origin}/api/v1`);
});

test.each([
  ["a development build follows the stored developer space", "com.corvena.dev", "ada-1", true],
  ["a released build ignores it", "com.corvena.mobile", "ada-1", false],
  ["a name that would lead to another host is ignored", "com.corvena.dev", "evil.example/", false],
])("%s", async (_, BUNDLE_ID, space, follows) => {
  await keyValueStore.setItem(developerSpaceStorageKey, space);
  // Spread in the whole configuration, since setting the bundle id alone would empty every other
  // string.
  setStrings({ ...configuration, BUNDLE_ID });
  await DevelopmentDebugger.setVeylGatewayTeamspaceUrl();
  const { host } = new URL(urls.AUTH_URL());
  expect(host.startsWith("id-ada-1.")).toBe(follows);
  // An ignored space leaves the page's own host.
  expect(host === location.host).toBe(!follows);
});
