import { type ComponentType, type Ref, useImperativeHandle } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { holderBoundary } from "../core/navigation/holderBoundary";

type Handle = { refresh(): void };

/** A part of the home page that loads its own data, and again whenever the page asks for it. */
export type HomeWidget = ComponentType<{
  /** Where the page places it. */
  style: StyleProp<ViewStyle>;
  ref?: Ref<Handle>;
}>;

/** What other features show on the home page. */
export const homeBoundary = holderBoundary<{ CreditLineWidget: HomeWidget }>(() => ({ CreditLineWidget: () => null }));

/** Lets the page load the data of a widget's query anew. When that fails, what is there stays. */
export const useRefresh = (ref: Ref<Handle> | undefined, refetch: () => Promise<unknown>) =>
  useImperativeHandle(ref, () => ({ refresh: () => void refetch().catch(() => {}) }), [refetch]);
