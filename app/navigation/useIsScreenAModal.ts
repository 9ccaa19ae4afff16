import { useState } from "react";
import { navigationRef } from "../core/navigation/navigationRef";
import { RootScreens } from "./routes";

const fillingScreens = new Set(["tabs", ...RootScreens.map(({ name }) => name)]);

function isModalInFront() {
  const { routes, index } = navigationRef.getRootState() ?? {};
  return !fillingScreens.has(routes?.[index ?? 0]?.name ?? "");
}

/** Whether the screen was opened as a modal or an overlay. It stays what it was when it first showed. */
export const useIsScreenAModal = (): boolean => useState(isModalInFront)[0];
