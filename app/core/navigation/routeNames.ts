/** The names of all routes that the app has so far: each list of a feature adds its own. */
export const routeNames = new Set<string>();
