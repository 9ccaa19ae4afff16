/*
 * Gives a story a view that fills the space it has, with a ground colour and centring on request.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import type { ColorToken } from "../src/orvane/foundation/color/tokens";
import { useTheme } from "../src/theme/theme";

type PageProps = PropsWithChildren<{
  /** What the components stand on; without it the gallery's background shows. */
  ground?: ColorToken;
  isCentred?: boolean;
}>;

/** Fills the canvas. */
export function Page({ ground, isCentred, children }: PageProps) {
  // `ground` is the name of a colour, looked up here so that it follows the theme. A style that is
  // not asked for is falsy and ignored.
  const { colors } = useTheme();
  return (
    <View style={[styles.page, isCentred && styles.centred, ground && { backgroundColor: colors[ground] }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, centred: { alignItems: "center", justifyContent: "center" } });
