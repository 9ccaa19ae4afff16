import { StyleSheet, View } from "react-native";
import { JaggedSeparatorIcon } from "../resources/icons/JaggedSeparatorIcon";
import { useVessraTheme } from "../theme/vessraTheme";

type JaggedSeparatorProps = {
  /** The teeth point down and end a block of paper, where otherwise they begin one. */
  inverted?: boolean;
  /** Casts no shadow. */
  solid?: boolean;
  /** That of the paper. */
  color?: string;
  borderColor?: string;
  /** That around the paper. */
  backgroundColor?: string;
};

/** The torn edge of a receipt. */
export function JaggedSeparator({ inverted, solid, color, borderColor, backgroundColor }: JaggedSeparatorProps) {
  const { colors, mode, spacing } = useVessraTheme();
  const paper = { backgroundColor: color ?? colors.background };
  const shadow = !solid &&
    mode === "light" && {
      filter: `drop-shadow(0 -4px 9px ${colors.neutral}66)`,
      clipPath: "inset(-24px 0 0 0)", // none falls on the paper itself
    };
  return (
    <View
      testID="JaggedSeparator"
      style={{
        backgroundColor: backgroundColor ?? colors.transparent,
        paddingBottom: inverted ? spacing.defaultMargin : 0,
      }}
    >
      <View style={inverted && styles.upsideDown}>
        <View testID="JaggedSeparator-shadow" style={shadow}>
          <JaggedSeparatorIcon color={color} borderColor={borderColor} />
        </View>
        {/* The drawing is outlined all around, but only its teeth are an edge of the paper. */}
        <View style={[styles.side, styles.left, paper]} />
        <View style={[styles.side, styles.right, paper]} />
        <View style={[styles.seam, paper]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  upsideDown: { transform: [{ scaleY: -1 }] },
  side: { position: "absolute", width: 1.5, top: 4, bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
  seam: { position: "absolute", left: 0, right: 0, bottom: -2, height: 5 },
});
