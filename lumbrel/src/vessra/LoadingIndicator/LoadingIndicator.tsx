import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { windowSize } from "~/platform/windowSize";
import { black, white } from "../../orvane/foundation/color/ramps";
import type { Theme } from "../../theme/Theme";
import { useVessraTheme } from "../theme/vessraTheme";
import flubber from "./flubber.svg?inline"; // a wait that begins with a request would show nothing
import { Spinner } from "./Spinner";

const sizes = { small: 40, large: windowSize().width / 3 };

type LoadingIndicatorProps = {
  type?: "dark" | "light" | "flubber";
  /** The side of the animation's square. */
  size?: number | keyof typeof sizes;
  style?: StyleProp<ViewStyle>;
  testId?: string;
};

const styles = StyleSheet.create({ holder: { flexGrow: 1, alignItems: "center", justifyContent: "center" } });

/** The loading animation for a theme's mode: on a dark ground it is always the light one. */
export function LoadingAnimation({
  mode,
  type = "dark",
  size = 50,
  style,
  testId = "loading",
}: LoadingIndicatorProps & { mode: Theme["mode"] }) {
  const side = typeof size === "number" ? size : sizes[size];
  return (
    <View style={[styles.holder, style]} testID={testId} accessibilityRole="progressbar" accessibilityLabel="Loading">
      {type === "flubber" ? (
        <Image source={{ uri: flubber }} style={{ width: side, height: side }} />
      ) : (
        <Spinner size={side} color={type === "light" || mode === "dark" ? white : black} />
      )}
    </View>
  );
}

/** Tells that something is under way: a screen with `large`, a row, a button or an avatar with `small`. */
export const LoadingIndicator = (props: LoadingIndicatorProps) => (
  <LoadingAnimation mode={useVessraTheme().mode} {...props} />
);
