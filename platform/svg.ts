import type { SVGProps } from "react";
import { type StyleProp, unstable_createElement, type ViewStyle } from "react-native";

export interface SvgProps extends Omit<SVGProps<SVGSVGElement>, "ref" | "style"> {
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * A drawing. What it is made of are the browser's own elements, named as components are. Screen readers pass it: what it
 * says stands beside it, or is the name of what holds it.
 */
export const Svg = (props: SvgProps) => unstable_createElement("svg", { "aria-hidden": true, ...props });

export const Circle = "circle";
export const ClipPath = "clipPath";
export const Defs = "defs";
export const G = "g";
export const LinearGradient = "linearGradient";
export const Mask = "mask";
export const Path = "path";
export const Rect = "rect";
export const Stop = "stop";
