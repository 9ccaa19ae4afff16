/** Where the backend answers when it shares the app's origin; every other path opens the app. */
export const backendPaths = /^\/(gw|api|de|maps|storage|sandbox|v0\.1)\//;
