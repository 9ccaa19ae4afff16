import type { ComponentType, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { holderBoundary } from "../core/navigation/holderBoundary";

/** A part of the home page that loads its own data, and again whenever the page asks for it. */
export type HomeWidget = ComponentType<{
  /** Where the page places it. */
  style: StyleProp<ViewStyle>;
  ref?: Ref<{ refresh(): void }>;
}>;

/** What other features show on the home page. */
export const homeBoundary = holderBoundary(() => ({ CreditLineWidget: undefined as HomeWidget | undefined }));
