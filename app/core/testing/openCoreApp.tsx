import type { ReactNode } from "react";
import { vi } from "vitest";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { navigationRef } from "../navigation/navigationRef";
import { CoreApp } from "./CoreApp";

/** Shows a screen in `CoreApp`, and resolves once others can be opened over it. */
export async function openCoreApp(screen: ReactNode = null): Promise<void> {
  renderThemed(<CoreApp>{screen}</CoreApp>);
  await vi.waitUntil(() => navigationRef.isReady(), { timeout: 10_000 });
}

export const currentRoute = () => navigationRef.getCurrentRoute()?.name;
