import type { ReactNode } from "react";
import { createPortal } from "react-dom";
import { StyleSheet, View } from "react-native";
import { observable, useObservable } from "./observable";

const layer = observable<Element | null>(null);

const holdLayer = (view: View | null) => layer.set(view as unknown as Element | null);

/** The layer above the whole app for its dialogs, sheets and menus. The root places it once, after the app. */
export const PortalHost = () => <View ref={holdLayer} style={styles.layer} />;

/** Draws its content in that layer, but in the theme of where it stands. */
export function Portal({ children }: { children: ReactNode }) {
  const element = useObservable(layer);
  return element ? createPortal(children, element) : children;
}

export interface Size {
  width: number;
  height: number;
}
export interface Frame extends Size {
  x: number;
  y: number;
}

const frameOf = (element: Element): Frame => element.getBoundingClientRect();
const layerFrame = () => frameOf(layer.get() ?? document.body);

export function layerSize(): Size {
  const { width, height } = layerFrame();
  return { width, height };
}

/** Where a part of the app is, as seen from the layer. */
export function frameInLayer(view: View): Frame {
  const { x, y, width, height } = frameOf(view as unknown as Element);
  const origin = layerFrame();
  return { x: x - origin.x, y: y - origin.y, width, height };
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" } });
