import { useEffect, useState } from "react";
import { type AppState, currentAppState, onAppStateChange } from "~/platform/appState";

/** Whether the app is in front, and whether it was before. Screens use it to load anew when somebody comes back. */
export function useAppState(): { appState: AppState; prevAppState: AppState } {
  const [states, setStates] = useState({ appState: currentAppState(), prevAppState: "background" as AppState });
  useEffect(
    () => onAppStateChange((appState) => setStates((before) => ({ appState, prevAppState: before.appState }))),
    [],
  );
  return states;
}
