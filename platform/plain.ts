import type { ReactNode, Ref } from "react";
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  unstable_createElement,
  type View,
  type ViewStyle,
} from "react-native";

// Every view of the toolkit is a layer for the browser, and runs four effects to hear of fingers and sizes. What only shows
// something can do without: a row of such elements takes a phone a third less time, of which long lists have none to give.

type PlainProps = { children?: ReactNode; testID?: string; role?: "img"; "aria-label"?: string };

/** Holds other things, as a `View` does. */
export const Box = ({ style, ...props }: PlainProps & { style?: StyleProp<ViewStyle>; ref?: Ref<View> }) =>
  unstable_createElement("div", { ...props, style: [styles.box, style] });

/** Shows a text, as a `Text` does that holds no other. */
export const Line = ({
  isSingle,
  style,
  ...props
}: PlainProps & { style?: StyleProp<TextStyle>; isSingle?: boolean }) =>
  unstable_createElement("div", { ...props, style: [styles.line, isSingle && styles.single, style] });

const styles = StyleSheet.create({
  box: { display: "flex", flexDirection: "column", flexShrink: 0, minWidth: 0, minHeight: 0, boxSizing: "border-box" },
  line: {
    flexShrink: 0,
    minWidth: 0,
    textAlign: "start", // also within a button
    unicodeBidi: "plaintext", // each text runs in the direction of its own letters
    whiteSpace: "pre-wrap",
    wordWrap: "break-word",
  } as object,
  single: { maxWidth: "100%", overflow: "hidden", textOverflow: "ellipsis", whiteSpace: "nowrap" } as object,
});
