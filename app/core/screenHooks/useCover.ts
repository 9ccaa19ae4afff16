import type { TextStyle } from "react-native";
import { useAppState } from "./useAppState";

const covered = { WebkitTextSecurity: "disc" } as TextStyle;

/** The style of a field for secret numbers: dots while the app isn't in front, since the phone keeps a picture of it then. */
export const useCover = (): TextStyle | undefined => (useAppState().appState === "active" ? undefined : covered);
