import { StyleSheet, View } from "react-native";
import { useVessraTheme } from "../../theme/vessraTheme";
import CaretBackIcon from "./CaretBackIcon";
import RectangleRoundIcon from "./RectangleRoundIcon";

type Props = { width?: number; height?: number; color?: string | null };

/** An upright pill with a caret to the left. Callers turn the whole of it, so that the pill lies and the caret points up or down. */
function ExpandCollapseSVG({ width = 48, height = 20, color }: Props) {
  const { colors } = useVessraTheme();
  const paint = color ?? colors.neutral;
  return (
    <View style={[styles.middle, { width, height }]}>
      <View style={styles.upright}>
        <RectangleRoundIcon width={width} height={height} color={paint} />
      </View>
      <View style={styles.caret}>
        <CaretBackIcon color={paint} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: "center", justifyContent: "center" },
  upright: { transform: [{ rotate: "90deg" }] },
  caret: { position: "absolute" },
});

export { ExpandCollapseSVG as ExpandCollapseIcon, ExpandCollapseSVG as default };
