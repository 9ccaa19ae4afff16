import { Box } from "~/platform/plain";
import { useOrvaneTheme } from "../../theme/orvaneTheme";

export enum DividerVariant {
  INSET = "inset",
  INSET_LEADING = "insetLeading",
  FULL_WIDTH = "fullWidth",
}

type DividerProps = {
  variant?: DividerVariant;
  /** How far an inset rule stays away from the edge. */
  insetValue?: number | null;
  isEmphasis?: boolean;
  testID?: string;
};

/** The horizontal rule between rows, sections and blocks. */
export function Divider({
  variant = DividerVariant.FULL_WIDTH,
  insetValue,
  isEmphasis,
  testID = "Divider",
}: DividerProps) {
  const { colors, spacing } = useOrvaneTheme();
  const inset = insetValue ?? spacing.spacing3x;
  const rule = {
    height: isEmphasis ? 2 : 1,
    backgroundColor: isEmphasis ? colors.ruleEmphasis : colors.rulePrimary,
    marginLeft: variant === DividerVariant.FULL_WIDTH ? 0 : inset,
    marginRight: variant === DividerVariant.INSET ? inset : 0,
  };
  return <Box testID={testID} style={rule} />;
}
