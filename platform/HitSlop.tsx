import { type Insets, View } from "react-native";

/** Widens the touch area of the button that it stands in; the toolkit has no such property in a browser. */
export function HitSlop({ by }: { by: number | Insets }) {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof by === "number" ? { top: by, right: by, bottom: by, left: by } : by;
  return <View style={{ position: "absolute", top: -top, right: -right, bottom: -bottom, left: -left }} />;
}
