import type { ReactNode } from "react";
import type { TextStyle } from "react-native";

/** The record that every theme context holds: the values of both design systems at once. */
export type Theme = {
  name: string;
  mode: "light" | "dark";
  colors: { readonly [key: string]: string };
  spacing: { readonly [name: string]: number };
  typography: { readonly [style: string]: TextStyle };
  fonts: { readonly [style: string]: TextStyle };
  images: { readonly [group: string]: { readonly [picture: string]: ReactNode } };
};
