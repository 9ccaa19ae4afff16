import { type ColorValue, View } from "react-native";
import { useVessraTheme, type VessraTheme } from "../theme/vessraTheme";

export const DividerSize = { DEFAULT: "DEFAULT", THICK: "THICK", LARGE: "LARGE" } as const;
export type DividerSize = keyof typeof DividerSize;

const heights: Record<DividerSize, (theme: VessraTheme) => number> = {
  DEFAULT: () => 1,
  THICK: () => 2,
  LARGE: ({ spacing }) => spacing.largeMargin,
};

type DividerProps = {
  size?: DividerSize;
  color?: ColorValue;
  /** In the text's colour, whatever `color` says. */
  dark?: boolean;
  /** How far the rule stays away from both edges. */
  inset?: number;
  /** Shows beside the rule, where it is inset. */
  bottomLayerColor?: ColorValue;
  testID?: string;
};

/** The rule between Vessra's rows. */
export function Divider({ size = "DEFAULT", color, dark, inset, bottomLayerColor, testID = "Divider" }: DividerProps) {
  const theme = useVessraTheme();
  const rule = {
    height: (heights[size] ?? heights.DEFAULT)(theme),
    marginHorizontal: inset,
    backgroundColor: dark ? theme.colors.basic : (color ?? theme.colors.inactive),
  };
  return (
    <View testID={testID} style={{ backgroundColor: bottomLayerColor }}>
      <View testID={`${testID}-inner`} style={rule} />
    </View>
  );
}
