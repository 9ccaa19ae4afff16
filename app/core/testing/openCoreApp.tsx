import type { ReactNode } from "react";
import { vi } from "vitest";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { patience } from "~/testing/patience";
import { navigationRef } from "../navigation/navigationRef";
import type { FeatureRoutes } from "../navigation/screens";
import { CoreApp } from "./CoreApp";

/**
 * Shows a screen in `CoreApp`, and resolves once others can be opened over it. Its queries need an `openPhone` first.
 * To go on to the feature's other screens, give its routes along: `import * as routes from "./routes"`.
 */
export async function openCoreApp(screen: ReactNode = null, routes?: FeatureRoutes): Promise<void> {
  renderThemed(<CoreApp routes={routes}>{screen}</CoreApp>);
  await vi.waitUntil(() => navigationRef.isReady(), { timeout: patience });
}

export const currentRoute = () => navigationRef.getCurrentRoute()?.name;
